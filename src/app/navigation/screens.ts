/*
 * Holds a table with a row for every route: the navigators it belongs to, its header, its
 * deep-link pattern, whether it is closed to students and how its code is fetched. `ROWS` keeps
 * the exact type of each screen, from which `RouteParams` derives the params that `navigate`
 * accepts, while `SCREENS` offers the same rows with loosely typed components. The screens are
 * given as functions, so importing the table runs none of the `import()` calls. `fetchScreen`
 * calls such a function when the code is needed, and `mayOpen` reads `staff` before a link or
 * notification takes a student to a screen.
 */
import type { ComponentType } from 'react'
import { capitalised } from '@/base/format'
import type { RouteKey, ROUTES } from '@/base/routes'
import { isTaskKind } from '@/features/resources/kinds'
import IntroView from '@/features/sign-in/IntroView'

/**
 * This is what a computed header may depend on, besides the route's params. Being signed in is a
 * separate flag because rows such as `switchUser` are registered both before and after sign-in.
 */
type Who = { isStudent: boolean; isSignedIn: boolean }

/**
 * An empty `link` differs from a missing one. With `''` a link consists of the route's name alone,
 * as in `Fees Student`, while a row without `link` is closed to links. Code that reads the field
 * must therefore test for undefined and not for a falsy value.
 */
type Row = {
  /** These navigators register the route. By default only the signed-in stack does. */
  in?: ('auth' | 'app' | 'tabs')[]
  /** This is the header's title, or "none" when the screen draws its own bar. It defaults to the route's name. */
  header?: string | ((who: Who, params: { type?: string; displayTitle?: string }) => string | undefined)
  /** This pattern follows the route's name in a deep link. A route without one can't be opened by a link. */
  link?: string
  /** Students can't open the route, not even through a link or a notification. */
  staff?: true
}

/** Every route has a screen, which is fetched when it is first opened. Only `app`, the tabs, is a navigator. */
export type ScreenKey = Exclude<RouteKey, 'app'>
/**
 * `app` stands outside the record because it has no `screen` to fetch. The record requires each
 * `ScreenKey`, so a new route key without a row is a compile error, and so is a row whose key is
 * not a route.
 */
type Rows<Screen> = Record<ScreenKey, Row & { screen: () => Promise<{ default: Screen }> }> & { app: Row }

const none = 'none'
/**
 * The rows use this as a shorthand property, so its name has to match the field in `Row`: `staff,`
 * means `staff: true`. A row without it is open to students as far as this table goes, and for a
 * target outside the tabs `mayOpen` then depends on `studAccess` alone.
 */
const staff = true
/**
 * For a student this returns undefined, so the header falls back to the route's name. For staff it
 * returns 'none', because their version of the screen draws its own bar.
 */
const noneForStaff = ({ isStudent }: Who) => (isStudent ? undefined : none)

/**
 * `satisfies` checks the rows without widening them, so each `screen` keeps the type of its own
 * module. If `ROWS` were annotated as `Rows<unknown>` instead, `ParamsOf` would find no props to
 * infer from, and every route would get the params meant for `app`.
 */
