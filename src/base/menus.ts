/*
 * Builds, once at load, the grouped menu tiles for students and teachers and the tabs for each
 * user type. Small helpers turn short rows into full entries: a route key becomes a route name
 * through `ROUTES`, a feature becomes a permission key through `ACCESS_KEY`, and a hue becomes a
 * pair of colours. The entries only carry their conditions; no module or permission is checked
 * here, so whoever reads the tables has to filter them. The helpers are `const` functions that run
 * while the module loads, so they must stay above the tables that call them.
 */
import type { IconName } from './icons'
import { COLORS } from './theme'
import { capitalised } from './format'
import { ACCESS_KEY, type Feature } from './accessKeys'
import { ROUTES, type RouteKey, type RouteName } from './routes'
import type { UserType } from './people'
import type { KeyOrText } from './texts/words'

/** A user must meet these conditions to see a menu entry. */
export type Gate = {
  /**
   * Optional here, but `MenuItem` and `TabEntry` both declare it again as required, so an entry of
   * either type has a route.
   */
  routeName?: RouteName
  /** The institute must have these modules. */
  moduleId?: string
  /**
   * `tile` fills this from the second name in its list: `['Administrator', 'Poll']` gives
   * `moduleId` 'Administrator' and `moduleId_2` 'Poll', while `['Meal']` leaves it undefined.
   * There is no third field, so a third name in the list would be dropped silently.
   */
  moduleId_2?: string
  /** The user needs "has_access" for this permission key. */
  accessId?: string | null
}
export type MenuItem = Gate & {
  name: KeyOrText
  /** The tile shows the unread count of these notification modules. */
  moduleName: string[]
  icon: IconName
  /**
   * Within these tables only `large` sets the width and height. Other tiles lack both keys, so
   * code that draws a tile needs a size of its own for them.
   */
  iconWidth?: number
  iconHeight?: number
  /**
   * `tile` derives both colours from one hue, so 'Orange' gives `COLORS.lightOrange` here and
   * `COLORS.darkOrange` for the icon.
   */
  backgroundColor: string
  iconColor: string
  routeName: RouteName
  /**
   * Needed where one screen serves several tiles: the resource tiles share a route and differ in
   * `type`. Tiles made by `tile` alone have no parameters.
   */
  routeParams?: { type: string }
}
export type MenuGroup = { categoryName: KeyOrText; subCategories: MenuItem[] }
/**
 * `moduleId_2` is allowed through `Gate`, but `tab` never sets it, so these tabs depend on one
 * module at most.
 */
export type TabEntry = Gate & { name: KeyOrText; activeIcon: IconName; inActiveIcon: IconName; routeName: RouteName }

/**
 * A new hue needs both a `light` and a `dark` entry in `COLORS`, because `tile` builds the two key
 * names from this word.
 */
type Hue = 'Orange' | 'Green' | 'Purple' | 'Blue' | 'Yellow' | 'Pink'
/**
 * Destructuring this empty list in `tile` leaves both module fields undefined, so the tile asks
 * for no module. Sharing one array is harmless because `tile` reads its elements and keeps no
 * reference to it.
 */
const NONE: string[] = []

/**
 * Turns one table row into a menu entry. For the row 'meal_menu', the route key gives
 * `ROUTES.mealMenu`, `['Meal']` sets only `moduleId`, 'student_meal_menu' is looked up in
 * `ACCESS_KEY`, and 'Orange' picks the two colours. A `null` feature stays `null` in `accessId`,
 * which means that no permission is asked for, as with the teacher's leave tile.
 */
const tile = (
  name: KeyOrText,
  route: RouteKey,
  [moduleId, moduleId_2]: string[],
  feature: Feature | null,
  moduleName: string[],
  icon: IconName,
  hue: Hue,
): MenuItem => ({
  name,
  routeName: ROUTES[route],
  moduleId,
  moduleId_2,
  accessId: feature && ACCESS_KEY[feature],
  moduleName,
  icon,
  backgroundColor: COLORS[`light${hue}`],
  iconColor: COLORS[`dark${hue}`],
})

/**
 * Returns a copy with a fixed icon size and leaves the given tile as it was. Both rank list tiles,
 * which share `rankIcon`, pass through it.
 */
const large = (item: MenuItem): MenuItem => ({ ...item, iconWidth: 40, iconHeight: 40 })

/**
 * Every resource tile opens `resourceListing` and tells the screen through `routeParams.type` what
 * to list. The counted notification module is made from the same `type` by `capitalised`, so
 * changing `type` changes both the parameter and the unread count that the tile shows.
 */
const resource = (name: KeyOrText, type: string, feature: Feature, icon: IconName, hue: Hue): MenuItem => ({
  ...tile(name, 'resourceListing', NONE, feature, [capitalised(type)], icon, hue),
  routeParams: { type },
})

