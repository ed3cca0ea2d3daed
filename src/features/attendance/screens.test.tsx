/*
 * Runs the attendance screens as a signed-in user against a test school. `renderScreen` opens a
 * route with its params and with replies set per path, and the school records the requests it
 * gets. The tests press and type by visible label or text, wait for the outcome on the screen, and
 * then compare the recorded bodies with what should have been sent.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { leaveOvernight, press, renderScreen } from '@/app/renderScreen'

const admin = 'admin@demo.school'
const teacher = 'faculty@demo.school'
/**
 * Counts from the clock at the moment of the call, so after `leaveOvernight` the same offset names
 * a later date than before it.
 */
const day = (offset: number) => dayjs().add(offset, 'day').format('YYYY-MM-DD')
/**
 * Matches on a piece of the path and keeps the order of sending, so the place of a body in an
 * expected array says when it was sent.
 */
const bodies = ({ requests }: { requests: { path: string; body: unknown }[] }, path: string) =>
  requests.filter((call) => call.path.includes(path)).map(({ body }) => body)

/**
 * The roll counts as taken and Bo has no mark, so Bo starts blank and not as 'p'. This lets the
 * test reach the refusal of an incomplete roll call.
 */
const PUPILS = {
  is_taken: 1,
  data: [
    { id: 7, student_rollno: 1, first_name: 'Ann', last_name: 'Rao', attendance_status: 'p' },
    { id: 8, student_rollno: 2, first_name: 'Bo', last_name: 'Rao', attendance_status: null, notes: 'Late' },
  ],
}

test('marks go with their day, outlast a failed save, and are sent once', async () => {
  const params = { batchId: 2, sessionId: 1, date: day(0) }
  const { school } = await renderScreen('takeAttendance', { as: admin, params, school: { 'list-single': PUPILS } })
  const mark = async (who: string, name: string) =>
    fireEvent.press(within(await screen.findByLabelText(who)).getByRole('radio', { name }))
  await mark('1 - Ann Rao', 'Absent')
  await mark('2 - Bo Rao', 'Absent')
  // Another day means another request, which drops both 'Absent' marks. The wait that follows
  // makes sure the second list was requested before 'Update' is pressed.
  await press('Previous Day')
  await waitFor(() => expect(bodies(school, 'list-single')).toHaveLength(2))
  // Bo is blank again on the new day, so the save is refused on the screen and no request goes
  // out.
  await press('Update')
  await screen.findByText('Please take attendance for all students.')

  await mark('2 - Bo Rao', 'Leave')
  await screen.findByRole('radio', { name: 'Leave', checked: true })
  // Just the following save fails. The mark for Bo must survive it, since the retry is made
  // without marking again.
  school.next({ path: 'take-single', status: 500 })
  await press('Update')
  await screen.findByText('Attendance not saved! Please try again!')
  const update = await screen.findByRole('button', { name: 'Update', disabled: false })
  // Both presses hit the same button before the first save has ended. Two bodies in total, one
  // from the failed save and one from the retry, show that the second press sent nothing.
  fireEvent.press(update)
  fireEvent.press(update)
  await screen.findByText('Attendance updated successfully')
  // Ann is back to 'p' because her mark belonged to the other day, and Bo keeps the server's note
  // beside the new 'l'. The SMS flags are false because this is an update.
  const body = {
    branch_id: 1,
    academic_year_id: 3,
    batch_id: 2,
    date: day(-1),
    session: 1,
    send_sms_father: false,
    send_sms_mother: false,
    send_sms_student: false,
    student: { 7: { roll_number: 1, status: 'p', notes: '' }, 8: { roll_number: 2, status: 'l', notes: 'Late' } },
  }
  expect(bodies(school, 'take-single')).toEqual([body, body])
})

test('a roll call that the school refuses says why', async () => {
  const params = { batchId: 2, sessionId: 1, date: day(0) }
  // The refusal comes as an ordinary reply with `status` false, not as a failed request, and its
  // own message has to reach the screen.
  const school = { 'list-single': { status: false, message: 'Today is a holiday' } }
  await renderScreen('takeAttendance', { as: teacher, params, school })
  expect(await screen.findByText('Today is a holiday')).toBeOnTheScreen()
})