const ROWS = {
  // Sign-in. The welcome screen is part of the first bundle, so a first start needn't wait for a second one.
  authIntro: { in: ['auth'], header: none, screen: async () => ({ default: IntroView }) },
  login: { in: ['auth'], header: none, screen: () => import('@/features/sign-in/Login') },
  loginSendOtp: { in: ['auth'], header: none, screen: () => import('@/features/sign-in/LoginSendOtp') },
  loginVerifyOtp: { in: ['auth'], header: none, screen: () => import('@/features/sign-in/LoginVerifyOtp') },
  loginChangePassword: { in: ['auth'], header: none, screen: () => import('@/features/sign-in/LoginChangePassword') },
  addStudent: { in: ['auth', 'app'], header: none, screen: () => import('@/features/sign-in/AddStudent') },
  switchUser: {
    in: ['auth', 'app'],
    // Both stacks register this screen, so one fixed header won't do. Before sign-in the screen
    // draws its own bar, and after it the header shows the route's name.
    header: ({ isSignedIn }) => (isSignedIn ? undefined : none),
    // The path has to be a literal in each row, because the bundler finds the modules by reading
    // these calls. A helper that took the path as an argument would leave it nothing to follow.
    // The arrow function matters too, as a bare `import()` would start loading as soon as the
    // table is created.
    screen: () => import('@/features/sign-in/SwitchUser'),
  },
  branchList: { staff, header: none, screen: () => import('@/features/sign-in/BranchList') },

  // Home and settings
  app: { header: none },
  home: { in: ['tabs'], header: none, screen: () => import('@/features/home/Home') },
  studentDashboard: { in: ['tabs'], header: none, screen: () => import('@/features/home/student/StudentDashboard') },
  dashboard: { in: ['tabs'], header: none, staff, screen: () => import('@/features/home/staff/Dashboard') },
  settings: { in: ['tabs', 'app'], screen: () => import('@/features/sign-in/settings/Settings') },
  overview: { in: ['auth', 'app'], screen: () => import('@/features/sign-in/settings/Overview') },
  studentProfileDetail: { screen: () => import('@/features/sign-in/settings/StudentProfileDetail') },
  changePassword: { header: none, screen: () => import('@/features/sign-in/ChangePassword') },
  editUserProfile: { screen: () => import('@/features/sign-in/settings/EditUserProfile') },

  // Shared selection screens
  customCalendar: { header: 'Select Date', screen: () => import('@/ui/selection/CustomCalendar') },
  selectBatch: { screen: () => import('@/ui/selection/SelectBatchList') },
  selectStudent: { screen: () => import('@/ui/selection/SelectStudents') },
  filters: { screen: () => import('@/ui/filters/page/Filters') },

  // Attendance and timetables
  timeTable: { link: '/:date?', screen: () => import('@/features/attendance/timetables/TimeTable') },
  teacherTimeTable: {
    header: 'Time Table',
    link: '/:date?',
    staff,
    // The fixed title matches the one that `timeTable` gets from its route name. Without it the
    // header would read `teacherTimeTable`. Links still use the route's name, so a push for
    // 2024-03-05 leads to `teacherTimeTable/2024-03-05`.
    screen: () => import('@/features/attendance/timetables/TeacherTimeTable'),
  },
  attendance: { link: '/:date?', screen: () => import('@/features/attendance/month/Attendance') },
  facultyAttendance: {
    link: '/:date?',
    staff,
    // An `Attendance` push opens this route for staff and `attendance` for students, and passes a
    // date to either. The two patterns therefore have to take the same single parameter.
    screen: () => import('@/features/attendance/roll/TakeAttendanceFaculty'),
  },
  quickAttendance: {
    header: none,
    link: '/:date?/:batch_id?',
    staff,
    // The values of a push fill these parameters by position. A `Student Attendance` push gives
    // the date and then the batch, which makes `QuickAttendance/2024-03-05/3`. Swapping the two
    // names in the pattern would hand the screen 3 as its date.
    screen: () => import('@/features/attendance/quick/QuickAttendance'),
  },
  takeAttendance: { header: none, staff, screen: () => import('@/features/attendance/roll/TakeAttendance') },
  batchList: { header: none, staff, screen: () => import('@/features/attendance/roll/BatchList') },
  attendanceReport: { staff, screen: () => import('@/features/attendance/reports/AttendanceReportTab') },
  schedules: { screen: () => import('@/features/attendance/lectures/Schedules') },
  teacherSchedules: { staff, screen: () => import('@/features/attendance/lectures/TeacherSchedules') },
  takeScheduleAttendance: { staff, screen: () => import('@/features/attendance/lectures/TakeScheduleAttendance') },
  editSchedule: { staff, screen: () => import('@/features/attendance/lectures/EditSchedule') },
  studentNewTimetable: {
    in: ['tabs', 'app'],
    // `in` replaces the default and doesn't add to it, so 'app' has to be named beside 'tabs' for
    // the screen to be on the stack as well. `globalSearch` lists 'tabs' alone and is only a tab.
    screen: () => import('@/features/attendance/timetables/StudentNewTimetable'),
  },
  teacherNewTimetable: {
    in: ['tabs', 'app'],
    staff,
    screen: () => import('@/features/attendance/timetables/TeacherNewTimetable'),
  },
  adminNewTimetable: {
    in: ['tabs', 'app'],
    staff,
    // `staff` does no more than keep students out. It doesn't tell an admin from a teacher, so for
    // a target outside the tabs `mayOpen` leaves that to `facAccess`.
    screen: () => import('@/features/attendance/timetables/AdminNewTimetable'),
  },

  // Resources and lesson records
  resource: {
    // The title follows the `type` param, since the route's name would be the same for every type.
    // `_who` only holds the place of the first argument.
    header: (_who, { type }) => capitalised(type),
    screen: () => import('@/features/resources/older/Resources'),
  },
  resourceListing: { header: none, screen: () => import('@/features/resources/listing/ResourceListing') },
  resourceView: {
    link: '/:id?/:type?',
    // The type decides first, and the user second. A type that `isTaskKind` accepts has no header
    // for staff and the route's name for students, while any other type shows the route's name to
    // everyone. The type can come from a link: `Resource View/12/homework` passes 'homework', and
    // a link that ends after the id passes none.
    header: (who, { type }) => (isTaskKind(type) ? noneForStaff(who) : undefined),
    screen: () => import('@/features/resources/view/ResourceView'),
  },
  resourceForm: { staff, screen: () => import('@/features/resources/form/ResourceForm') },
  sendResources: { screen: () => import('@/features/resources/submissions/SendResources') },
  sendAttachments: { staff, screen: () => import('@/features/resources/older/SendAttachments') },
  lessonPlanning: { staff, screen: () => import('@/features/resources/lessons/LessonPlanning') },
  lessonPlanningForm: { staff, screen: () => import('@/features/resources/lessons/LessonPlanningForm') },
  teachersDiary: { staff, screen: () => import('@/features/resources/diary/TeachersDiary') },
  teachersDiaryForm: { staff, screen: () => import('@/features/resources/diary/TeachersDiaryForm') },
  viewAssignments: { link: '', staff, screen: () => import('@/features/resources/older/ViewAssignments') },
  viewHomeworks: { link: '', staff, screen: () => import('@/features/resources/older/ViewHomeworks') },
  viewAttachmentDetails: {
    header: none,
    link: '/:id?',
    staff,
    // A `View Assignments` push leads here with a note's id, as in `Attachment Details/6`.
    // `pushTarget` returns that target for a student too, but `staff` makes `mayOpen` refuse it,
    // and `usePendingTarget` opens the menu instead.
    screen: () => import('@/features/resources/submissions/ViewAttachmentDetails'),
  },
  studentAttachment: { staff, screen: () => import('@/features/resources/submissions/StudentResource') },

  // Notices and notifications
  notification: { screen: () => import('@/features/notices/notifications/Notification') },
  notice: { header: none, screen: () => import('@/features/notices/reading/Notice') },
  noticeShow: { link: '/:id?/:type?', screen: () => import('@/features/notices/reading/NoticeShow') },
  noticeForm: { staff, screen: () => import('@/features/notices/form/NoticeForm') },
  generalNotice: { in: ['auth', 'app'], link: '', screen: () => import('@/features/notices/reading/GeneralNotice') },
  studentNoticeHistory: {
    header: none,
    staff,
    screen: () => import('@/features/notices/reading/StudentNoticeHistory'),
  },
  userNoticeHistory: { header: none, staff, screen: () => import('@/features/notices/reading/UserNoticeHistory') },

  // Exams and marks
  createExam: { staff, screen: () => import('@/features/exams/older/CreateExam') },
  teacherExamList: { header: none, staff, screen: () => import('@/features/exams/list/TeacherExamList') },
  selectBatchBySubject: { staff, screen: () => import('@/features/exams/older/SelectBatchBySubject') },
  takeExamAttendance: { staff, screen: () => import('@/features/exams/older/TakeExamAttendance') },
  takeExamMarks: { staff, screen: () => import('@/features/exams/older/TakeExamMarks') },
  createMultiExam: { staff, screen: () => import('@/features/exams/form/CreateMultiExam') },
  examDetails: { staff, screen: () => import('@/features/exams/details/ExamDetails') },
  takeMultiExamMarks: { staff, screen: () => import('@/features/exams/entry/TakeMultiExamMarks') },
  takeNewExamAttendance: { staff, screen: () => import('@/features/exams/entry/TakeNewExamAttendance') },
  studentExamList: { header: none, screen: () => import('@/features/exams/list/StudentExamList') },
  studentExamDetails: { link: '/:examId?', screen: () => import('@/features/exams/details/StudentExamDetails') },

  // Results and reports
  upcomingExam: {
    header: 'Upcoming Exam',
    link: '/:date?',
    // The `?` makes the date optional, so the bare name is a valid link too. `studentOnlineExam`
    // has `/:date` without it, and there a push that lacks a date gets no target.
    screen: () => import('@/features/results/exams/UpcomingExam'),
  },
  examReport: { screen: () => import('@/features/results/exams/ExamReport') },
  resultList: { link: '/:examId?', screen: () => import('@/features/results/exams/ResultList') },
  monthlyReport: { link: '', screen: () => import('@/features/results/files/MonthlyReport') },
  studentOfMonth: {
    header: 'Student Of The Month 🏆',
    screen: () => import('@/features/results/exams/StudentOfMonth'),
  },
  marksheet: { screen: () => import('@/features/results/files/Marksheet') },
  downloadMarksheet: { screen: () => import('@/features/results/files/DownloadMarksheet') },
  studentReport: { staff, screen: () => import('@/features/results/reports/StudentReport') },
  rankList: { header: none, staff, screen: () => import('@/features/results/ranks/RankList') },
  studentRankList: { header: none, screen: () => import('@/features/results/ranks/StudentRankList') },
  batchWiseMonthlyReport: { staff, screen: () => import('@/features/results/reports/BatchWiseMonthlyReport') },
  studentGenderReport: { header: none, staff, screen: () => import('@/features/results/reports/StudentGenderReport') },

  // Fees, wallet and expenses
  fees: { link: '', screen: () => import('@/features/fees/older/Fees') },
  feesStudent: { link: '', screen: () => import('@/features/fees/own/FeesStudent') },
  feesReceipt: { screen: () => import('@/features/fees/older/FeesReceipt') },
  teacherFees: { header: 'View Fees', staff, screen: () => import('@/features/fees/older/TeacherFees') },
  teacherPayFees: { header: 'Pay Fees', staff, screen: () => import('@/features/fees/older/TeacherPayFees') },
  teacherFeesDetails: {
    header: 'Pay Details',
    staff,
    screen: () => import('@/features/fees/older/TeacherFeesDetails'),
  },
  collectFees: { staff, screen: () => import('@/features/fees/collect/CollectFees') },
  studentFeesHistory: { staff, screen: () => import('@/features/fees/receipts/StudentFeesHistory') },
  studentFeesDetails: { staff, screen: () => import('@/features/fees/receipts/StudentFeesDetails') },
  feesDashboard: { staff, screen: () => import('@/features/fees/report/FeesDashboard') },
  wallet: { header: none, staff, screen: () => import('@/features/fees/wallet/Wallet') },
  addWallet: { staff, screen: () => import('@/features/fees/wallet/WalletForm') },
  walletHistory: { header: none, staff, screen: () => import('@/features/fees/wallet/WalletHistory') },
  studentWalletHistory: { header: none, screen: () => import('@/features/fees/own/StudentWalletHistory') },
  expense: { staff, screen: () => import('@/features/fees/expenses/ExpenseReport') },
  addExpense: { staff, screen: () => import('@/features/fees/expenses/AddExpense') },
  addVendor: { staff, screen: () => import('@/features/fees/expenses/AddVendor') },

  // Messages, polls and complaints
  message: { staff, screen: () => import('@/features/messages/composer/MessageMain') },
  selectFaculty: { staff, screen: () => import('@/features/messages/composer/SelectFaculties') },
  messageHistory: { screen: () => import('@/features/messages/composer/MessageHistory') },
  chatList: { screen: () => import('@/features/messages/chat/ChatList') },
  chatListAdmin: { staff, screen: () => import('@/features/messages/chat/ChatListAdmin') },
  chat: { link: '/:receiverId?/:receiverName?/:senderId?', screen: () => import('@/features/messages/chat/Chat') },
  managePoll: { link: '', screen: () => import('@/features/messages/polls/ManagePoll') },
  pollForm: { staff, screen: () => import('@/features/messages/polls/PollForm') },
  votePoll: { screen: () => import('@/features/messages/polls/VotePoll') },
  pollResult: { screen: () => import('@/features/messages/polls/PollResult') },
  pollDetails: {
    // With `||` an empty title falls back to 'Poll Details' just as a missing one does. `??` would
    // let the empty one through and leave the header blank.
    header: (_who, { displayTitle }) => displayTitle || 'Poll Details',
    screen: () => import('@/features/messages/polls/PollDetails'),
  },
  complain: {
    header: none,
    link: '/:complainId?',
    staff,
    // A `Complain` push with the id 3 becomes `Complain/3` for staff and `StudentComplain/3` for a
    // student. The push code passes one id to whichever route it picks, so both patterns need the
    // same single parameter.
    screen: () => import('@/features/messages/complaints/Complain'),
  },
  studentComplain: {
    header: none,
    link: '/:complainId?',
    // Leaving out `staff` doesn't shut staff out, as no flag exists for the reverse case.
    // `mayOpen` judges anyone who isn't a student by `facAccess`, whatever the row says.
    screen: () => import('@/features/messages/complaints/StudentComplain'),
  },
  complainForm: { screen: () => import('@/features/messages/complaints/ComplainForm') },
  complainThread: { screen: () => import('@/features/messages/complaints/ComplainThread') },

  // Students
  students: { header: none, staff, screen: () => import('@/features/students/list/Students') },
  studentForm: { staff, screen: () => import('@/features/students/form/StudentForm') },
  studentDetails: { staff, screen: () => import('@/features/students/list/StudentDetails') },
  globalSearch: { in: ['tabs'], header: none, staff, screen: () => import('@/features/students/search/GlobalSearch') },
  remarks: { header: none, staff, screen: () => import('@/features/students/remarks/Remarks') },
  remarksForm: { staff, screen: () => import('@/features/students/remarks/RemarksForm') },
  studentRemark: { link: '', screen: () => import('@/features/students/remarks/StudentRemark') },
  predefinedRemarks: { header: none, staff, screen: () => import('@/features/students/remarks/PredefinedRemark') },
  studentDocuments: { screen: () => import('@/features/students/documents/StudentDocuments') },
  uploadDocuments: { screen: () => import('@/features/students/documents/UploadDocuments') },

  // Staff and leave
  leave: { link: '', screen: () => import('@/features/staff/leave/Leaves') },
  addLeave: { screen: () => import('@/features/staff/leave/AddLeave') },
  leaveDetails: { screen: () => import('@/features/staff/leave/LeaveDetails') },
  leaveForm: { staff, screen: () => import('@/features/staff/leave/LeaveForm') },
  leaveTab: { link: '', staff, screen: () => import('@/features/staff/leave/LeaveTab') },
  facultyDetails: { screen: () => import('@/features/staff/teachers/FacultyDetails') },
  userList: { header: none, staff, screen: () => import('@/features/staff/users/UserList') },
  userForm: { staff, screen: () => import('@/features/staff/form/UserForm') },
  userDetail: { staff, screen: () => import('@/features/staff/profile/UserDetail') },
  userDocuments: { staff, screen: () => import('@/features/staff/profile/UserDocuments') },
  userPermission: { header: none, staff, screen: () => import('@/features/staff/users/UserPermission') },
  rolePermission: { header: none, staff, screen: () => import('@/features/staff/users/RolePermission') },
  teacherAchievement: { header: none, staff, screen: () => import('@/features/staff/achievements/TeacherAchievement') },
  teacherAchievementForm: { staff, screen: () => import('@/features/staff/achievements/TeacherAchievementForm') },

  // Admissions inquiry
  inquiryDetails: { header: none, link: '', staff, screen: () => import('@/features/inquiry/list/InquiryMain') },
  addInquiryDetails: { staff, screen: () => import('@/features/inquiry/form/InquiryForm') },
  details: { staff, screen: () => import('@/features/inquiry/details/InquiryDetails') },
  inquirySms: { staff, screen: () => import('@/features/inquiry/sms/SendMessage') },
  inquiryFollowUp: { staff, screen: () => import('@/features/inquiry/followups/InquiryFollowup') },
  inquiryFollowUpForm: { staff, screen: () => import('@/features/inquiry/followups/InquiryFollowupForm') },

  // Online exams and question papers
  onlineExam: { staff, screen: () => import('@/features/online-exam/staff/OnlineExam') },
  addExam: { staff, screen: () => import('@/features/online-exam/staff/OnlineExamForm') },
  examPaper: { link: '', screen: () => import('@/features/online-exam/papers/ExamPaper') },
  addExamPaper: { staff, screen: () => import('@/features/online-exam/papers/AddExamPaper') },
  examList: { screen: () => import('@/features/online-exam/papers/ExamList') },
  selectQuestion: { staff, screen: () => import('@/features/online-exam/staff/SelectQuestionList') },
  selectChapter: { staff, screen: () => import('@/features/online-exam/staff/SelectChapterList') },
  studentOnlineExam: { link: '/:date', screen: () => import('@/features/online-exam/student/StudentOnlineExam') },
  examsToday: { screen: () => import('@/features/online-exam/student/ExamsToday') },
  studentUpcomingExam: { screen: () => import('@/features/online-exam/student/UpcomingOnlineExam') },
  studentOnlineExamDetails: { screen: () => import('@/features/online-exam/taking/OnlineExamDetails') },
  studentOnlineExamResult: { header: none, screen: () => import('@/features/online-exam/student/OnlineExamResult') },
  studentOnlineExamQuestionList: {
    header: none,
    screen: () => import('@/features/online-exam/taking/OnlineExamQuestionList'),
  },
  studentOnlineExamResultList: { screen: () => import('@/features/online-exam/student/OnlineExamResultList') },

  // Calendar, gallery, transport and gate
  calendar: {
    in: ['tabs', 'app'],
    link: '/:eventId?/:date?/:assignFor?',
    header: noneForStaff,
    // The audience at the end may be 0, and that 0 must survive: a holiday with `holiday_for: 0`
    // gives `Calendar/4/2024-03-05/0`, while an event without an audience gives
    // `Calendar/4/2024-03-05`. The push's field is `assignTo` or `holiday_for`, but the screen
    // gets either one as `assignFor`.
    screen: () => import('@/features/calendar/CalendarNewMain'),
  },
  calendarEvents: { link: '/:eventId?/:date?', screen: () => import('@/features/calendar/CalendarEvents') },
  calendarList: { header: none, staff, screen: () => import('@/features/calendar/CalendarList') },
  addCalendarEvent: { staff, screen: () => import('@/features/calendar/CalendarEventForm') },
  holidays: { screen: () => import('@/features/calendar/Holidays') },
  gallery: { in: ['auth', 'app'], link: '', screen: () => import('@/features/gallery/Gallery') },
  galleryEvent: { staff, screen: () => import('@/features/gallery/GalleryEvent') },
  studentGalleryEvent: { screen: () => import('@/features/gallery/StudentGalleryEvent') },
  addEventGallery: { staff, screen: () => import('@/features/gallery/AddEventGallery') },
  dragGalleryImage: { staff, screen: () => import('@/features/gallery/DragGalleryImage') },
  transportTracker: { screen: () => import('@/features/transport/TransportTracker') },
  transportRoutes: { header: none, staff, screen: () => import('@/features/transport/TransportRoutes') },
  trackRoute: { header: none, link: '/:routeId', screen: () => import('@/features/transport/TrackRoute') },
  trackDriver: { header: none, staff, screen: () => import('@/features/transport/TrackDriver') },
  mealMenu: { link: '', screen: () => import('@/features/meal/Meal') },
  gateManagement: { link: '', staff, screen: () => import('@/features/gate/GateManagement') },
  gateVisitorForm: { staff, screen: () => import('@/features/gate/GateVisitorForm') },
  selectUserList: { staff, screen: () => import('@/features/gate/SelectUserList') },
} satisfies Rows<unknown>

