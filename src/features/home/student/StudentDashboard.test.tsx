/*
 * Tests the whole student dashboard against a fake school server that records requests and lets a
 * test replace replies. Each test goes through open, which renders the page and waits for the
 * profile before anything is checked. The tests cover what is asked, how empty or incomplete
 * replies are drawn, how rights choose the tabs, where taps lead, and how one broken section is
 * kept apart from the rest. Texts are matched as the user sees them, so a changed translation or
 * sample reply can fail a test.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { renderScreen } from '@/app/renderScreen'
import { ROUTES } from '@/base/routes'
import { setRoleWiseAccess } from '@/session/slice'

jest.mock('../OneByOne', () => ({ OneByOne: ({ of, draw }: { of: unknown[]; draw: () => unknown }) => of.map(draw) }))

/**
 * The keys of answers are parts of request paths, and their values replace the usual replies. The
 * awaited line needs the class name from the profile reply, so the profile has loaded when this
 * returns.
 */
async function open(answers: Record<string, number | object> = {}) {
  const scene = await renderScreen('studentDashboard', { as: 'student', school: answers })
  await screen.findByText('Class 1 (Roll: 1)')
  // Each call filters the log into a new array in order of arrival, so a test may pop the latest
  // body without changing the log.
  const bodies = (path: string) =>
    scene.school.requests.filter((call) => call.path.includes(path)).map(({ body }) => body)
  return { ...scene, bodies }
}
const place = { branch_id: 1, academic_year_id: 3 }
const today = dayjs().format('DD-MM-YYYY')

test('each section asks once, about this student', async () => {
  const { school } = await open()
  const asked = () => school.requests.map(({ path, body }) => [path.replace('v1/api/', ''), body])
  // These are the starting choices of the resources: the first tab, no subject, and today as both
  // ends of the period.
  const homework = { attachment_type: 'homework', subject_id: null, work_date: today, submission_date: today }
  const expected = [
    ['student/view-student-profile-details', { ...place, student_id: 'S1001' }],
    ['event/mobile-slider-image', { branch_id: 1, academic_year: 3 }],
    ['dashboard/get-student-upcoming-exams', { ...place, start_time: '', end_time: '' }],
    ['dashboard/academic-year-wise-student-attendance', place],
    ['student-timetable/download', { ...place, batch_id: 1, class_id: 1, download: true }],
    ['dashboard/get-student-class-subjects', place],
    ['dashboard/get-student-notes', { ...place, ...homework }],
    ['dashboard/get-student-notes', { ...place, attachment_type: 'notice' }],
    ['fees/get-fees-details', { ...place, student_id: 1001 }],
    ['dashboard/get-finished-exam-list', { ...place, start_date: '', end_date: '' }],
  ]
  // The sections ask side by side, so their requests arrive in any order.
  await waitFor(() => expect(asked()).toEqual(expect.arrayContaining(expected)))
  // The check above accepts additional requests, so it is the length that fails when a section
  // asks twice.
  expect(asked()).toHaveLength(expected.length)
})

// The replies are empty in different ways: zero and null counts, an empty object, an empty array,
// and an object where a list is expected.
test('a section without anything to show draws nothing, one with tabs says so', async () => {
  await open({
    'student-attendance': { data: [{ name: 'June', attendance: { present: '0', leave: null } }], total_days: 20 },
    'fees-details': { data: {} },
    'timetable/': { data: { timetable: [] } },
    'event/': { data: [] },
    'dashboard/get-': { data: { not: 'a list' } },
  })
  // Three sections keep their heading and explain the empty list. The equal number of View All
  // buttons shows that the others have gone, heading included.
  await waitFor(() => expect(screen.getAllByText('No Result Found')).toHaveLength(3))
  expect(screen.getAllByText('View All')).toHaveLength(3)
  expect(screen.queryByLabelText('Image 1')).toBeNull()
})

