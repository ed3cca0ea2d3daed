/*
 * Adds the endpoints for staff records, their documents and achievements, transport choices and
 * access permissions to `rootApi`. `getFacultyDetails` is the only query and has a lazy hook; the
 * others are mutations, including those that just read. An endpoint that addresses one record
 * usually puts its id in the path tail. The two update endpoints take `{ id, formData }`, so that
 * the id goes to the path and only the form goes into the body.
 */
import type { Id, PermissionGroup } from '@/base/people'
import type { FilePart, FormPairs } from '../form'
import type { DataTablesQuery, DataTablesReply, NestedReply } from '../paged'
import type { BranchYearScope, ServerReply } from '../replies'
import { mutation, query, rootApi } from '../rootApi'

/**
 * Most fields of this type are optional as well, so a reader has to handle both null and
 * undefined.
 */
type Text = string | null
type Named = { id: Id; name: string }
/**
 * Either side may be null or missing, so read `lesson.batch?.name` and `lesson.subject?.name`.
 */
type Lesson = { batch?: { name: string } | null; subject?: { name: string } | null }

export type FacultyDetailsRecord = {
  id: Id
  full_name: string
  profile?: Text
  gender?: Text
  qualification?: Text
  whatsup_number?: Text
  email?: Text
  section?: { name: string } | null
  batch?: { name: string } | null
  user_subject?: Lesson[]
}

/**
 * Here `roles` is a single text, whereas `EmployeeRecord` has a list of id and name pairs under
 * the same key. Code written for one does not work on the other.
 */
export type UserListRow = {
  id: Id
  full_name: string
  roles?: Text
  email?: Text
  phone_number?: Text
  user_subject?: Lesson[]
}

/**
 * One role assignment with the years, sections, classes and batches it covers. The years carry
 * `year` where the other lists carry `name`, so they cannot be passed to code that expects
 * `Named`.
 */
export type UserRoleAssignment = {
  academic_year?: { id: Id; year: string }[]
  section?: Named[]
  class?: Named[]
  batch?: Named[]
}
/**
 * Every field is optional, so an edit form needs a default for each one it shows. Fields typed as
 * `Id` hold codes or record ids, and their labels are not part of this record.
 */
export type EmployeeRecord = {
  first_name?: Text
  last_name?: Text
  full_name?: Text
  image?: Text
  profile?: Text
  gender?: Text
  birth_date?: Text
  email?: Text
  phone_number?: Text
  whatsapp_no_same_as_phone_no?: Id | null
  whatsup_number?: Text
  alternate_number?: Text
  father_name?: Text
  mother_name?: Text
  blood_group?: Text
  marital_status?: Text
  no_children?: Id | null
  spouse_name?: Text
  qualification?: Text
  faculty_goverment_number?: Text
  faculty_type?: Id | null
  address?: Text
  current_address?: Text
  current_address_same_permanent?: Id | null
  permanent_address?: Text
  transport_facility?: Id | null
  area_id?: Id | null
  employee_number?: Text
  designation?: Text
  status?: Id | null
  joining_date?: Text
  /** This is the employee's last working day. */
  expire_date?: Text
  /**
   * May arrive as an id-like value or a boolean, so do not compare it with `true` alone.
   */
  is_super_admin?: Id | boolean | null
  user_type?: Id | null
  roles?: Named[]
  user_roles?: UserRoleAssignment[]
  transport_type?: Text
  pickup_route?: Id | null
  pickup_point?: Id | null
  drop_route?: Id | null
  drop_point?: Id | null
  signature?: Text
  signature_url?: Text
  employee_documents?: { id: Id; document: string; document_url: string }[]
  past_employers?: {
    employer_name?: Text
    designation?: Text
    start_date?: Text
    end_date?: Text
    description?: Text
  }[]
}

export type StaffDocument = {
  id: Id
  document_name: string
  document_url: string
  /** This holds the name of the stored file. */
  document?: string
  /**
   * `deleteUserDocs` asks for this name together with the id, so keep it with the row; the id
   * alone does not satisfy that call.
   */
  table_name: string
}

export type TeacherAchievementRecord = {
  id: Id
  teacher_id: Id
  teacher_full_name: string
  achievement_name?: Text
  date?: Text
  remark?: Text
  achievement_document?: Text
}
/**
 * Creating and updating use the same form. The update wraps it as `formData` next to the
 * achievement's id.
 */
type AchievementForm = BranchYearScope & {
  teacher_id: Id
  achievement_name: string
  remark: string
  /**
   * The key is required, and the type allows an empty string but not null, so a form without an
   * image passes ''.
   */
  achievement_image: FilePart | ''
  file: string
  achievement_date: string
}

/** The form is a list of pairs, because an object keyed by module id would reorder the modules. */
export type PermissionSaveForm = FormPairs

type ById = BranchYearScope & { id: Id }
/**
 * The literal type 0 makes the compiler reject a document call that omits `activity_log` or passes
 * 1.
 */
type DocumentScope = BranchYearScope & { activity_log: 0 }

const staffApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getFacultyDetails: query<ServerReply<FacultyDetailsRecord[]>, object>(b, 'getFacultyDetails', { send: 'nothing' }),

    getUserList: mutation<
      DataTablesReply<UserListRow>,
      DataTablesQuery & { role: Id | ''; batch: Id | ''; subject: Id | '' }
    >(b, 'getUserList'),
    getUserDetail: mutation<ServerReply<EmployeeRecord>, ById & { branch?: Id }>(b, 'getUserDetail', {
      // The id becomes the last part of the path: id 5 gives the tail `[5]`.
      tail: ({ id }) => [id],
    }),
    addUser: mutation<ServerReply, object>(b, 'addUser', { send: 'form' }),
    updateUser: mutation<ServerReply, { id: Id; formData: object }>(b, 'updateUser', {
      tail: ({ id }) => [id],
      send: 'form',
      // Unwraps the form. For `{ id: 5, formData: { first_name: 'Ravi' } }` the tail is `[5]` and
      // the body is only `{ first_name: 'Ravi' }`; without this line the wrapper itself would be
      // taken as the form.
      body: ({ formData }) => formData,
    }),
    deleteUser: mutation<ServerReply, ById>(b, 'deleteUser', { tail: ({ id }) => [id] }),
    deleteUserDocument: mutation<ServerReply, ById>(b, 'deleteUserDocument', {
      method: 'DELETE',
      // This endpoint sets DELETE, while `deleteUser` and `deleteUserDocs` leave the method at its
      // default. The verb cannot be guessed from an endpoint's name.
      tail: ({ id }) => [id],
    }),
    getRouteList: mutation<ServerReply<Named[]>, BranchYearScope>(b, 'getRouteList'),
    getStopListByRoute: mutation<ServerReply<{ item_id: Id; item_text: string }[]>, BranchYearScope & { route_id: Id }>(
      b,
      'getStopListByRoute',
    ),
    getTransportAreaList: mutation<ServerReply<{ transportAreaList?: Named[] }>, BranchYearScope>(
      b,
      'getTransportAreaList',
    ),
    createTransportArea: mutation<ServerReply, BranchYearScope & { name: string }>(b, 'createTransportArea'),

    viewUserDocuments: mutation<ServerReply<StaffDocument[]>, DocumentScope & { faculty_id?: Id }>(
      b,
      'viewUserDocuments',
    ),
    uploadUserDocument: mutation<
      ServerReply,
      DocumentScope & { faculty_id?: Id; fileName: string; imagebase64?: string }
    >(b, 'uploadUserDocument'),
    deleteUserDocs: mutation<ServerReply, DocumentScope & { id: Id; table_name: string }>(b, 'deleteUserDocs'),

    getTeacherAchievementList: mutation<
      NestedReply<TeacherAchievementRecord>,
      DataTablesQuery & { teacher_id: Id | null; date: string | null }
    >(b, 'getTeacherAchievementList'),
    createTeacherAchievement: mutation<ServerReply, AchievementForm>(b, 'createTeacherAchievement', { send: 'form' }),
    updateTeacherAchievement: mutation<ServerReply, { id: Id; formData: AchievementForm }>(
      b,
      'updateTeacherAchievement',
      { method: 'PUT', tail: ({ id }) => [id], send: 'form', body: ({ formData }) => formData },
    ),
    deleteTeacherAchievement: mutation<ServerReply, { id: Id }>(b, 'deleteTeacherAchievement', {
      method: 'DELETE',
      // With `send: 'nothing'` the tail is the only place that carries the id, so dropping it
      // would leave the request without a target.
      tail: ({ id }) => [id],
      send: 'nothing',
    }),

    getUserPermissionList: mutation<ServerReply<PermissionGroup[]>, BranchYearScope & { user_id: Id }>(
      b,
      'getUserPermissionList',
    ),
    storeUserRoleAccess: mutation<ServerReply, PermissionSaveForm>(b, 'storeUserRoleAccess', {
      send: 'form',
    }),
    resetUserPermission: mutation<ServerReply, BranchYearScope & { user_id: Id }>(b, 'resetUserPermission'),
    saveRoleAccessPermission: mutation<ServerReply, PermissionSaveForm>(b, 'saveRoleAccessPermission', {
      send: 'form',
    }),
  }),
})

export default staffApi
/**
 * The names follow the endpoint keys. The lazy hook returns a trigger, so the faculty details are
 * fetched when a screen asks, not when it mounts.
 */
export const {
  useLazyGetFacultyDetailsQuery,
  useGetUserListMutation,
  useGetUserDetailMutation,
  useAddUserMutation,
  useUpdateUserMutation,
  useDeleteUserMutation,
  useDeleteUserDocumentMutation,
  useGetRouteListMutation,
  useGetStopListByRouteMutation,
  useGetTransportAreaListMutation,
  useCreateTransportAreaMutation,
  useViewUserDocumentsMutation,
  useUploadUserDocumentMutation,
  useDeleteUserDocsMutation,
  useGetTeacherAchievementListMutation,
  useCreateTeacherAchievementMutation,
  useUpdateTeacherAchievementMutation,
  useDeleteTeacherAchievementMutation,
  useGetUserPermissionListMutation,
  useStoreUserRoleAccessMutation,
  useResetUserPermissionMutation,
  useSaveRoleAccessPermissionMutation,
} = staffApi