// Each screen has props of its own, hence the `any`. `RouteParams` below checks them wherever a screen is opened.
export const SCREENS: Rows<ComponentType<any>> = ROWS

// A screen's return type can depend on `navigate`, which depends on these types. To avoid a circular type, neither
// `ROWS` nor `ParamsOf` may compare a screen with `ComponentType`, which inspects the return type. `memo` inspects it
// too, so a screen is exported as a plain function.
type ParamsOf<Given> = Given extends { screen(): Promise<{ default: (props: infer Props) => void }> }
  ? Props extends { route: { params?: unknown } }
    ? Props['route']['params']
    : undefined
  : { screen: string; params?: object } | undefined
/**
 * The keys are renamed from route keys to route names, because navigation calls pass names such as
 * `ROUTES.chat`. A screen contributes the params of its `route` prop, or undefined if its props
 * have no `route`. `app` has no `screen`, so it falls to the nested `{ screen, params }` form,
 * which `openRoute` uses for a tab. Changing a screen's props therefore changes what its callers
 * must pass.
 */
type RouteParams = { [Key in RouteKey as (typeof ROUTES)[Key]]: ParamsOf<(typeof ROWS)[Key]> }

/**
 * React Navigation takes its default param types from this global interface, so calls such as
 * `useNavigation()` are checked against the table without naming a type. The block needs the file
 * to be a module, which its imports make it, and it leaves nothing behind at run time.
 */
declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- only an interface can be merged
    interface RootParamList extends RouteParams {}
  }
}