test('rows with missing fields are drawn all the same', async () => {
  // An optional subject is joined to the main one. As the main lecture has no teacher, a dash
  // holds that place, which gives 'Maths/ Art' over '-/ Mira Rao'.
  const optional = [{ subject: { name: 'Art' }, user: { full_name: 'Mira Rao' } }]
  const day = [
    { time: '8', timetable: { subject: { name: 'Maths' }, user: null, optional }, proxy: 1, extra: '0' },
    { time: '9', is_break: '1', timetable: null },
  ]
  // The timetable is keyed by the lower-case English weekday, so the key is worked out to make the
  // test pass on each day of the week.
  await open({
    'timetable/': { data: { timetable: { [dayjs().format('dddd').toLowerCase()]: day } } },
    'student-attendance': { data: [{ name: 'June', attendance: { present: '2', absent: '1' } }, { name: null }] },
    'fees-details': { data: { total_fees: { category_wise: [{ month: 'May', category: null, amount: '90.50' }] } } },
    'dashboard/get-': { data: [{ attachment_type: 'homework', marks: {} }, null] },
  })
  for (const text of ['Maths/ Art', '-/ Mira Rao', '(Proxy)', 'Break', 'May', '₹ 90.5', 'Marks : -/-'])
    expect(await screen.findByText(text)).toBeOnTheScreen()
  expect(screen.getByLabelText('June, Present 2, Absent 1')).toBeOnTheScreen()
  // The extra value '0' must count as not set, although a string '0' is truthy in JavaScript.
  expect(screen.queryByText(/Extra|NaN|undefined|null/)).toBeNull()
})

test('tabs follow the rights, and without any right the page says that there is nothing', async () => {
  const { store } = await open()
  const allow = (...keys: string[]) =>
    act(
      async () => void store.dispatch(setRoleWiseAccess(keys.map((key) => ({ id: 1, name: key, key, has_access: 1 })))),
    )
  // No keys means that the rights are known and empty, which is different from rights that are
  // still loading, when a spinner is shown.
  await allow()
  expect(await screen.findByText("Sorry, we couldn't find any data")).toBeOnTheScreen()

  await allow('activity_resources_classwork', 'others_calendar')
  // Each of the two tab rows is left with one tab, and it must be selected although it isn't the
  // first in the full list.
  expect(await screen.findAllByRole('tab', { selected: true })).toEqual(
    screen.getAllByRole('tab', { name: /Events|Classwork/ }),
  )
  expect(screen.getAllByRole('tab')).toHaveLength(2)
  expect(screen.getByText("Today's Classwork")).toBeOnTheScreen()
})

test('resources fold long titles, keep the subject when the days go, and open', async () => {
  const row = (id: number, title: string, own = {}) => ({
    id,
    title,
    attachment_type: 'homework',
    description: '.',
    ...own,
  })
  // The rows sit on both sides of each rule: 100 letters stay whole and 101 fold, a title without
  // a description isn't drawn, and a row of another kind is filtered out.
  const data = [
    row(1, 'a'.repeat(100), { subject_name: 'Maths' }),
    row(2, 'b'.repeat(101)),
    row(3, 'undescribed', { description: '' }),
    row(4, 'another kind', { attachment_type: 'classwork' }),
  ]
  const { bodies, navigation } = await open({ 'get-student-notes': { data } })
  const section = within(screen.getByTestId('resources'))
  fireEvent.press(await section.findByText(`${'b'.repeat(100)} ... Show more`))
  expect(section.getByText(`${'b'.repeat(101)} Show less`)).toBeOnTheScreen()
  expect(section.getByText('a'.repeat(100))).toBeOnTheScreen()
  expect(section.queryByText(/undescribed|another kind/)).toBeNull()

  fireEvent.press(section.getByText('Subject'))
  fireEvent.press(await screen.findByText('Social Studies'))
  await section.findByLabelText('Clear: Subject')
  fireEvent.press(section.getByLabelText('Clear: Select Date'))
  // Clearing the days sends a new request by itself, and the chosen subject must still be in it.
  await waitFor(() =>
    expect(bodies('notes').pop()).toMatchObject({ subject_id: 6, work_date: '', submission_date: '' }),
  )
  // The title unfolded earlier is folded again, because the cards were drawn anew after the load.
  expect(await section.findByText(/Show more$/)).toBeOnTheScreen()

  fireEvent.press(section.getByText('Maths'))
  const params = { id: 1, type: 'homework', item: data[0] }
  expect(navigation.getCurrentRoute()).toMatchObject({ name: ROUTES.resourceView, params })
})

