/*
 * Opens the dashboard as a given user against a pretend school, and checks both the requests it
 * sends and what it draws. The helpers build on each other: open renders the screen and waits
 * until no spinner is left, card looks within one section, and press touches an element and waits
 * again. The tests answer the picker dialogs themselves, and they can queue a late or failing
 * reply before the step that asks for it. They cover rights, refreshing, odd replies, chosen
 * periods and a change of branch.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { renderScreen } from '@/app/renderScreen'
import { ROUTES } from '@/base/routes'
import { setAcademicYear, setTempBranchYear } from '@/session/slice'
import { pickDay, pickOne, pickPeriod } from '@/ui/dialogs/questions'

// The dialogs don't open here, so a test sets the answer a picker should give before it presses
// the field.
jest.mock('@/ui/dialogs/questions')
// Without frames to wait for, all sections are there from the first render.
jest.mock('../OneByOne', () => ({ OneByOne: ({ of, draw }: { of: unknown[]; draw: () => unknown }) => of.map(draw) }))

const BATCHES = 'get-batch-wise-attendance'
/**
 * Lists show days as DD-MM-YYYY, while the pickers answer with YYYY-MM-DD, hence the pattern.
 */
const day = (offset: number, pattern = 'DD-MM-YYYY') => dayjs().add(offset, 'day').format(pattern)
const card = (title: string) => within(screen.getByLabelText(title))
/**
 * The spinner in NoRows carries this label, so a list that is still loading keeps the wait going.
 */
const settled = () => waitFor(() => expect(screen.queryAllByLabelText('Loading').length).toBe(0), { timeout: 10_000 })

async function press(element: Parameters<typeof fireEvent.press>[0]) {
  // The async act lets an answered picker's promise finish before the wait for spinners begins.
  await act(async () => fireEvent.press(element))
  await settled()
}

async function open(as: string, answers?: Record<string, object>) {
  const { school, store, navigation } = await renderScreen('dashboard', { as: `${as}@demo.school`, school: answers })
  await settled()
  // The requests are read at each call, so the same function can be used again after a later step.
  // It gives the bodies in the order they were sent.
  const asked = (part: string) => school.requests.filter(({ path }) => path.includes(part)).map(({ body }) => body)
  return { asked, school, store, navigation }
}

test('each list is asked for once; a pull renews lists and rights, coming back the numbers too', async () => {
  const { asked, navigation } = await open('admin')
  // The bodies are compared whole, so a field that is added or missing fails the test. Two cards
  // use the same exam endpoint, with periods that end today and in 14 days.
  const page = { isSilent: true, branch_id: 1, academic_year_id: 3, start: 0, length: 10 }
  expect(asked('exams/list')).toEqual([
    { ...page, start_date: day(0), end_date: day(0) },
    { ...page, start_date: day(0), end_date: day(14) },
  ])
  expect(asked('notes/list')).toEqual([
    { isSilent: true, branchId: 1, academicYear: 3, attachmentType: 'videolink', isDraft: 0, page: 1 },
  ])
  // The four counts are for inquiries, rights, statistics and the "wise-count" request, in that
  // order.
  const times = () => ['inquiry/list', '/role-access', 'statistics', 'wise-count'].map((part) => asked(part).length)
  expect(times()).toEqual([1, 0, 1, 1])

  // The pull asks again for the inquiries and the rights but not for the two kinds of numbers. The
  // phone numbers, and so the old rows, must be gone before the reply arrives.
  fireEvent(screen.UNSAFE_getByProps({ refreshing: false }), 'refresh')
  expect(card('Inquiry').queryAllByText(/\+91/)).toHaveLength(0)
  await settled()
  expect(times()).toEqual([2, 1, 1, 1])

  // Leaving for another screen and coming back adds one request to each of the four.
  fireEvent.press(screen.getByLabelText('Notifications'))
  act(() => navigation.goBack())
  await settled()
  expect(times()).toEqual([3, 2, 2, 2])
})

