/*
 * Declares the calls for inquiries made to a school, for their follow-ups and for the messages and
 * documents drawn from them. The list, the detail and the follow-ups are read through mutations
 * without tags, so after a change the caller has to run the read again. The calls that spread
 * `OLD_STAFF` with the tag `InquiryList` form a separate set: there, adding or deleting names that
 * tag under `renews`. The request and reply types are built from one shared set of fields, so a
 * change to it reaches the form, the list and the detail at once.
 */
import type { Id } from '@/base/people'
import type { DataTablesQuery, DataTablesReply } from '../paged'
import type { BranchYearScope, Figure, HtmlReply, ServerReply } from '../replies'
import { mutation, OLD_STAFF, query, rootApi } from '../rootApi'

/**
 * Together with the `?` on a field, this means that the value can be missing, null or a string,
 * and a reader has to cope with all three.
 */
type Text = string | null

/** The form's request and the list's rows share these fields. */
type InquiryFields = {
  /**
   * This is the one shared field that a form and a list row must have. In `InquiryDetail` even
   * this one is optional, because of `Partial`.
   */
  first_name: string
  middle_name?: Text
  last_name?: Text
  secondary_first_name?: Text
  secondary_middle_name?: Text
  secondary_last_name?: Text
  gender?: Text
  date_of_birth?: Text
  adhaar_number?: Text
  parent_name?: Text
  mother_name?: Text
  parent_mobile?: Figure | null
  mother_number?: Figure | null
  student_mobile?: Figure | null
  /** This says whose number is on WhatsApp: 1 the father's, 2 the mother's. */
  watsapp_number?: Figure | null
  parent_email?: Text
  student_email?: Text
  address?: Text
  current_city?: Text
  /** This is 1 when the permanent address is the same as the current one. */
  address_type?: Figure | null
  permanent_address?: Text
  permanent_city?: Text
  present_school?: Text
  previous_class?: Text
  inquiry_for?: Figure | null
  transportation_requirment?: Figure | null
  status?: Figure
  discussion_with?: Id | null
  remark?: Text
  inquiry_discription?: Text
  academic_year_id?: Id
  class_id?: Id
}
export type InquiryRecord = InquiryFields & {
  id: Id
  class?: Text
  section?: Text
  status_name?: Text
  discussion_with_name?: Text
  /** This is 2 when other users can see the inquiry. */
  is_visible?: Figure
  student_id?: Id | null
  user_created?: { full_name?: string } | null
  update_at?: Text
  reason_for_rejection?: Text
  date_for_rejection?: Text
  inquiry_user?: { full_name?: string } | null
  /** This is JSON with its quotes escaped as HTML entities. */
  custom_field_data?: Text
}
/**
 * No id is declared here, so a caller that goes on to update the inquiry has to keep the id it
 * asked with. Here `class` is an object with a name, while in a list row it is plain text.
 */
export type InquiryDetail = Partial<InquiryFields> & {
  class?: { name?: string } | null
  age?: Figure | null
  hostel_requirement?: Figure | null
  status_name?: Text
}
/** The answers to the school's custom fields are sent twice: in `custom_field_data` and as fields of their own. */
export type InquiryForm = InquiryFields & {
  branch_id?: Id
  age?: Figure
  /**
   * The answers go out as an object, but a list row returns the same field as escaped text. A
   * row's value therefore has to be unescaped and parsed before it can fill a form.
   */
  custom_field_data?: Record<string, string>
}
/**
 * Both flags are optional, and the map that holds the rules is partial, so a field may have no
 * rule at all.
 */
export type InquiryFieldRule = { is_visible?: Figure; required?: Figure }

type InquiryQuery = DataTablesQuery & {
  start_date?: string
  end_date?: string
  section_id?: Id[] | null
  class_id?: Id[] | null
  status?: number[] | null
}
/**
 * These six counts come in the same reply as the rows, under `countData`, which may be missing.
 */
