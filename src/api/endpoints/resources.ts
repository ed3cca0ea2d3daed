/*
 * Registers the requests for learning resources, student submissions, lesson plans and the
 * teachers' diary, and hands out their hooks. Resources are reached both through newer endpoints
 * and through an older API whose rows have other shapes, so the types of the two groups are not
 * interchangeable. `listAssignment` is the only query; the rest are mutations, and none of them
 * names cache tags, so a screen has to ask for its list again after a change. Two small option
 * objects, `one` and `page`, hold the path and paging rules that many of the endpoints share.
 */
import type { Id } from '@/base/people'
import type { Base64Upload, BranchYearScope, Figure, Named, NoteAttachment, ServerReply } from '../replies'
import { mutation, OLD_STAFF, query, rootApi } from '../rootApi'

type Switch = 0 | 1
type SendTo = Record<'send_father' | 'send_mother' | 'send_student', Switch>

/**
 * Subject, class and section are each a single string here, while `batchId` is a list.
 */
export type ResourceListQuery = {
  academicYear?: Id
  branchId?: Id
  attachmentType: string
  isDraft: Switch
  page: number
  isSilent?: boolean
  search?: string
  workDate?: string
  submissionDate?: string
  subjectId?: string
  classId?: string
  sectionId?: string
  batchId?: Id[]
  createdBy?: Id
}
/** A row tells whether one student has opened and submitted a resource. */
export type StudentNoteStatus = {
  /**
   * The roll number may be on the row itself or inside `student_roll_number`, and either can be
   * null, so a reader has to look in both.
   */
  id: Id
  full_name: string
  rollno?: Figure | null
  student_roll_number?: { rollno?: Figure | null } | null
  /** This is set once the student has opened the resource. */
  is_view?: Switch | boolean
  pivot?: { student_id: Id; is_submitted?: Switch; homework_remark?: Id | null }
}
export type ResourceRecord = {
  id: Id
  attachment_type: string
  title: string
  description?: string | null
  subject?: Named | null
  batch?: (Named & { class?: { id: Id } })[]
  link?: string | null
  is_draft?: Switch
  work_date?: string
  submission_date?: string | null
  homework_type?: Figure
  notes_attachments?: NoteAttachment[]
  created_by?: { full_name: string } | null
  // These count the students who submitted, opened or got each remark. The last key's spelling is the server's.
  completed?: number
  pending?: number
  student_status_count?: number
  remark_complete?: number
  remark_partially_complete?: number
  remark_incomplte?: number
  students_notes_status?: StudentNoteStatus[]
}
/** A page of resources is keyed by day, as "YYYY-MM-DD". */
export type ResourceDays = ServerReply<{
  total?: number
  data?: Record<string, ResourceRecord[]>
  has_access?: Switch | boolean
}>
/**
 * Sending and updating share this shape, and all three `SendTo` switches are required in both.
 */
export type ResourcePayload = BranchYearScope &
  SendTo & {
    file: Base64Upload[]
    branchId?: Id
    attachmentType: string
    academicYear?: Id
    title: string
    description: string
    batchId: Id[]
    /**
     * Unlike `batchId`, this list may be left out.
     */
    student_ids?: Id[]
    isDraft: Switch
    submissionDate: string
    subjectId: Id
    workDate: string
    videoLink?: string
    /** These are the ids of the stored attachments to remove. */
    deleted_id?: Id[]
    homework_type: number
    /**
     * The literal type fixes the value: it is 0 for saving a resource and 1 in
     * `updateNewResourceUploadedStatus`, and the compiler refuses anything else.
     */
    activity_log: 0
    /**
     * The type leaves the id optional because a new resource has none. `updateNewResource` builds
     * its path from it, so an update has to set it.
     */
    id?: Id
  }

// These endpoints reach the resources through the older API.

export type StudentViewNote = {
  noteId: Id
  notesSubject?: string
  note?: string
  userName?: string
  file?: { fileName: string; fileURL: string }[]
  workDate?: string
  submissionDate?: string
  allowLetSubmission?: boolean
}
export type StudentVideoNote = {
  title?: string
  note?: string
  userName?: string
  link?: string
  workDate?: string
  submissionDate?: string
}
/** For video links, `notes` is a single object instead of a list. */
export type NotesOfDate = { date: string; notes: StudentViewNote[] | StudentVideoNote }
export type AttachmentsSave = {
  branchId?: Id
  attachmentType: string
  noteSubject: string
  noteDetail: string
  /** This field holds a JSON string. */
  studentList: string
  link?: string | null
  /** This field holds a JSON string. */
  file?: string | null
  workDate: string
  submissionDate: string
  subject: string
}
/**
 * Batch, sender and subject are plain strings here, while `ResourceRecord` holds objects or lists
 * for them.
 */
export type ListAssignmentRow = {
  id: Id
  title: string
  description?: string | null
  attachment_type: string
  batch?: string
  sender?: string
  subject?: string
  work_date?: string | null
  submission_date?: string | null
}

