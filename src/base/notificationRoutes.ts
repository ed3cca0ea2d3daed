/*
 * Maps the title of a notification to a screen and an icon by searching a table of rows. Titles
 * are compared as whole strings after `plain` has treated both sides alike, so a row may keep the
 * encoded spelling. The first matching row wins, and a title without a row leads to the home
 * screen.
 */
import type { IconName } from './icons'
import { ROUTES, type RouteKey, type RouteName } from './routes'

/** A notification's title decides which screen it opens and which icon it gets in the list. */
const NOTIFICATION_ROUTES: [title: string, screen: RouteKey, icon: IconName][] = [
  ['Homework', 'resourceView', 'bookOpenSolidIcon'],
  ['Exam', 'upcomingExam', 'pasteSolidIcon'],
  ['Assignment', 'resourceView', 'fileImportSolidIcon'],
  ['Faculty Attendance', 'facultyAttendance', 'userCheckSolid'],
  ['Notes', 'resourceView', 'noteStickySolidIcon'],
  ['Videolink', 'resourceView', 'fileVideoSolidIcon'],
  ['Syllabus', 'resourceView', 'syllabusIcon'],
  ['Classwork', 'resourceView', 'book'],
  ['Notice', 'noticeShow', 'bullhornSolidIcon'],
  ['General Notice', 'generalNotice', 'circleExclamationSolidIcon'],
  ['Written Exam', 'upcomingExam', 'pasteSolidIcon'],
  ['Attendance', 'attendance', 'calendarCheckSolidIcon'],
  ['Student Attendance', 'attendance', 'calendarCheckSolidIcon'],
  ['Event Gallery', 'gallery', 'photoFilmSolidIcon'],
  ['event', 'gallery', 'photoFilmSolidIcon'],
  ['Exam Result', 'examReport', 'squarePollVerticalSolidIcon'],
  ['Monthly Report', 'monthlyReport', 'calendarRegularIcon'],
  ['Fees', 'feesStudent', 'indianRupeeSignSolidIcon'],
  ['Student Remaining Fees', 'feesStudent', 'indianRupeeSignSolidIcon'],
  ['Timetable', 'studentNewTimetable', 'calendarDaysSolidIcon'],
  ['Time Table', 'teacherNewTimetable', 'calendarDaysSolidIcon'],
  ['Poll', 'managePoll', 'squarePollVerticalSolidIcon'],
  ['Remark', 'studentRemark', 'solidComment'],
  ['Question Paper Upload', 'examPaper', 'fileDownArrow'],
  ['Online Exams', 'studentOnlineExam', 'onlineExamSolidIcon'],
  ['Visitor Details', 'gateManagement', 'gateSolidIcon'],
  ['leave', 'leave', 'calendarWeekSolidIcon'],
  ['transport', 'transportTracker', 'busSolidIcon'],
  ['Gallery', 'gallery', 'photoFilmSolidIcon'],
  ['Lesson Planning', 'lessonPlanning', 'lessonSolidIcon'],
  ['Teacher&#039;s Diary', 'teachersDiary', 'chalkboardUserSolidIcon'],
  ['meal', 'mealMenu', 'utensilsSolidIcon'],
  ['Calendar Events', 'calendar', 'calendarRegularIcon'],
  ['Calendar Holiday', 'calendar', 'calendarRegularIcon'],
  ['View Assignments', 'viewAttachmentDetails', 'attachment'],
  ['chat notification', 'chat', 'chatIcon'],
  ['GPS', 'transportTracker', 'busSolidIcon'],
  ['Take Attendance', 'attendanceReport', 'tasksCheckRegularIcon'],
  ['Complain', 'complainThread', 'circleExclamationSolidIcon'],
  ['Dynamic inquiry form', 'inquiryDetails', 'fileCircleQuestionSolidIcon'],
]

// The server sends an apostrophe as an HTML entity.
const plain = (title: string) => title.replaceAll('&#039;', '')

/**
 * The match is exact and case-sensitive, which is why 'Event Gallery', 'event' and 'Gallery' each
 * need a row although all three open `gallery`. For 'GPS' the result is `ROUTES.transportTracker`
 * with 'busSolidIcon'.
 */
export function notificationRoute(title: string): { screen: RouteName; icon: IconName } {
  // The fallback has the shape of a row, so the same destructuring works for both; its first slot
  // only keeps the positions aligned. `as const` keeps 'home' a literal type that can index
  // `ROUTES`.
  const [, screen, icon] = NOTIFICATION_ROUTES.find(([known]) => plain(known) === plain(title)) ?? [
    '',
    'home' as const,
    'circleExclamationSolidIcon',
  ]
  // Rows hold route keys, but callers get the route name, which is what `openByName` takes.
  return { screen: ROUTES[screen], icon }
}

/** The list of notifications adds these to the parameters of each screen that it opens. */
export type FromNotification = { from?: string; onRefreshNotification?: () => void }
