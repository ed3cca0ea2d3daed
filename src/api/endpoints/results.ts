/*
 * Adds the exam, marksheet, monthly report, rank list and dashboard count endpoints to the shared
 * `rootApi` and exports a React hook for each. The types describe what a caller sends and what
 * comes back, but they are checked at compile time only, so a reply of another shape passes
 * through unnoticed. Every endpoint here is a mutation, even those that only read: a screen has to
 * trigger it, and RTK Query does not share its result between callers by argument as it does for
 * queries. Replies are passed on as typed, except in `getStudentOfMonth`, which unwraps its own.
 */
import type { Id } from '@/base/people'
import type { DataTablesQuery, DataTablesReply, NestedReply } from '../paged'
import type { BranchYearScope, Figure, HtmlReply, Named, ServerReply } from '../replies'
import { mutation, OLD_STAFF, rootApi } from '../rootApi'

/**
 * One exam from the view of a single student, since the request names one `studentId`. The marks
 * are optional, so a percentage needs a check of `totalMarks` first. The absence flag may arrive
 * as a figure, a boolean or null, so a comparison with `true` alone would miss the numeric form.
 */
export type ExamResultEntry = {
  examId: Id
  examName: string
  examTopic?: string | null
  subjectName?: string
  totalMarks?: Figure
  passingMarks?: Figure
  studentAbsent?: Figure | boolean | null
  /**
   * The day is wrapped in an object, so it is read as `examDate?.date`.
   */
  examDate?: { date: string }
}
/** An exam has one of these rows for each of its students. */
export type ExamMarkRow = { studentId: Id; obtainMarks?: Figure | null }
/**
 * Only `getUpcommingExamList` returns these rows. The similarly named `getUpcomingExam` has no row
 * type, so its data must be narrowed by the caller.
 */
export type UpcomingExamEntry = {
  exam_name: string
  subject?: string
  exam_type_name?: string
  exam_type?: Figure
  start_time: string
  end_time: string
  total_mark?: Figure | null
  passing_mark?: Figure | null
  /** Despite its name, this field holds the grade. */
  exam_status?: string | null
  syllabus?: string | null
}

export type StudentOfMonthWinner = {
  firstName?: string
  middleName?: string | null
  lastName?: string
  image?: string | null
  rollno?: Figure | null
  batch?: string
  allExamTotal?: Figure
  allExamObtain?: Figure
  allExamPercentage?: Figure
}
/**
 * A group can arrive without `students`, so treat a missing list as a date with no winners.
 */
export type StudentOfMonthGroup = { date: string; students?: StudentOfMonthWinner[] }

/**
 * The student's list and the staff's list both return this row, so a change here affects both
 * screens.
 */
export type PublishedMarksheetRow = {
  id: Id
  examName: string
  batchName: string
  /** The server puts the creation date under the key 1. */
  1?: string
}
type MarksheetPage = { htmlContent?: string }
/**
 * Unlike `MarksheetPage`, which carries HTML to show, this row points to a result file. The URL
 * may be null or missing, so check it before offering to open the file.
 */
export type MarksheetFileRow = {
  id: Id
  mark_sheet_name: string
  result_file_url?: string | null
  student_roll_no?: Figure | null
}

/** Without `start` and `length` the server returns the whole list. */
export type RankListQuery = DataTablesQuery & {
  section_id: Id | null
  class_id?: Id | null
  batch_id: Id[]
  exam_type_id: Id[]
  exam_id: Id[]
  /**
   * The key is required but may be null: a caller without a date range passes null instead of
   * leaving it out.
   */
  date: { startDate: string; endDate: string } | null
  /** True sorts by rank, and false by roll number. */
  exam_order_by: boolean
  student_status: Id
  /**
   * Both rank list endpoints take this same query type, so the compiler accepts either value with
   * either endpoint and the caller has to pair them.
   */
  type: 'class' | 'batch'
}
/**
 * Building on the list's query lets a caller reuse the filters on screen for the PDF and add only
 * the format and the chosen students.
 */
type RankListPdf = RankListQuery & { format: 'pdf'; student_ids: Id[] }
export type RankListRow = {
  student_id: Id
  student_rollno?: Figure | null
  profile?: string | null
  student_name: string
  total_exam?: Figure
  total_marks?: Figure
  total_obtain_marks?: Figure
  percentage?: Figure
  rank?: Figure
}

/**
 * `activity_log` has the literal type 1, so leaving it out or passing 0 does not compile. The
 * report covers one batch, while `studentId` is an optional list that names students within the
 * request.
 */
export type BatchMonthlyReportQuery = BranchYearScope & {
  activity_log: 1
  startDate: string
  endDate: string
  batchId: Id
  show_student_absent_marks?: boolean
  studentId?: Id[]
}

