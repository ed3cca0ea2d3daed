/*
 * Tests the student screens through what a user sees and what is sent, along with a few plain
 * functions. renderScreen opens a route for a signed-in user, and its school option sets replies
 * from the start. A reply for a later request is set with school.next, which has to come before
 * the press that sends it. The requests that were made are then read from school.requests.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { press, renderScreen } from '@/app/renderScreen'
import { megabytes } from '@/base/format'
import { i18n } from '@/base/texts/i18n'
import { studentSections } from '@/ui/records/studentSections'
import { givenAt, toValues } from './remarks/remarkValues'

const as = 'admin@demo.school'

test.each([
  ['a failed record', { 'student/edit': 500 }],
  ['a reply without the record', { 'student/edit': { status: true, data: {} } }],
  ['failed admission options', { 'category-type-and-admission-year': 500 }],
])('after %s an edit offers nothing to save', async (_case, school) => {
  await renderScreen('studentForm', { as, params: { mode: 'edit', stuId: 1001 }, school })
  expect(await screen.findByText('Try Again')).toBeOnTheScreen()
  // Checked only after the error has appeared, because the button could also be absent while the
  // form is still loading.
  expect(screen.queryByRole('button', { name: 'Update' })).toBeNull()
})

test('an inquiry without a class is given one and admitted, and its list is reloaded', async () => {
  const updateStudDetail = jest.fn()
  // Has neither class nor batch, so both have to be picked below.
  const inquiry = { id: 4, first_name: 'Ira', last_name: 'Shah', parent_mobile: '9925020003' }
  const { school } = await renderScreen('studentForm', {
    as,
    params: { mode: 'inquiry', inquiry, updateStudDetail },
    school: { 'category-type-and-admission-year': { data: {} } },
  })
  for (const [label, option] of [
    ['Select Class', 'Class 2'],
    ['Select Batch', '2-A'],
  ] as const) {
    // The pattern matches part of the label, which reads 'Select Class, Class 2' once chosen. The
    // loop waits for that text before it goes on to the next field.
    await press(new RegExp(label))
    await press(option, 'radio')
    await screen.findByLabelText(`${label}, ${option}`)
  }
  await press('Save')
  // This answer reaches the server as sendMessage 'n'.
  await press('None', 'radio')
  await waitFor(() => expect(updateStudDetail).toHaveBeenCalledTimes(1))
  // The body carries ids as strings, so the inquiry's id 4 is expected as '4'.
  const { body } = school.requests.find(({ path }) => path.endsWith('student/create'))!
  expect(body).toMatchObject({ class_id: '2', batch_id: '3', first_name: 'Ira', sendMessage: 'n', inquiry_id: '4' })
})

test('details that could not be loaded show no sections', async () => {
  const params = { id: 1001, uniqueId: 'S1001' }
  await renderScreen('studentDetails', { as, params, school: { 'view-student-profile-details': 500 } })
  expect(await screen.findByText('Try Again')).toBeOnTheScreen()
  expect(screen.queryByText('Academic details')).toBeNull()
})

// The first reply is refused by its status, and its own message is shown. The second has no status
// and still counts as deleted, so the fixed text appears and not 'Gone'.
test.each([
  [{ status: false, message: 'It is locked' }, 'It is locked'],
  [{ message: 'Gone' }, 'Remark Deleted Successfully'],
])('a delete of a remark that is answered %j says "%s"', async (reply, text) => {
  await renderScreen('remarks', { as, school: { 'delete/remark': reply } })
  await press('Delete')
  await press('Yes')
  expect(await screen.findByText(text)).toBeOnTheScreen()
})

// The time has no zone, so givenAt reads it as UTC. The item has no remark either, so lookOf falls
// back to custom, which is 2.
test('a remark is dated in UTC, and is edited as custom when it has no linked title', () => {
  const item = { id: 1, created_at: '2024-03-05 19:00:00', comment: 'Sang' }
  expect(givenAt(item)?.toISOString()).toBe('2024-03-05T19:00:00.000Z')
  expect(toValues(item)).toMatchObject({ remarkType: 2, remark: 'Sang' })
})

// Sizes are rounded to two decimals: 2.004 becomes 2, while 2.006 becomes 2.01 and is over the
// limit.
test('a photo passes while its size rounds to two megabytes', () => {
  expect([2.004, 2.006].map((size) => megabytes(size * 1048576))).toEqual([2, 2.01])
})

test('a GR number in use is also read from a failed request', async () => {
  const { school } = await renderScreen('studentForm', { as, params: { mode: 'edit', stuId: 1001 } })
  // The screen shows its own sentence for an error under studentId, and not the server's 'Taken'.
  school.next({ path: 'student/update', status: 422, body: { errors: { studentId: ['Taken'] } } })
  await press('Update')
  expect(await screen.findByText('Entered Gr number is allready exists in this section.')).toBeOnTheScreen()
})

test("staff without the right to a student's number see only the parents'", () => {
  // Only the student's own number is held back; the father's stays, although the flag is false.
  const student = { phone_number: '1', father_number: '2', user_has_contact_access: false }
  const labels = studentSections(student, i18n.t, 'DD', 'staff').flatMap(({ rows }) => rows.map(([label]) => label))
  expect(labels).toContain("Father's Phone No.")
  expect(labels).not.toContain('Phone')
})

test('a document that is handed over during an upload is sent after it', async () => {
  const { school, navigation } = await renderScreen('studentDocuments', { as, params: { uniqueId: 'S1001' } })
  // The delay keeps the first upload open while the second document is handed over.
  school.next({ path: 'upload-student-document', times: 2, delay: 50, body: { status: true } })
  await press('Add')
  // The function is taken from the route's params and called directly, which skips filling in the
  // form.
  const { uploadDocument } = navigation.getCurrentRoute()!.params as {
    uploadDocument(name: string, files: object[]): void
  }
  const file = { uri: 'file:///a.pdf', name: 'a.pdf', type: 'application/pdf', file: new Blob(['a']) }
  for (const name of ['First', 'Second']) uploadDocument(name, [file])
  // A function, so that waitFor reads the requests afresh at each try.
  const sent = () => school.requests.filter(({ path }) => path.includes('upload-student-document'))
  await waitFor(() => expect(sent().map(({ body }) => body.name)).toEqual(['First', 'Second']))
})

test('the remark list shows an empty choice of students as a count of 0', async () => {
  await renderScreen('remarks', { as })
  await press('Show Filters')
  await press('Select Students')
  // Nothing is ticked, and applying that still counts as a choice.
  await press('Apply')
  expect(await screen.findByText('(0) select students Selected')).toBeOnTheScreen()
})

test('a search keeps to its years when those of a newly chosen branch fail to load', async () => {
  const { school } = await renderScreen('globalSearch', { as: 'head@demo.school' })
  // The first years must have arrived, or the failure set next would hit their request instead.
  await screen.findByText('(1) Year Selected')
  school.next({ path: 'get-academic-year-selected-branch-wise', status: 500 })
  await press('(1) Branch Selected')
  await press('Hilltop Campus', 'checkbox')
  await press('Apply')
  await screen.findByText('(2) Branch Selected')
  fireEvent.changeText(screen.getByPlaceholderText('Search Students Here...'), 'aarav')
  // The search starts only after a pause in typing, hence the wait. Both branches are sent, with
  // year 3 kept from before.
  await waitFor(() =>
    expect(school.requests.at(-1)!.body).toMatchObject({ current_branch_id: [1, 2], academic_year_id: [3] }),
  )
})
