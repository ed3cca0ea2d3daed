/*
 * Adds the attendance and timetable endpoints to the shared `rootApi` and reshapes the replies
 * that screens cannot use as they come. An endpoint pairs a reply type and an argument type with
 * the name of a server method, and some add a `read` function. The month readers return the rows
 * together with a `markedDates` record keyed by date, which they fill while they go through the
 * rows. The timetable readers flatten grouped slots into one list. A month that lacks its expected
 * part reads as undefined, while a missing timetable reads as an empty list.
 */
import { readDate, wire } from '@/base/dates'
import type { Id } from '@/base/people'
import type { AttendanceStatus } from '@/base/tables'
import { ATTENDANCE_COLORS } from '@/base/theme'
import type { NestedReply } from '../paged'
import { branchAndYear, type BranchYearScope, type Figure, type HtmlReply, type ServerReply } from '../replies'
import { mutation, OLD_STAFF, query, rootApi } from '../rootApi'

type Text = string | null
type Named = { id: Id; name: string }
/** The mark is an empty string until the person has been marked. */
type Mark = AttendanceStatus | ''
/**
 * The date sits inside an object, so code that needs it as a key or for sorting has to unwrap
 * `date` first.
 */
type Moment = { date: string }

// A student's own month
type MonthQuery = { studentId?: Id; month: string; attendanceType?: Id }
type Dot = { color: string }
/**
 * One row stands for a whole day or for a single lecture, depending on the kind of month that was
 * asked for.
 */
export type AttendanceDayRow = { Date: Moment; Attendance: AttendanceStatus }
/**
 * A date has one entry in `markedDates` even if `attendance` holds several rows for it, so the two
 * can differ in size.
 */
export type StudentAttendanceMonth = {
  attendance: AttendanceDayRow[]
  markedDates: Record<string, { dots: Dot[]; selected: true; disableTouchEvent: true; selectedColor: string }>
}
export type SubjectAttendanceRow = {
  subjectId: Id
  subjectName: string
  dates: { date: string; scheduleTime: AttendanceDayRow[] }[]
}
/**
 * The list holds one kind of row at a time: subjects when `attendanceType` is 1, days otherwise.
 * The type does not say which, so the caller has to remember what it asked for.
 */
type OldAttendanceMonth = {
  attendance: (SubjectAttendanceRow | AttendanceDayRow)[]
  markedDates: Record<string, { dots: Dot[] }>
}

export type StudentLecture = {
  subjectName: string
  batchName?: string
  facultyName?: string
  scheduleTopic?: Text
  startTime: Moment
  endTime: Moment
}
export type StudentScheduleExam = {
  examName: string
  examTopic?: Text
  subjectName: string
  batches: string
  totalMarks: Figure
  passingMarks: Figure
  startTime: Moment
  endTime: Moment
}
/**
 * The times are plain strings here, such as "2024-03-05 01:00 PM", and not the wrapped dates of
 * `StudentLecture`. Code written for one shape does not work on the other.
 */
export type LegacyTimetableSlot = {
  id: Id
  batch: string
  subjectName: string
  firstName: string
  lastName: string
  startTime: string
  endTime: string
  roomNo?: Text
  /** The type is 0 for a subject's lecture and 1 for a class's. */
  facultyType?: Id
}

// A batch's day
export type AttendanceStudentRow = {
  id: Id
  student_rollno?: Id | null
  first_name?: Text
  middle_name?: Text
  last_name?: Text
  /**
   * A person without a mark can show up as a missing value, null or an empty string, so a test for
   * one of these alone is not enough.
   */
  attendance_status?: Mark | null
  notes?: Text
}
export type SingleAttendanceSave = BranchYearScope & {
  batch_id: Id
  date: string
  session: Id
  send_sms_father: boolean
  send_sms_mother: boolean
  send_sms_student: boolean
  student: Record<string, { roll_number?: Id | null; status: Mark; notes: string }>
}
export type BatchAttendanceSummary = {
  batch: Named
  class?: { name: string } | null
  /**
   * The flag may be a boolean or an id-like value, so a strict comparison with `true` would miss
   * the second form.
   */
  taken?: boolean | Id
  total_students?: Figure
  total_present?: Figure
  total_absent?: Figure
  total_leave?: Figure
}
type SummaryQuery = BranchYearScope & { date: string; session: Id; start?: number; length?: number }
export type QuickAttendanceRow = Named & {
  /** The roll numbers are joined by commas. */
  absent_students?: Text
  leave_students?: Text
  faculty?: Id | null
  user?: Record<string, { id: Id; full_name: string }> | null
}
/**
 * The scope appears twice, once for the request and once inside the entry of each batch.
 */
