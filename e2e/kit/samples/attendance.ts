import { wire } from '@/base/dates'
import { hear, type Samples } from '../sample'

const admin = { as: 'admin@demo.school' } as const
const teacher = { as: 'faculty@demo.school' } as const
const lecturer = { ...teacher, branch: 2 } as const
const today = wire(new Date())
const lecture = { scheduleId: Number(`${today.replaceAll('-', '')}2`), onEditSchedule: hear }

export const attendance: Samples = {
  batchList: teacher,
  takeAttendance: { ...teacher, params: { batchId: 5, sessionId: 1, date: today, getBatchData: hear } },
  quickAttendance: teacher,
  facultyAttendance: admin,
  attendance: { as: 'student' },
  attendanceReport: admin,
  schedules: { as: 'student' },
  teacherSchedules: lecturer,
  takeScheduleAttendance: { ...lecturer, params: { ...lecture, subjectName: 'Social Studies', hasAttendance: 0 } },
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
  },
  studentNewTimetable: { as: 'student' },
  teacherNewTimetable: teacher,
  adminNewTimetable: admin,
  timeTable: { as: 'student' },
  teacherTimeTable: teacher,
}
