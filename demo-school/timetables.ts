/*
 * Computes timetables on demand instead of storing them. `slot` derives one lesson from the day,
 * the lesson index and a batch number, and `weekOf` and `dayOf` call it for a week or a single
 * date. The remaining helpers reshape that result: by day for the app, by lesson for the printed
 * and spreadsheet tables, and by time for the faculty view. Since the numbers come from plain
 * arithmetic, the views of one batch agree with each other.
 */
import dayjs from 'dayjs'
import { excel } from './excel'
import { batches, subjects } from './people'
import { paper } from './paper'
import type { Call, Routes, School } from './routes'

const WEEK = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday']
/**
 * These texts serve as labels and as data: `dayOf` splits them at ' - ' and parses both halves, so
 * the format has to stay. `BREAK` is an index into this list.
 */
const LESSONS = ['08:00 - 08:45', '08:45 - 09:30', '09:30 - 10:15', '10:15 - 10:45', '10:45 - 11:30', '11:30 - 12:15']
const BREAK = 3
/**
 * The keys are paths into the rows of `rowsOf`, so 'monday.timetable.subject.name' must follow the
 * shape that `slot` returns.
 */
const COLUMNS = {
  time: 'Time',
  ...Object.fromEntries(
    WEEK.map((day) => [`${day}.timetable.subject.name`, day.replace(/^./, (first) => first.toUpperCase())]),
  ),
}

export function timetables(school: School): Routes {
  // Monday's first lesson for batch 1 has turn 0 * 2 + 0 + 1 = 1, which gives `staff[4]`,
  // `subjects[1]` and Room 2. The remainders require staff up to index 14 and seven subjects. A
  // break has no timetable but can still carry the extra or proxy flag.
  const slot = (day: number, lesson: number, batch_id: number) => {
    const turn = day * 2 + lesson + batch_id
    const { first, last, full_name } = school.staff[3 + (turn % 12)]!
    const optional = { subject: { name: 'Drawing' }, user: { full_name: school.staff[1]!.full_name } }
    return {
      time: LESSONS[lesson]!,
      is_break: Number(lesson === BREAK),
      extra: Number(turn % 11 === 0),
      proxy: Number(turn % 9 === 0),
      timetable:
        lesson === BREAK
          ? null
          : {
              subject: subjects[turn % 7]!,
              user: { first, last, full_name },
              room: { room: { name: `Room ${1 + (turn % 9)}` } },
              optional: lesson === 5 ? [optional] : [],
            },
    }
  }
  // Sundays have lessons too, so that the demo has something to show on every day.
  const weekOf = ({ body }: Call) =>
    WEEK.map((_name, day) =>
      LESSONS.map((_time, lesson) => slot(day, lesson, Number(body.batch_id ?? body.user_id ?? 1))),
    )

  const timetable = (call: Call) => {
    const week = weekOf(call)
    return { data: { timetable: Object.fromEntries(WEEK.map((name, day) => [name, week[day]])) } }
  }
  // Turns the week on its side: `weekOf` is indexed by day and then lesson, while a table needs
  // one row per lesson with the days as columns.
  const rowsOf = (call: Call) => {
    const week = weekOf(call)
    return LESSONS.map((time, lesson) => ({
      time,
      ...Object.fromEntries(WEEK.map((name, day) => [name, week[day]![lesson]])),
    }))
  }
  const printed = (call: Call) => paper('Timetable', rowsOf(call), COLUMNS)
  const spreadsheet = (call: Call) => excel('Timetable', rowsOf(call), COLUMNS)

  /** The second lesson of every day is free. */
  function facultyWeek(call: Call) {
    const week = weekOf(call)
    const byDay = <Day>(read: (slots: (typeof week)[number]) => Day) =>
      Object.fromEntries(WEEK.map((name, day) => [name, read(week[day]!)]))
    // The end index is exclusive, so Morning holds the first four slots, break included, and
    // Midday the last two.
    const set = (time_slot: string, from: number, to: number) => ({
      time_slot,
      value: byDay((slots) => slots.slice(from, to).map(({ time, is_break }) => ({ time, is_break }))),
    })
    // Break and free lesson are left out rather than set to null, so a day has four keys, from
    // lessons 0, 2, 4 and 5. Each key holds an array with one lesson.
    const timetable = byDay((slots) =>
      Object.fromEntries(
        slots.flatMap(({ time, timetable }, lesson) =>
          timetable && lesson !== 1 ? [[time, [{ ...timetable, batch: batches[lesson] }]]] : [],
        ),
      ),
    )
    return { data: { timings: [set('Morning', 0, 4), set('Midday', 4, 6)], timetable } }
  }

  const proxyLecture = (offset: number) => ({
    batch: batches[offset],
    subject: subjects[offset],
    user: { first_name: school.staff[5]!.first, last_name: school.staff[5]!.last },
    date: school.day(offset),
    lecture_timing: { start_time: '13:00:00', end_time: '13:45:00' },
    room: { name: 'Room 4' },
    proxy: { full_name: school.staff[1]!.full_name },
  })

  /** Gives one day in the shape of the older API. */
  const dayOf = (batch_id: number, date: string) => {
    // dayjs counts Sunday as 0 but `WEEK` starts on Monday, so the number is shifted: Sunday
    // becomes (0 + 6) % 7 = 6 and Wednesday (3 + 6) % 7 = 2.
    const day = (dayjs(date).day() + 6) % 7
    const slots = LESSONS.map((_time, lesson) => slot(day, lesson, batch_id))
    const rows = slots.flatMap(({ time, timetable }, i) => {
      if (!timetable) return []
      // Converts to a twelve-hour clock with the date in front, so '12:15' ends as '12:15 PM'.
      const [startTime, endTime] = time.split(' - ').map((at) => dayjs(`${date} ${at}`).format('YYYY-MM-DD hh:mm A'))
      // Ids follow the lesson's position and not the count of rows, so the dropped break leaves a
      // gap: 1, 2, 3, 5, 6.
      return {
        id: i + 1,
        batch: batches[batch_id - 1]!.name,
        subjectName: timetable.subject.name,
        firstName: timetable.user.first,
        lastName: timetable.user.last,
        startTime,
        endTime,
        roomNo: timetable.room.room.name,
        facultyType: i % 2,
      }
    })
    return rows
  }

  return {
    'POST v1/api/student-timetable/download': timetable,
    'POST v1/api/timetable/download': timetable,
    'POST v1/api/student-timetable/download/pdf': printed,
    'POST v1/api/timetable/download/pdf': printed,
    'POST v1/api/faculty-timetable/get-faculty-timetable/pdf': printed,
    'POST v1/api/student-timetable/download/excel': spreadsheet,
    'POST v1/api/timetable/download/excel': spreadsheet,
    'POST v1/api/faculty-timetable/get-faculty-timetable/excel': spreadsheet,
    'POST v1/api/faculty-timetable/get-faculty-timetable': facultyWeek,
    'POST v1/api/faculty-details/proxy/list-all': () => ({ data: [0, 1].map(proxyLecture) }),

    // The routes below belong to the older API.
    'POST studentapi/studenttimetables': ({ body }) => {
      // The id may arrive as text, while the comparison is strict, hence the conversion.
      const student = school.students.find(({ id }) => id === Number(body.student_id))!
      return { timetable: { [student.batch_id]: dayOf(student.batch_id, body.date) } }
    },
    'POST api/timetables': ({ body }) => ({
      timetable: { 1: dayOf(1, body.date), 2: dayOf(2, body.date) },
      notification: 1,
    }),
  }
}