export type InquiryCounts = Record<'total' | 'new' | 'qualified' | 'in_process' | 'confirm' | 'rejected', Figure>

export type InquiryFollowupRecord = {
  id: Id
  type: Figure
  follow_up_type?: Text
  date: string
  message: string
  user_name?: Text
}
/**
 * Paging follows the DataTables convention, where `start` counts rows from zero: `start` 20 with
 * `length` 10 asks for the 21st to the 30th row.
 */
type FollowupQuery = BranchYearScope & {
  inquiry_id: Id
  start: number
  length: number
  start_date?: string
  end_date?: string
  type?: number[]
}
type FollowupForm = BranchYearScope & { inquiry_id: Id; message: string; type: number; date: string }
/**
 * The two forms name the document format differently. An export of chosen inquiries puts 'pdf' in
 * `document_type`, while the other form puts it in `type` and moves the kind of follow-up to
 * `follow_up_type`. In `FollowupQuery`, `type` is a list of numbers instead.
 */
type FollowupExport = BranchYearScope &
  ({ document_type: 'pdf'; inquiryIds: Id[]; followUpIds?: Id[] } | { type: 'pdf'; follow_up_type: number | '' })
/**
 * The calls that take this type hand its `id` to `tail`.
 */
type OneInquiry = BranchYearScope & { id: Id }

/**
 * The endpoints are added to the shared `rootApi`, so their keys must be unique across everything
 * injected into it. RTK Query does not replace an endpoint that already exists unless it is told
 * to override it.
 */
const inquiryApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getInquiries: mutation<DataTablesReply<InquiryRecord> & { countData?: InquiryCounts }, InquiryQuery>(
      b,
      'getInquiries',
      { silent: 'asked' },
    ),
    inquiryFieldsVisible: mutation<
      ServerReply<{ format_data_details?: Partial<Record<string, InquiryFieldRule>> }>,
      BranchYearScope
    >(b, 'inquiryFieldsVisible', { tail: ({ branch_id }) => [branch_id] }),
    addInquiryNew: mutation<ServerReply, InquiryForm>(b, 'addInquiryNew'),
    updateInquiryNew: mutation<ServerReply, InquiryForm & { id: Id }>(b, 'updateInquiryNew', {
      tail: ({ id }) => [id],
    }),
    deleteInquiryNew: mutation<ServerReply, OneInquiry>(b, 'deleteInquiryNew', {
      method: 'DELETE',
      tail: ({ id }) => [id],
    }),
    getInquiryDetailNew: mutation<ServerReply<InquiryDetail>, OneInquiry & { activity_log: 1 }>(
      b,
      'getInquiryDetailNew',
      { tail: ({ id }) => [id] },
    ),
    updateInquiryStatus: mutation<
      ServerReply,
      OneInquiry & { status: number; date_for_rejection?: string; reason_for_rejection?: string }
    >(b, 'updateInquiryStatus', { tail: ({ id }) => [id] }),
    updateInquiryPermission: mutation<ServerReply, OneInquiry & { is_visible: 1 | 2 }>(b, 'updateInquiryPermission', {
      // The flag is 1 or 2 and not 0 or 1, so it cannot be made from a boolean directly:
      // Number(true) is 1, but 2 is the value that lets other users see the inquiry.
      tail: ({ id }) => [id],
    }),
    sendInquiryMessageNew: mutation<
      ServerReply,
      BranchYearScope & {
        inquiries: Id[]
        message: string
        /**
         * The three flags are independent and required. A message for the father and the student
         * but not the mother sends 1, 0 and 1.
         */
        send_for_father: 0 | 1
        send_for_mother: 0 | 1
        send_for_student: 0 | 1
      }
    >(b, 'sendInquiryMessageNew'),
    getBranchNotification: query<ServerReply<{ inquiry_sms?: Figure }>, { branchId?: Id }>(b, 'getBranchNotification', {
      // The argument is spelt `branchId` here, unlike the `branch_id` of the calls around it. With
      // `send` set to 'nothing', `tail` is where the branch is passed on.
      tail: ({ branchId }) => [branchId],
      send: 'nothing',
    }),

    getInquiryFollowups: mutation<DataTablesReply<InquiryFollowupRecord>, FollowupQuery>(b, 'getInquiryFollowups', {
      silent: 'always',
    }),
    addInquiryFollowup: mutation<ServerReply, FollowupForm>(b, 'addInquiryFollowup', { silent: 'always' }),
    updateInquiryFollowup: mutation<ServerReply, FollowupForm & { id: Id }>(b, 'updateInquiryFollowup', {
      tail: ({ id }) => [id],
      silent: 'always',
    }),
    deleteInquiryFollowup: mutation<ServerReply, { id: Id; branch_id?: Id }>(b, 'deleteInquiryFollowup', {
      method: 'DELETE',
      tail: ({ id }) => [id],
      silent: 'always',
    }),

    downloadSelectedInquiry: mutation<HtmlReply, BranchYearScope & { inquiryIds: Id[]; type: 'pdf' }>(
      b,
      'downloadSelectedInquiry',
      { silent: 'always' },
    ),
    downloadInquiryStatusLogs: mutation<HtmlReply, BranchYearScope & { ids: Id[]; type: 'pdf' }>(
      b,
      'downloadInquiryStatusLogs',
      { silent: 'always' },
    ),
    downloadAllInquiryFollowups: mutation<HtmlReply, FollowupExport>(b, 'downloadAllInquiryFollowups', {
      silent: 'always',
    }),

    inquiryTemplate: query<{ template?: string }[], { branch_id?: Id; type: 'inquiry_sms_parent' }>(
      b,
      'inquiryTemplate',
    ),
    getInquiryLists: query<ServerReply, object>(b, 'getInquiryLists', {
      ...OLD_STAFF,
      send: 'form',
      method: 'POST',
      tags: ['InquiryList', 'StudentList'],
    }),
    addInquiryDetails: mutation<ServerReply, object>(b, 'addInquiryDetails', {
      ...OLD_STAFF,
      send: 'form',
      renews: ['InquiryList'],
    }),
    deleteinquiries: mutation<ServerReply, object>(b, 'deleteInquiries', { ...OLD_STAFF, renews: ['InquiryList'] }),
    inquirySms: mutation<
      ServerReply,
      { branchId?: Id; inquiryId: Id; SelectStudentList: Id[]; broadcast: 's' | 'p' | 'b'; message: string }
    >(b, 'sendInquirySms', OLD_STAFF),
  }),
})

export default inquiryApi
/**
 * RTK Query builds a hook's name from the endpoint's key, not from the name given to the helper.
 * The key `deleteinquiries` thus gives `useDeleteinquiriesMutation`, although its helper receives
 * 'deleteInquiries'. Renaming a key renames its hook.
 */
export const {
  useGetInquiriesMutation,
  useInquiryFieldsVisibleMutation,
  useAddInquiryNewMutation,
  useUpdateInquiryNewMutation,
  useDeleteInquiryNewMutation,
  useGetInquiryDetailNewMutation,
  useUpdateInquiryStatusMutation,
  useUpdateInquiryPermissionMutation,
  useSendInquiryMessageNewMutation,
  useLazyGetBranchNotificationQuery,
  useGetInquiryFollowupsMutation,
  useAddInquiryFollowupMutation,
  useUpdateInquiryFollowupMutation,
  useDeleteInquiryFollowupMutation,
  useDownloadSelectedInquiryMutation,
  useDownloadInquiryStatusLogsMutation,
  useDownloadAllInquiryFollowupsMutation,
  useLazyInquiryTemplateQuery,
  useLazyGetInquiryListsQuery,
  useAddInquiryDetailsMutation,
  useDeleteinquiriesMutation,
  useInquirySmsMutation,
} = inquiryApi
