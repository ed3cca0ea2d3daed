/*
 * Declares the calls that fill pickers and filters with sections, classes, batches, subjects,
 * years, branches, staff, roles and students. Many of them pass the reply through a `read`
 * function that adds `value` and `label` to each row, so that one kind of picker can show them
 * all; the rest hand on the server's own shape. Some readers keep the rows under `data` and others
 * return the bare list, so a caller has to follow the declared result type. Calls that spread
 * `OLD_STAFF` mostly take `branchId` and `academicYear` instead of `branch_id` and
 * `academic_year_id`.
 */
import { getFullName } from '@/base/format'
import type { Id } from '@/base/people'
import { branchAndYear, mapRows, options, type BranchYearScope, type Option, type ServerReply } from '../replies'
import { mutation, OLD_STAFF, query, rootApi } from '../rootApi'

type Named = { id: Id; name: string }
/** Lists and pickers take a section, class, batch, subject or student in this shape. */
export type NamedOption = Named & Option
/**
 * `data` may be missing, so a picker needs an empty list to fall back on.
 */
type Options = { data?: NamedOption[] }
export type ClassOption = NamedOption & { subject_list?: NamedOption[] }
export type StudentOption = NamedOption & { full_name?: string }
export type RoleOption = Option & { role_id: Id; role_name: string }
export type StaffName = Named & { first_name?: string | null; last_name?: string | null }
export type YearsOfBranch = {
  branchName: string
  academic_year?: { id: Id; year: string; branch_id: Id; current?: Id }[]
}
/**
 * Both levels keep the reply's own fields beside `value` and `label`, so a caller can use a class
 * or a subject as an option or read its named fields.
 */
export type ClassSubjects = Option & {
  classId: Id
  className: string
  subjectList: (Option & { subjectId: Id; subjectName: string })[]
}

/**
 * `id` and `name` are set by `batchStudents`, from `studentId` and the three parts of the name. An
 * entry without a `studentId` is dropped: { status: true, 0: { studentId: 7 } } gives one student,
 * whose `id` is 7.
 */
export type BatchStudent = Named & {
  studentId: Id
  firstName: string
  middleName?: string | null
  lastName: string
  phoneNumber?: string | null
  whatsappNumber?: string | null
  /** This code, from 0 to 3, says which messages the student's family gets. */
  notificationSettings?: Id
  /** These two hold the relation of the guardian who gets SMS and of the one who gets WhatsApp messages. */
  parentSmsNumber?: Id | null
  parentWhatsappNo?: Id | null
  /**
   * This is a map and not a list, and it may be null, so it needs a fallback before its values are
   * read.
   */
  guardianDetails?: Record<string, Guardian> | null
}
type Guardian = {
  guardianId: Id
  guardianFirstName?: string | null
  /**
   * This spelling, like that of `reletion` below, has to match the key in the reply.
   * `batchStudents` copies the guardians unchanged, so a renamed field would read as undefined.
   */
  guardinLastName?: string | null
  mobileNumber?: string | null
  reletion?: Id
}

// An id taken from the session may be undefined.
type Ids = (Id | undefined)[]
// Some lookups cover several academic years at once.
type YearsScope = Omit<BranchYearScope, 'academic_year_id'> & { academic_year_id?: Id | Ids; activity_log?: 1 }
/**
 * Here `academic_year_id` may be one id or a list of ids, because the type builds on `YearsScope`.
 * The batch queries below build on `BranchYearScope` instead.
 */
type ClassQuery = YearsScope & { branch?: Ids; user_id?: Id | Id[]; section_id?: Id | null; batch_id?: Id }
type BatchQuery = BranchYearScope & { academic_id?: Id; user_id?: Id; class_id?: Id | null; section_id?: Id | null }
/**
 * `hasStudents` can only be true or left out, so a caller that does not want this filter omits it
 * instead of sending false.
 */
type BatchesQuery = BranchYearScope & { branchId?: Id; classes?: Id[]; hasStudents?: true; activity_log?: 1 }

/**
 * The rows stay under `data` here, while `namedRows` returns them bare. Swapping the two readers
 * on an endpoint would change the shape its callers receive, so the declared result type has to
 * change with it.
 */
const named = (reply: any): Options => ({ data: options(reply?.data) })
const namedRows = (reply: any) => options<Named>(reply?.data)
/**
 * Student lists pass the field 'full_name' to `options`, while the other readers leave that
 * argument out.
 */
const fullyNamed = (reply: any) => ({ data: options<StudentOption>(reply?.data, 'full_name') })

