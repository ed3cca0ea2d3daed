/*
 * Adds the endpoints for exams to the shared `rootApi`, from setting one up to publishing its
 * results. A main exam is split into parts, one for a batch in a subject, and attendance, marks
 * and results refer to these parts or to a set of subjects within a batch. The ids of the parts
 * come from the exam's details, so those have to be loaded before a part can be worked on.
 * Attendance and marks are saved in the same row shapes in which they are read. The last group of
 * endpoints deals with single-subject exams and uses the `OLD_STAFF` options.
 */
import type { Id } from '@/base/people'
import type { AttendanceStatus } from '@/base/tables'
import type { DataTablesQuery, NestedReply } from '../paged'
import {
  branchAndYear,
  type BranchYearScope,
  type Figure,
  type HtmlReply,
  type Named,
  type ServerReply,
} from '../replies'
import { mutation, OLD_STAFF, query, rootApi } from '../rootApi'

/**
 * The flags are numbers, so a comparison with `true` would fail even when the flag is set.
 */
type Switch = 0 | 1
/** A subject is assessed by marks (1), by grade (2) or by both (3). */
export type MarkingType = 1 | 2 | 3
/**
 * All three flags are required, so a caller has to state explicitly who gets no message.
 */
type SendTo = Record<'is_father_message' | 'is_mother_message' | 'is_student_message', boolean>

export type ExamListQuery = DataTablesQuery & {
  start_date?: string
  end_date?: string
  exam_type_id?: Id
  section_id?: Id
  class_id?: Id
  batch_id?: Id[]
  subject_ids?: Id[]
  /**
   * The filter is either 1 or left out. There is no 0, so it cannot ask for exams whose marks are
   * unpublished.
   */
  mark_published?: 1
  result_declared?: 1
}
export type ExamRecord = {
  id: Id
  exam_name: string
  exam_type_name?: string
  class_id?: Id
  class_name?: string
  batch_name?: string
  subject_names?: string
  start_date?: string
  end_date?: string
  created_by?: string
  updated_by?: string
  description?: string
  is_published?: Switch
  is_attendance?: Switch
  is_editable?: Switch
  /** The status is 2 when marks can be entered, 3 when all are entered, and 4 when the result is declared. */
  result_status?: number
  active_for_student?: Switch
  exam_marks_enable_for_student?: Switch
}

/**
 * The marks and the grade are both optional, because `exam_marking_type` decides which of them
 * apply. A subject assessed by grade may come without a total or a passing mark.
 */
export type ExamDetailSubject = {
  subject_id: Id
  subject_name: string
  start_date?: string
  start_time?: string
  end_time?: string
  total_mark?: Figure | null
  passing_mark?: Figure | null
  exam_topic?: string | null
  exam_marking_type?: MarkingType
  grade_id?: Id | null
  grade_name?: string | null
  is_result_published?: Switch
  result?: { mark?: Figure | null; grade?: string | null } | null
}
export type ExamDetail = {
  exam_name: string
  exam_type_id?: Id
  exam_type_name?: string
  description?: string | null
  /**
   * Sections and classes are lists here, while `ExamPayload` takes one of each. Code that fills an
   * edit form from these details has to pick a single id.
   */
  section_id?: Id[]
  class_id?: Id[]
  class_name?: string
  start_date?: string
  end_date?: string
  batch_details?: { batch_id: Id; batch_name: string }[]
  subjects?: ExamDetailSubject[]
  /**
   * An entry links a batch and a subject to the id of their part. Two batches that sit the same
   * subject therefore have different values of `subject_exam_id`, and both ids are needed to find
   * the right one.
   */
  batch_wise_exam?: { batch_id: Id; subject_id: Id; subject_exam_id: Id }[]
}
/**
 * Creating and updating share this payload. `examId` is optional for the sake of creation, so the
 * compiler does not notice when an update leaves it out.
 */
export type ExamPayload = BranchYearScope & {
  section_id: Id
  class_id: Id
  batch_id: Id[]
  exam_name: string
  exam_type_id: Id
  exam_type_name: string
  description: string
  subjects: {
    subject_name: string
    subject_id: Id
    exam_marking_type: MarkingType
    /**
     * The marks are optional because a subject may be assessed by grade, in which case `grade_id`
     * is the field that matters.
     */
    total_mark?: Figure
    passing_mark?: Figure
    start_date: string
    start_time: string
    end_time: string
    exam_topic: string
    is_checked: true
    grade_id?: Id
  }[]
  examId?: Id
}
/** This holds the subjects in which a class is examined, and the grade types that it can be graded by. */
export type ClassExamSubjects = { subjects?: { id: Id; subject_name: string }[] | null; grade?: Named[] }

