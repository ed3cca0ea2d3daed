/*
 * Follows leave requests, and then a role's permission, from the account that enters them to the
 * account that must see the effect. Within a test, `openAs` switches accounts while the school
 * keeps what was stored, so each later step relies on the earlier ones. Where the screen can't
 * prove what was sent, `school.requests` supplies the recorded calls.
 */
import { expect, test, toastPasses } from './journey'

test('a family changes a request and cancels it, and staff see why', async ({ page, openAs, school }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await openAs('student', { path: '/Leave' })
  await button('Edit').click()
  await page.getByPlaceholder('Enter the reason').fill('High fever')
  await button('Apply').click()
  await toastPasses(page, 'Leave Updated Successfully')
  await expect(page.getByText('High fever')).toBeVisible()
  // The first list request carries `isSilent`; the latest one after the cancellation, checked
  // below, must have an empty body.
  expect((await school.requests('student-leave/list'))[0]?.body).toEqual({ isSilent: true })

  await button('Cancel').click()
  await page.getByPlaceholder('Enter Reason For Cancellation').fill('Well again')
  await button('Save').click()
  // Waiting for Edit to vanish lets the list settle before its last request is read.
  await expect(button('Edit')).toHaveCount(0)
  expect((await school.requests('student-leave/list')).at(-1)?.body).toEqual({})

  await openAs('admin@demo.school', { path: '/LeaveTab' })
  await expect(page.getByText('Cancellation Reason : Well again')).toBeVisible()
})

test('a teacher enters their own leave, which the administrator approves', async ({ page, openAs, school }) => {
  // Several cards can carry the same button, and Playwright refuses to click a locator that
  // matches more than one element, hence `first()`.
  const button = (name: string) => page.getByRole('button', { name, exact: true }).first()
  await openAs('faculty@demo.school', { path: '/LeaveTab' })
  await expect(page.getByRole('tab', { name: 'Student' })).toHaveAttribute('aria-selected', 'true')
  // A teacher gets no Employee tab, so their own leave is entered through the 'My Leave' choice of
  // the form.
  await expect(page.getByRole('tab', { name: 'Employee' })).toHaveCount(0)
  await button('Add').click()
  await expect(page.getByRole('radio', { name: 'My Leave' })).toBeChecked()
  await page.getByText('Select Leave Type').click()
  await page.getByRole('dialog').getByText('Earned leave').click()
  await page.getByPlaceholder('Enter Leave Reason').fill('Moving house')
  await button('Save').click()
  await expect(page.getByText('Leave Added Successfully')).toBeVisible()

  await openAs('admin@demo.school', { path: '/LeaveTab' })
  await page.getByRole('tab', { name: 'Employee' }).click()
  await expect(page.getByText('Moving house')).toBeVisible()
  await button('Approve').click()
  await expect(page.getByText('Leave Approved!')).toBeVisible()
  // Matching against an array also fixes its length, so a second approval request would fail here.
  // The id is the one the new leave gets, which depends on the leaves stored before it.
  expect(await school.requests('approve-or-reject')).toMatchObject([{ body: { branch_id: 1, id: 131, status: 1 } }])
})

test("a role's saved permission opens a tile for its teachers", async ({ page, openAs }) => {
  await openAs('admin@demo.school')
  await page.getByRole('tab', { name: /Menu/ }).click()
  await page.getByText('HRA', { exact: true }).click()
  await page.getByText('Select Role', { exact: true }).click()
  await page.getByRole('dialog').getByText('Teacher', { exact: true }).click()
  // A tab and a button are both called 'Student', so the role tells them apart. The button has to
  // be pressed before its access checkbox is used.
  await page.getByRole('tab', { name: 'Student', exact: true }).click()
  await page.getByRole('button', { name: 'Student', exact: true }).click()
  await page.getByRole('checkbox', { name: 'Has Access' }).click()
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('Role Wise Permission Saved Successfully')).toBeVisible()

  // The permission is checked by opening the app as a teacher, whose menu must now hold the tile.
  await openAs('faculty@demo.school')
  await page.getByRole('tab', { name: /Menu/ }).click()
  await expect(page.getByText('Manage Students')).toBeVisible()
})