/**
 * The list and the PDF download share these filters, so both can be asked for the same selection.
 * The download also puts the branch in its path tail: for `branch_id` 3 the tail is `[3, 'pdf']`.
 */
export type GenderFilters = { batch?: Id[]; class?: Id[] }
export type GenderReportRow = { id: Id; batch: string; class: string; boys: Figure; girls: Figure; total: Figure }

/** `dates` holds the first and the last day, or nothing. */
export type BranchCountsQuery = { dates: string[]; branches: Id[]; isSilent?: boolean }
type StudentCounts = { total_count?: Figure; active_count?: Figure; inactive_or_deleted_count?: Figure }
// The misspelled `preset_count` is the server's own key.
type AttendanceCounts = { preset_count?: Figure; absent_count?: Figure }
type InquiryCounts = { total_inquiry?: Figure; converted_inquiry?: Figure; non_converted_inquiry?: Figure }
type OfBranch = { branch_name: string }
export type StudentCountSummary = {
  total_counter?: StudentCounts
  branch_wise_counter?: (OfBranch & StudentCounts)[]
}
/**
 * The attendance keys contain `att`, unlike those of the other two summaries, so one reader cannot
 * serve all three by key.
 */
export type AttendanceCountSummary = {
  total_att_counter?: AttendanceCounts
  branch_wise_att_counter?: (OfBranch & AttendanceCounts)[]
}
export type InquiryCountSummary = {
  /**
   * The inquiry total is a list, while the student total under the same key is a single object.
   * Read its first element, and allow for an empty list.
   */
  total_counter?: InquiryCounts[]
  branch_wise_counter?: (OfBranch & InquiryCounts)[]
}

/**
 * `injectEndpoints` extends `rootApi` itself, so endpoint names must be unique across all the
 * files that inject into it. By default RTK Query keeps the endpoint that was injected first under
 * a name.
 */