/** This is the part of an exam that one batch sits in one subject. */
export type SubjectExam = {
  /**
   * The part has no id of its own in this shape, just the exam, the batch and the subject. These
   * three together identify it.
   */
  exam_id: Id
  batch_id: Id
  batch_name: string
  subject_id: Id
  subject_name: string
  start_time?: string
  end_time?: string
  total_mark?: Figure | null
  passing_mark?: Figure | null
  exam_topic?: string | null
  is_publish?: Switch
  /**
   * This flag and `is_marks_filled` may be a number, a boolean or null, so they should be tested
   * for truth and not compared with 1 or `true`.
   */
  is_attendance?: Switch | boolean | null
  is_marks_filled?: Switch | boolean | null
  is_result_published?: Switch
}
export type BatchWiseExamDetail = {
  id: Id
  exam_name: string
  exam_type_name?: string
  grade_name?: string | null
  start_date?: string
  end_date?: string
  /**
   * Batches and subjects are listed once by name, and `exam_subjects` holds their combinations.
   * Two batches and three subjects can give up to six parts.
   */
  batch_data?: Named[]
  subject_data?: Named[]
  exam_subjects?: SubjectExam[]
  main_exam_result_status?: Switch | boolean | null
}

/**
 * The four ids have to belong together: the part must be the one that this batch sits in this
 * subject of the main exam. The type cannot check that, so they are best taken from one record.
 */
type SubjectExamScope = BranchYearScope & { main_exam_id: Id; subject_exam_id: Id; subject_id: Id; batch_id: Id }
/**
 * The rows that are read can be changed and sent back as they are. An unset `type` is missing or
 * null, and an empty string is not allowed, unlike in `ExamAttenStud`.
 */
export type ExamAttendanceRow = {
  student_id: Id
  roll_no?: Figure | null
  student_name: string
  gr_number?: Figure | null
  type?: AttendanceStatus | null
}
export type SubjectExamAttendance = { subject_exam_id: Id; attendance: ExamAttendanceRow[] }

/**
 * Whether a mark, a grade or both are expected depends on `exam_marking_type`: `subject_mark` goes
 * with 1, `grade_details_id` with 2, and both with 3. Null means that nothing has been entered,
 * which differs from a mark of 0.
 */
export type SubjectMark = {
  subject_id: Id
  subject_name: string
  exam_marking_type: MarkingType
  total_mark?: Figure | null
  passing_mark?: Figure | null
  subject_mark?: Figure | null
  grade_details_id?: Id | null
  is_present?: Switch | boolean | null
  is_optional?: Switch | null
  is_absent?: boolean
  /** Marks entry sets it on an absent student's entry that has been unlocked. */
  isEdit?: boolean
}
/**
 * The rows form a table of students by subjects. With two subjects selected, one student's row can
 * hold two entries in `subject_marks`.
 */
export type MarksRow = {
  student_id: Id
  roll_no?: Figure | null
  student_name: string
  gr_number?: Figure | null
  subject_marks: SubjectMark[]
}
/**
 * `subject_id` is a list in spite of its singular name, while the batch and the exam are single
 * ids. A save thus covers one batch in several subjects.
 */
export type MultiExamMarksSave = BranchYearScope & { batch_id: Id; exam_id: Id; subject_id: Id[]; marks: MarksRow[] }
export type BatchMarksDownload = BranchYearScope & {
  batch_id: Id[]
  main_exam_id: Id
  /**
   * The grade may be null but not left out, so a caller has to pass null when there is none.
   */
  grade_id: Id | null
  status: Id
}

// These endpoints handle single-subject exams through the older API.

