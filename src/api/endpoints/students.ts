/*
 * Adds the endpoints for student lists, profiles, admission, documents, previous schools and
 * remarks to `rootApi`. Most replies reach the caller as the server sent them;
 * `manageStudentsList` first passes through `withoutPasswords`. Three reads are queries with lazy
 * hooks, and everything else is a mutation. Updates of a student take `{ id, formData }` and split
 * it into path and body, while the other updates take one flat object and pick the id out of it
 * for the path.
 */
import type { Id } from '@/base/people'
import type { FilePart } from '../form'
import type { DataTablesQuery, DataTablesReply, NestedReply } from '../paged'
import { branchAndYear, type BranchYearScope, type ServerReply } from '../replies'
import { mutation, query, rootApi } from '../rootApi'

type Text = string | null
type Named = { id: Id; name: string }
type ById = BranchYearScope & { id: Id }
/**
 * The calls that use this type let the caller choose 0 or 1, unlike the forms below that fix the
 * value.
 */
type LoggedById = ById & { activity_log: 0 | 1 }

/**
 * Has no password field, in keeping with `withoutPasswords`, which deletes it from each row of
 * this list.
 */
export type StudentListRow = {
  id: Id
  unique_id: string
  rollno?: Id | null
  full_name: string
  phone_number?: Text
  father_number?: Text
  username?: Text
  profile_url?: Text
  gender?: Text
}

/**
 * The search takes lists of branches and years, so hits may come from different ones. Use the
 * row's own `branch_id` and `academic_year_id` when opening a student, not the ones currently
 * selected.
 */
export type StudentSearchRow = {
  id: Id
  unique_id: string
  /** This is the student's number in the general register, not the record's id. */
  studentId?: Text
  full_name: string
  gender?: Text
  profile_url?: Text
  status: Id
  branch_id: Id
  branch?: { branchName: string } | null
  academic_year_id: Id
  academic_year: string
  section_name?: Text
  batch_detail?: { name: string } | null
}
/**
 * The permissions sit beside the paged rows inside `data`. Object keys are strings, but indexing
 * with a numeric `branch_id` of 3 still finds the entry "3".
 */
type SearchReply = ServerReply<
  NestedReply<StudentSearchRow> & {
    /** The permissions are keyed by branch, then by module. */
    permission?: Record<string, Record<string, unknown>>
  }
>

/** The profile and the edit form's record share these fields. */
type StudentFields = {
  first_name?: Text
  middle_name?: Text
  last_name?: Text
  secondary_first_name?: Text
  secondary_middle_name?: Text
  secondary_last_name?: Text
  gender?: Text
  phone_number?: Text
  studentWhatsappNo?: Text
  email?: Text
  date_of_birth?: Text
  bloodGroup?: Text
  birthPlace?: Text
  birth_taluka?: Text
  birth_district?: Text
  religion?: Text
  nationality?: Text
  cast?: Text
  sub_cast?: Text
  adhaar_number?: Text
  pen_no?: Text
  address?: Text
  currentCity?: Text
  sameAddress?: Id | null
  permanentAddress?: Text
  permanentCity?: Text
  father_name?: Text
  father_number?: Text
  father_occupation?: Text
  father_education?: Text
  parentEmail?: Text
  mother_name?: Text
  mother_number?: Text
  mother_occupation?: Text
  mother_education?: Text
  mother_email?: Text
  parentWhatsappNo?: Id | null
  admission_year?: Id | null
  create_at?: Text
  admission_date?: Text
  studentId?: Text
  uidNo?: Text
  rollno?: Id | null
  student_fees_date?: Text
  school?: Text
  previous_school_city_village?: Text
  type_of_old_school?: Text
  percentage?: Id | null
  reference?: Text
  siblingInfo?: Text
  remark?: Text
  rightToEducation?: Id | null
  old_new?: Id | null
  status?: Id | null
  ews?: Id | boolean | null
  /** Each key is "extra_" followed by the field's name. */
  custom_field_data?: Record<string, Text> | null
}
/**
 * The form for display: category, year, batch and school type come as nested objects with their
 * names. `StoredStudent` holds ids for such choices instead, so the two cannot stand in for each
 * other.
 */
