/*
 * Registers the requests for notices, their viewers, SMS templates and in-app notifications on the
 * shared `rootApi`, and hands out the hooks that send them. Most reads are declared as mutations,
 * so a call sends a new request instead of finding an earlier reply by its argument, and the
 * calling screen keeps what it gets. `getGeneralNotice` is the one query. No endpoint here names
 * cache tags, so after a notice is created, updated or deleted the screen has to ask for its list
 * again. The types above the endpoints describe the arguments and the rows that come back.
 */
import type { Id } from '@/base/people'
import type { DataTablesQuery, DataTablesReply, NestedReply } from '../paged'
import type { Base64Upload, BranchYearScope, Named, NoteAttachment, ServerReply } from '../replies'
import { mutation, query, rootApi } from '../rootApi'

/** A notice goes to staff by role, or to students by class. */
type Audience = {
  role_id?: Id[]
  facultyId?: Id[]
  /**
   * Sections travel as whole named rows, while the other groups here are bare ids.
   */
  section_id?: Named[]
  classId?: Id[]
  batchId?: Id[]
  studentId?: Id[]
}
/**
 * The switches are the numbers 0 and 1, so a form's boolean has to be converted first.
 */
export type NoticeSmsOptions = {
  send_student_sms: 0 | 1
  send_student?: 0 | 1
  send_father?: 0 | 1
  send_mother?: 0 | 1
  parent_sms_template_id?: Id
  student_sms_template_id?: Id
  /**
   * This one has no 0 form: it is either 1 or left out.
   */
  student_send_on_sms?: 1
}
/**
 * Creating and updating share this shape. An update adds the `id`, which also goes into the path.
 */
export type NoticePayload = NoticeSmsOptions &
  Audience &
  BranchYearScope & {
    branchId?: Id
    academicYear?: Id
    /**
     * The list is required, so a notice without new files passes an empty one.
     */
    file: Base64Upload[]
    attachmentType: string
    title: string
    description: string
    noticeType: number
    deleted_id: Id[]
  }
export type SmsNoticeTemplate = { id: Id; type: string; template: string }

/**
 * The list, the single notice and the history all return this shape. Only `id` is sure to be
 * there, so a reader must allow for the rest being missing or null.
 */
export type NoticeRecord = {
  id: Id
  notice_type?: number | null
  title?: string | null
  description?: string | null
  create_at?: string | null
  /** In a person's notice history the author is a plain string. */
  created_by?: { full_name?: string } | string | null
  notes_attachments?: NoteAttachment[] | null
  /**
   * The counts may arrive as numbers or as text. Convert them before adding, because "12" + 1
   * gives "121".
   */
  total_students?: number | string
  student_status_count?: number | string
  student_viewers_count?: number | string
  total_users?: number | string
  total_faculty?: number | string
  user_status_count?: number | string
  user_viewers_count?: number | string
  /** This holds the form's last request. The server includes it only when a single notice is fetched. */
  payload?: Omit<Audience, 'section_id'> & {
    title?: string
    description?: string
    faculty?: { id: Id }[]
    /**
     * The stored value is either a list of named rows or one bare id, so test for an array before
     * mapping over it.
     */
    section_id?: Named[] | Id
  }
}
type NoticeQuery = {
  academicYear?: Id
  branchId?: Id
  attachmentType: string
  start: number
  length: number
  isSilent?: boolean
  search?: string
  workDate?: string
  submissionDate?: string
  classId?: Id[]
  createdBy?: Id
  sectionId?: Id[]
  noticeType?: Id
}

export type NoticeViewer = {
  name: string
  image?: string | null
  gender?: string | null
  roll_no?: Id | null
  is_view?: number
}
/**
 * `student_page` and `student_name` go with the user type "students", `user_page` and
 * `faculty_name` with "users". The type does not tie them together, so the caller has to pick the
 * matching pair.
 */
type ViewersQuery = {
  id: Id
  per_page: number
  read_status: Id
  isSilent?: boolean
  user_type: 'students' | 'users'
  student_page?: number
  student_name?: string
  user_page?: number
  faculty_name?: string
}
/**
 * Both halves are optional, so read the one that matches the `user_type` asked for.
 */