/**
 * Both menus offer the same six tiles and differ only in the permission asked for: `whose` is the
 * start of the feature name, so 'student' gives 'student_homework' and 'administrator' gives
 * 'administrator_homework'. The name and the type may be spelled differently, as with 'video_link'
 * and 'videolink'.
 */
const resources = (whose: 'student' | 'administrator') => [
  resource('homework', 'homework', `${whose}_homework`, 'bookOpenSolidIcon', 'Orange'),
  resource('assignment', 'assignment', `${whose}_assignment`, 'bookBookmarkSolidIcon', 'Green'),
  resource('classwork', 'classwork', `${whose}_classwork`, 'book', 'Purple'),
  resource('syllabus', 'syllabus', `${whose}_syllabus`, 'syllabusIcon', 'Blue'),
  resource('notes', 'notes', `${whose}_notes`, 'noteStickySolidIcon', 'Yellow'),
  resource('video_link', 'videolink', `${whose}_videolink`, 'fileVideoSolidIcon', 'Pink'),
]

/**
 * Kept apart from `resources` because it opens the `notice` route instead of the shared listing.
 * The hue is a parameter since the two menus colour this tile differently: green for students,
 * purple for teachers.
 */
const notice = (feature: Feature, hue: Hue): MenuItem => ({
  ...tile('notice', 'notice', NONE, feature, ['Notice'], 'bullhornSolidIcon', hue),
  routeParams: { type: 'notice' },
})

// The columns of a tile: name, route, the institute's modules, permission, counted notification modules, icon, colour.
// prettier-ignore
export const MENU_CATEGORIES: MenuGroup[] = [
  {
    categoryName: 'activity_resouece',
    subCategories: [
      ...resources('student'),
      notice('student_notice', 'Green'),
      tile('remarks', 'studentRemark', ['Remark'], 'student_remark', ['Remark'], 'solidComment', 'Blue'),
      tile('stud_poll', 'managePoll', ['Administrator', 'Poll'], 'student_poll', ['Manage Poll'], 'squarePollVerticalSolidIcon', 'Orange'),
    ],
  },
  {
    categoryName: 'academics',
    subCategories: [
      tile('attendance', 'attendance', NONE, 'student_attendance', ['Attendance'], 'calendarCheckSolidIcon', 'Orange'),
      tile('timetable', 'studentNewTimetable', ['Administrator'], 'student_timetable', ['Time Table'], 'calendarDaysSolidIcon', 'Purple'),
      tile('leaves', 'leave', ['Administrator'], 'student_leave', ['Leave', 'leave'], 'calendarWeekSolidIcon', 'Blue'),
    ],
  },
  {
    categoryName: 'exam_and_report',
    subCategories: [
      tile('exams', 'studentExamList', NONE, 'student_exam', ['Exam'], 'pasteSolidIcon', 'Pink'),
      tile('online_exam', 'studentOnlineExam', ['MCQ'], 'student_online_exam', ['Online Exam'], 'onlineExamSolidIcon', 'Orange'),
      tile('exam_papers', 'examPaper', ['ExamQuestionPaper'], 'student_exam_paper', ['Exam Papers'], 'fileDownArrow', 'Yellow'),
      tile('monthly_report', 'monthlyReport', NONE, 'student_monthly_report', ['Monthly Report'], 'calendarRegularIcon', 'Blue'),
      tile('marksheet', 'downloadMarksheet', ['Student'], 'student_marksheet', ['Marksheet'], 'reportCard', 'Purple'),
      tile('student_of_month', 'studentOfMonth', NONE, 'student_of_month', ['Student of the month'], 'trophySolidIcon', 'Pink'),
      large(tile('student_rank_list', 'studentRankList', ['Student'], 'studentRankList', ['Student rank list'], 'rankIcon', 'Yellow')),
    ],
  },
  {
    categoryName: 'routine_and_fees',
    subCategories: [
      tile('transport_tracker', 'transportTracker', ['Transport'], 'student_tranport_track', ['Transport Tracker', 'transport'], 'busSolidIcon', 'Green'),
      tile('meal_menu', 'mealMenu', ['Meal'], 'student_meal_menu', ['meal'], 'utensilsSolidIcon', 'Orange'),
      tile('student_fees', 'feesStudent', ['Finance'], 'student_fees', ['Fees', 'Student Remaining Fees'], 'indianRupeeSignSolidIcon', 'Blue'),
      tile('wallet.wallet2', 'studentWalletHistory', ['Finance'], 'student_wallet', ['Wallet'], 'wallet', 'Purple'),
    ],
  },
  {
    categoryName: 'others',
    subCategories: [
      tile('gallery', 'gallery', ['Administrator', 'Event'], 'student_gallery', ['Gallery', 'event'], 'photoFilmSolidIcon', 'Purple'),
      tile('complain.title', 'studentComplain', ['Concern'], 'studentComplain', ['Complain'], 'circleExclamationSolidIcon', 'Yellow'),
      tile('calendar', 'calendar', ['Administrator'], 'student_calendar', ['Calendar', 'Calendar Events'], 'calendarRegularIcon', 'Green'),
      tile('faculty_details', 'facultyDetails', NONE, 'student_faculty_details', ['Faculty Details'], 'userSolidIcon', 'Green'),
      tile('general_notice', 'generalNotice', NONE, 'student_general_notice', ['General Notice'], 'triExclamationSolidIcon', 'Blue'),
      tile('class_overview', 'overview', NONE, 'student_class_overview', ['Classes Overview'], 'circleInfoSolidIcon', 'Pink'),
    ],
  },
]

