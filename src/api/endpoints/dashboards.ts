/*
 * Adds the endpoints behind the dashboard panels to the shared `rootApi`: totals, birthdays,
 * absences, fees, notes, exams and events. They are all mutations, so a panel has to trigger its
 * request and RTK Query does not share the result between panels as it would for a query. No reply
 * is reshaped, and the reply types differ in how deep the rows lie, so a panel must unwrap the one
 * that its endpoint declares. Many fields may be missing or null and need a fallback before they
 * are shown.
 */
import type { Id } from '@/base/people'
import type { DataTablesQuery, DataTablesReply, NestedReply } from '../paged'
import type { BranchYearScope, Figure, ServerReply } from '../replies'
import { mutation, rootApi } from '../rootApi'

/**
 * The same counts serve students and staff. A missing count is not the same as zero, so the reader
 * has to choose what to show for it.
 */
export type Presence = { total_present?: Figure; total_absent?: Figure; total_leave?: Figure }
/**
 * The attendance counts lie three levels down, and each level may be missing, so optional chaining
 * is needed on the way to a figure.
 */
export type DashboardStatistic = {
  data?: {
    total_students?: Figure
    total_faculties?: Figure
    attendance_counter?: { student?: Presence; faculty?: Presence }
  }
}

type BirthdayQuery = DataTablesQuery & { start_date: string; end_date: string }
export type StudentBirthday = {
  full_name: string
  image?: string | null
  gender?: string | null
  class_room?: { name?: string } | null
  date_of_birth?: string | null
}
/**
 * The picture is in `profile` and the date in `birth_date`, where a student has `image` and
 * `date_of_birth`. A card that shows both kinds has to map the names first.
 */
export type FacultyBirthday = {
  full_name: string
  profile?: string | null
  gender?: string | null
  role?: string | null
  birth_date?: string | null
}
export type AbsentStudentRecord = {
  name: string
  class_name?: string | null
  batch_name?: string | null
  father_number?: string | null
  mother_number?: string | null
  phone_number?: string | null
  /** This says which parent is on WhatsApp: 1 the father, 2 the mother, 3 both. */
  parent_whatsapp_no?: Id | null
  student_whatsapp_no?: string | null
}
/**
 * The student and the fees can be null independently, so a row may have an amount without a name
 * or a name without an amount.
 */
export type PendingFees = {
  student?: { id: Id; name: string } | null
  fees_data?: { total_remaining_fees?: Figure } | null
}

/**
 * The totals stand beside `data` and not inside it. Each entry of `data` has its own counts, named
 * without the "total_" prefix.
 */
export type AttendanceReport = {
  data?: { name: string; attendance?: { present?: Figure; leave?: Figure; absent?: Figure } | null }[]
  total_present?: Figure
  total_days?: Figure
  total_leave?: Figure
  total_absent?: Figure
}
/**
 * Only the type of attachment is required besides the scope. Both dates are optional, so a caller
 * can send one without the other.
 */
type NotesQuery = BranchYearScope & {
  attachment_type: string
  subject_id?: Id | null
  work_date?: string
  submission_date?: string
}
export type DashboardNote = {
  id: Id
  attachment_type: string
  subject_name?: string | null
  title?: string | null
  description?: string | null
  work_date?: string | null
  submission_date?: string | null
  created_by?: string | null
  notice_type?: string
  create_at?: string | null
}
type ClassSubject = { subject_id: Id; subject_name: string }

// Despite their names, `start_time` and `end_time` hold dates.
type UpcomingQuery = BranchYearScope & { start_time: string; end_time: string }
/**
 * The upcoming and finished entries share these four optional fields. Any of them may be null, so
 * a reader should not count on a date or a time being present.
 */
type Span = {
  start_date?: string | null
  end_date?: string | null
  start_time?: string | null
  end_time?: string | null
}
export type DashboardUpcomingExam = Span & {
  exam_name: string
  exam_type_name?: string | null
  subjects?: string | null
}
export type DashboardUpcomingEvent = Span & { event_name: string; description?: string | null }
/**
 * A finished exam carries an id, which an upcoming one lacks, so only a finished one can be looked
 * up again by id. Its type is an object with a name, where the upcoming exam has a plain
 * `exam_type_name`.
 */