export type StudentProfile = StudentFields & {
  unique_id?: string
  profile_url?: Text
  full_name?: Text
  user_has_contact_access?: boolean
  age?: Id | null
  category?: { category?: Text } | null
  apaar_id?: Text
  academic_year?: { year: string } | null
  /**
   * The class hangs below the batch, so it is read as `batch_detail?.class?.name`.
   */
  batch_detail?: { name: string; class?: { name: string } | null } | null
  types_of_school?: { name: string } | null
}
/**
 * The form for editing. Fields such as `class_id` and `type_of_school` hold ids, whose names must
 * be looked up in lists like those in `AdmissionOptions`.
 */
export type StoredStudent = StudentFields & {
  academic_year_id?: Id | null
  class_id?: Id | null
  gr_number?: Text
  student_display_name?: Text
  categories?: Id | null
  weight?: Id | null
  height?: Id | null
  height_type?: Id | null
  transport_facility?: Id | null
  send_sms_number?: Id | null
  previous_school_category?: Id | null
  type_of_school?: Id | null
  leaving_date?: Text
}
/**
 * `studentId` is unknown inside `errors`, so a caller can test that it is there but must narrow it
 * before showing it.
 */
type StudentSaved = ServerReply & { errors?: { studentId?: unknown } }

export type CustomFieldDefinition = {
  /**
   * Ties the definition to a student's stored value: the field "hobby" is found in
   * `custom_field_data` under "extra_hobby".
   */
  field_name: string
  field_title: string
  /** Any type other than "dropdown" is a free text field. */
  field_type: string
  /**
   * May be null or missing even for a dropdown, so fall back to an empty list.
   */
  values?: string[] | null
  required?: boolean | Id
}
/**
 * Each list is optional. The admission years have only `year`, with no id or name, so they need
 * other handling than the `Named` lists.
 */
export type AdmissionOptions = {
  admission_year?: { year: Id }[]
  previous_school_category?: Named[]
  type_of_school?: Named[]
  custom_fields?: CustomFieldDefinition[]
  custom_fields_inquiry?: CustomFieldDefinition[]
}
export type PreviousSchool = Named
/**
 * `message` may be a text, or an object whose `name` is one text or a list of texts. `Omit` is
 * needed because a plain intersection with `ServerReply` would combine both types of `message`
 * instead of replacing the first.
 */
type SchoolSaved = Omit<ServerReply, 'message'> & { message?: string | { name?: string | string[] } }

export type StudentDocument = {
  id: Id
  document_name: string
  created_at: string
  attachment_url: string
  file_name?: Text
}

/** A remark is negative (0), positive (1) or in the writer's own words (2). */
type RemarkType = number
export type RemarkTitle = { id: Id; remark: string; remark_type: RemarkType }
/**
 * `remark` and `comment` may both be null or missing, so a display has to try one and then the
 * other. The type of remark is found only inside the nested `remark`.
 */
export type RemarkRecord = {
  id: Id
  remark_id?: Id | null
  comment?: Text
  created_at: string
  updated_at?: string
  remark?: RemarkTitle | null
  student?: { full_name: string; first_name?: string; class_room_with_section?: { name: string } | null } | null
  user?: { full_name: string; first_name?: string } | null
}
/**
 * Here `remark_type` is on the record itself, unlike in `RemarkRecord`, and there is no nested
 * title.
 */
export type StudentRemarkRecord = {
  id: Id
  remark_type: RemarkType
  comment?: Text
  created_at: string
  user?: { id: Id; full_name: string } | null
}
/**
 * All keys are required, so a caller writes null for whichever of `remark` and `remark_id` it does
 * not use.
 */