test('a teacher gets the cards of her rights, but neither the students nor an earlier day', async () => {
  const { asked, navigation } = await open('faculty')
  const titles = screen.getAllByRole('heading').map(({ props }) => props.children)
  expect(titles).toEqual(['Exam Mark', 'Attendance', 'Upcoming Exam', "Today's Absent Students", 'Inquiry'])
  expect(screen.queryByText('Total Staff')).toBeNull()

  // The card with the number of students is shown to her, but a press must leave her on the
  // dashboard.
  await press(screen.getByText('Total Students'))
  expect(navigation.getCurrentRoute()?.name).toBe(ROUTES.dashboard)

  // She can pick yesterday, but is then told that she lacks the right, and no second request goes
  // out.
  jest.mocked(pickDay).mockResolvedValue(day(-1, 'YYYY-MM-DD'))
  await press(card('Attendance').getByText(day(0)))
  expect(screen.getByText("You don't have permission!")).toBeOnTheScreen()
  expect(asked(BATCHES)).toHaveLength(1)
})

test('counts that come as texts are added as numbers, and missing fields draw as nothing', async () => {
  // Joined as texts, "2" and "1" would read 21, so the 3 expected below proves a sum.
  const student = { total_present: '7', total_absent: '2', total_leave: '1' }
  const rows = (...data: object[]) => ({ data: { original: { data } } })
  await open('admin', {
    statistics: { data: { attendance_counter: { student } } },
    [BATCHES]: rows({ ...student, batch: { id: 1, name: 'A' }, class: null }),
    'pending-fees': rows({ student: null, fees_data: null }, { fees_data: { total_remaining_fees: 0 } }),
    'exams/list': rows({ id: 1, exam_name: 'Maths', start_date: null }, { id: 2, result_status: '3' }),
    'notes/list': { data: { total: 0, data: [] } },
  })
  expect(screen.getByText('Present- 7 Absent- 3')).toBeOnTheScreen()
  // The batch has no total, which draws as 0, followed by 7 present and 2 + 1 absent.
  expect(
    card('Attendance')
      .getAllByText(/^\d+$/)
      .map(({ props }) => props.children),
  ).toEqual([0, 7, 3])
  // An amount of 0 is a real value and must be drawn, unlike a missing one.
  expect(card('Unpaid Student Fees').getByText('0')).toBeOnTheScreen()
  // The first exam has no result status and counts as not entered, while the second has one that
  // comes as a text.
  expect(
    card('Exam Mark')
      .getAllByText(/Entered/)
      .map(({ props }) => props.children),
  ).toEqual(['Not Entered', 'Entered'])
  expect(card('Upcoming Exam').queryByText(/\d\d-\d\d To/)).toBeNull()
  expect(card('Videos Link').getByText('No Result Found')).toBeOnTheScreen()
})

test('a batch is opened for the day and session shown; a new session, or a save, is of today', async () => {
  const { asked, navigation } = await open('admin')
  const [yesterday, today] = [day(-1, 'YYYY-MM-DD'), day(0, 'YYYY-MM-DD')]
  jest.mocked(pickDay).mockResolvedValue(yesterday)
  jest.mocked(pickOne).mockResolvedValue({ value: 2, label: 'Session 2' })
  await press(card('Attendance').getByText(day(0)))
  await press(screen.getByText('Session 1'))
  await press(card('Attendance').getByText(day(0)))
  const shown = () => asked(BATCHES).map(({ date, session }) => `${date} ${session}`)
  // The third request shows the day going back to today with the new session, which is why
  // yesterday has to be picked a second time.
  expect(shown()).toEqual([`${today} 1`, `${yesterday} 1`, `${today} 2`, `${yesterday} 2`])

  fireEvent.press(screen.getByText('Class 1 → 1-B'))
  const { name, params } = navigation.getCurrentRoute()!
  expect(name).toBe(ROUTES.takeAttendance)
  expect(params).toMatchObject({ date: yesterday, sessionId: 2, batchId: 2, batchName: '1-B' })
  // Calls the function that came with the route, in place of the attendance screen. It clears the
  // chosen day, so the last request is for today, still in session 2.
  act(() => (params as { getBatchData(): void }).getBatchData())
  act(() => navigation.goBack())
  expect(await screen.findByText('Class 1 → 1-B')).toBeOnTheScreen()
  expect(shown().at(-1)).toBe(`${today} 2`)
})

