/*
 * Opens routes directly and from the page that lists them, and checks the screen, the callback's
 * answer, the request sent or the message shown instead.
 */
import { expect, test } from '../journey'
import { answers, press } from './answers'

test('a route opens in the branch named, and the screen below shows what its callback received', async ({
  page,
  school,
  openRoute,
}) => {
  await openRoute('selectBatch', { as: 'head@demo.school', branch: 2 })
  await page.getByRole('radio', { name: '3-B' }).click()
  await press(page, 'Apply')
  await answers(page).toMatchObject([{ name: '3-B' }])
  await expect(page.getByRole('button', { name: 'All routes' })).toBeVisible()
  // Matching against an array also checks its length, so exactly one such request may have been
  // made, and for branch 2.
  expect(await school.requests('modules/role-access-list')).toMatchObject([{ query: { branch_id: '2' } }])
})

test('the page of routes opens a tab as the person of its sample', async ({ page, openKit }) => {
  await openKit('routes')
  await page.getByText('studentDashboard', { exact: true }).click()
  await expect(page.getByText('Aarav').first()).toBeVisible()
})

// The second call names no sign-in, and the message shows that the admin of the wallet sample is
// used.
test('the kit says why a route can’t open', async ({ page, openRoute }) => {
  await openRoute('wallet', { as: 'student' })
  await expect(page.getByText("The route wallet isn't there for student.")).toBeVisible()
  await openRoute('wallet', { branch: 2 })
  await expect(page.getByText("admin@demo.school can't sign in to branch 2.")).toBeVisible()
})