type QuickAttendanceSave = BranchYearScope & {
  data: (BranchYearScope & { batch_id: Id; faculty_id?: Id | null; date: string; absent_students?: Text })[]
}

// The staff's day
export type FacultyAttendanceUser = Named & { status?: Mark | null; leave_type?: Text; notes?: Text }
/**
 * The literal types allow one value each for `leave_type` and `paid_unpaid`, so the details of a
 * leave cannot be passed through this save.
 */
type FacultyAttendanceSave = BranchYearScope & {
  start_date: string
  user: { user_id: Id; status: Mark; leave_type: ''; paid_unpaid: 0; notes?: Text }[]
}

/**
 * The counts are keyed by single characters, and "%" can be reached only with brackets, as in
 * `row['%']`.
 */
export type StaffReportRow = { user_id: Id; full_name: string } & Record<'P' | 'A' | 'L' | 'T' | '%', Figure>
export type SubjectReport = {
  subjectName: string
  attendancelist: { present: number; absent: number; leave: number }
}
/** Every key other than the student's names and roll number holds a subject. */
export type StudentReport = {
  /**
   * Names and subjects share one record, so code that lists the subjects has to leave out these
   * named keys first. A value read by a computed key also needs narrowing before it is used as a
   * subject.
   */
  studentName: string
  middleName?: Text
  surname: string
  studentRoll?: Id | null
} & Record<string, SubjectReport | Id | null | undefined>

// Timetables
type Room = { room?: { name: string } | null } | null
type Taught = { subject?: { name: string } | null; user?: { full_name: string } | null; room?: Room }
export type OptionalSubjectEntry = Taught
/**
 * A slot can have no lesson, since `timetable` may be null or missing. The entries in `optional`
 * have the same shape as the main lesson but cannot hold further options.
 */
export type TimetableSlot = {
  time: string
  is_break?: Id
  extra?: unknown
  proxy?: unknown
  timetable?: (Taught & { optional?: OptionalSubjectEntry[] }) | null
}
/** The keys are the English names of the weekdays, in lower case. */
export type WeekdayTimetable = { timetable?: Record<string, TimetableSlot[]> }
export type FacultyTimetable = {
  timings?: { time_slot: string; value: Record<string, { time: string; is_break?: Id }[]> }[]
  /** The lectures are keyed by day, then by the slot's `time`. */
  timetable?: Record<
    string,
    Record<string, { batch?: { name: string } | null; subject?: { name: string } | null; room?: Room }[]>
  >
}
/**
 * The timetable lists and their PDF downloads share this scope, so the `download` flag is required
 * even when a caller only wants the list.
 */
type TimetableScope = BranchYearScope & { batch_id?: Id; class_id?: Id; download: true }
type FacultyTimetableScope = BranchYearScope & { user_id?: Id }
export type ProxyLecture = {
  batch?: { name: string } | null
  subject?: { name: string } | null
  user?: { first_name?: Text; last_name?: Text } | null
  date?: string
  lecture_timing?: { start_time: string; end_time: string } | null
  room?: { name: string } | null
  proxy?: { full_name: string } | null
}

// Attendance by lecture, on the older API
export type FacultyScheduleRow = {
  id: Id
  subjectName: string
  scheduleTopic?: Text
  startTime: Moment
  endTime: Moment
  facultyId: Id
  facultyName: string
  batchname: string
  hasAttendance?: Id | boolean | null
  isCancel?: Id | boolean | null
}
export type ScheduleAttendanceStudent = {
  id: Id
  rollNumber: Id
  firstName: string
  lastName: string
  status?: Mark | null
  notes?: Text
}
type ScheduleAttendanceSave = {
  scheduleId: Id
  /** The SMS goes to the student ("s"), the parents ("p"), both ("b") or nobody ("n"). */
  category: 's' | 'p' | 'b' | 'n'
  branchId?: Id
  /** The list of students is sent as a JSON string. */
  studentDetails: string
}
type ScheduleEditSave = {
  id: Id
  faculty: Id
  createAt: string
  startTime: string
  endTime: string
  scheduleTopic: string
  branchId?: Id
}