export type RemarkSubmission = BranchYearScope & {
  /**
   * A list even for one student, so one submission can cover several.
   */
  student_id: Id[]
  created_at: string
  updated_at: string
  remark_type: RemarkType
  remark: string | null
  remark_id: Id | null
  remark_type_for: 1
}
type RemarkFilters = {
  /**
   * The type allows nothing but null here; a period is given through `start_date` and `end_date`.
   */
  date: null
  remarkType?: RemarkType
  remarkTitle?: Id
  student: Id[]
  start_date: string | null
  end_date: string | null
}
type RemarkTitleForm = BranchYearScope & { remark: string; remark_type: RemarkType; activity_log: 1 }

/** The reply includes the students' passwords, which are removed before they reach the store. */
function withoutPasswords(reply: any) {
  // `Object.values` handles the rows both as an array and as an object with keys. A missing or
  // null list becomes `{}`, so the loop does nothing, and `row?.` skips a null row. The rows are
  // changed in place, which works because this runs before the reply is stored. Only rows under
  // `data.original.data` are covered.
  for (const row of Object.values<any>(reply?.data?.original?.data ?? {})) delete row?.password
  return reply
}

/**
 * Adding a student, updating one and uploading a picture all name `StudentList` in `renews`. A new
 * endpoint that changes what the list shows needs the same entry.
 */
const studentsApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    manageStudentsList: mutation<
      NestedReply<StudentListRow>,
      DataTablesQuery & { custom_search: Record<string, Id | boolean | null> }
    >(b, 'manageStudentsList', { silent: 'asked', read: withoutPasswords }),
    studentGlobalSearch: mutation<
      SearchReply,
      { search: string; start: number; length: 10; academic_year_id: Id[]; current_branch_id: Id[]; branch_id?: Id }
    >(b, 'studentGlobalSearch'),
    getStudentProfileDetails: mutation<ServerReply<StudentProfile>, BranchYearScope & { student_id?: Id }>(
      b,
      'getStudentProfileDetails',
    ),
    getStudentDetails: mutation<ServerReply, { id: Id }>(b, 'getStudentDetails', { tail: ({ id }) => [id] }),
    getStudentDataBeforeEdit: mutation<
      ServerReply<{ student_data?: StoredStudent; batch?: { batch_id?: Id } | null }>,
      ById
    >(b, 'getStudentDataBeforeEdit', { tail: ({ id }) => [id] }),
    addStudent: mutation<StudentSaved, object>(b, 'addStudent', { send: 'form', renews: ['StudentList'] }),
    updateStudent: mutation<StudentSaved, { id: Id; formData: object }>(b, 'updateStudent', {
      tail: ({ id }) => [id],
      send: 'form',
      // Passes on only the inner form. For `{ id: 7, formData: { rollno: 12 } }` the tail is `[7]`
      // and the body `{ rollno: 12 }`.
      body: ({ formData }) => formData,
      renews: ['StudentList'],
    }),
    uploadProfilePicture: mutation<
      ServerReply,
      { image: FilePart | string | null; image_for: 'student'; image_type: 'upload_file' | 'webcam'; student_id: Id }
    >(b, 'uploadProfilePicture', { send: 'form', renews: ['StudentList'] }),

    viewStudentDocuments: query<ServerReply<StudentDocument[]>, LoggedById>(b, 'viewStudentDocuments', {
      tail: ({ id }) => [id],
    }),
    uploadStudentDocument: mutation<
      ServerReply,
      BranchYearScope & { unique_id: Id; name: string; attachment: FilePart; activity_log: 0 }
    >(b, 'uploadStudentDocument', { send: 'form' }),
    deleteStudentDocument: mutation<ServerReply, LoggedById>(b, 'deleteStudentDocument', {
      method: 'DELETE',
      // Uses DELETE, whereas `deletePreviousSchool` keeps the default method although it also
      // removes a record by id.
      tail: ({ id }) => [id],
    }),

    getOldSchoolList: mutation<ServerReply<PreviousSchool[]>>(b, 'getOldSchoolList', { send: 'nothing' }),
    getSchoolList: mutation<ServerReply, object>(b, 'getSchoolList'),
    getOldSchoolData: query<ServerReply<AdmissionOptions>, BranchYearScope>(b, 'getOldSchoolData', {
      body: branchAndYear,
    }),
    createOldSchool: mutation<SchoolSaved, BranchYearScope & { name: string }>(b, 'createOldSchool'),
    updatePreviousSchool: mutation<SchoolSaved, ById & { name: string }>(b, 'updatePreviousSchool', {
      method: 'PUT',
      tail: ({ id }) => [id],
    }),
    deletePreviousSchool: mutation<ServerReply, ById>(b, 'deletePreviousSchool', { tail: ({ id }) => [id] }),

    remarksStudentsList: query<ServerReply<StudentRemarkRecord[]>, BranchYearScope>(b, 'remarksStudentsList'),
    newRemarksList: mutation<DataTablesReply<RemarkRecord>, DataTablesQuery & RemarkFilters>(b, 'newRemarksList', {
      version: 'v2',
    }),
    sendStudentRemark: mutation<ServerReply, RemarkSubmission>(b, 'sendRemark', { version: 'v2' }),
    updateStudentRemarks: mutation<ServerReply, RemarkSubmission & { id: Id }>(b, 'updateStudentRemark', {
      version: 'v2',
      // The tail holds the id of the remark, not of a student; the students are in `student_id`.
      // The fields are otherwise those of `sendStudentRemark`, but this call sets `send: 'query'`
      // and that one does not.
      tail: ({ id }) => [id],
      send: 'query',
    }),
    deleteRemark: mutation<ServerReply, LoggedById & { studentId: Id }>(b, 'deleteRemark', {
      version: 'v2',
      // `id` is the remark and `studentId` the student it belongs to. Swapping them compiles,
      // because both have the type `Id`.
      tail: ({ id }) => [id],
    }),
    getPreRemarks: mutation<
      DataTablesReply<RemarkTitle>,
      // The request asks either for one page of remarks or for all remarks of one type.
      DataTablesQuery & { remark_type?: RemarkType | Named }
    >(b, 'predefinedRemarksList', { version: 'v2' }),
    addPreRemark: mutation<ServerReply, RemarkTitleForm>(b, 'addRemark', { version: 'v2' }),
    updatePreRemark: mutation<ServerReply, RemarkTitleForm & { id: Id }>(b, 'updateRemark', {
      version: 'v2',
      // Mind the server's names: `addRemark` and `updateRemark` concern the predefined titles,
      // while `deleteRemark` above removes a student's remark. The endpoint keys with `PreRemark`
      // tell the two groups apart.
      tail: ({ id }) => [id],
    }),
    deletePreRemark: mutation<ServerReply, LoggedById>(b, 'deletePreRemark', {
      version: 'v2',
      method: 'DELETE',
      tail: ({ id }) => [id],
      send: 'query',
    }),
  }),
})

/**
 * Gives access to `endpoints`, so that code without a component, such as a test, can dispatch
 * `initiate` on a store.
 */
export default studentsApi
export const {
  useManageStudentsListMutation,
  useStudentGlobalSearchMutation,
  useGetStudentProfileDetailsMutation,
  useGetStudentDetailsMutation,
  useGetStudentDataBeforeEditMutation,
  useAddStudentMutation,
  useUpdateStudentMutation,
  useUploadProfilePictureMutation,
  useLazyViewStudentDocumentsQuery,
  useUploadStudentDocumentMutation,
  useDeleteStudentDocumentMutation,
  useGetOldSchoolListMutation,
  useGetSchoolListMutation,
  useLazyGetOldSchoolDataQuery,
  useCreateOldSchoolMutation,
  useUpdatePreviousSchoolMutation,
  useDeletePreviousSchoolMutation,
  useLazyRemarksStudentsListQuery,
  useNewRemarksListMutation,
  useSendStudentRemarkMutation,
  useUpdateStudentRemarksMutation,
  useDeleteRemarkMutation,
  useGetPreRemarksMutation,
  useAddPreRemarkMutation,
  useUpdatePreRemarkMutation,
  useDeletePreRemarkMutation,
} = studentsApi