export type SubmittedFile = { attachment: string; attachment_url: string }
export type StudentSubmission = {
  id: Id
  full_name: string
  submission_status: Switch
  profile_url?: string | null
  attachments?: SubmittedFile[]
}
export type SubmissionUpload = {
  /**
   * The note's id also forms the end of the request path.
   */
  noteId: Id
  academic_year_id?: Id
  branchID?: Id
  batch_id?: Id
  class_id?: Id
  student_id: Id
  /** The files are sent as data URLs. */
  attachment: string[]
  attachment_type: string
}

/**
 * Both fields are optional, so a reader needs a fallback for missing rows and for a missing last
 * page.
 */
export type PageReply<Row> = ServerReply<{ data?: Row[]; last_page?: number }>
/**
 * The subject filter is left out on purpose of typing: the lesson list calls it `subject` and the
 * diary list `subejct`, so each endpoint adds its own.
 */
export type LessonListQuery = BranchYearScope & {
  /** The server reads `draw` as the page number, counted from 1. */
  draw: number
  section?: Id
  creator?: Id
  from_date?: string
  to_date?: string
  class?: string
  batch?: string
}
type Creator = { id: Id; full_name: string; profile?: string | null; gender?: string | null }
export type LessonPlan = {
  id: Id
  creator?: Creator | null
  class?: { name: string } | null
  batch?: { name: string } | null
  subject?: { name: string } | null
  batch_id?: Id
  topic: string
  date: string
}
/**
 * This is both what `listLessonPlanningBeforeEdit` returns and what a save sends, so the loaded
 * values fit the form without renaming. A field changed here changes on both sides.
 */
export type LessonFields = {
  section_id: Id | null
  class_id: Id
  batch_id: Id
  subject_id: Id
  topic: string
  description: string
  date: string
}
export type LessonSave = BranchYearScope & LessonFields & { created_by?: Id }
/**
 * The entry has its own `topic` beside the one in `lesson`. The lesson may be null, so class,
 * batch and subject can all be unavailable.
 */
export type DiaryEntry = {
  id: Id
  date: string
  topic: string
  description?: string | null
  lesson?: {
    creator?: Creator | null
    class?: Named | null
    batch?: Named | null
    subject?: Named | null
    topic?: string
    section_id?: Id
    class_id?: Id
    batch_id?: Id
  } | null
}
/**
 * `lesson_planning_id` is required, so an entry cannot be saved without naming a lesson plan.
 */
export type DiarySave = BranchYearScope & { date: string; topic: string; description: string; lesson_planning_id: Id }

/**
 * Puts the id at the end of the path, so `notes/show` becomes `notes/show/5`. The id is optional
 * in this type so that the options also fit `ResourcePayload`. Endpoints that need more spread
 * this object and add to it.
 */
const one = { tail: ({ id }: { id?: Id }) => [id] }
/**
 * Copies `draw` into the query as `page` and leaves the body alone, so a draw of 3 is sent in both
 * places.
 */
const page = { params: ({ draw }: { draw: number }) => ({ page: draw }) }