const resultsApi = rootApi.injectEndpoints({
  // The string after `b` is the server call's name and can differ from the endpoint's key:
  // `getUpcomingExam` calls `getUpcomingExams`. Renaming a key leaves the request alone, but
  // changing the string does not.
  endpoints: (b) => ({
    getExamResults: mutation<{ examResult?: ExamResultEntry[] }, { studentId: Id; startDate: string; endDate: string }>(
      b,
      'getExamResults',
      { apiVersion: 'OLD' },
    ),
    getExamGraphReport: mutation<{ examResult?: ExamMarkRow[] }, { examId?: Id }>(b, 'getExamGraphReport', {
      apiVersion: 'OLD',
    }),
    getUpcomingExam: mutation<ServerReply, object>(b, 'getUpcomingExams', { apiVersion: 'OLD' }),
    getUpcommingExamList: mutation<
      ServerReply<UpcomingExamEntry[]>,
      BranchYearScope & { start_date: string; end_date: string }
    >(b, 'getUpcommingExamList'),
    publishExamResults: mutation<ServerReply, object>(b, 'publishExamResults'),

    getStuOfMonth: mutation<ServerReply, object>(b, 'getStuOfMonth', { apiVersion: 'OLD' }),
    getStudentOfMonth: mutation<{ studentDetails: StudentOfMonthGroup[] }, { studentId: Id }>(b, 'getStudentOfMonth', {
      // Lifts the list out of `data.original`. If any level is missing or null the result is `{
      // studentDetails: [] }`, so callers can loop without a check.
      read: (reply) => ({ studentDetails: reply?.data?.original?.studentDetails ?? [] }),
    }),

    getMonthlyReports: mutation<ServerReply, object>(b, 'getMonthlyReports', { apiVersion: 'OLD' }),
    downloadMonthlyReport: mutation<ServerReply, object>(b, 'downloadStudentMonthlyReport', { apiVersion: 'OLD' }),
    getStudentMontlyReport: mutation<ServerReply, object>(b, 'getStudentMontlyReport'),
    getMonthlyReportList: mutation<NestedReply<Named>, BranchYearScope>(b, 'getMonthlyReportList'),
    downloadMonthReport: mutation<HtmlReply, BranchYearScope & { id: Id }>(b, 'downloadMonthReport', {
      // `tail` gives the values that follow the path, as a list even for one value: id 12 gives
      // `[12]`.
      tail: ({ id }) => [id],
    }),
    downloadBatchwiseMontlyReport: mutation<HtmlReply, BatchMonthlyReportQuery>(b, 'downloadBatchwiseMontlyReport'),

    getStudMarksheetList: mutation<{ marksheetList?: PublishedMarksheetRow[] }, { studentId: Id }>(
      b,
      'getStudMarksheetList',
      { apiVersion: 'OLD' },
    ),
    previewStudMarksheet: mutation<
      MarksheetPage,
      { bearerToken: string | null; marksheetId: Id; branchId?: Id; studentId: Id }
    >(b, 'previewStudMarksheet', { apiVersion: 'OLD' }),
    getMarksheetList: mutation<
      { marksheetList?: PublishedMarksheetRow[] },
      { branchId?: Id; academicYear?: Id; batchId?: Id }
    >(b, 'getMarksheetList', OLD_STAFF),
    previewMarksheet: mutation<MarksheetPage, { bearerToken: string | null; marksheetId: Id; branchId?: Id }>(
      b,
      'previewMarksheet',
      OLD_STAFF,
    ),
    getNewStudentMarksheetList: mutation<ServerReply<MarksheetFileRow[]>, BranchYearScope>(
      b,
      'getNewStudentMarksheetList',
    ),
    getCombineMarksheet: mutation<ServerReply<MarksheetFileRow[]>, BranchYearScope>(b, 'getCombineMarksheet'),

    getExamNameList: mutation<
      ServerReply<{ id: Id; exam_name: string }[]>,
      BranchYearScope & { class_id?: Id; batch_id: Id[]; exam_type_id: Id[]; activity_log: 1 }
    >(b, 'getExamNameList', { silent: 'asked' }),
    getClassWiseRankList: mutation<DataTablesReply<RankListRow>, RankListQuery>(b, 'getClassWiseRankList', {
      silent: 'asked',
    }),
    downloadClassWiseRankPdf: mutation<HtmlReply, RankListPdf>(b, 'downloadClassWiseRankPdf'),
    getBatchWiseRankList: mutation<DataTablesReply<RankListRow>, RankListQuery>(b, 'getBatchWiseRankList', {
      silent: 'asked',
    }),
    downloadBatchWiseRankPdf: mutation<HtmlReply, RankListPdf>(b, 'downloadBatchWiseRankPdf'),

    getClassListByAcademicYear: mutation<ServerReply, object>(b, 'getClassListByAcademicYear'),
    getBatchListByClassYear: mutation<ServerReply, object>(b, 'getBatchListByClassYear'),
    generateStudentsReport: mutation<ServerReply, object>(b, 'generateStudentsReport'),

    getStudentGenderReportList: mutation<DataTablesReply<GenderReportRow>, DataTablesQuery & GenderFilters>(
      b,
      'getStudentGenderReportList',
      { silent: 'asked' },
    ),
    downloadStudentGenderReport: mutation<HtmlReply, BranchYearScope & GenderFilters>(
      b,
      { path: 'api/student/get-batchwise-student-gender-summary' },
      { tail: ({ branch_id }) => [branch_id, 'pdf'], silent: 'asked' },
    ),
    getDashboardStudCount: mutation<ServerReply<StudentCountSummary>, BranchCountsQuery>(b, 'getDashboardStudCount', {
      silent: 'asked',
    }),
    getDashboardStudAttendanceCount: mutation<ServerReply<AttendanceCountSummary>, BranchCountsQuery>(
      b,
      'getDashboardStudAttendanceCount',
      { silent: 'asked' },
    ),
    getDashboardInquiryCount: mutation<ServerReply<InquiryCountSummary>, BranchCountsQuery>(
      b,
      'getDashboardInquiryCount',
      { silent: 'asked' },
    ),
  }),
})

export default resultsApi
/**
 * RTK Query derives these names from the endpoint keys, misspellings included:
 * `getStudentMontlyReport` becomes `useGetStudentMontlyReportMutation`. Renaming a key therefore
 * means renaming its hook here and wherever it is used.
 */
export const {
  useGetExamResultsMutation,
  useGetExamGraphReportMutation,
  useGetUpcomingExamMutation,
  useGetUpcommingExamListMutation,
  usePublishExamResultsMutation,
  useGetStuOfMonthMutation,
  useGetStudentOfMonthMutation,
  useGetMonthlyReportsMutation,
  useDownloadMonthlyReportMutation,
  useGetStudentMontlyReportMutation,
  useGetMonthlyReportListMutation,
  useDownloadMonthReportMutation,
  useDownloadBatchwiseMontlyReportMutation,
  useGetStudMarksheetListMutation,
  usePreviewStudMarksheetMutation,
  useGetMarksheetListMutation,
  usePreviewMarksheetMutation,
  useGetNewStudentMarksheetListMutation,
  useGetCombineMarksheetMutation,
  useGetExamNameListMutation,
  useGetClassWiseRankListMutation,
  useDownloadClassWiseRankPdfMutation,
  useGetBatchWiseRankListMutation,
  useDownloadBatchWiseRankPdfMutation,
  useGetClassListByAcademicYearMutation,
  useGetBatchListByClassYearMutation,
  useGenerateStudentsReportMutation,
  useGetStudentGenderReportListMutation,
  useDownloadStudentGenderReportMutation,
  useGetDashboardStudCountMutation,
  useGetDashboardStudAttendanceCountMutation,
  useGetDashboardInquiryCountMutation,
} = resultsApi