// prettier-ignore
export const TEACHER_MENU_CATEGORIES: MenuGroup[] = [
  {
    categoryName: 'activity_resouece',
    subCategories: [...resources('administrator'), notice('administrator_notice', 'Purple')],
  },
  {
    categoryName: 'teacher_menu.attendance_and_report',
    subCategories: [
      tile('teacher_menu.take_attendance', 'batchList', ['Student'], 'takeAttendance', ['Take Attendance'], 'calendarCheckSolidIcon', 'Pink'),
      tile('teacher_menu.quick_attendance', 'quickAttendance', ['Student'], 'student_quick_attendance', ['Attendance', 'Student Attendance'], 'calendarCheckSolidIcon', 'Blue'),
      tile('teacher_menu.faculty_attendance', 'facultyAttendance', ['Faculty'], 'teacherAttendance', ["Faculty's Attendance"], 'userCheckSolid', 'Purple'),
      tile('teacher_menu.attendance_report', 'attendanceReport', NONE, null, ['Attendance Report'], 'tasksCheckRegularIcon', 'Yellow'),
    ],
  },
  {
    categoryName: 'academics',
    subCategories: [
      tile('teacher_menu.view_timetable', 'adminNewTimetable', ['Administrator'], 'viewTimeTable', ['Time Table'], 'calendarDaysSolidIcon', 'Pink'),
      tile('teacher_menu.teacher_diary', 'teachersDiary', ['Faculty', "Teacher's Diary"], 'teachersDiary', ["Teacher's Diary"], 'chalkboardUserSolidIcon', 'Purple'),
      tile('teacher_menu.lesson_planning', 'lessonPlanning', ['Faculty', 'Lesson Planning'], 'lessonPlanning', ['Lesson Planning'], 'lessonSolidIcon', 'Orange'),
      tile('teacher_menu.remarks', 'remarks', ['Remark'], 'remarks', ['Remark'], 'solidComment', 'Blue'),
      tile('teacher_menu.achievement', 'teacherAchievement', ['Administrator'], 'teacherAchievement', ['Achievement'], 'trophySolidIcon', 'Yellow'),
      tile('teacher_menu.leave', 'leaveTab', ['Administrator'], null, ['leave'], 'calendarWeekSolidIcon', 'Green'),
    ],
  },
  {
    categoryName: 'teacher_menu.management',
    subCategories: [
      tile('teacher_menu.wallet', 'wallet', ['Finance'], 'wallet', ['Wallet'], 'wallet', 'Blue'),
      tile('teacher_menu.inquiry_details', 'inquiryDetails', ['Inquiry'], 'inquiryDetails', ['Dynamic inquiry form'], 'fileCircleQuestionSolidIcon', 'Orange'),
      tile('teacher_menu.manage_poll', 'managePoll', ['Administrator', 'Poll'], 'managePoll', ['Manage Poll'], 'squarePollVerticalSolidIcon', 'Blue'),
      tile('teacher_menu.manage_users', 'userList', ['Faculty'], 'manageUsers', ['Users'], 'chalkboardUserSolidIcon', 'Pink'),
      tile('HRA', 'rolePermission', ['HRA'], null, ['HRA'], 'AddressCard', 'Green'),
    ],
  },
  {
    categoryName: 'teacher_menu.student_and_report',
    subCategories: [
      tile('teacher_menu.students_report', 'studentReport', ['Student', 'Student Report'], 'manageStudents', ['Manage Students'], 'addressBookSolidIcon', 'Blue'),
      tile('teacher_menu.manage_students', 'students', ['Student'], 'manageStudents', ['Manage Students'], 'userSolidIcon', 'Orange'),
      tile('teacher_menu.student_gender_report', 'studentGenderReport', ['Student'], 'studentGenderReport', ['Manage Students'], 'gender', 'Purple'),
    ],
  },
  {
    categoryName: 'teacher_menu.fees_and_report',
    subCategories: [
      tile('teacher_menu.fees_report', 'feesDashboard', ['Finance', 'Fees Report'], 'collectFees', ['Collect Fees'], 'feesReportIcon', 'Green'),
      tile('teacher_menu.collect_fees', 'studentFeesHistory', ['Finance'], 'collectFees', ['Collect Fees'], 'indianRupeeSignSolidIcon', 'Yellow'),
    ],
  },
  {
    categoryName: 'teacher_menu.exam_and_report',
    subCategories: [
      tile('teacher_menu.exams', 'teacherExamList', ['Student'], 'exams', ['Exams', 'Exam'], 'pasteSolidIcon', 'Orange'),
      tile('teacher_menu.online_exam', 'onlineExam', ['MCQ'], 'onlineExam', ['Online Exam'], 'onlineExamSolidIcon', 'Pink'),
      tile('teacher_menu.exam_papers', 'examPaper', ['ExamQuestionPaper'], 'examPaper', ['Exam Papers'], 'fileUpArrow', 'Blue'),
      large(tile('student_rank_list', 'rankList', ['Student'], 'rankList', ['Student rank list'], 'rankIcon', 'Purple')),
      tile('batchwise_monthly_report', 'batchWiseMonthlyReport', ['Report'], 'batchWiseMonthlyReport', ['Batchwise Monthly Report'], 'calendarRegularIcon', 'Green'),
    ],
  },
  {
    categoryName: 'teacher_menu.others',
    subCategories: [
      tile('teacher_menu.event_gallery', 'gallery', ['Administrator', 'Event'], 'eventGallery', ['Event Gallery', 'Gallery', 'event'], 'photoFilmSolidIcon', 'Green'),
      tile('teacher_menu.calendar', 'calendar', ['Administrator'], 'calendar', ['Calendar', 'Calendar Events'], 'calendarRegularIcon', 'Pink'),
      tile('complain.title', 'complain', ['Concern'], 'complain', ['Complain'], 'circleExclamationSolidIcon', 'Orange'),
      tile('teacher_menu.gate_management', 'gateManagement', NONE, 'gateManagement', ['Visitor Details'], 'gateSolidIcon', 'Purple'),
      tile('teacher_menu.transport', 'transportRoutes', ['Transport'], 'transport', ['Transport Tracker'], 'busSolidIcon', 'Yellow'),
    ],
  },
]