const resourcesApi = rootApi.injectEndpoints({
  // The string after `b` picks a route and may differ from the endpoint's name.
  // `addLessonPlanning` and `listLessonPlanningBeforeEdit` share the route `lessonPlanning`, and
  // only the id at the end of the path separates loading a plan from adding one.
  endpoints: (b) => ({
    getNewResourceList: mutation<ResourceDays, ResourceListQuery>(b, 'getNewResourceList', { silent: 'asked' }),
    sendNewResource: mutation<ServerReply, ResourcePayload>(b, 'sendNewResource'),
    updateNewResource: mutation<ServerReply, ResourcePayload>(b, 'updateNewResource', one),
    viewNewResource: mutation<
      ServerReply<ResourceRecord>,
      BranchYearScope & { id: Id; studentId?: Id; read_status?: 0 | 1 | 2 }
    >(b, 'viewNewResource', {
      ...one,
      send: 'query',
      // A `read_status` of 2 means all rows, which the server returns when the field is left out.
      body: ({ read_status, ...rest }) => (read_status === 2 ? rest : { read_status, ...rest }),
    }),
    deleteNewResource: mutation<ServerReply, { id: Id }>(b, 'deleteNewResource', {
      ...one,
      method: 'DELETE',
      send: 'nothing',
    }),
    updateNewResourceUploadedStatus: mutation<
      ServerReply,
      BranchYearScope & {
        note_id: Id
        /**
         * This is a list, so one call can set the status and remark of several students for the
         * same note.
         */
        student_assignment: { student_id: Id; status?: Switch; homework_remark?: Id | null }[]
        activity_log: 1
      }
    >(b, 'updateNewResourceUploadedStatus'),

    getAttachments: mutation<
      { notes: NotesOfDate[] },
      { studentId: Id; attachmentType: string; date: string; bearerToken: string | null }
    >(b, 'getAttachments', {
      apiVersion: 'OLD',
      // The server keys the notes by date, and this turns the map into rows: `{ d1: x, d2: y }`
      // becomes `[{ date: d1, notes: x }, { date: d2, notes: y }]`. Missing notes, or no reply at
      // all, give an empty list, so screens can map over it directly.
      read: (reply) => ({
        ...reply,
        notes: Object.entries(reply?.notes ?? {}).map(([date, notes]) => ({ date, notes })),
      }),
    }),
    sendAttachments: mutation<ServerReply, AttachmentsSave>(b, 'sendAttachments', OLD_STAFF),
    getUploadAttachment: mutation<ServerReply, { note_id: Id }>(b, 'getUploadAttachment', {
      method: 'GET',
      // The id goes in the path because the request sends nothing else.
      tail: ({ note_id }) => [note_id],
      send: 'nothing',
    }),
    listAssignment: query<
      ServerReply<ListAssignmentRow[]>,
      {
        academic_year?: Id
        branch_id?: Id
        attachment_type: string
        class_id?: string
        batch_id?: Id
        subject_id?: string
      }
    >(b, 'listAssignment'),

    studentAttachmentList: mutation<ServerReply<StudentSubmission[]>, { id: Id; branch_id?: Id }>(
      b,
      'studentAttachmentList',
      one,
    ),
    sendAttachment: mutation<ServerReply, SubmissionUpload>(b, 'studentListAttachment', {
      // This shares its route with `studentListAttachment` below. For note 5 the upload path ends
      // in `/5` and the list path in `/5/uploaded/list`, so dropping the extra parts there would
      // aim the list request at the upload path.
      tail: ({ noteId }) => [noteId],
    }),
    studentListAttachment: mutation<ServerReply<SubmittedFile[]>, { student_id: Id; noteId: Id }>(
      b,
      'studentListAttachment',
      { tail: ({ noteId }) => [noteId, 'uploaded', 'list'] },
    ),

    listLessonPlanning: mutation<PageReply<LessonPlan>, LessonListQuery & { subject?: string }>(
      b,
      'listLessonPlanning',
      page,
    ),
    addLessonPlanning: mutation<ServerReply, LessonSave>(b, 'lessonPlanning'),
    listLessonPlanningBeforeEdit: mutation<ServerReply<LessonFields>, { id: Id; branch_id?: Id }>(
      b,
      'lessonPlanning',
      one,
    ),
    updateLesson: mutation<ServerReply, LessonSave & { id: Id }>(b, 'updateLesson', { ...one, method: 'PUT' }),
    deleteLesson: mutation<ServerReply, { id: Id; branch_id?: Id }>(b, 'deleteLesson', one),
    getBatchSubjectByUser: mutation<ServerReply, { class: Id }>(b, 'getBatchSubjectByUser', {
      // `class` is a reserved word and cannot be a variable name, so the argument is not
      // destructured as in the other endpoints.
      tail: (arg) => [arg.class],
    }),

    // The server expects the misspelled key `subejct`.
    listTeachersDiary: mutation<PageReply<DiaryEntry>, LessonListQuery & { subejct?: string }>(
      b,
      'listTeachersDiary',
      page,
    ),
    getLessonRecordByCriteria: mutation<
      ServerReply<{ id: Id; date: string; topic: string; description?: string | null } | null>,
      { date: string; batch_id?: Id; class_id?: Id; subject_id: Id; branch_id?: Id }
    >(b, 'getLessonRecordByCriteria'),
    addTeachersDiary: mutation<ServerReply, DiarySave>(b, 'teachersDiary'),
    updateTeachersDiary: mutation<ServerReply, DiarySave & { id: Id }>(b, 'updateTeacherDiary', {
      ...one,
      method: 'PUT',
      send: 'query',
    }),
    deleteTeacherDiary: mutation<ServerReply, { id: Id; branch_id?: Id }>(b, 'deleteTeacherDiary', one),
  }),
})

export default resourcesApi
/**
 * `listAssignment` comes as a lazy hook, so like the mutations it sends nothing until its trigger
 * is called.
 */
export const {
  useGetNewResourceListMutation,
  useSendNewResourceMutation,
  useUpdateNewResourceMutation,
  useViewNewResourceMutation,
  useDeleteNewResourceMutation,
  useUpdateNewResourceUploadedStatusMutation,
  useGetAttachmentsMutation,
  useSendAttachmentsMutation,
  useGetUploadAttachmentMutation,
  useLazyListAssignmentQuery,
  useStudentAttachmentListMutation,
  useSendAttachmentMutation,
  useStudentListAttachmentMutation,
  useListLessonPlanningMutation,
  useAddLessonPlanningMutation,
  useListLessonPlanningBeforeEditMutation,
  useUpdateLessonMutation,
  useDeleteLessonMutation,
  useGetBatchSubjectByUserMutation,
  useListTeachersDiaryMutation,
  useGetLessonRecordByCriteriaMutation,
  useAddTeachersDiaryMutation,
  useUpdateTeachersDiaryMutation,
  useDeleteTeacherDiaryMutation,
} = resourcesApi