/**
 * Both levels become options, first the classes and then the subjects of each. The spread comes
 * first so that the converted `subject_list` replaces the raw one. When `options` gives nothing,
 * `?.` leaves `data` undefined instead of throwing.
 */
const classesWithSubjects = (reply: any) => ({
  data: options<ClassOption>(reply?.data)?.map((row) => ({ ...row, subject_list: options<Named>(row.subject_list) })),
})

/**
 * The id and the name are each stored twice, so the same object serves as a picker's option and as
 * a role record. The id keeps the type it came with: `roleList` takes it from an object key and
 * gives '4', while `roleListDropdown` passes on the id of the row.
 */
const role = (role_id: Id, role_name: string): RoleOption => ({ role_id, role_name, value: role_id, label: role_name })

/** The reply is a list or a map, and may hold more than students. */
const batchStudents = (reply: any): BatchStudent[] =>
  Object.values<any>(reply ?? {})
    .filter((entry) => entry?.studentId)
    .map((entry) => ({
      ...entry,
      id: entry.studentId,
      name: getFullName(entry.firstName, entry.middleName, entry.lastName),
    }))

/**
 * `subject` and each `subjectList` are reduced to their values, so the keys they came under are
 * lost. Class 4, 'Std 4', with subject 9, 'Maths', gets `value` 4 and `label` 'Std 4', and its
 * `subjectList` holds one option with `value` 9 and `label` 'Maths'. A class without a
 * `subjectList` gets an empty list.
 */
const subjectsByClass = (reply: any): ClassSubjects[] | undefined =>
  mapRows(reply?.subject && Object.values(reply.subject), ({ className, classId, subjectList }) => ({
    className,
    classId,
    label: className,
    value: classId,
    subjectList: Object.values<any>(subjectList ?? {}).map(({ subjectName, subjectId }) => ({
      subjectName,
      subjectId,
      label: subjectName,
      value: subjectId,
    })),
  }))

