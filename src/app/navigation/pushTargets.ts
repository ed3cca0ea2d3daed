import { DATE_FORMAT, showDate } from '@/base/dates'
import type { RouteKey } from '@/base/routes'
import type { PushNotification } from '@/device/push'
import { MENU, targetOf } from './links'

/** A push carries whatever its sender put in, so its fields are `any`, and `pushTarget` catches a missing one. */
type Fields = Record<string, any>

type Push = {
  data: Fields
  /** Parses the JSON in `data.metadata`, and throws if there is none. */
  meta(): Fields
  isStudent: boolean
}
/** A row returns the route to open, followed by the values of its link's parameters. */
type Row = (push: Push) => [RouteKey, ...unknown[]]

const resource: Row = ({ data, meta }) =>
  data.module === 'Notice'
    ? ['noticeShow', meta().note_id, 'notice']
    : ['resourceView', meta().note_id || meta().metadata?.note_id, data.module.toLowerCase()]
const timetable: Row = ({ data, isStudent }) => [isStudent ? 'timeTable' : 'teacherTimeTable', data.date]

const PUSH_TARGETS: Record<string, Row> = {
  Homework: resource,
  Assignment: resource,
  Notes: resource,
  Videolink: resource,
  Syllabus: resource,
  Classwork: resource,
  Notice: resource,
  'General Notice': () => ['generalNotice'],
  'Written Exam': ({ data }) => ['upcomingExam', data.start_date],
  // The screen shows a student's own month, so staff get the menu.
  'Single Attendance': ({ data, isStudent }) =>
    isStudent ? ['attendance', showDate(data.metadata.replaceAll('\\', ''), DATE_FORMAT.DD_MM_YYYY)] : ['home'],
  Attendance: ({ data, isStudent }) => [isStudent ? 'attendance' : 'facultyAttendance', data.date],
  'Student Attendance': ({ data, isStudent }) =>
    isStudent ? ['attendance', data.date] : ['quickAttendance', data.date, data.batch_id],
  'Event Gallery': () => ['gallery'],
  'Exam Report': ({ data }) => ['resultList', data.exam_id],
  'Monthly Report': () => ['monthlyReport'],
  Fees: () => ['feesStudent'],
  'Remaining Fees': () => ['feesStudent'],
  Timetable: timetable,
  timetable,
  'Chat Notification': ({ data }) => ['chat', data.sender_id, data.sender_name, data.receiver_id],
  Poll: () => ['managePoll'],
  Remark: () => ['studentRemark'],
  'Question Paper Upload': () => ['examPaper'],
  'MCQ Exam': ({ data }) => ['studentOnlineExam', data.start_date],
  'Visitor Details': () => ['gateManagement'],
  GPS: ({ meta }) => ['trackRoute', meta().route_id],
  Leave: ({ isStudent }) => [isStudent ? 'leave' : 'leaveTab'],
  'Calendar Events': ({ data, meta }) => ['calendar', meta().event_data.id, data.start_date, data.assignTo],
  'Calendar Holiday': ({ data, meta }) => ['calendar', meta().event_data.id, data.start_date, data.holiday_for],
  'View Assignments': ({ meta }) => ['viewAttachmentDetails', meta().view_assignment_data[0].note_id],
  Meal: () => ['mealMenu'],
  Exam: ({ meta }) => ['studentExamDetails', meta().exam_id],
  Complain: ({ meta, isStudent }) => [isStudent ? 'studentComplain' : 'complain', meta().complain_id],
  'Dynamic inquiry form': () => ['inquiryDetails'],
}

/** A tapped notification has no target when its title is unknown or its data is incomplete. */
export function pushTarget({ title = '', additionalData }: PushNotification, isStudent: boolean) {
  if (!Object.hasOwn(PUSH_TARGETS, title)) return undefined
  const data: Fields = additionalData ?? {}
  try {
    const [route, ...parts] = PUSH_TARGETS[title]!({ data, meta: () => JSON.parse(data.metadata), isStudent })
    if (route === 'home') return MENU
    // A 0 on its own isn't an id and is dropped. Among other parts it may stand for an audience.
    return targetOf(route, parts.length === 1 && !parts[0] ? [] : parts)
  } catch {
    return undefined
  }
}
