import { expect, test } from './journey'

test('a first start welcomes, and asks the school nothing', async ({ page, school }) => {
  await page.goto('/')
  await expect(page.getByText('Welcome to')).toBeVisible()
  expect(await school.requests()).toEqual([])
})

for (const who of ['student', 'admin@demo.school']) {
  test(`${who} is let in again, and the school is asked for the rights`, async ({ page, school, openAs }) => {
    await openAs(who)
    await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible()
    await expect.poll(() => school.requests('/role-access-list')).toHaveLength(1)
  })
}

test('an unreachable school shows an error', async ({ page, school, openAs }) => {
  await page.route(`**/${school.slug}.*/**`, (route) => route.abort())
  await openAs('admin@demo.school')
  await expect(page.getByText('Network Error')).toBeVisible()
})