const lookupsApi = rootApi.injectEndpoints({
  endpoints: (b) => ({
    getSectionList: mutation<Options, BranchYearScope & { branch?: Id }>(b, 'getSectionList', { read: named }),
    getSectionListByUser: mutation<Options, BranchYearScope>(b, 'getSectionListByUser', {
      silent: 'asked',
      read: named,
    }),
    getSectionsUserwise: query<Options, BranchYearScope>(b, 'getSectionsUserwise', {
      tail: ({ branch_id }) => [branch_id],
      silent: 'asked',
      read: named,
    }),
    getRolewiseSectionList: mutation<
      NamedOption[] | undefined,
      BranchYearScope & { branches?: Id | Ids; activity_log?: 1 }
    >(b, 'getRolewiseSectionList', { read: namedRows }),
    sectionList: mutation<ServerReply, BranchYearScope>(b, 'sectionList', { tail: ({ branch_id }) => [branch_id] }),

    getClassList: query<{ data?: ClassOption[] }, ClassQuery>(b, 'classList', {
      tail: ({ branch_id }) => [branch_id],
      silent: 'asked',
      read: classesWithSubjects,
    }),
    getClassListByMultiSection: mutation<Options, BranchYearScope & { user_id?: Id; section_id?: Id[] }>(
      b,
      'getClassListByMultiSection',
      { version: 'v2', tail: ({ branch_id }) => [branch_id], silent: 'asked', read: named },
    ),
    getClassesForReport: mutation<NamedOption[] | undefined, YearsScope & { section?: Id[] }>(
      b,
      'getClassesForReport',
      { silent: 'asked', read: namedRows },
    ),
    getRolewiseClassList: mutation<NamedOption[] | undefined, YearsScope & { section?: Id[]; branch?: Ids }>(
      b,
      'getRolewiseClassList',
      { read: namedRows },
    ),
    getFilterClassList: mutation<ServerReply<Named[]>, YearsScope & { section: Id[] }>(b, 'getFilterClassList'),

    filterBatchList: query<Options, BatchQuery>(b, 'batchList', { silent: 'asked', read: named }),
    getBatchListByClasses: mutation<Options, BatchesQuery>(b, 'getBatchListByClasses', {
      silent: 'asked',
      read: named,
    }),
    getAllBatchList: query<ServerReply<Named[]>, BranchYearScope>(b, 'getAllBatchList', {
      // The branch is given to `tail`, and `branchAndYear` builds the body from the same argument.
      tail: ({ branch_id }) => [branch_id],
      body: branchAndYear,
    }),
    getFilterBatchList: mutation<ServerReply<Named[]>, BranchYearScope & { classes: Id[] }>(b, 'getFilterBatchList'),
    fetchBatchListByBranch: mutation<{ batchListEntity?: Named[] }, { branchId?: Id; academicYear?: Id }>(
      b,
      'fetchBatchList',
      OLD_STAFF,
    ),
    getBatchBySubjects: query<Named[], { branchId?: Id; subjectId: Id; academicYear?: Id }>(b, 'getBatchBySubjects', {
      ...OLD_STAFF,
      method: 'POST',
    }),

    getSubjectListbyBatch: mutation<ServerReply<Named[]>, BranchYearScope & { batch: Id[] }>(
      b,
      'getSubjectListbyBatch',
    ),
    getSubjectsByBatchesList: mutation<
      ServerReply<{ subject_id: Id; subject_name: string }[]>,
      { branchId?: Id; academicYear?: Id; batchId: Id[] }
    >(b, 'getSubjectsByBatchesList'),
    getSubjectByBatch: mutation<
      (Option & { subject: Named })[] | undefined,
      { branchId?: Id; academicYear?: Id; batchId: Id }
    >(b, 'getSubjectByBatch', {
      ...OLD_STAFF,
      // The rows come under `subjectList` and not `data`. Each option carries the whole subject as
      // well: { id: 3, name: 'Maths' } becomes an option with `value` 3, `label` 'Maths' and that
      // object under `subject`.
      read: (reply) => mapRows(reply?.subjectList, (subject) => ({ subject, value: subject.id, label: subject.name })),
    }),
    getSubjectLists: mutation<ClassSubjects[] | undefined, { branchId: Id }>(b, 'getSubjectLists', {
      ...OLD_STAFF,
      // `branchId` is required here, though it is optional in the other subject calls, because
      // `tail` is where this call passes it on and `send` is 'nothing'.
      tail: ({ branchId }) => [branchId],
      send: 'nothing',
      read: subjectsByClass,
    }),

    getAcademicYearsNew: mutation<Option[] | undefined, BranchYearScope & { current_branch_id: Ids }>(
      b,
      'getAcademicYearsNew',
      { read: (reply) => mapRows(reply?.data, ({ id, year }) => ({ value: id, label: year })) },
    ),
    getFilterAcademicYearList: mutation<ServerReply<{ id: Id; year: string }[]>, BranchYearScope & { branches: Ids }>(
      b,
      'getFilterAcademicYearList',
    ),
    academicYearListByMultipleBranches: mutation<ServerReply<YearsOfBranch[]>, BranchYearScope & { branches: Id[] }>(
      b,
      'academicYearListByMultipleBranches',
      { silent: 'asked' },
    ),
    getAcademicYear: mutation<Option[] | undefined, object>(b, 'getBranchYearLists', {
      ...OLD_STAFF,
      headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
      // This reply has its own names for the list and its fields, and they must be read as spelt.
      // The result has the same shape as that of `getAcademicYearsNew`, which reads `id` and
      // `year` from `data`, so a picker can take either.
      read: (reply) => mapRows(reply?.acedemicYear, ({ yearId, yearName }) => ({ value: yearId, label: yearName })),
    }),
    getNewBranchList: query<ServerReply<{ id: Id; branchName: string }[]>, BranchYearScope & { userId?: Id }>(
      b,
      'getNewBranchList',
      { tail: ({ userId }) => [userId], body: branchAndYear },
    ),
    fetchBranchList: mutation<ServerReply, { isSilent?: boolean }>(b, 'fetchBranchList', {
      ...OLD_STAFF,
      silent: 'asked',
    }),

    userList: query<StaffName[] | undefined, { branchId?: Id; role_id?: Id | Id[]; isSilent?: boolean }>(
      b,
      'userList',
      {
        silent: 'asked',
        // The joined name is written after the spread, so it replaces any `name` the row already
        // has. The other fields of the row are kept.
        read: (reply) => mapRows(reply?.data, (row) => ({ ...row, name: getFullName(row.first_name, row.last_name) })),
      },
    ),
    getFacultyLeaveList: query<ServerReply<Named[]>, BranchYearScope & { section_id?: Id }>(b, 'getFacultyLeaveList', {
      tail: ({ branch_id }) => [branch_id],
    }),
    getEmployeeListForWeb: mutation<
      ServerReply<{ id: Id; full_name: string }[]>,
      BranchYearScope & { role?: 'ROLE_FACULTY' }
    >(b, 'getEmployeeListForWeb'),
    roleList: query<{ data: RoleOption[] }, BranchYearScope>(b, 'roleList', {
      silent: 'asked',
      // The reply maps role ids to names. JavaScript lists whole-number keys in ascending order
      // whatever order they were written in, so { 12: 'Driver', 4: 'Warden' } gives Warden first.
      // If `data` is missing, the result is an empty list, so callers can loop over it without a
      // check.
      read: (reply) => ({ data: Object.entries<string>(reply?.data ?? {}).map(([id, name]) => role(id, name)) }),
    }),
    roleListDropdown: mutation<{ data: RoleOption[] }, BranchYearScope & { branch?: Id; type?: 'access-list' }>(
      b,
      'roleListDropdown',
      { silent: 'asked', read: (reply) => ({ data: mapRows(reply?.data, ({ id, name }) => role(id, name)) ?? [] }) },
    ),

    getStudentsByBatches: mutation<{ data?: StudentOption[] }, BranchYearScope & { batches: Id[] }>(
      b,
      'getStudentsByBatches',
      { read: fullyNamed },
    ),
    getStudentsByMultiBatch: mutation<Options, BranchYearScope & { batches: Id[] }>(b, 'getStudentsByMultiBatch', {
      silent: 'asked',
      read: named,
    }),
    getAllStudentList: query<{ data?: StudentOption[] }, BranchYearScope>(b, 'getAllStudentList', {
      tail: ({ branch_id }) => [branch_id],
      // `activity_log` is set after the spread, so it is 1 whatever the scope holds, and callers
      // need not pass it.
      body: (scope) => ({ ...branchAndYear(scope), activity_log: 1 }),
      read: fullyNamed,
    }),
    getStudListByMultiBatch: mutation<
      ServerReply<Named[]>,
      BranchYearScope & { batch_id: { id: Id; name?: string }[] }
    >(b, 'getStudListByMultiBatch'),
    getStudentsByBatchId: mutation<
      ServerReply<{ id: Id; full_name: string; gr_number?: string | null }[]>,
      BranchYearScope & { id: Id; activity_log: 1 }
    >(b, 'getStudentsByBatchId', { tail: ({ id }) => [id], silent: 'asked' }),
    fetchStuListByBatch: query<BatchStudent[], { batchId?: Id; academicYear?: Id; branchId?: Id }>(
      b,
      'fetchStuListByBatch',
      { ...OLD_STAFF, method: 'POST', tags: ['StudentList'], read: batchStudents },
    ),

    getExamTypeList: mutation<NamedOption[] | undefined, BranchYearScope>(b, 'getExamTypeList', { read: namedRows }),
  }),
})

