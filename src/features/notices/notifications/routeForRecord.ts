import type { NotificationRecord } from '@/api/endpoints/notices'
import { decoded } from '@/base/decoded'
import { notificationRoute } from '@/base/notificationRoutes'
import { ROUTES, type RouteKey, type RouteName } from '@/base/routes'

// A push carries whatever its sender put in, so its fields are `any`.
type Data = Record<string, any>

type Destination = {
  screen: RouteName
  params?: Data
  /** When this is set, the student's rights are checked, whoever is signed in. */
  asStudent?: true
  /** Only titles without a case of their own have these: the data to pass on, and the module to mark as read. */
  metaData?: Data
  module?: string
}

function parsed(text: unknown) {
  try {
    return typeof text === 'string' ? JSON.parse(text) : text
  } catch {
    return undefined
  }
}

const fieldsOf = (value: unknown): Data => (value && typeof value === 'object' ? value : {})
const RESOURCES = ['Homework', 'Assignment', 'Classwork', 'Notes', 'Videolink', 'Syllabus']

/** Finds where a tap on a notification leads. It leads nowhere when its screen needs an id that the record lacks. */
export function routeForRecord({ title, metadata }: NotificationRecord, isStudent: boolean): Destination | undefined {
  const data = fieldsOf(parsed(metadata?.replaceAll('&quot;', '"')))
  const inner = fieldsOf(parsed(data.metadata))
  const to = (route: RouteKey, params: Data): Destination => ({ screen: ROUTES[route], params })
  const forStudents = (route: RouteKey, params: Data): Destination => ({ ...to(route, params), asStudent: true })
  const withId = (id: unknown, destination: Destination) => (id ? destination : undefined)

  const noteId = inner.note_id || inner.metadata?.note_id

  if (RESOURCES.includes(title))
    return withId(noteId, to('resourceView', { type: title.toLowerCase(), date: data.date, id: noteId }))

  switch (title) {
    case 'leave':
      return to(isStudent ? 'leave' : 'leaveTab', data)
    case 'Attendance':
      return to(isStudent ? 'attendance' : 'facultyAttendance', data)
    case 'Student Attendance':
      return to(isStudent ? 'attendance' : 'quickAttendance', data)
    case 'Notice': {
      const id = data.note_id || noteId
      return withId(id, to('noticeShow', { type: 'notice', date: data.date, id }))
    }
    case 'View Assignments': {
      const id = inner.view_assignment_data?.[0]?.note_id
      return withId(id, to('viewAttachmentDetails', { id }))
    }
    case 'Calendar Events':
    case 'Calendar Holiday': {
      const assignFor = title === 'Calendar Events' ? data.assignTo : data.holiday_for
      return to('calendar', { eventId: inner.event_data?.id, date: data.start_date, assignFor })
    }
    case 'Exam':
      return withId(inner.exam_id, forStudents('studentExamDetails', { examId: inner.exam_id }))
    case 'Exam Result':
      return withId(parsed(data.exam_id), forStudents('resultList', { examId: parsed(data.exam_id) }))
    case 'Written Exam':
      return forStudents('upcomingExam', { date: data.start_date })
    case 'Online Exams':
      return forStudents('studentOnlineExam', { date: data.start_date })
    case 'Timetable':
    case 'timetable':
      return isStudent ? to('timeTable', { date: data.date }) : to('teacherTimeTable', { date: inner.start_date })
    case 'Complain':
      return to(isStudent ? 'studentComplain' : 'complain', { complainId: inner.complain_id })
  }

  const { screen } = notificationRoute(title ?? '')
  const { module, title: innerTitle } = fieldsOf(data.metadata)
  const road = { screen, metaData: data, module: data.module || module || innerTitle }
  if (screen !== ROUTES.chat) return road
  const params = { receiverId: data.sender_id, receiverName: decoded(data.sender_name), senderId: data.receiver_id }
  return withId(data.sender_id, { ...road, params })
}
