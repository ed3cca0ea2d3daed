/*
 * Samples for the attendance, schedule and timetable routes. Dates are worked out from the current
 * day when the module loads, so that the screens find records whenever the journeys run. The
 * shared objects at the top give the sign-in, and each entry adds its parameters and the text to
 * look for.
 */
import dayjs from 'dayjs'
import { wire } from '@/base/dates'
import { hear, MONDAY, type Samples } from '../sample'

const admin = { as: 'admin@demo.school' } as const
const teacher = { as: 'faculty@demo.school' } as const
/**
 * The same sign-in as teacher, but in branch 2, where the lecture samples open.
 */
const lecturer = { ...teacher, branch: 2 } as const
const today = wire(new Date())
/**
 * The id is the date's digits followed by a 2: 2025-03-12 gives 202503122. It therefore changes
 * every day and must come from the same today as the other parameters.
 */
const lecture = { scheduleId: Number(`${today.replaceAll('-', '')}2`), onEditSchedule: hear }

/**
 * The pressed names are in the order the screen needs: a class before its batch, and the batch
 * before the day. The pattern for attendance wants a total that starts with 1 to 9, so a total of
 * 0 fails.
 */
export const attendance = {
  batchList: { ...teacher, shows: '8-B' },
  takeAttendance: {
    ...teacher,
    params: { batchId: 5, sessionId: 1, date: today, getBatchData: hear },
    shows: 'Ann McKay',
  },
  quickAttendance: { ...teacher, shows: 'Batch : 1-A' },
  facultyAttendance: { ...admin, shows: 'Kabir Rohan Shah' },
  // On the first of a month there may be no mark yet.
  attendance: { as: 'student', params: { date: wire(dayjs().subtract(1, 'month')) }, shows: /Total Present\W+[1-9]/ },
  attendanceReport: { ...admin, shows: 'Aarav Vivaan Patel' },
  schedules: { as: 'student', shows: 'Mathematics' },
  teacherSchedules: { ...lecturer, shows: 'Fractions' },
  takeScheduleAttendance: {
    ...lecturer,
    params: { ...lecture, subjectName: 'Social Studies', hasAttendance: 0 },
    shows: 'Ann McKay',
  },
  editSchedule: {
    ...lecturer,
    params: {
      ...lecture,
      facultyId: 12,
      selectedDate: today,
      startTime: `${today} 13:30:00.000000`,
      endTime: `${today} 14:15:00.000000`,
      scheduleTopic: 'Light and shadows',
    },
    shows: 'Light and shadows',
  },
  studentNewTimetable: { as: 'student', presses: [MONDAY], shows: '08:00 - 08:45' },
  teacherNewTimetable: { ...teacher, presses: [MONDAY], shows: 'MORNING (Monday)' },
  adminNewTimetable: {
    ...admin,
    presses: ['Select Class', 'Class 1', 'Select Batch', '1-A', MONDAY],
    shows: '08:00 - 08:45',
  },
  timeTable: { as: 'student', shows: '08:00 AM - 08:45 AM' },
  teacherTimeTable: { ...teacher, shows: '08:00 AM - 08:45 AM' },
} satisfies Samples