/**
 * Anything but a list under `attendance` gives undefined, so a caller can tell a reply without a
 * month from an empty month. Rows keep their order and their duplicates.
 */
function readMonth(reply: any): StudentAttendanceMonth | undefined {
  if (!Array.isArray(reply?.attendance)) return undefined
  const markedDates: StudentAttendanceMonth['markedDates'] = {}
  // The row's own `markedDates` is renamed to `marks`, because the outer record of that name is
  // filled from inside this callback.
  const attendance = reply.attendance.map(({ Date: { date }, Attendance, markedDates: marks }: any) => {
    // A row without a mark may carry an empty array in place of a record. Looking up a date in it
    // gives undefined, so the row stays in the list but adds no dot.
    const dot = marks?.[date]?.dots
    // Assignment replaces an earlier entry, so the last row with a dot wins. With "p" and then "a"
    // on 2024-03-05, the date ends with the red dot alone and red as its `selectedColor`. The
    // reply holds a single dot object, which is wrapped in a list here.
    if (dot) markedDates[date] = { dots: [dot], selected: true, disableTouchEvent: true, selectedColor: dot.color }
    // The timezone fields are constants and do not come from the reply. The date string itself is
    // passed on unchanged.
    return { Date: { date, timezone_type: 3, timezone: 'Asia/Kolkata' }, Attendance }
  })
  return { attendance, markedDates }
}

/** Reads a month as lectures by subject or as whole days, and gives each date a dot in the colour of its status. */
function readOldMonth(reply: any, { studentId, month, attendanceType }: MonthQuery): OldAttendanceMonth | undefined {
  // The details are keyed by student, so the id in the argument must be the one that the reply was
  // made for. If nothing is found under it, the result is undefined.
  const details = reply?.studentAttendanceDetails?.[studentId ?? '']
  if (!details) return undefined
  const markedDates: OldAttendanceMonth['markedDates'] = {}
  // The first mark of a date creates its entry and later ones are appended, so "p" and then "a"
  // give a green and a red dot. `readMonth` differs, as it keeps one dot a date. A status without
  // a colour in the theme adds a dot whose colour is undefined.
  const mark = (day: string, { Attendance }: AttendanceDayRow) =>
    (markedDates[day] ??= { dots: [] }).dots.push({ color: ATTENDANCE_COLORS[Attendance]?.color })

  // `Number` lets both 1 and "1" select lectures. A missing type becomes NaN, which differs from
  // 1, so the month is read as whole days.
  if (Number(attendanceType) !== 1) {
    // `Object.values` takes a list as well as an object with keys, and a missing value leaves the
    // month empty.
    const attendance = Object.values<AttendanceDayRow>(details.attendance ?? {})
    // The key is the result of `wire`, while the row in the list keeps the date as it came.
    attendance.forEach((row) => mark(wire(row.Date.date), row))
    return { attendance, markedDates }
  }
  // The dots are added during this mapping, so `markedDates` is complete only once it has
  // finished. On a date with several subjects, the dots follow the order of the subjects and then
  // that of the lectures.
  const attendance = Object.values<any>(details.schedule ?? {}).map(({ subjectId, subjectName, Time }) => ({
    subjectId,
    subjectName,
    // An object lists the keys "10" to "31" before "01" to "09", whatever order they came in.
    dates: Object.entries<any>(Time ?? {})
      .sort(([one], [other]) => Number(one) - Number(other))
      .map(([day, { schduleTime: scheduleTime = [] }]) => {
        // The key is just the day of the month, so it is padded and joined to the month that was
        // asked for. Day "5" with "03-2024" gives "05-03-2024", which `wire` turns into
        // "2024-03-05". The argument must therefore have the form MM-YYYY.
        const date = wire(`${day.padStart(2, '0')}-${month}`)
        // Two lectures of one subject on a day give two dots. A day without a list of lectures
        // keeps its row but gets no dot.
        scheduleTime.forEach((lecture: AttendanceDayRow) => mark(date, lecture))
        return { date, scheduleTime }
      }),
  }))
  return { attendance, markedDates }
}

/**
 * Joins the groups in the order of their keys and drops values that are not lists. Groups of two
 * slots and one slot become a list of three, and a missing timetable becomes an empty list. The
 * list is new, so sorting it leaves the reply untouched.
 */
const slotsOf = (reply: any): LegacyTimetableSlot[] =>
  Object.values(reply?.timetable ?? {})
    .filter(Array.isArray)
    .flat()