test("a failed list of another day leaves none of today's batches", async () => {
  const { school } = await renderScreen('batchList', { as: admin })
  await screen.findByText('1-A')
  school.next({ path: 'get-batch-wise', status: 500 })
  await press('Previous Day')
  await screen.findByText('Try Again')
  // `queryByText` returns null where `getByText` would throw, so it can prove that the earlier
  // batch is gone.
  expect(screen.queryByText('1-A')).toBeNull()
})

test('a list that stays open overnight shows the batches of the new day', async () => {
  const { school } = await leaveOvernight('1-A', 'batchList', { as: teacher })
  // The order matters: the first request was made before midnight for what is now yesterday, the
  // second for the new day.
  await waitFor(() => expect(bodies(school, 'get-batch-wise')).toMatchObject([{ date: day(-1) }, { date: day(0) }]))
})

test('a push opens quick attendance on its day and batch, and the absent text is sent as typed', async () => {
  const { school } = await renderScreen('quickAttendance', {
    as: teacher,
    params: { date: '05-03-2025', batch_id: '2' },
  })
  await press('Batch : 1-B', 'checkbox')
  // The list is requested with the date and batch id as the push gave them, day first and as text.
  // The save further down sends the same day as '2025-03-05' and the batch as the number 2.
  expect(bodies(school, 'get-list')).toMatchObject([{ classes: [], batches: ['2'], date: '05-03-2025' }])
  expect(screen.getByText('(0) class Selected')).toBeOnTheScreen()
  // The leading space is deliberate: the same text must turn up unchanged in the saved body.
  fireEvent.changeText(screen.getByLabelText('Absent Roll No.'), ' 40, 41')
  await screen.findByText('Unselect All')
  await press('Submit')
  await screen.findByText('Attendance saved successfully')
  expect(bodies(school, 'update-attendance')).toMatchObject([
    { data: [{ branch_id: 1, batch_id: 2, faculty_id: 12, date: '2025-03-05', absent_students: ' 40, 41' }] },
  ])
})

// Without a date in the params the day moves on with the clock, offset 0. With one it stays put,
// which after the night is offset -1.
test.each([
  ['follows the clock', undefined, 0],
  ['stays where a push has chosen it', { date: day(-1) }, -1],
])('left open overnight, the day of quick attendance %s, for the chip and what is saved', async (_, params, shown) => {
  const batches = { data: [{ id: 1, name: '1-A', faculty: 12, user: {} }] }
  const scene = { as: teacher, params, school: { 'quick-attendance/get-list': batches } }
  const { school } = await leaveOvernight('Batch : 1-A', 'quickAttendance', scene)
  // Worked out after the night has passed, so offset 0 is the new day. The chip and the saved body
  // are both held to it, though they write the date differently.
  const date = dayjs().add(shown, 'day')
  await screen.findByRole('button', { name: `Date, ${date.format('DD-MM-YYYY')}` })
  await press('Batch : 1-A', 'checkbox')
  await press('Submit')
  await screen.findByText('Attendance saved successfully')
  expect(bodies(school, 'update-attendance')).toMatchObject([{ data: [{ date: day(shown) }] }])
})

test('a section in quick attendance empties the list and fetches its classes', async () => {
  const sections = { data: [{ id: 2, name: 'Upper', value: 2, label: 'Upper' }] }
  const { school } = await renderScreen('quickAttendance', { as: teacher, school: { 'section/list': sections } })
  await screen.findByText('Batch : 1-A')
  await press('All Sections')
  fireEvent.press(await screen.findByText('Upper'))
  await screen.findByText('Please select class')
  const asked = () => school.requests.filter(({ path }) => path.includes('class-list'))
  // The classes are asked for once without a section and once for section 2, which goes into the
  // query as text.
  await waitFor(() => expect(asked().map(({ query }) => query.section_id)).toEqual([undefined, '2']))
  // Still a single request after the section was chosen: with no class selected, the batches are
  // not fetched again.
  expect(bodies(school, 'get-batches-by-classes')).toHaveLength(1)
})

