/*
 * Checks the leave rules with tables of cases, then renders the form, the staff tab and the
 * family's list and looks at both the screen and the requests that the test school recorded. Where
 * a test needs a special reply, it passes one to renderScreen or sets it with school.next before
 * the step that sends the request.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import { ROUTES } from '@/base/routes'
import { canStillChange, EMPLOYEE, leaveButtons, OWN, STUDENT } from './leaveRules'

// The columns are the case, the kind, the status, the rights held, the administrator role and the
// expected buttons. Status '0' and status 0 must both count as pending.
test.each([
  ['their own pending leave', OWN, '0', '', false, 'edit delete'],
  ['their own approved leave', OWN, 1, '', false, ''],
  ['their own, as an approver', OWN, 0, 'facultyLeave has_update', false, 'edit delete'],
  ['their own, as an administrator', OWN, 0, 'facultyLeave has_update', true, 'decide edit delete'],
  ["a colleague's", EMPLOYEE, 0, 'facultyLeave has_update', false, 'decide'],
  ["a student's, with the right for staff", STUDENT, 0, 'facultyLeave has_update', false, ''],
  ["a student's rejected leave", STUDENT, 2, 'studentLeave has_update, studentLeave has_edit', false, 'edit'],
] as const)('what staff may do to %s', (_case, kind, status, rights, hasAdminRole, expected) => {
  // The rights are one string searched for a right and its flag together, so 'facultyLeave
  // has_update' does not grant the update of studentLeave.
  const can = (right: string, flag: string) => rights.includes(`${right} ${flag}`)
  const may = Object.entries(leaveButtons({ status }, kind, { can, hasAdminRole }))
  // The names of the true buttons are joined in the order in which leaveButtons returns them:
  // decide, edit, delete.
  expect(may.flatMap(([name, is]) => (is ? name : [])).join(' ')).toBe(expected)
})

// The last day still counts: with today at 3 March, an end on 3 March passes and one on 2 March
// does not. An approved request fails even though it ends on 10 March.
test.each([
  ['0', '2025-03-03', true],
  [0, '2025-03-02', false],
  [1, '2025-03-10', false],
])('on 3 March a request of status %s that ends %s can be changed: %s', (status, end_date, expected) => {
  expect(canStillChange({ status, end_date }, '2025-03-03')).toBe(expected)
})

test('an edit waits for its record, and sends its status, days and type unchanged', async () => {
  // The record differs from what the form would fill in by itself: a past period, status '3' as
  // text and a null rejection reason.
  const data = {
    ...{ id: 1, leave_type: 'Old type', duration: 2, start_date: '2024-03-05', end_date: '2024-03-06' },
    ...{ detail: 'Fever', status: '3', reject_reason: null, student_leave: [{ id: 1001, full_name: 'Asha' }] },
  }
  const { school } = await renderScreen('leaveForm', {
    as: 'admin@demo.school',
    params: { id: 9999, selectedTab: STUDENT },
  })
  const again = await screen.findByText('Try Again')
  // No submit button may exist before the record has loaded, or the defaults could overwrite the
  // stored request.
  expect(screen.queryByText('Update')).toBeNull()
  school.next({ path: 'edit-leave', body: { data } })
  fireEvent.press(again)
  fireEvent.press(await screen.findByText('Update'))

  // The path takes its id from the route, 9999, and not from the record, whose id is 1.
  await waitFor(() => expect(school.requests.at(-1)?.path).toBe('v1/api/admin/student-leave/update/9999'))
  // The dates change from 2024-03-05 to 05-03-2024, the null reason becomes an empty part, and
  // sender_id is the id of the first student, 1001. The duration is the form's fixed 1.
  expect(school.requests.at(-1)?.parts?.join(' ')).toBe(
    'branch_id,1 academic_year_id,3 detail,Fever leave_type,Old type duration,1 start_date,05-03-2024 ' +
      'end_date,06-03-2024 sender_id,1001 status,3 reject_reason,',
  )
})

test("a students' type is not saved for one's own leave", async () => {
  // A new request ignores selectedTab, so the administrator starts with students and first sees
  // the types of code 1.
  const { school } = await renderScreen('leaveForm', { as: 'admin@demo.school', params: { selectedTab: OWN } })
  const typeLists = () => school.requests.filter(({ path }) => path.endsWith('get-leave-type-list'))
  await waitFor(() => expect(typeLists()).toHaveLength(1))
  await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull())
  fireEvent.press(screen.getByText('Select Leave Type'))
  fireEvent.press(await screen.findByText('Family function'))
  await waitFor(() => expect(screen.queryByText('Select Leave Type')).not.toBeOnTheScreen())
  fireEvent.press(screen.getByText('My Leave'))
  fireEvent.changeText(screen.getByPlaceholderText('Enter Leave Reason'), 'Tired')
  // Save stays disabled while the student type is still held, so this waits until the form has
  // cleared it.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled())
  fireEvent.press(screen.getByText('Save'))
  // The cleared type now fails validation, which shows that 'Family function' was not carried
  // over.
  expect(await screen.findByText(/Please Select.*Leave Type/i)).toBeOnTheScreen()
  // One type list is asked for per kind shown: code 1 for students, then code 2 for the user's own
  // leave.
  expect(typeLists().map(({ body }) => body.type)).toEqual([1, 2])
})

test('a sheet that was opened before its options came gets them', async () => {
  const { school } = await renderScreen('leaveForm', { as: 'admin@demo.school', params: { selectedTab: OWN } })
  await waitFor(() => expect(school.requests.some(({ path }) => path.endsWith('get-leave-type-list'))).toBe(true))
  // The delay must be set before the switch to My Leave, which sends the second request; it leaves
  // time to open the sheet while the list is still empty.
  school.next({ path: 'get-leave-type-list', delay: 300 })
  fireEvent.press(screen.getByText('My Leave'))
  fireEvent.press(screen.getByText('Select Leave Type'))
  expect(screen.queryByText('Earned leave')).not.toBeOnTheScreen()
  fireEvent.press(await screen.findByText('Earned leave', {}, { timeout: 5000 }))
  await waitFor(() => expect(screen.queryByText('Select Leave Type')).not.toBeOnTheScreen())
})

test("the user's own list sends no type and no search, and a row without a person or a known status breaks nothing", async () => {
  // Status 7 is none of the four codes in leaveRules, so the card has to cope without a matching
  // status.
  const leave = { leave_type: 'Sick leave', start_date: '2025-03-03', end_date: '2025-03-03', status: 7 }
  const data = [
    { ...leave, id: 1, user_leave: [] },
    { ...leave, id: 2, user_leave: [{ id: 15, full_name: 'Asha' }] },
  ]
  const { school } = await renderScreen('leaveTab', {
    as: 'accounts@demo.school',
    school: { 'faculty-leave/list': { data, recordsFiltered: 2 } },
  })
  await screen.findByText('No More Records')
  // Two rows arrive, but the one with an empty user_leave is dropped, which leaves one card.
  expect(screen.getAllByText('Sick leave')).toHaveLength(1)
  expect(school.requests.find(({ path }) => path.endsWith('leave/list'))?.body).toEqual({
    ...{ branch_id: 1, academic_year_id: 3, draw: 1, start: 0, length: 10 },
    columns: [{ data: 'name', name: 'name', searchable: true, orderable: true, search: { value: '', regex: false } }],
  })
})

test("the family's list loads silently, again on a return, and with the loader on a manual reload", async () => {
  // The failing reply brings up the Try Again button, which stands for the manual reload.
  const { school, navigation } = await renderScreen('leave', { as: 'student', school: { 'student-leave/list': 500 } })
  const bodies = () => school.requests.filter(({ path }) => path.endsWith('leave/list')).map(({ body }) => body)
  fireEvent.press(await screen.findByText('Try Again'))
  await screen.findByText('Internal Server Error.')
  await act(async () => navigation.navigate(ROUTES.addLeave, {}))
  await act(async () => navigation.goBack())
  // The three loads are the silent first one, the loud one from Try Again and the silent one on
  // coming back from the add form.
  await waitFor(() => expect(bodies()).toEqual([{ isSilent: true }, {}, { isSilent: true }]))
})