/**
 * Compares moments and not text, because "01:00 PM" would sort before "09:00 AM" as a string. A
 * time that yields no date counts as 0 and so comes before present-day slots.
 */
const startOf = ({ startTime }: LegacyTimetableSlot) => readDate(startTime)?.valueOf() ?? 0

const attendanceApi = rootApi.injectEndpoints({
  // The key names the endpoint and its hook, while the string names the server method. They can
  // differ, as `getAttendance` calls "getAttendancedetails", so renaming a key must not change the
  // string.
  endpoints: (b) => ({
    getStudentAttendance: mutation<StudentAttendanceMonth | undefined, MonthQuery>(b, 'getStudentAttendance', {
      read: readMonth,
    }),
    getAttendance: mutation<OldAttendanceMonth | undefined, MonthQuery>(b, 'getAttendancedetails', {
      apiVersion: 'OLD',
      read: readOldMonth,
    }),
    getSchedules: mutation<
      { schedule?: StudentLecture[]; examList?: StudentScheduleExam[] },
      { studentId?: Id; date: string }
    >(b, 'getSchedules', { apiVersion: 'OLD' }),
    getTimeTable: mutation<{ timetables: LegacyTimetableSlot[] }, { student_id?: Id; date: string }>(
      b,
      'getTimeTables',
      { apiVersion: 'OLD', read: (reply) => ({ timetables: slotsOf(reply) }) },
    ),

    getAttendanceStudListNew: mutation<
      ServerReply<AttendanceStudentRow[]> & { is_taken?: Id | boolean },
      BranchYearScope & { class: Id | ''; batch: Id; date: string; session: Id }
    >(b, 'getAttendanceStudListNew'),
    saveAttendanceNew: mutation<ServerReply, SingleAttendanceSave>(b, 'saveAttendanceNew'),
    getQuickAttendanceList: mutation<
      ServerReply<QuickAttendanceRow[]>,
      BranchYearScope & { classes: Id[]; batches: Id[]; date: string }
    >(b, 'getQuickAttendanceList'),
    saveQuickAttendance: mutation<ServerReply, QuickAttendanceSave>(b, 'saveQuickAttendance'),
    getDashboardAttendanceReport: mutation<NestedReply<BatchAttendanceSummary>, SummaryQuery>(
      b,
      'getDashboardAttendanceReport',
      { silent: 'asked' },
    ),
    batchwiseAttendanceCountList: mutation<ServerReply, object>(b, 'batchwiseAttendanceCountList'),
    getNotificationSettings: query<ServerReply<{ attendance_session?: Id }>, BranchYearScope>(
      b,
      'getNotificationSettings',
      { tail: ({ branch_id }) => [branch_id] },
    ),

    facultyAttendanceUserList: mutation<
      ServerReply<FacultyAttendanceUser[]> & { attendance?: Id | boolean },
      BranchYearScope & { role_id: Id; user_id?: Id; start_date: string }
    >(b, 'facultyAttendanceUserList', { renews: ['VisitorList'] }),
    saveFacultyAttendance: mutation<ServerReply, FacultyAttendanceSave>(b, 'saveFacultyAttendance', {
      renews: ['VisitorList'],
    }),

    teacherAttendanceReport: mutation<
      ServerReply<StaffReportRow[]>,
      BranchYearScope & { start_date: string; role_id?: Id; user_id?: Id }
    >(b, 'teacherAttendanceReport'),
    studentAttendanceReport: mutation<
      { attendanceReport?: Record<string, StudentReport> },
      { branchId?: Id; batchId: Id; month: string; attendanceType?: Id; filter_value: Id }
    >(b, 'studentAttendanceReport'),

    getStudentTimetableList: mutation<ServerReply<WeekdayTimetable>, TimetableScope>(b, 'getStudentTimetableList', {
      // The answer is false whatever the reply, while `getFacultyTimetableList` below leaves the
      // choice to its caller.
      showToast: () => false,
    }),
    downloadTimetablePdf: mutation<HtmlReply, TimetableScope>(b, 'downloadTimetablePdf'),
    getStudTimetableListForAdmin: mutation<ServerReply<WeekdayTimetable>, TimetableScope>(
      b,
      'getStudTimetableListForAdmin',
    ),
    downloadTimetablePdfForAdmin: mutation<HtmlReply, TimetableScope>(b, 'downloadTimetablePdfForAdmin'),
    getTimetableClassList: query<ServerReply<Named[]>, BranchYearScope>(b, 'getTimetableClassList', {
      tail: ({ branch_id }) => [branch_id],
      body: branchAndYear,
    }),
    getTimetableFacultyList: mutation<ServerReply<{ id: Id; full_name: string }[]>, BranchYearScope>(
      b,
      'getTimetableFacultyList',
    ),
    getFacultyTimetableList: mutation<ServerReply<FacultyTimetable>, FacultyTimetableScope & { showToast?: boolean }>(
      b,
      'getFacultyTimetableList',
      { showToast: ({ showToast }) => showToast },
    ),
    downloadFacultyTimetablePdf: mutation<HtmlReply, FacultyTimetableScope>(b, 'downloadFacultyTimetablePdf'),
    getProxyLectureList: mutation<ServerReply<ProxyLecture[]>, BranchYearScope>(b, 'getProxyLectureList'),

    getTeacherTimeTable: mutation<
      { timetables: LegacyTimetableSlot[]; notification?: unknown },
      { branch_id?: Id; date: string }
    >(b, 'getTeacherTimeTables', {
      ...OLD_STAFF,
      // The groups are sorted together, not one by one: 13:00 and 09:00 from one group and 08:15
      // from another come out as 08:15, 09:00, 13:00. `getTimeTable` skips this step and keeps the
      // order of the groups.
      read: (reply) => ({
        timetables: slotsOf(reply).sort((one, other) => startOf(one) - startOf(other)),
        notification: reply?.notification,
      }),
    }),
    getScheduleList: mutation<
      { schedule?: FacultyScheduleRow[] },
      { facultyId?: Id; branchId?: Id; date: string; academicYear?: Id }
    >(b, 'getScheduleList', OLD_STAFF),
    getScheduleStudList: mutation<
      { students?: ScheduleAttendanceStudent[] },
      { branchId?: Id; scheduleId: Id; hasAttendance?: Id | boolean | null }
    >(b, 'getScheduleStudList', { ...OLD_STAFF, send: 'form' }),
    saveAttenScheduleWise: mutation<ServerReply, ScheduleAttendanceSave>(b, 'saveAttenScheduleWise', OLD_STAFF),
    editSchedules: mutation<ServerReply, ScheduleEditSave>(b, 'editSchedules', OLD_STAFF),
    fetchSingleAttenStuList: mutation<ServerReply, object>(b, 'fetchSingleAttenStuList', OLD_STAFF),
    saveSingleAttenStuList: mutation<ServerReply, object>(b, 'saveSingleAttenStuList', { ...OLD_STAFF, send: 'form' }),
    getStudAttendanceReport: mutation<ServerReply, object>(b, 'getStudAttendanceReport', OLD_STAFF),
  }),
})

