/*
 * Checks how the student list loads its pages while it is scrolled: ten rows at a time, without
 * gaps or repeats, and from the top again after a refresh. The requests recorded by the school
 * show which pages were asked for.
 */
import { expect, test } from '../journey'

test('a page that fails is asked for again, and each row shows once', async ({ page, school, openKit }) => {
  await school.ask('demo/reset', { students: 35 })
  // Plans are used up in turn: this one lets the first page through as usual, and the next makes
  // the second page fail.
  await school.next({ path: 'api/student-list' })
  await school.next({ path: 'api/student-list', status: 500 })
  const first = page.waitForResponse((reply) => reply.url().includes('api/student-list') && reply.status() === 200)
  await openKit('list')
  // The school has some awkward pupils beside the 35.
  const total: number = (await (await first).json()).data.original.recordsFiltered
  const rows = page.getByText(/^S10\d\d$/)
  await rows.first().hover()

  const seen = new Set<string>()
  // Each round scrolls on, retries a failed page, and gathers the rows, until every pupil has been
  // seen.
  await expect(async () => {
    await page.mouse.wheel(0, 400)
    if (await page.getByText('Try Again').isVisible()) await page.getByText('Try Again').click()
    const shown = await rows.allTextContents()
    expect(new Set(shown).size).toBe(shown.length)
    shown.forEach((id) => seen.add(id))
    expect(seen.size).toBe(total)
  }).toPass({ intervals: [150] })
  await expect(page.getByText('No More Records')).toBeAttached()
  const starts = (await school.requests('api/student-list')).map(({ body }) => body.start)
  // With 37 pupils, say, this gives 10, 20 and 30. The 10 before it is the request that failed.
  const later = Array.from({ length: Math.ceil(total / 10) - 1 }, (_, at) => (at + 1) * 10)
  expect(starts).toEqual([0, 10, ...later])
})

test('a list that starts again begins at its top', async ({ page, school, openKit }) => {
  await openKit('list')
  const first = page.getByText('S1001', { exact: true })
  await first.hover()
  await expect(async () => {
    await page.mouse.wheel(0, 900)
    await expect(page.getByText('S1025')).toBeInViewport({ timeout: 150 })
  }).toPass()
  await page.getByRole('button', { name: 'Refresh' }).click()
  await expect(first).toBeInViewport()
  const firstPages = async () => (await school.requests('api/student-list')).filter(({ body }) => body.start === 0)
  // One first page comes from opening the list, the other from Refresh.
  await expect.poll(async () => (await firstPages()).length).toBe(2)
})
