/*
 * Declares the calls for four ways of communicating in a school: chat, polls, complaints and SMS.
 * The poll list carries the tag `PollList`, and the calls that create, edit, delete or vote on a
 * poll, or change its status, name it under `renews`. Chat, complaints and SMS use no tags, so a
 * screen has to ask again after a change. The chat reads can be run silently when the caller asks
 * for it, while sending a chat message is silent in every case.
 */
import type { Id } from '@/base/people'
import type { FilePart } from '../form'
import type { DataTablesQuery, DataTablesReply } from '../paged'
import type { Base64Upload, BranchYearScope, Figure, ServerReply } from '../replies'
import { mutation, OLD_STAFF, query, rootApi } from '../rootApi'

export type ChatContact = {
  id: Id
  full_name: string
  image?: string | null
  gender?: string | null
  currently_active?: boolean
  last_message?: string | null
  last_message_document?: string | null
  document_name?: string | null
  messaged_at?: string | null
  unread?: number
}
/**
 * The party is picked from `ChatContact`, so a change to one of these fields there applies here
 * too.
 */
export type ChatParty = Pick<ChatContact, 'id' | 'full_name' | 'image' | 'gender' | 'currently_active'>
/**
 * This is a conversation seen from outside: both people are named, and the last message belongs to
 * the pair and not to either of them.
 */
export type ChatPair = Pick<ChatContact, 'last_message' | 'last_message_document' | 'document_name'> & {
  sender: ChatParty
  receiver: ChatParty
  start_date?: string | null
}
export type ChatMessage = {
  id: Id
  message?: string | null
  created_at: string
  sender_id: Id
  reply_id?: Id | null
  reply_message?: string | null
  /**
   * A quoted message is split in two: its text is in `reply_message` above, while its sender and
   * document are in this object.
   */
  reply?: { sender_id: Id; message_document?: string | null; document_name?: string | null } | null
  message_document?: string | null
  document_name?: string | null
  status?: string
}
type ChatQuery = BranchYearScope & { sender_id: Id; receiver_id: Id; is_branch_access: 0 | 1 }
type SentChatMessage = {
  branch_id?: Id
  message: string
  receiver_id: Id
  sender_id: Id
  reply: Id
  reply_to_id: Id
  document: FilePart | ''
  is_branch_access: 0 | 1
  /** This is the kind of sender: 1 an administrator, 2 staff, 3 a student. */
  type: 1 | 2 | 3
}

/**
 * The reader is named by `user_id` or by `student_id`. Both are optional in the type, so choosing
 * the right one is up to the caller.
 */
type Reader = { user_id?: Id; student_id?: Id }
export type PollOption = { id?: Id; ans: string; type: number }
type PollContent = {
  title: string
  description: string
  /** The poll is answered by a fixed option (0), in the voter's own words (1) or in either way (2). */
  type: number
  status: number
  show_result: number
  start_date: string
  end_date: string
  /** The poll is for students (0), staff (1) or both (2). */
  poll_for: number
}
export type PollRecord = PollContent & {
  id: Id
  date: string
  total_votes?: number
  user_answers?: unknown[]
  student_answers?: unknown[]
}
/**
 * `batches` is a list of plain ids, but `PollEditData` returns each one wrapped. An edit form has
 * to turn [{ pivot: { batch_id: 5 } }] into [5] before it sends the poll back.
 */
type PollForm = PollContent & BranchYearScope & { user_id?: Id; date: string; options: PollOption[]; batches: Id[] }
/**
 * The position tells the parts apart: the content is at 0, the options at 1 and the batches at 2.
 * The content has no `date`, which `PollForm` requires, so the form has to supply one.
 */
export type PollEditData = [PollContent, PollOption[], { pivot: { batch_id: Id } }[]]
/**
 * The keys begin with capitals here, unlike those of `PollContent`, so code written for one shape
 * cannot read the other.
 */
