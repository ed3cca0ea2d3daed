import { expect, test } from '../journey'

test('a page that fails is asked for again, and each row shows once', async ({ page, school, openKit }) => {
  await school.ask('demo/reset', { students: 35 })
  await school.next({ path: 'api/student-list' })
  await school.next({ path: 'api/student-list', status: 500 })
  await openKit('list')
  const rows = page.getByText(/^S10\d\d$/)
  await rows.first().hover()

  const seen = new Set<string>()
  await expect(async () => {
    await page.mouse.wheel(0, 400)
    if (await page.getByText('Try Again').isVisible()) await page.getByText('Try Again').click()
    const shown = await rows.allTextContents()
    expect(new Set(shown).size).toBe(shown.length)
    shown.forEach((id) => seen.add(id))
    expect(seen.size).toBe(35)
  }).toPass({ intervals: [150] })
  await expect(page.getByText('No More Records')).toBeAttached()
  const starts = (await school.requests('api/student-list')).map(({ body }) => body.start)
  expect(starts).toEqual([0, 10, 10, 20, 30])
})