export default lookupsApi
/**
 * Hook names follow the endpoint keys: `filterBatchList` becomes `useLazyFilterBatchListQuery`,
 * although its helper receives 'batchList'. Turning a query into a mutation also changes the
 * hook's name, so this list and the components that use the hook must change with it. The queries
 * are exported in their lazy form, which fetches nothing until it is triggered.
 */
export const {
  useGetSectionListMutation,
  useGetSectionListByUserMutation,
  useLazyGetSectionsUserwiseQuery,
  useGetRolewiseSectionListMutation,
  useSectionListMutation,
  useLazyGetClassListQuery,
  useGetClassListByMultiSectionMutation,
  useGetClassesForReportMutation,
  useGetRolewiseClassListMutation,
  useGetFilterClassListMutation,
  useLazyFilterBatchListQuery,
  useGetBatchListByClassesMutation,
  useLazyGetAllBatchListQuery,
  useGetFilterBatchListMutation,
  useFetchBatchListByBranchMutation,
  useLazyGetBatchBySubjectsQuery,
  useGetSubjectListbyBatchMutation,
  useGetSubjectsByBatchesListMutation,
  useGetSubjectByBatchMutation,
  useGetSubjectListsMutation,
  useGetAcademicYearsNewMutation,
  useGetFilterAcademicYearListMutation,
  useAcademicYearListByMultipleBranchesMutation,
  useGetAcademicYearMutation,
  useLazyGetNewBranchListQuery,
  useFetchBranchListMutation,
  useLazyUserListQuery,
  useLazyGetFacultyLeaveListQuery,
  useGetEmployeeListForWebMutation,
  useLazyRoleListQuery,
  useRoleListDropdownMutation,
  useGetStudentsByBatchesMutation,
  useGetStudentsByMultiBatchMutation,
  useLazyGetAllStudentListQuery,
  useGetStudListByMultiBatchMutation,
  useGetStudentsByBatchIdMutation,
  useLazyFetchStuListByBatchQuery,
  useGetExamTypeListMutation,
} = lookupsApi
