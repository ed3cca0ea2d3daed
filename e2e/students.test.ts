/*
 * Follows student records through the browser: admission and editing, remarks given by an
 * administrator and read by a student, and a profile opened in another branch. Form fields are
 * filled by their labels, and options are chosen in dialogs. Besides the screen, the tests compare
 * the bodies and queries that reached the school, which is how repeated requests and wrong
 * branches come to light. Some steps set up a failing answer first, and it must be in place before
 * the click that triggers the request.
 */
import type { Page } from '@playwright/test'
import { answer, button, choose, expect, shown, test, toastPasses } from './journey'

const type = (page: Page, label: string, text: string) => page.getByLabel(label, { exact: true }).fill(text)

/**
 * A field's button is found by its label followed by a comma, so the value after the comma doesn't
 * matter. The label becomes part of a pattern, so characters such as dots or brackets would need
 * escaping.
 */
const pick = (page: Page, label: string, option: string) => choose(page, new RegExp(`^${label},`), option)

test('a student is admitted once, after a GR number in use was refused, and is then edited', async ({
  page,
  school,
  openAs,
}) => {
  await openAs('admin@demo.school', { path: '/App/Home' })
  await button(page, 'Manage Students').click()
  await button(page, 'Add').click()
  await button(page, 'Save').click()
  await expect(shown(page, 'Please select class')).toHaveCount(2)

  await pick(page, 'Select Class', 'Class 8')
  await pick(page, 'Select Batch', '8-B')
  await type(page, 'Student Id/GR No.', 'GR2001')
  await type(page, "First Name (Student's Name)", 'Meera')
  await type(page, 'Last Name (Surname)', 'Kapadia')
  await type(page, "Father's Phone No.", '9000000001')
  await pick(page, 'House', 'Ganga')
  await button(page, 'ADMISSION DETAILS').click()
  await button(page, 'Add').click()
  await page.getByPlaceholder('Enter Previous School Name').fill('Hill School')
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click()
  await toastPasses(page, 'Hill School Added Successfully')
  await button(page, 'Save').click()
  await answer(page, 'None')
  await toastPasses(page, 'Entered Gr number is allready exists in this section.')

  await type(page, 'Student Id/GR No.', 'GR9')
  await button(page, 'Save').click()
  // The double click may cause only one admission. With the refused attempt that makes two
  // requests in total, as counted below.
  await page.getByRole('dialog').getByText('Parents').dblclick()
  await toastPasses(page, 'Student Added Successfully')
  const sent = await school.requests('student/create')
  expect(sent).toHaveLength(2)
  // The second request is the accepted one. It shows that the school added in the dialog was
  // selected, that "Parents" is sent as "p", and that the house goes in as a custom field.
  expect(sent[1]!.body).toMatchObject({
    school: 'Hill School',
    sendMessage: 'p',
    'custom_field_data[extra_house_name]': 'Ganga',
  })

  await pick(page, 'Select Batch', '8-B')
  await expect(shown(page, /Meera Kapadia/)).toBeVisible()
  await button(page, 'View').click()
  // Opening the edit form fails once, and Try Again must then load it.
  await school.next({ path: 'student/edit', status: 500 })
  await button(page, 'Edit').click()
  await button(page, 'Try Again').click()
  await button(page, 'PERSONAL DETAILS').click()
  await type(page, 'Last Name (Surname)', 'Modi')
  await button(page, 'Update').click()
  await expect(shown(page, 'Meera Modi')).toBeVisible()
})

test('a new title is given to two students, and one of them reads it', async ({ page, school, openAs }) => {
  await openAs('admin@demo.school', { path: '/App/Home' })
  await button(page, /^Remarks/).click()
  await button(page, 'Remark Title List').click()
  await expect(shown(page, 'Full attendance')).toBeVisible()
  await button(page, 'Add').click()
  await page.getByPlaceholder('Enter Remark Title').fill('Asks well')
  await page.getByRole('dialog').getByRole('button', { name: 'Add' }).click()
  await toastPasses(page, 'Remark Title Added Successfully')
  await page.goBack()

  await button(page, 'Add').click()
  await button(page, /^Select Students,/).click()
  // Positions count from 0, so this ticks the second and third checkboxes and leaves the first
  // alone.
  for (const at of [1, 2]) await page.getByRole('dialog').getByRole('checkbox').nth(at).click()
  await button(page, 'Apply').click()
  await pick(page, 'Select Remarks Type', 'Positive')
  await pick(page, 'Select Remark', 'Asks well')
  await button(page, 'Save').click()
  await expect(shown(page, 'Asks well')).toHaveCount(2)
  // The outer list has one entry, so both students went out in a single request rather than one
  // each.
  expect((await school.requests('send-remark')).map(({ body }) => body.student_id)).toEqual([[1001, 1002]])

  // The same page now continues as a student, to see the remark from the receiving side.
  await openAs('student', { path: '/App/Home' })
  await button(page, /Remarks/).click()
  await expect(shown(page, 'Asks well')).toBeVisible()
})

test('a student of another branch is opened there, and the search returns to its own', async ({
  page,
  school,
  openAs,
}) => {
  await openAs('faculty@demo.school')
  await page.getByRole('tab', { name: /Search/ }).click()
  await button(page, '(1) Branch Selected').click()
  await page.getByRole('checkbox', { name: 'Hilltop Campus' }).click()
  await button(page, 'Apply').click()
  await page.getByPlaceholder('Search Students Here...').fill('S1100')
  await button(page, 'View').click()
  await button(page, 'Yes').click()
  await expect(shown(page, 'Batch: 2-B')).toBeVisible()
  // The profile is requested for branch 2, the one that was added to the search.
  expect((await school.requests('view-student-profile-details'))[0]!.body).toMatchObject({ branch_id: 2 })

  await page.goBack()
  await expect(shown(page, 'Results (1)')).toBeVisible()
  // The branch comes from the URL's query here, so it is the text "1" and not a number as in a
  // body. Polling is needed because the modules are asked for again only after going back.
  await expect.poll(async () => (await school.requests('get-institute-modules')).at(-1)!.query.branch_id).toBe('1')
  // Going back shows the earlier results without searching a second time.
  expect(await school.requests('student-global-search')).toHaveLength(1)

  // A notification leads past the search, and mustn't leave the app in the other branch, nor wait for the rights there.
  await button(page, 'View').click()
  await button(page, 'Yes').click()
  await expect(shown(page, 'Batch: 2-B')).toBeVisible()
  // The rights are made to fail twice, so the home screen can only appear in time if opening the
  // notification doesn't depend on them.
  await school.next({ path: 'role-access-list', status: 503, times: 2 })
  // Posts on the channel from inside the page, which stands in for a push message that arrives
  // while the app is open.
  await page.evaluate(() => new BroadcastChannel('push').postMessage({ title: 'Attendance' }))
  await page.getByLabel('Notification: Attendance').click()
  await expect(page).toHaveURL('/App/Home')
  await expect.poll(async () => (await school.requests('get-institute-modules')).at(-1)!.query.branch_id).toBe('1')
})
