/*
 * Checks where a tap on a notification leads, how its caption reads, and what the list screen does
 * on a press. The first two groups call the plain functions with made-up records. The others
 * render the whole screen as a student, press a card, and then look at the open route or at the
 * requests that the pretend school has received.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { renderScreen } from '@/app/renderScreen'
import { ROUTES } from '@/base/routes'
import { makeEntries } from '../../../../demo-school/calendar'
import { ageOf, titleOf } from './captions'
import { routeForRecord } from './routeForRecord'

/**
 * An object is written as JSON with its quotes as `&quot;`, which `routeForRecord` has to undo. A
 * string goes in as it is, so that a case can hold broken or empty JSON.
 */
const record = (title: string, data?: object | string) => ({
  title,
  metadata: typeof data === 'object' ? JSON.stringify(data).replaceAll('"', '&quot;') : data,
})
/**
 * The inner `metadata` becomes a JSON string within the outer JSON, so it has to be parsed a
 * second time.
 */
const inner = (fields: object) => ({ metadata: JSON.stringify(fields) })

// Each row holds the title, the data, whether a student is signed in, and the destination.
// `toEqual` ignores keys that are `undefined`, so a row needn't list a missing `date`. Broken data
// still opens the complaints, which need no id, but leads nowhere for an exam, which does.
test.each([
  [
    'Homework',
    { date: 'd', ...inner({ note_id: 4 }) },
    true,
    { screen: ROUTES.resourceView, params: { type: 'homework', date: 'd', id: 4 } },
  ],
  ['Notes', { metadata: { note_id: 4 } }, true, { screen: ROUTES.resourceView, params: { type: 'notes', id: 4 } }],
  [
    'Syllabus',
    inner({ metadata: { note_id: 4 } }),
    true,
    { screen: ROUTES.resourceView, params: { type: 'syllabus', id: 4 } },
  ],
  ['Notice', inner({ note_id: 5 }), true, { screen: ROUTES.noticeShow, params: { type: 'notice', id: 5 } }],
  ['Student Attendance', { batch_id: 2 }, false, { screen: ROUTES.quickAttendance, params: { batch_id: 2 } }],
  ['Calendar Events', { assignTo: 1, holiday_for: 2 }, true, { screen: ROUTES.calendar, params: { assignFor: 1 } }],
  ['Exam Result', { exam_id: '7' }, false, { screen: ROUTES.resultList, params: { examId: 7 }, asStudent: true }],
  [
    'timetable',
    { date: 'a', ...inner({ start_date: 'b' }) },
    false,
    { screen: ROUTES.teacherTimeTable, params: { date: 'b' } },
  ],
  ['Complain', '{&quot;', true, { screen: ROUTES.studentComplain, params: {} }],
  [
    'Library',
    { metadata: { title: 'Books' } },
    true,
    { screen: ROUTES.home, metaData: { metadata: { title: 'Books' } }, module: 'Books' },
  ],
  ['Fees', 'null', true, { screen: ROUTES.feesStudent, metaData: {} }],
  [
    'chat notification',
    { sender_id: 3, sender_name: 'D&#039;Souza' },
    true,
    {
      screen: ROUTES.chat,
      metaData: { sender_id: 3, sender_name: 'D&#039;Souza' },
      params: { receiverId: 3, receiverName: "D'Souza" },
    },
  ],
  ['chat notification', {}, true, undefined],
  ['Notice', '', true, undefined],
  ['Exam', { metadata: '{' }, true, undefined],
])('a tap on %s with %j', (title, data, isStudent, destination) =>
  expect(routeForRecord(record(title, data), isStudent)).toEqual(destination),
)

// The fixed `now` puts the two ages on either side of the limit: 24 hours and 59 minutes count as
// 24 and stay relative, while 25 hours give the date.
test.each([
  [titleOf('Complain'), 'Concern'],
  [titleOf('teacher&#039;s diary'), "Teacher's Diary"],
  [ageOf('2024-03-04 10:01:00', 'DD-MM', dayjs('2024-03-05 11:00')), 'A day ago'],
  [ageOf('2024-03-04 10:00:00', 'DD-MM', dayjs('2024-03-05 11:00')), '04-03'],
])("a notification's caption is put into words, case %#", (shown, expected) => expect(shown).toBe(expected))

// The record brings its own `from` and `onRefreshNotification`, and the screen's values must win
// over both, while `id` passes through untouched.
test("a record's data can't replace the way back to the list", async () => {
  const data = [record('leave', { from: 'elsewhere', onRefreshNotification: 1, id: 3 })]
  const { navigation } = await renderScreen('notification', {
    as: 'student',
    school: { 'push-notification-list': { data, recordsFiltered: 1 } },
  })
  fireEvent.press(await screen.findByText('Leave'))
  expect(navigation.getCurrentRoute()?.params).toEqual({
    id: 3,
    from: 'notifications',
    onRefreshNotification: expect.any(Function),
  })
})

test('a title without a case of its own is marked read by the list', async () => {
  const { school } = await renderScreen('notification', { as: 'student' })
  fireEvent.press((await screen.findAllByText('Remark'))[0]!)
  // The whole list of marks is compared, so a second request for the same press would fail the
  // test too.
  const marks = () => school.requests.filter(({ path }) => path.includes('status-update')).map(({ body }) => body)
  await waitFor(() => expect(marks()).toEqual([{ module: 'Remark', student_id: 1001, status: 1 }]))
})

test('a sample record opens the calendar on the day of its event', async () => {
  const { school, navigation } = await renderScreen('notification', { as: 'student' })
  fireEvent.press((await screen.findAllByText('Calendar Events'))[0]!)
  const { eventId, date } = navigation.getCurrentRoute()?.params as Record<string, unknown>
  // One event must match in both id and day, which ties the two fields that the route takes from
  // different levels of the record.
  expect(school.book(makeEntries).events).toContainEqual(expect.objectContaining({ id: eventId, start_date: date }))
})
