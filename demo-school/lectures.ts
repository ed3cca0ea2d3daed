/*
 * Answers the older API's lecture routes with three sample lectures a day, worked out on request
 * instead of stored. What callers save is kept in two records keyed by lecture id: changes holds
 * edits and the attendance flag, marks the attendance itself. lecturesOn lays the changes over the
 * samples, so an edit shows the next time its day is listed.
 */
import dayjs from 'dayjs'
import { makeMarkBook, type Letter } from './markBook'
import { batches, subjects } from './people'
import { byId, done, type Routes, type School } from './routes'

const SAMPLES = [
  { start: '09:30', end: '10:15', topic: 'Fractions', isCancel: 1, hasAttendance: 0 },
  { start: '11:00', end: '11:45', topic: null, isCancel: 0, hasAttendance: 1 },
  { start: '13:30', end: '14:15', topic: 'Light and shadows', isCancel: 0, hasAttendance: 0 },
]

type Lecture = { start: string; end: string; topic: string | null; hasAttendance: number; facultyId: number }
type Marked = { id: number; status: Letter; notes: string }

/**
 * The month comes first: MM-DD-YYYY becomes YYYY-MM-DD. Text without that pattern comes back
 * unchanged.
 */
const dayOfMonthFirst = (text: string) => text.replace(/(\d\d-\d\d)-(\d{4})/, '$2-$1')
const moment = (day: string, time: string) => ({ date: `${day} ${time}:00.000000` })

function twentyFourHours(time: string) {
  // The remainder turns 12 into 0 before the afternoon is added: 12:15 am gives 00:15, 12:15 pm
  // stays 12:15 and 01:30 pm gives 13:30. The hour needs two digits, and pm must be in lower case.
  const hour = (Number(time.slice(0, 2)) % 12) + (time.endsWith('pm') ? 12 : 0)
  return `${String(hour).padStart(2, '0')}${time.slice(2, 5)}`
}

/** The older API takes attendance by lecture. A lecture's id is its day followed by its position in the day. */
export function lectures(school: School): Routes {
  const changes: Record<string, Partial<Lecture>> = {}
  const marks: Record<string, Marked[]> = {}

  const lecturesOn = (day: string) =>
    (dayjs(day).day() || day === school.day(0) ? SAMPLES : []).map((sample, at) => {
      const id = Number(`${day.replaceAll('-', '')}${at}`)
      // Later spreads win, so saved changes replace both the sample's values and the default
      // teacher.
      const { start, end, topic, ...lecture } = { ...sample, facultyId: school.staff[1]!.id, ...changes[id] }
      return {
        ...lecture,
        id,
        subjectName: subjects[3 + at]!.name,
        scheduleTopic: topic,
        startTime: moment(day, start),
        endTime: moment(day, end),
        facultyName: byId(school.staff, lecture.facultyId)?.name,
        batchname: batches[at]!.name,
      }
    })

  return {
    'POST api/schedules': ({ body }) => ({ schedule: lecturesOn(dayOfMonthFirst(body.date)) }),
    'POST api/studentsforattendances': (call) => {
      const { scheduleId } = call.body
      // The last digit of the id is the lecture's position, so an id ending in 2 asks for the
      // pupils of batch 3.
      const pupils = school.book(makeMarkBook).pupilsOf(school.branchOf(call), (Number(scheduleId) % 10) + 1)
      const rows = pupils.map(({ id, rollno, first, last }) => ({
        id,
        rollNumber: `${rollno}`,
        firstName: first,
        lastName: last,
      }))
      const students = [{ id: 901, rollNumber: '12A', firstName: 'Ann', lastName: 'McKay' }, ...rows].map((row) => {
        // Pupils without saved marks get null for both, so the answer has the same keys before and
        // after attendance is taken.
        const { status = null, notes = null } = byId(marks[scheduleId] ?? [], row.id) ?? {}
        return { ...row, status, notes }
      })
      return { students }
    },
    'POST api/takeattendances': ({ body }) => {
      // Replaces the lecture's whole set of marks. Text that isn't JSON throws here, before the
      // flag below is set.
      marks[body.scheduleId] = JSON.parse(body.studentDetails)
      changes[body.scheduleId] = { ...changes[body.scheduleId], hasAttendance: 1 }
      return done('Attendance saved')
    },
    'POST api/editschedules': ({ body }) => {
      const [start, end] = [twentyFourHours(body.startTime), twentyFourHours(body.endTime)]
      // Spreading the earlier changes first keeps hasAttendance, which this request doesn't set.
      changes[body.id] = { ...changes[body.id], start, end, topic: body.scheduleTopic, facultyId: body.faculty }
      return done('Schedule updated')
    },
    'POST studentapi/scheduleslists': ({ body }) => {
      const day = dayOfMonthFirst(body.date)
      const batchName = byId(batches, byId(school.students, body.studentId)?.batch_id)?.name
      const exam = {
        examName: 'Unit test',
        examTopic: 'Chapters 1 to 3',
        subjectName: 'English',
        batches: batchName,
        totalMarks: 25,
        passingMarks: 9,
        startTime: moment(day, '09:00'),
        endTime: moment(day, '10:30'),
      }
      return {
        schedule: lecturesOn(day).map((lecture) => ({ ...lecture, batchName })),
        examList: day === school.day(0) ? [exam] : [],
      }
    },
  }
}
