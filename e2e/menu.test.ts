/*
 * Checks that the menu offers each role its own tiles and that the search narrows them. Absent
 * tiles are looked for only after a permitted one is visible, since an empty menu would pass those
 * checks too.
 */
import { expect, test } from './journey'

test('a teacher finds only what she may use', async ({ page, openAs }) => {
  await openAs('faculty@demo.school')
  await page.getByRole('tab', { name: 'Menu' }).click()
  const tile = (name: string) => page.getByRole('button', { name })
  await expect(tile('Take Attendance')).toBeVisible()
  await expect(tile('Concern')).toBeVisible()
  for (const name of ['Syllabus', 'Collect Fees', 'Manage Users', 'HRA']) await expect(tile(name)).toHaveCount(0)

  const search = page.getByPlaceholder('Search here...')
  await search.fill('home')
  await expect(page.getByRole('heading')).toHaveText(['Activity & Resource'])
  // The heading's parent holds the tiles of its group. An array as the expected text also fixes
  // the count, so Homework must be the only tile left.
  await expect(page.getByRole('heading').locator('..').getByRole('button')).toHaveText([/^Homework/])
  await search.fill('zzz')
  await expect(page.getByText('No Result Found')).toBeVisible()
  await search.clear()
  await expect(tile('Take Attendance')).toBeVisible()
})

test('the security guard has the gate and nothing else', async ({ page, openAs }) => {
  await openAs('guard@demo.school')
  await page.getByRole('tab', { name: 'Menu' }).click()
  await expect(page.getByRole('heading')).toHaveText(['Others'])
  await expect(page.getByRole('heading').locator('..').getByRole('button')).toHaveText([/^Gate Management/])
})
