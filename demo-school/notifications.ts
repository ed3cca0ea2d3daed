import { make, type Staff, type Student } from './people'
import { DENIED, done, escaped, nextId, page, type Call, type Person, type Routes, type School } from './routes'

const STUDENT = ['Homework', 'Notice', 'Exam', 'Attendance', 'Fees', 'Calendar Events', 'Remark', 'Complain']
const STAFF = ['leave', 'Visitor Details', 'Homework', 'Teacher&#039;s Diary', 'Complain', 'Calendar Events', 'Notice']
/** These stand once each among the older, read records. The app knows no "Library". */
const RARER =
  `leave, Attendance, Student Attendance, Assignment, Classwork, Notes, Videolink, Syllabus, Calendar Holiday,
  Exam, Exam Result, Written Exam, Online Exams, Timetable, timetable, General Notice, Library`.split(/,\s+/)
const NOTE_IDS: Record<string, number> = {
  Homework: 1,
  Assignment: 2,
  Classwork: 3,
  Syllabus: 4,
  Notes: 5,
  Videolink: 6,
}
/** The metadata of the two oldest records is empty and cut off. */
const DAMAGED: Record<number, string> = { 43: '', 44: '{&quot;module&quot;:' }

const metadataOf = (data: object) => JSON.stringify(data).replaceAll('"', '&quot;')

/** Each person's notifications, the newest first. */
export function makeNotifications(school: School) {
  const kept = new Map<string, ReturnType<typeof samples>>()

  function samples(titles: string[]) {
    return make(45, (i) => {
      const title = RARER[i - 16] ?? titles[i % titles.length]!
      const day = school.day(-i)
      const note_id = NOTE_IDS[title] ?? 1
      const view_assignment_data = [{ note_id: NOTE_IDS.Assignment }]
      const inner = {
        note_id,
        exam_id: 1,
        complain_id: 1,
        event_data: { id: 1 },
        start_date: day,
        view_assignment_data,
      }
      const data = { module: title, date: day, start_date: day, note_id, exam_id: '1', metadata: JSON.stringify(inner) }
      return {
        id: i + 1,
        title,
        msg: `${title}: there is something new for you`,
        status: i < 12 ? 0 : 1,
        created_at: school.day(-i, 'YYYY-MM-DD HH:mm:ss'),
        metadata: DAMAGED[i] ?? metadataOf(data),
      }
    })
  }

  return {
    of({ kind, id }: Person) {
      const key = `${kind} ${id}`
      if (!kept.has(key)) kept.set(key, samples(kind === 'staff' ? STAFF : STUDENT))
      return kept.get(key)!
    },
  }
}

export function notify(school: School, people: (Student | Staff)[], title: string, data?: object, msg?: string) {
  for (const person of people) {
    const rows = school.book(makeNotifications).of({ kind: 'role_id' in person ? 'staff' : 'student', id: person.id })
    rows.unshift({
      id: nextId(rows),
      title: escaped(title),
      msg: msg ?? `${title}: there is something new for you`,
      status: 0,
      created_at: school.day(0, 'YYYY-MM-DD HH:mm:ss'),
      metadata: metadataOf({ module: title, ...data }),
    })
  }
}

/** What the app was told by push: the history, and how much of it is unread for each module. */
export function notifications(school: School): Routes {
  const rowsOf = ({ person }: Call) => school.book(makeNotifications).of(person!)
  const isOwn = ({ query, body, person }: Call) => {
    const { student_id, user_id } = { ...query, ...body }
    return Number(person!.kind === 'staff' ? user_id : student_id) === person!.id
  }
  const plain = (title: string) => title.replace('&#039;', "'")

  return {
    'GET v1/api/push-notification-title-wise-count': (call) => {
      if (!isOwn(call)) return DENIED
      const unread = new Map<string, number>()
      for (const { title, status } of rowsOf(call)) unread.set(title, (unread.get(title) ?? 0) + (status ? 0 : 1))
      return { data: [...unread].map(([name, unReadNotifications]) => ({ name, unReadNotifications })) }
    },
    'POST v1/api/push-notification/status-update-module-wise': (call) => {
      if (!isOwn(call)) return DENIED
      for (const row of rowsOf(call)) if (plain(row.title) === plain(call.body.module)) row.status = 1
      return done('Marked as read')
    },
    'POST v1/api/push-notification-list': (call) => {
      const { module, start_date, end_date } = call.body
      const rows = rowsOf(call).filter(
        ({ title, created_at }) =>
          (!module || title === module) &&
          (!start_date || (created_at >= start_date && created_at.slice(0, 10) <= end_date)),
      )
      return page(rows, { ...call, body: { length: 20, ...call.body } })
    },
    'POST v1/api/push-notification-module-list': (call) => ({
      data: [...new Set(rowsOf(call).map((row) => row.title))],
    }),
  }
}