export type PollQuestion = {
  Title: string
  Description: string
  Type: number
  Options?: { id: Id; ans: string }[]
  /** The server puts the current user's own answer under the key 0. */
  0?: { Type: number; Answer?: string | null }
}
/**
 * An answer in the voter's own words goes in `answer`, whose `type` is fixed at 1, the code that
 * `PollContent` uses for such answers.
 */
export type PollVote = Reader & {
  poll_id: Id
  branch_id?: Id
  poll_details_id?: Id
  answer?: { ans: string; type: 1 }
}
/**
 * `total_votes` sits in the same map as the options, so a loop over `poll_answers` has to skip it.
 * In { total_votes: 5, 1: { Yes: 3 } }, the entry under 1 is an option, and its text is the key
 * 'Yes'.
 */
export type PollResultData = {
  /** The first key of each option is the option's text. */
  poll_answers?: { total_votes?: number } & Record<string, Record<string, Figure> | number | undefined>
  answer?: { Answer?: string }[]
}
export type PollVoter = {
  id: Id
  user?: string | null
  student?: string | null
  answer?: string | null
  type?: number
  date?: string | null
}

type Person = { first_name?: string; last_name?: string; full_name?: string }
export type ComplainRecord = {
  id: Id
  title?: string | null
  description?: string | null
  priority: Id
  status: number
  created_at?: string | null
  attachments?: { attachment_url: string; file_name: string }[] | null
  created_by_student?: (Person & { class_room_with_section?: { name?: string } | null }) | null
  complain_for?: Id | null
  complain_for_user?: Person | null
}
/**
 * The dates and the lists are required, so a caller has to pass each filter even when the user has
 * not set it.
 */
export type ComplainListQuery = DataTablesQuery & {
  start_date: string
  end_date: string
  priority: Id[]
  status: Id[]
  type: 2
  studentIds: Id[]
}
type ComplainForm = BranchYearScope & {
  title: string
  description: string
  type: 2
  complain_for: Id
  priority: Id
  /**
   * The files are part of the body as `Base64Upload` entries, and the calls that send this form do
   * not set `send` to 'form'. `sendChatMessages`, which carries a `FilePart`, does.
   */
  file: Base64Upload[]
}
type ComplainUser = { id: Id; full_name: string }
/**
 * The author is in one of two fields, for a student or for a user. Either may be null or missing,
 * so a reader has to check both before showing a name.
 */
export type ComplainComment = {
  id: Id
  comment: string
  created_at: string
  commenter_id: Id
  comment_from_student?: Person | null
  comment_from_user?: Person | null
}
type ThreadQuery = BranchYearScope & { id: Id; activity_log?: 0 }

export type SmsHistoryEntry = {
  id: Id
  name: string
  number: string
  massage: string
  messageType?: string | null
  /**
   * The date is nested, so its text is at `date.date`, with the time zone beside it.
   */
  date: { date: string; timezone: string }
}
/**
 * Each part may be missing, the rows included. This history is requested by `start` and `limit`,
 * while `getMessageHistory` uses `page` and `length`.
 */
export type SmsHistory = { SmsHistory?: SmsHistoryEntry[]; TotalSent?: Figure; Success?: Figure; Failed?: Figure }
export type SmsTemplate = { templateName: string; template: string }
export type FacultyContact = {
  id: Id
  firstName: string
  lastName: string
  phoneNumber?: string | null
  whatsupNumber?: string | null
}
type FacultyContacts = { facultyDetails?: FacultyContact[]; notificationSettings?: Id; code?: number }

/**
 * `isSilent` is meant for the client, so it is taken out of what is sent: { search: 'a', isSilent:
 * true } becomes { search: 'a' }. The result is a new object, and the caller's argument stays
 * unchanged. The three chat reads that use this also set `silent` to 'asked'.
 */
const withoutSilence = ({ isSilent, ...rest }: { isSilent?: boolean }) => rest

const messagesApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getChatUserList: mutation<ServerReply<ChatContact[]>, { search?: string; isSilent?: boolean }>(
      b,
      'getChatUserList',
      { send: 'query', body: withoutSilence, silent: 'asked' },
    ),
    getChatMessages: mutation<ServerReply<ChatMessage[][]>, ChatQuery>(b, 'getChatMessages', {
      send: 'query',
      body: withoutSilence,
      silent: 'asked',
    }),
    sendChatMessages: mutation<ServerReply, SentChatMessage>(b, 'sendChatMessages', { send: 'form', silent: 'always' }),
    deleteSingleMessage: mutation<ServerReply, { delete_for: 0 | 1; messages_ids: Id[] }>(b, 'deleteSingleMessage', {
      send: 'query',
      silent: 'always',
    }),
    deleteChat: mutation<ServerReply, { sender_id: Id; receiver_id: Id; branch_id?: Id }>(b, 'deleteChat', {
      send: 'query',
    }),
    getAdminChatUserList: query<ChatPair[], { type: 2 | 3; branch_id?: Id; isSilent?: boolean }>(
      b,
      'getAdminChatUserList',
      { body: withoutSilence, silent: 'asked' },
    ),

    getPollList: query<DataTablesReply<PollRecord>, BranchYearScope & Reader & { start: number; length: number }>(
      b,
      'getPollList',
      { tags: ['PollList'] },
    ),
    createPoll: mutation<ServerReply, PollForm>(b, 'createPoll', { renews: ['PollList'] }),
    getPollEditData: query<ServerReply<PollEditData>, { id: Id }>(b, 'getPollEditData', {
      tail: ({ id }) => [id],
      send: 'nothing',
    }),
    editPoll: mutation<ServerReply, PollForm & { id: Id }>(b, 'editPoll', {
      method: 'PUT',
      tail: ({ id }) => [id],
      renews: ['PollList'],
    }),
    deletePoll: mutation<ServerReply, { id: Id; branch_id?: Id }>(b, 'deletePoll', {
      tail: ({ id }) => [id],
      send: 'query',
      // The id is left out because `tail` already carries it, so the branch is all that remains to
      // be sent.
      body: ({ branch_id }) => ({ branch_id }),
      renews: ['PollList'],
    }),
    updatePollStatus: mutation<ServerReply, { poll_id: Id; status: number; branch_id?: Id }>(b, 'updatePollStatus', {
      tail: ({ poll_id }) => [poll_id],
      renews: ['PollList'],
    }),
    getPollQuestion: query<ServerReply<PollQuestion>, Reader & { id: Id; date: string; branch_id?: Id }>(
      b,
      'getPollQuestion',
      { method: 'POST', tail: ({ id }) => [id], send: 'query' },
    ),
    submitPollVote: mutation<ServerReply<{ status?: boolean; msg?: string }>, PollVote>(b, 'submitPollVote', {
      // A vote renews the list because its rows carry the total and the answers given. The reply
      // has a `status` and a `msg` of its own inside `data`, which a caller should look at as well
      // as the outcome of the request.
      tail: ({ poll_id }) => [poll_id],
      renews: ['PollList'],
    }),
    getPollResult: mutation<ServerReply<PollResultData>, Reader & { poll_id: Id; branch_id?: Id }>(b, 'getPollResult', {
      // This reads data but is a mutation, so each call sends a new request, and a renewal of
      // `PollList` does not refresh a result already shown.
      tail: ({ poll_id }) => [poll_id],
      send: 'query',
    }),
    getPollDetail: query<ServerReply<PollVoter[]>, { poll_id: Id; user_id?: Id; branch_id?: Id }>(b, 'getPollDetail', {
      method: 'PUT',
      // This is a read although its method is PUT. In RTK Query the helper that builds an endpoint
      // makes it a query or a mutation, not the HTTP method.
      tail: ({ poll_id }) => [poll_id],
      send: 'query',
    }),

    getStudentComplainList: mutation<DataTablesReply<ComplainRecord>, ComplainListQuery & { ids: Id[] }>(
      b,
      'getStudentComplainList',
    ),
    getAdminComplainList: mutation<
      DataTablesReply<ComplainRecord>,
      ComplainListQuery & { section_id: Id[]; classIds: Id[]; batchIds: Id[] }
    >(b, 'getAdminComplainList'),
    storeComplain: mutation<ServerReply, ComplainForm>(b, 'storeComplain'),
    updateComplain: mutation<ServerReply, ComplainForm & { id: Id }>(b, 'updateComplain', { tail: ({ id }) => [id] }),
    deleteComplain: mutation<ServerReply, { id: Id }>(b, 'deleteComplain', { tail: ({ id }) => [id] }),
    showComplainDetail: mutation<ServerReply<ComplainRecord>, ThreadQuery>(b, 'showComplainDetail', {
      tail: ({ id }) => [id],
    }),
    updateComplainStatus: mutation<ServerReply, { id: Id; status: number; branch_id?: Id }>(b, 'updateComplainStatus', {
      // Nothing is renewed here, so a screen that shows the complaint has to load the list or the
      // detail again to see the new status.
      tail: ({ id }) => [id],
    }),
    getComplainUserList: mutation<ServerReply<ComplainUser[]>, BranchYearScope>(b, 'getComplainUserList', {
      silent: 'always',
    }),
    getComplainCommentList: mutation<ServerReply<ComplainComment[]>, ThreadQuery>(b, 'getComplainCommentList', {
      tail: ({ id }) => [id],
      silent: 'asked',
    }),
    sendComplainComment: mutation<ServerReply, ThreadQuery & { comment: string }>(b, 'sendComplainComment', {
      // Sending a comment does not refresh the thread, so the caller has to run
      // `getComplainCommentList` again to show it.
      tail: ({ id }) => [id],
      silent: 'always',
    }),

    getMessageHistory: mutation<
      { data?: SmsHistoryEntry[]; total?: number },
      { branch_id?: Id; user_id?: Id; user_type: 0 | 1; length: number; page: number }
    >(b, 'getMessageHistory'),
    getTemplateList: mutation<SmsTemplate[], { branchId?: Id }>(b, 'getTemplateList', OLD_STAFF),
    getFacultyList: mutation<FacultyContacts, { branchId?: Id }>(b, 'getFacultyList', OLD_STAFF),
    sendMessage: mutation<
      ServerReply,
      { userId?: Id; branchId?: Id; message: string; status: string; SMSSendList: string }
    >(b, 'sendMessage', OLD_STAFF),
    saveTemplate: mutation<ServerReply, SmsTemplate & { branchId?: Id; userId?: Id }>(b, 'saveTemplate', OLD_STAFF),
    getSendMessageHistory: mutation<
      SmsHistory,
      { branchId?: Id; academicYear?: Id; date: string; start: number; limit: number }
    >(b, 'getSendMessageHistory', OLD_STAFF),
  }),
})