/**
 * The counterpart of `tile` for tabs. The icon pair starts with the active one; the home tabs pass
 * 'homeTab' twice and so look the same in both states. Without the last two arguments `moduleId`
 * is undefined and `accessId` is `null`, so the tab has no conditions. Both lists below hold five
 * tabs, which puts home at index 2, the middle; adding or removing a single tab would shift that.
 */
const tab = (
  name: KeyOrText,
  route: RouteKey,
  [activeIcon, inActiveIcon]: [IconName, IconName],
  moduleId?: string,
  feature: Feature | null = null,
): TabEntry => ({
  name,
  routeName: ROUTES[route],
  activeIcon,
  inActiveIcon,
  moduleId,
  accessId: feature && ACCESS_KEY[feature],
})

/**
 * Students and teachers share these icons, though their timetable tabs open different routes and
 * ask for different permissions.
 */
const timetableIcons: [IconName, IconName] = ['timetableTabFill', 'timetableTabUnfill']
/**
 * This tab opens the route keyed `home`, whereas the tab named 'home' opens a dashboard. The same
 * object stands in both user lists, so changing it in place would affect students and teachers
 * alike.
 */
const menuTab = tab('menu', 'home', ['menuTabFill', 'menuTabUnfill'])
/**
 * Opens the `settings` route. Like `menuTab`, it is shared by both lists and has no conditions.
 */
const profileTab = tab('profile', 'settings', ['profileTabFill', 'profileTabUnfill'])

/** The tabs are listed from left to right, and the middle one is the raised button. */
export const USER_TAB_MENU: Record<UserType, TabEntry[]> = {
  STUDENT: [
    menuTab,
    tab('calendar', 'calendar', ['calendarTabFill', 'calendarTabUnfill'], 'Administrator', 'student_calendar'),
    tab('home', 'studentDashboard', ['homeTab', 'homeTab']),
    tab('timetable', 'studentNewTimetable', timetableIcons, 'Administrator', 'student_timetable'),
    profileTab,
  ],
  TEACHER: [
    menuTab,
    tab('search', 'globalSearch', ['searchTabFill', 'searchTabUnfill']),
    tab('home', 'dashboard', ['homeTab', 'homeTab']),
    tab('timetable', 'adminNewTimetable', timetableIcons, 'Administrator', 'viewTimeTable'),
    profileTab,
  ],
}