type Viewers = { students_count?: number; students?: NoticeViewer[]; users_count?: number; users?: NoticeViewer[] }

type HistoryQuery = DataTablesQuery & { user_type: 'students' | 'users'; type: number; ids: Id[] }

export type NotificationRecord = {
  title: string
  msg?: string | null
  /** The status is 0 while the notification is unread. */
  status?: number
  created_at?: string | null
  /** This is JSON with its quotes escaped as HTML entities. */
  metadata?: string | null
}
/**
 * All fields are optional, so an empty object is a valid argument. Unlike `NoticeQuery`, it has a
 * `start` but no `length`.
 */
type NotificationQuery = {
  branch_id?: Id
  isSilent?: boolean
  start?: number
  start_date?: string
  end_date?: string
  module?: string
}
/**
 * The date sits one level down and either level may be absent, so it is read as `date?.date`.
 */
export type GeneralNoticeRecord = { notice_text?: string | null; date?: { date?: string } | null }

/**
 * Injecting adds to the one shared API, so an endpoint name must not repeat one that another
 * module has injected.
 */
const noticesApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    noticeList: mutation<NestedReply<NoticeRecord>, NoticeQuery>(b, 'noticeList', { silent: 'asked' }),
    showNotice: mutation<ServerReply<NoticeRecord>, { id: Id; branch_id?: Id; studentId?: Id; isSilent?: boolean }>(
      b,
      'showNotice',
      { tail: ({ id }) => [id], silent: 'asked' },
    ),
    getNoticeViewers: mutation<ServerReply<Viewers>, ViewersQuery>(b, 'getNoticeViewers', {
      tail: ({ id }) => [id],
      silent: 'asked',
    }),
    createNotice: mutation<ServerReply, NoticePayload>(b, 'createNotice'),
    updateNotice: mutation<ServerReply, NoticePayload & { id: Id }>(b, 'updateNotice', { tail: ({ id }) => [id] }),
    deleteNotice: mutation<ServerReply, { id: Id; isSilent?: boolean }>(b, 'deleteNotice', {
      method: 'DELETE',
      // Nothing else of the argument is sent, so the path is the only place that carries the id.
      tail: ({ id }) => [id],
      send: 'nothing',
      silent: 'asked',
    }),
    getSmsTemplatesForNotice: mutation<
      ServerReply<SmsNoticeTemplate[]>,
      { branch_id?: Id; template_id: string[]; isSilent?: boolean }
    >(b, 'getSmsTemplatesForNotice', { silent: 'asked' }),
    getNoticeHistory: mutation<NestedReply<NoticeRecord>, HistoryQuery>(b, 'getNoticeHistory'),
    updateNoticeView: mutation<ServerReply, object>(b, 'updateNoticeView'),
    getClassBySectionsAndLoginUser: mutation<ServerReply, object>(b, 'getClassBySectionsAndLoginUser'),
    getGeneralNotice: query<ServerReply<GeneralNoticeRecord[]>, object>(b, 'getGeneralNotice'),

    getNotificationHistory: mutation<DataTablesReply<NotificationRecord>, NotificationQuery>(
      b,
      'getNotificationHistory',
      { silent: 'asked' },
    ),
    getNotificationModuleList: mutation<ServerReply<string[]>, BranchYearScope>(b, 'getNotificationModuleList'),
    updateNotificationStatus: mutation<ServerReply, { id: Id }>(b, 'updateNotificationStatus', {
      // The argument names the notification but no new status.
      tail: ({ id }) => [id],
    }),
  }),
})

export default noticesApi
/**
 * `getGeneralNotice` is offered only as a lazy hook, which sends nothing until its trigger is
 * called.
 */
export const {
  useNoticeListMutation,
  useShowNoticeMutation,
  useGetNoticeViewersMutation,
  useCreateNoticeMutation,
  useUpdateNoticeMutation,
  useDeleteNoticeMutation,
  useGetSmsTemplatesForNoticeMutation,
  useGetNoticeHistoryMutation,
  useUpdateNoticeViewMutation,
  useGetClassBySectionsAndLoginUserMutation,
  useLazyGetGeneralNoticeQuery,
  useGetNotificationHistoryMutation,
  useGetNotificationModuleListMutation,
  useUpdateNotificationStatusMutation,
} = noticesApi