export default messagesApi
/**
 * An endpoint that is added above also needs its hook named here before components can import it
 * from this module.
 */
export const {
  useGetChatUserListMutation,
  useGetChatMessagesMutation,
  useSendChatMessagesMutation,
  useDeleteSingleMessageMutation,
  useDeleteChatMutation,
  useLazyGetAdminChatUserListQuery,
  useLazyGetPollListQuery,
  useCreatePollMutation,
  useLazyGetPollEditDataQuery,
  useEditPollMutation,
  useDeletePollMutation,
  useUpdatePollStatusMutation,
  useLazyGetPollQuestionQuery,
  useSubmitPollVoteMutation,
  useGetPollResultMutation,
  useLazyGetPollDetailQuery,
  useGetStudentComplainListMutation,
  useGetAdminComplainListMutation,
  useStoreComplainMutation,
  useUpdateComplainMutation,
  useDeleteComplainMutation,
  useShowComplainDetailMutation,
  useUpdateComplainStatusMutation,
  useGetComplainUserListMutation,
  useGetComplainCommentListMutation,
  useSendComplainCommentMutation,
  useGetMessageHistoryMutation,
  useGetTemplateListMutation,
  useGetFacultyListMutation,
  useSendMessageMutation,
  useSaveTemplateMutation,
  useGetSendMessageHistoryMutation,
} = messagesApi