export default attendanceApi
/**
 * The hook names are built from the endpoint names and kinds, so renaming an endpoint or turning a
 * mutation into a query changes the name to export here. The queries are exported as lazy hooks,
 * which send nothing until a component calls their trigger.
 */
export const {
  useGetStudentAttendanceMutation,
  useGetAttendanceMutation,
  useGetSchedulesMutation,
  useGetTimeTableMutation,
  useGetAttendanceStudListNewMutation,
  useSaveAttendanceNewMutation,
  useGetQuickAttendanceListMutation,
  useSaveQuickAttendanceMutation,
  useGetDashboardAttendanceReportMutation,
  useBatchwiseAttendanceCountListMutation,
  useLazyGetNotificationSettingsQuery,
  useFacultyAttendanceUserListMutation,
  useSaveFacultyAttendanceMutation,
  useTeacherAttendanceReportMutation,
  useStudentAttendanceReportMutation,
  useGetStudentTimetableListMutation,
  useDownloadTimetablePdfMutation,
  useGetStudTimetableListForAdminMutation,
  useDownloadTimetablePdfForAdminMutation,
  useLazyGetTimetableClassListQuery,
  useGetTimetableFacultyListMutation,
  useGetFacultyTimetableListMutation,
  useDownloadFacultyTimetablePdfMutation,
  useGetProxyLectureListMutation,
  useGetTeacherTimeTableMutation,
  useGetScheduleListMutation,
  useGetScheduleStudListMutation,
  useSaveAttenScheduleWiseMutation,
  useEditSchedulesMutation,
  useFetchSingleAttenStuListMutation,
  useSaveSingleAttenStuListMutation,
  useGetStudAttendanceReportMutation,
} = attendanceApi
