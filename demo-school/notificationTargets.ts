/*
 * Finds a record that a sample notification can point to, so that opening it leads somewhere.
 * targetOf first works out who is calling and in which branch, then looks in the book that fits
 * the title. The shape of the result differs by title: some fields stand directly in it, others go
 * into a nested JSON string made by inner. Undefined means that there is no fitting record.
 */
import dayjs from 'dayjs'
import { makeEntries } from './calendar'
import { makeComplaints } from './complaints'
import { makeExamBook } from './examBook'
import { makeLeave } from './leave'
import { visibleTo as noticesOf } from './notices'
import { makeExams as makeOnlineExams } from './onlineExams'
import { makeResources, RESOURCE_KINDS } from './resourceBook'
import { byId, narrow, type Call, type School } from './routes'

const inner = (fields: object) => ({ metadata: JSON.stringify(fields) })

/** Gives the data of a sample notification. It names a record that the caller can open, or is absent without one. */
export function targetOf(school: School, call: Call, title: string, day: string): object | undefined {
  const person = school.caller(call)
  const branch_id = school.branchOf(call)
  // Only students have a batch_id, so student is undefined for staff, and the lookups below widen
  // or change on that.
  const student = 'batch_id' in person ? person : undefined

  const resource = (attachment_type: string) =>
    narrow(school.book(makeResources), { attachment_type, branch_id, is_draft: 0 }).find(
      ({ receipts }) => !student || byId(receipts, student.id),
    )
  const exams = () => school.book(makeExamBook).of(call)
  const sittings = () => exams().flatMap((exam) => narrow(exam.sittings, { batch_id: student?.batch_id }))
  const comingEntry = (kind: 'events' | 'holidays') =>
    school.book(makeEntries)[kind].find((entry) => !entry.branch_id && entry.start_date >= day)

  if (RESOURCE_KINDS.includes(title.toLowerCase())) {
    const row = resource(title.toLowerCase())
    return row && { date: day, ...inner({ note_id: row.id }) }
  }
  switch (title) {
    case 'View Assignments': {
      const row = resource('assignment')
      return row && inner({ view_assignment_data: [{ note_id: row.id }] })
    }
    case 'Notice': {
      const notices = noticesOf(school, call)
      // Takes the first notice, and so the newest, that is no later than the notification. If all
      // are later, the last and oldest one serves instead.
      const notice = notices.find(({ create_at }) => create_at.slice(0, 10) <= day) ?? notices.at(-1)
      return notice && { date: day, note_id: notice.id }
    }
    case 'Calendar Events':
    case 'Calendar Holiday': {
      const isEvent = title === 'Calendar Events'
      const entry = comingEntry(isEvent ? 'events' : 'holidays')
      if (!entry) return undefined
      const { id, start_date, assignTo } = entry
      return { start_date, [isEvent ? 'assignTo' : 'holiday_for']: assignTo, ...inner({ event_data: { id } }) }
    }
    case 'Exam': {
      const exam = exams().at(-1)
      return exam && inner({ exam_id: exam.id })
    }
    case 'Exam Result': {
      const sitting = sittings().find((one) => one.isResultPublished && one.marks?.[person.id])
      // Here exam_id carries the id of the sitting, as a string.
      return sitting && { exam_id: String(sitting.id) }
    }
    case 'Written Exam': {
      const sitting = sittings().find((one) => one.day >= school.day(0))
      return sitting && { start_date: sitting.day }
    }
    case 'Online Exams': {
      const [exam] = narrow(school.book(makeOnlineExams), { branch_id, batch_ids: student?.batch_id })
      return exam && { start_date: exam.fields.start_time.slice(0, 10) }
    }
    case 'Timetable':
    case 'timetable': {
      // dayjs weeks start on Sunday, so a Wednesday goes back two days but a Sunday goes forward
      // one.
      const monday = dayjs(day).day(1).format('YYYY-MM-DD')
      return { date: monday, ...inner({ start_date: monday }) }
    }
    case 'Complain': {
      const students = student ?? narrow(school.students, { branch_id })
      const [complaint] = narrow(school.book(makeComplaints), { student_id: students })
      return complaint && inner({ complain_id: complaint.id })
    }
    case 'leave':
      // Staff get the day in any case, a student only with a leave record of their own.
      return !student || school.book(makeLeave).some((row) => row.person === student) ? { date: day } : undefined
    case 'Student Attendance':
      return { date: school.day(0), batch_id: student?.batch_id ?? 1 }
    default:
      // Titles without a case still get data, so their notifications are not left out.
      return { date: day }
  }
}