export type SingleExamPayload = {
  branchId?: Id
  /**
   * The type and the subject must be numbers here, so a value taken from a text field has to be
   * converted first.
   */
  examType: number
  examName?: string
  examTopic: string
  academicYearId?: Id
  subjectId: number
  examDate: string
  startTime: string
  endTime: string
  passingMark: Figure
  totalMarks: Figure
  /** The list is sent as a JSON string. */
  batchList: string
  /**
   * The literal type allows only 0, so an exam cannot be created as published through this
   * payload.
   */
  published: 0
  publishedDate: string
}
export type ExamAttenStud = {
  id: Id
  rollNumber?: Figure | null
  studentNo?: Figure | null
  firstName?: string
  middleName?: string | null
  lastName?: string
  status?: AttendanceStatus | '' | null
}
/**
 * Adds the result to the attendance row. `isAbsent` stands apart from the inherited `status`, so
 * code that changes one has to consider the other.
 */
export type ExamMarkStud = ExamAttenStud & { mark?: Figure | null; feedback?: string | null; isAbsent?: boolean | null }
/** `studentDetails` is a JSON string, and `category` says who gets a message. */
type SingleExamSave = { branchId?: Id; examId: Id; category: string; studentDetails: string }

/**
 * Shared by the endpoints that pick out an exam by `examId`. The id is optional to suit
 * `ExamPayload`, and without it the list holds a single undefined item. `updateExamDateTime`
 * cannot use this, since its argument spells the key `exam_id`.
 */
const ofExam = { tail: ({ examId }: { examId?: Id }) => [examId] }

/**
 * Options are spread before an endpoint's own keys, as in `...ofExam, silent: 'asked'`, so a key
 * written after the spread wins if both have it.
 */
const examsApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getExamTypes: mutation<ServerReply<Named[]>, BranchYearScope>(b, 'getExamTypes', { silent: 'asked' }),
    getMultipleExamSubjectList: mutation<
      ServerReply<ClassExamSubjects[]>,
      BranchYearScope & { class_id: Id[]; activity_log: 1 }
    >(b, 'getMultipleExamSubjectList'),
    getClassWiseGradeList: mutation<ServerReply<Named[]>, BranchYearScope & { class_id: Id }>(
      b,
      'getClassWiseGradeList',
      { silent: 'asked' },
    ),
    getExamGradeDetails: mutation<ServerReply<Named[]>, BranchYearScope & { gradeId: Id }>(b, 'getExamGradeDetails', {
      // The key is `gradeId` here, so `ofExam` does not fit and the endpoint brings its own
      // function.
      tail: ({ gradeId }) => [gradeId],
    }),

    getNewExamList: mutation<NestedReply<ExamRecord>, ExamListQuery>(b, 'getNewExamList', { silent: 'asked' }),
    getExamDetailsById: mutation<ServerReply<ExamDetail>, BranchYearScope & { examId: Id }>(b, 'getExamDetailsById', {
      ...ofExam,
      silent: 'asked',
    }),
    createMultiExams: mutation<ServerReply, ExamPayload>(b, 'createMultiExams'),
    updateMultiExam: mutation<ServerReply, ExamPayload>(b, 'updateMultiExam', ofExam),
    deleteMultiExam: mutation<ServerReply, { examId: Id; branch_id?: Id; branchId?: Id }>(b, 'deleteMultiExam', {
      ...ofExam,
      method: 'DELETE',
    }),
    examStatusUpdate: mutation<ServerReply, BranchYearScope & SendTo & { examId: Id; exam_status: 1 | 4 }>(
      b,
      'examStatusUpdate',
      ofExam,
    ),
    examMarksStatusUpdate: mutation<ServerReply, BranchYearScope & { examId: Id; visible_for_student: boolean }>(
      b,
      'examMarksStatusUpdate',
      ofExam,
    ),

    getBatchWiseSubjectExam: mutation<ServerReply<BatchWiseExamDetail>, BranchYearScope & { examId: Id }>(
      b,
      'getBatchWiseSubjectExam',
      ofExam,
    ),
    updateExamDateTime: mutation<
      ServerReply,
      BranchYearScope & { exam_id: Id; start_date: string; start_time: string; end_time: string }
    >(b, 'updateExamDateTime', { tail: ({ exam_id }) => [exam_id] }),
    getBranchNotificationNew: query<ServerReply<{ exam_attendance?: Switch }>, BranchYearScope>(
      b,
      'getBranchNotificationNew',
      {
        // The branch id is taken out for `tail`, while `branchAndYear` makes the body from the
        // same argument.
        tail: ({ branch_id }) => [branch_id],
        body: branchAndYear,
      },
    ),
    getStudListForAttendance: mutation<ServerReply<SubjectExamAttendance>, SubjectExamScope & { status?: Id }>(
      b,
      'getStudListForAttendance',
    ),
    saveExamAttendance: mutation<ServerReply, SubjectExamScope & { attendance: ExamAttendanceRow[] }>(
      b,
      'saveExamAttendance',
    ),
    getExamFillMarksList: mutation<
      ServerReply<{ marks?: MarksRow[]; grade_id?: Id | null }>,
      BranchYearScope & { exam_id: Id; subject_id: Id[]; batch_id: Id; status?: Id }
    >(b, 'getExamFillMarksList'),
    saveMultiExamMarks: mutation<ServerReply, MultiExamMarksSave>(b, 'saveMultiExamMarks'),
    publishExamResult: mutation<ServerReply, SubjectExamScope & SendTo>(b, 'publishExamResult'),
    publishMultiExamResult: mutation<
      ServerReply,
      BranchYearScope & SendTo & { main_exam_id: Id; subject_exam_ids: Id[] }
    >(b, 'publishMultiExamResult'),

    downloadExamMarksPdf: mutation<HtmlReply, BranchYearScope & { subject_exam_id: Id }>(b, 'downloadExamMarksPdf'),
    downloadExamMarksExcel: mutation<ServerReply, object>(b, 'downloadExamMarksExcel'),
    downloadExamResult: mutation<HtmlReply, BranchYearScope & { exam_name_id: Id }>(b, 'downloadExamResult'),
    downloadBatchWiseMarkPdf: mutation<HtmlReply, BatchMarksDownload>(b, 'downloadBatchWiseMarkPdf'),

    getExamLists: mutation<ServerReply, object>(b, 'getExamLists', { ...OLD_STAFF, send: 'form' }),
    createExam: mutation<ServerReply, SingleExamPayload>(b, 'createExam', OLD_STAFF),
    getExamAttenStudList: mutation<
      { students?: ExamAttenStud[] },
      { examId: Id; hasAttendance: boolean; branchId?: Id }
    >(b, 'getExamAttenStudList', OLD_STAFF),
    saveAttenForExam: mutation<ServerReply, SingleExamSave>(b, 'saveAttenForExam', { ...OLD_STAFF, send: 'form' }),
    getExamMarkStudList: mutation<{ students?: ExamMarkStud[] }, { examId: Id; hasResult: boolean; branchId?: Id }>(
      b,
      'getExamMarkStudList',
      OLD_STAFF,
    ),
    saveExamMarkStudList: mutation<ServerReply, SingleExamSave>(b, 'saveExamMarkStudList', {
      ...OLD_STAFF,
      send: 'form',
    }),
  }),
})