export type DashboardFinishedExam = Span & {
  id: Id
  exam_name: string
  exam_type?: { name?: string } | null
  subjects?: string | null
  marks?: { passing_mark?: Figure | null; total_mark?: Figure | null } | null
  exam_marks_enable_for_student?: Id
}
export type DashboardSliderImage = { attachment_url: string }

/**
 * The upcoming lists take `start_time` and `end_time`, while the finished exams take `start_date`
 * and `end_date`. A range built for one cannot be passed to the other without renaming its keys.
 */
const dashboardsApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getDashboardStatistic: mutation<DashboardStatistic, BranchYearScope>(b, 'getDashboardStatistic', {
      silent: 'asked',
    }),
    getDashboardEarningAndExpense: mutation<ServerReply, BranchYearScope>(b, 'getDashboardEarningAndExpense'),
    getStudentBirthdayDatatable: mutation<DataTablesReply<StudentBirthday>, BirthdayQuery>(
      b,
      'getStudentBirthdayDatatable',
      { silent: 'asked' },
    ),
    getFacultyBirthdayDatatable: mutation<DataTablesReply<FacultyBirthday>, BirthdayQuery>(
      b,
      'getFacultyBirthdayDatatable',
      { silent: 'asked' },
    ),
    getTodaysPresentStaff: mutation<NestedReply<unknown>, DataTablesQuery>(b, 'getTodaysPresentStaff', {
      silent: 'asked',
    }),
    getTodaysAbsentStudent: mutation<NestedReply<AbsentStudentRecord>, DataTablesQuery>(b, 'getTodaysAbsentStudent', {
      silent: 'asked',
    }),
    getPendingFeesList: mutation<NestedReply<PendingFees>, DataTablesQuery>(b, 'getPendingFeesList', {
      silent: 'asked',
    }),

    dashboardStudentAttenReport: mutation<AttendanceReport, BranchYearScope>(b, 'dashboardStudentAttenReport'),
    dashboardStudentNotes: mutation<ServerReply<DashboardNote[]>, NotesQuery>(b, 'dashboardStudentNotes'),
    getSubjectListForStudent: mutation<ServerReply<ClassSubject[]>, BranchYearScope>(b, 'getSubjectListForStudent'),
    dashboardUpcomingExams: mutation<ServerReply<DashboardUpcomingExam[]>, UpcomingQuery>(b, 'dashboardUpcomingExams'),
    dashboardUpcomingEvents: mutation<ServerReply<DashboardUpcomingEvent[]>, UpcomingQuery>(
      b,
      'dashboardUpcomingEvents',
    ),
    dashboardFinishedExams: mutation<
      ServerReply<DashboardFinishedExam[]>,
      BranchYearScope & { start_date: string; end_date: string }
    >(b, 'dashboardFinishedExams'),
    dashboardEvents: mutation<ServerReply<DashboardSliderImage[]>, { branch_id?: Id; academic_year?: Id }>(
      b,
      'dashboardEvents',
    ),
  }),
})

export default dashboardsApi
/**
 * Each hook name follows from an endpoint name above, so renaming an endpoint means renaming its
 * hook here and wherever it is used.
 */
export const {
  useGetDashboardStatisticMutation,
  useGetDashboardEarningAndExpenseMutation,
  useGetStudentBirthdayDatatableMutation,
  useGetFacultyBirthdayDatatableMutation,
  useGetTodaysPresentStaffMutation,
  useGetTodaysAbsentStudentMutation,
  useGetPendingFeesListMutation,
  useDashboardStudentAttenReportMutation,
  useDashboardStudentNotesMutation,
  useGetSubjectListForStudentMutation,
  useDashboardUpcomingExamsMutation,
  useDashboardUpcomingEventsMutation,
  useDashboardFinishedExamsMutation,
  useDashboardEventsMutation,
} = dashboardsApi