test('each card keeps a period of its own', async () => {
  const { asked } = await open('admin')
  const periods = (part: string) => asked(part).map(({ start_date, end_date }) => [start_date, end_date])
  await press(card('Student Birthday').getByText('Upcoming'))
  await press(card('Student Birthday').getByText('Upcoming'))
  // The second press on "Upcoming" gives the same period, yet the list is asked for again. The
  // first pair is the request made on opening.
  expect(periods('student-birthday')).toEqual([0, 7, 7].map((days) => [day(0), day(days)]))
  expect(asked('faculty-birthday')).toHaveLength(1)

  jest.mocked(pickPeriod).mockResolvedValueOnce({ startDate: '2025-03-01', endDate: '2025-03-05' })
  await press(card('Upcoming Exam').getByText(`${day(0)}...`))
  // A closed picker answers undefined and a reset one null. The first keeps the period, which the
  // next turn proves by finding the old date still on the card.
  for (const dismissedThenReset of [undefined, null]) {
    jest.mocked(pickPeriod).mockResolvedValueOnce(dismissedThenReset)
    await press(card('Upcoming Exam').getByText('01-03-2025...'))
  }
  // The request runs seven days past the chosen end, so 5 March becomes 12 March, and a reset
  // gives today and the seven days after it. The dismissed picker adds no request.
  expect(periods('exams/list').slice(2)).toEqual([
    ['01-03-2025', '12-03-2025'],
    [day(0), day(7)],
  ])
})

test("a former period's rows never stand under the new one, not even when that fails", async () => {
  const { school } = await open('admin')
  const people = () => card('Student Birthday').queryAllByLabelText('View Image')
  expect(people()).not.toHaveLength(0)
  // The failure is queued for the next birthday request. The press after it isn't awaited, so the
  // check that follows sees the card while the new period is still loading.
  school.next({ path: 'student-birthday', status: 500 })
  fireEvent.press(card('Student Birthday').getByText('Upcoming'))
  expect(people()).toHaveLength(0)
  await card('Student Birthday').findByText('Try Again')
  expect(people()).toHaveLength(0)
})

test("a former branch's numbers go with it, also under another screen, and its late answer is dropped", async () => {
  const { school, store } = await open('admin')
  // The reply is queued before the branch changes, because the change is what sends the request.
  const moveTo = (branch_id: number, total_students: number, delay: number) => {
    school.next({ path: 'statistics', delay, body: { data: { total_students } } })
    act(
      () =>
        void store.dispatch(setTempBranchYear({ branch_id, academic_year_id: 3, branch_name: '', academic_year: '' })),
    )
  }
  // The dashboard lies under another screen here, so hidden elements must be searched too.
  const numbers = () =>
    screen.queryAllByText(/^(2\d\d|555|777)$/, { includeHiddenElements: true }).map(({ props }) => props.children)
  fireEvent.press(screen.getByLabelText('Notifications'))
  expect(numbers()).toHaveLength(1)
  moveTo(2, 555, 300)
  expect(numbers()).toEqual([])
  // Waits until the second request is out, so that it takes the reply with 555 and leaves the one
  // with 777 to the third.
  await waitFor(() => expect(school.requests.filter(({ path }) => path.includes('statistics'))).toHaveLength(2))
  moveTo(1, 777, 0)
  await waitFor(() => expect(numbers()).toEqual([777]))
  // The reply with 555 comes after 300 ms, so by 400 it has arrived and must not have replaced
  // 777.
  await act(() => new Promise((passed) => setTimeout(passed, 400)))
  expect(numbers()).toEqual([777])
})

test('the students are not refused while the rights are on their way', async () => {
  const { store, school } = await open('faculty')
  // The reply is held back for half a second, which leaves time to look at the card after the year
  // has changed and before the rights are in.
  school.next({ path: 'role-access-list', delay: 500 })
  await act(async () => void store.dispatch(setAcademicYear(2)))
  // While the rights are unknown the card stays in place but can't be pressed, so no refusal is
  // shown too early.
  expect(screen.getByRole('button', { name: /Total Students/ })).toBeDisabled()
})
