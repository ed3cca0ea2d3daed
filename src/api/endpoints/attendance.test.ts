/*
 * Checks what the attendance endpoints make of raw server replies. Each row gives an endpoint, its
 * argument, the body to reply with and the expected result. The body is queued on the demo school
 * before the request is dispatched through a new store, so the reply is ready when the endpoint
 * asks for it. `toMatchObject` ignores extra properties, so fields that a reader adds, such as the
 * timezone, need no mention.
 */
import { callDemoSchool } from '@/app/testing'
import { ATTENDANCE_COLORS } from '@/base/theme'
import { makeStore } from '@/session/store'
import attendanceApi from './attendance'

const green = { color: ATTENDANCE_COLORS.p.color }
const red = { color: ATTENDANCE_COLORS.a.color }
const day = (date: string, Attendance: string) => ({ Date: { date }, Attendance })
/**
 * The two lectures share a date but differ in status, which shows that their dots are kept apart
 * and in order.
 */
const lectures = [day('2024-03-05 09:00:00', 'p'), day('2024-03-05 11:00:00', 'a')]
const slot = (startTime: string) => ({ startTime })

test.each([
  [
    'a month with one mark a day, the last one',
    'getStudentAttendance',
    {},
    {
      attendance: [
        { ...day('2024-03-05', 'p'), markedDates: { '2024-03-05': { dots: green } } },
        { ...day('2024-03-05', 'a'), markedDates: { '2024-03-05': { dots: red } } },
        { ...day('2024-03-06', 'l'), markedDates: [] },
      ],
    },
    {
      attendance: [day('2024-03-05', 'p'), day('2024-03-05', 'a'), day('2024-03-06', 'l')],
      markedDates: { '2024-03-05': { dots: [red], selectedColor: red.color } },
    },
  ],
  [
    'lectures by subject, with a dot for each',
    'getAttendance',
    { studentId: 7, month: '03-2024', attendanceType: '1' },
    {
      studentAttendanceDetails: {
        7: { schedule: [{ subjectId: 3, subjectName: 'Maths', Time: { 5: { schduleTime: lectures } } }] },
      },
    },
    {
      attendance: [{ subjectId: 3, subjectName: 'Maths', dates: [{ date: '2024-03-05', scheduleTime: lectures }] }],
      markedDates: { '2024-03-05': { dots: [green, red] } },
    },
  ],
  [
    "a teacher's lectures in the order of their times",
    'getTeacherTimeTable',
    {},
    { timetable: { a: [slot('2024-03-05 01:00 PM'), slot('2024-03-05 09:00 AM')], b: [slot('2024-03-05 08:15 AM')] } },
    { timetables: [slot('2024-03-05 08:15 AM'), slot('2024-03-05 09:00 AM'), slot('2024-03-05 01:00 PM')] },
  ],
] as const)('attendance gives %s', async (_case, endpoint, arg, body, expected) => {
  const school = await callDemoSchool()
  school.next({ path: '', body })
  // The cast is needed because the endpoints take different arguments, so their union has no
  // single callable signature.
  const { initiate } = attendanceApi.endpoints[endpoint] as any
  const { data } = await makeStore().dispatch(initiate(arg))
  expect(data).toMatchObject(expected)
})