test("the staff's list opens on a day-first date, and can't be saved until it has come", async () => {
  const scene = { as: admin, params: { date: '05-03-2025' }, school: { 'attandance/list': 500 } }
  const { school } = await renderScreen('facultyAttendance', scene)
  await screen.findByText('Try Again')
  // The date goes out day first, as it came. `role_id` is text because the screen converts the
  // session's role with `String` when the route brings a date.
  expect(bodies(school, 'attandance/list')).toMatchObject([{ role_id: '1', start_date: '05-03-2025', user_id: 11 }])
  expect(screen.queryByRole('button', { name: /Save|Update/ })).toBeNull()
})

test("an administrator's own report is requested for their own role", async () => {
  // Role 2 is listed first, so a default taken from the top of the list would request 2. The
  // expected 1 shows that the user's own role was chosen.
  const roles = { data: [2, 1].map((id) => ({ id, name: `Role ${id}` })) }
  const scene = { as: admin, params: { inx: 2 }, school: { 'role-list-dropdown': roles } }
  const { school } = await renderScreen('attendanceReport', scene)
  await screen.findByText('My Attendance Report')
  expect(bodies(school, 'attandance/report')).toMatchObject([{ role_id: 1, user_id: 11 }])
})

test("an untouched edit sends the lecture's own values", async () => {
  // The two times come in different notations, 24-hour with fractions and 12-hour with PM. Both
  // must be sent in one form: 13:30 as '01:30 pm' and 02:15:00 PM as '02:15 pm'.
  const times = { startTime: '2025-03-05 13:30:00.000000', endTime: '2025-03-05 02:15:00 PM' }
  const params = { ...times, scheduleId: 5, facultyId: 12, selectedDate: '2025-03-05', scheduleTopic: 'Light' }
  const { school } = await renderScreen('editSchedule', { as: teacher, branch: 2, params })
  await press('Save')
  await screen.findByText('Schedule updated successfully! Thank you!')
  expect(bodies(school, 'editschedules')).toEqual([
    {
      id: 5,
      faculty: 12,
      createAt: '05-03-2025',
      startTime: '01:30 pm',
      endTime: '02:15 pm',
      scheduleTopic: 'Light',
      branchId: 2,
    },
  ])
})

test("the older timetable's filter holds through the reload that follows its screen", async () => {
  const { school, navigation } = await renderScreen('teacherTimeTable', { as: teacher })
  await screen.findAllByText('1-A')
  await press('Filters')
  // The callback is taken from the params of the filter route and called directly, in place of a
  // choice made on that screen.
  const { onSelect } = navigation.getCurrentRoute()!.params as { onSelect(filters: object): void }
  act(() => onSelect({ customFilter: '1-B' }))
  act(() => navigation.goBack())
  // Returning to the timetable causes a second request. The filter has to hold for that reply too,
  // so '1-B' must show and '1-A' must not.
  await waitFor(() => expect(bodies(school, 'api/timetables')).toHaveLength(2))
  await screen.findAllByText('1-B')
  expect(screen.queryByText('1-A')).toBeNull()
})

test('the older timetable leads to the class lectures', async () => {
  // `day(0)` puts the lecture on the current day. The reply nests it in an inner array.
  const lecture = { id: 1, subjectName: 'Assembly', facultyType: 1, startTime: `${day(0)} 09:00 AM`, endTime: '' }
  const school = { 'api/timetables': { notification: true, timetable: [[lecture]] } }
  await renderScreen('teacherTimeTable', { as: teacher, school })
  await press('Class', 'tab')
  expect(await screen.findByText('Assembly')).toBeOnTheScreen()
})

test("a subject's days are listed in the month's order", async () => {
  await renderScreen('attendance', { as: '9825010099', params: { date: '13-05-2024' } })
  await screen.findByText('English')
  expect(
    screen
      .getAllByText(/^(01|11) ?$/)
      .map(({ props }) => props.children)
      .filter((day) => typeof day === 'string'),
  ).toEqual(['01', '11'])
})