test.each([
  ['School Notice', 'reloads', "Parents' meeting"],
  ['Homework', 'reloads', 'Read pages 12 to 18'],
  ['Exams', 'keeps', 'Languages test 5'],
])('a tap on the current tab %s %s its rows', async (name, what, row) => {
  await open()
  await screen.findByText(row)
  fireEvent.press(await screen.findByRole('tab', { name }))
  // This looks straight after the tap, before a new reply can arrive: a reload has already removed
  // the row, while a tab that keeps its rows still has it. Hidden elements are counted, so a row
  // that is merely concealed doesn't pass as removed.
  expect(screen.queryAllByText(row, { includeHiddenElements: true })).toHaveLength(what === 'keeps' ? 1 : 0)
  expect(await screen.findByText(row)).toBeOnTheScreen()
})

test('the first fee card starts open, and each opens by itself', async () => {
  await open()
  fireEvent.press(await screen.findByText('Transport'))
  // Two 'Paid' labels prove that opening Transport didn't close the first card. The tap on Tuition
  // then closes that one alone.
  expect(screen.getAllByText('Paid')).toHaveLength(2)
  fireEvent.press(screen.getByText('Tuition'))
  expect(screen.getAllByText(/^₹/).map(({ children }) => children.join(''))).toEqual(['₹ 2000', '₹ 0', '₹ 4000'])
})

test.each([
  ['View All: Upcoming Updates', ROUTES.upcomingExam, { from: 'dashboard' }],
  ['View All: Attendance Report', ROUTES.attendance, { date: expect.any(Date) }],
  ["View All: Today's Lecture", ROUTES.studentNewTimetable, { from: 'dashboard' }],
  ["View All: Today's Homework", ROUTES.resourceListing, { type: 'homework' }],
  ['View All: All type of notice', ROUTES.notice, { type: 'notice' }],
  ['View All: Fees', ROUTES.feesStudent, undefined],
  ['View All: Finished Exams', ROUTES.studentExamList, undefined],
  ['View Result: English test 1', ROUTES.studentExamDetails, { examId: 1, exam_marks_enable_for_student: 1 }],
])('%s leads to %s', async (label, name, params) => {
  const { navigation } = await open()
  fireEvent.press(await screen.findByLabelText(label))
  const route = navigation.getCurrentRoute()
  // Name and parameters are compared as a pair, so a route that should get no parameters is
  // checked for undefined too.
  expect([route?.name, route?.params]).toEqual([name, params])
})

test('a section that cannot draw its reply leaves the others, and comes back with a refresh', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const { school } = await open()
  // The numeric title makes FoldedText throw, because a number can't be spread into letters. The
  // description is needed, since without it the title isn't drawn and nothing would fail.
  const data = [{ id: 1, title: 12, attachment_type: 'homework', description: '.' }]
  await screen.findByText('Read pages 12 to 18')
  school.next({ path: 'get-student-notes', body: { data } })
  fireEvent.press(screen.getByRole('tab', { name: 'Homework' }))
  expect(await within(screen.getByTestId('resources')).findByText('Try Again')).toBeOnTheScreen()
  for (const text of ['Aarav Patel', "Parents' meeting"]) expect(screen.getByText(text)).toBeOnTheScreen()

  // The broken reply was set for one request only, so the refresh gets the usual rows. The raised
  // refresh count reaches the boundary as well as the section.
  fireEvent(screen.UNSAFE_getByProps({ refreshing: false }), 'refresh')
  expect(await screen.findByText('Read pages 12 to 18')).toBeOnTheScreen()
})