export default examsApi
/**
 * RTK Query derives these names from the endpoints, so a new endpoint has no hook to import from
 * here until it is added to the list.
 */
export const {
  useGetExamTypesMutation,
  useGetMultipleExamSubjectListMutation,
  useGetClassWiseGradeListMutation,
  useGetExamGradeDetailsMutation,
  useGetNewExamListMutation,
  useGetExamDetailsByIdMutation,
  useCreateMultiExamsMutation,
  useUpdateMultiExamMutation,
  useDeleteMultiExamMutation,
  useExamStatusUpdateMutation,
  useExamMarksStatusUpdateMutation,
  useGetBatchWiseSubjectExamMutation,
  useUpdateExamDateTimeMutation,
  useLazyGetBranchNotificationNewQuery,
  useGetStudListForAttendanceMutation,
  useSaveExamAttendanceMutation,
  useGetExamFillMarksListMutation,
  useSaveMultiExamMarksMutation,
  usePublishExamResultMutation,
  usePublishMultiExamResultMutation,
  useDownloadExamMarksPdfMutation,
  useDownloadExamMarksExcelMutation,
  useDownloadExamResultMutation,
  useDownloadBatchWiseMarkPdfMutation,
  useGetExamListsMutation,
  useCreateExamMutation,
  useGetExamAttenStudListMutation,
  useSaveAttenForExamMutation,
  useGetExamMarkStudListMutation,
  useSaveExamMarkStudListMutation,
} = examsApi
