import { targetOf } from './notificationTargets'
import { make, type Staff, type Student } from './people'
import { DENIED, done, escaped, MOMENT, nextId, page, type Call, type Person, type Routes, type School } from './routes'

const STUDENT = ['Homework', 'Notice', 'Exam', 'Attendance', 'Fees', 'Calendar Events', 'Remark', 'Complain']
const STAFF = ['leave', 'Visitor Details', 'Homework', 'Teacher&#039;s Diary', 'Complain', 'Calendar Events', 'Notice']
/** Each of these titles appears once among the older, read records. "Library" is one that the app doesn't know. */
const RARER =
  'Attendance, Student Attendance, Assignment, Classwork, Notes, Videolink, Syllabus, Calendar Holiday, Library'
const RARER_FOR = {
  student: `${RARER}, Timetable, timetable, leave, Exam Result, Written Exam, Online Exams, General Notice`.split(', '),
  staff: `${RARER}, Timetable, timetable, View Assignments, Dynamic inquiry form`.split(', '),
}
/** These modules are counted under one name and listed under another. */
const TITLES: Record<string, string> = {
  Chat: 'chat notification',
  'Manage Poll': 'Poll',
  'Exam Papers': 'Question Paper Upload',
}
/** The two oldest records have damaged metadata: one is empty and the other is cut off. */
const DAMAGED: Record<number, string> = { 43: '', 44: '{&quot;module&quot;:' }

const metadataOf = (data: object) => JSON.stringify(data).replaceAll('"', '&quot;')

/** A sample has no metadata of its own: it is given some when it is listed, so that it follows the other books. */
type Row = { id: number; module: string; msg: string; status: number; created_at: string; metadata?: string }

/** This book holds each person's notifications, newest first. */
function makeNotifications(school: School) {
  const kept = new Map<string, Row[]>()

  function samples(kind: Person['kind']) {
    const usual = kind === 'staff' ? STAFF : STUDENT
    return make(45, (i): Row => {
      const module = RARER_FOR[kind][i - 16] ?? usual[i % usual.length]!
      return {
        id: i + 1,
        module,
        msg: `${module}: there is something new for you`,
        status: i < 12 ? 0 : 1,
        created_at: school.day(-i, MOMENT),
        metadata: DAMAGED[i],
      }
    })
  }

  return {
    of({ kind, id }: Person) {
      const key = `${kind} ${id}`
      if (!kept.has(key)) kept.set(key, samples(kind))
      return kept.get(key)!
    },
  }
}

export function notify(school: School, people: (Student | Staff)[], title: string, data?: object, msg?: string) {
  for (const person of people) {
    const rows = school.book(makeNotifications).of({ kind: 'role_id' in person ? 'staff' : 'student', id: person.id })
    rows.unshift({
      id: nextId(rows),
      module: escaped(title),
      msg: msg ?? `${title}: there is something new for you`,
      status: 0,
      created_at: school.day(0, MOMENT),
      metadata: metadataOf({ module: title, ...data }),
    })
  }
}

/** These routes serve the history of push notifications, and the unread count of each module. */
export function notifications(school: School): Routes {
  const rowsOf = ({ person }: Call) => school.book(makeNotifications).of(person!)
  const isOwn = ({ query, body, person }: Call) => {
    const { student_id, user_id } = { ...query, ...body }
    return Number(person!.kind === 'staff' ? user_id : student_id) === person!.id
  }
  const plain = (title: string) => title.replace('&#039;', "'")

  /** A sample is left out for a reader who has no record of its kind. */
  function listed({ module, metadata, ...row }: Row, call: Call) {
    const data = metadata === undefined ? targetOf(school, call, module, row.created_at.slice(0, 10)) : {}
    return data
      ? [{ ...row, title: TITLES[module] ?? module, metadata: metadata ?? metadataOf({ module, ...data }) }]
      : []
  }

  return {
    'GET v1/api/push-notification-title-wise-count': (call) => {
      if (!isOwn(call)) return DENIED
      const unread = new Map<string, number>()
      for (const { module, status } of rowsOf(call)) unread.set(module, (unread.get(module) ?? 0) + (status ? 0 : 1))
      return { data: [...unread].map(([name, unReadNotifications]) => ({ name, unReadNotifications })) }
    },
    'POST v1/api/push-notification/status-update-module-wise': (call) => {
      if (!isOwn(call)) return DENIED
      for (const row of rowsOf(call)) if (plain(row.module) === plain(call.body.module)) row.status = 1
      return done('Marked as read')
    },
    'POST v1/api/push-notification-list': (call) => {
      const { module, start_date, end_date } = call.body
      const rows = rowsOf(call).filter(
        ({ module: own, created_at }) =>
          (!module || own === module) &&
          (!start_date || (created_at >= start_date && created_at.slice(0, 10) <= end_date)),
      )
      return page(
        rows.flatMap((row) => listed(row, call)),
        { ...call, body: { length: 20, ...call.body } },
      )
    },
    'POST v1/api/push-notification-module-list': (call) => ({
      data: [...new Set(rowsOf(call).map((row) => row.module))],
    }),
  }
}
