import lookupsApi from '@/api/endpoints/lookups'
import { sameId } from '@/base/format'
import type { Level } from './useAudience'
import { optionsFrom } from './useOptions'

/** A screen that replaces a level's `load` takes its endpoint from here. */
export const lookups = lookupsApi.endpoints

export const ACADEMIC_YEAR = {
  id: 'academicYear',
  name: 'academic_year',
  title: 'select_year',
  search: 'search_year',
  load: optionsFrom(
    lookups.getAcademicYearsNew,
    ({ place }) => ({ ...place, current_branch_id: [place.branch_id] }),
    (rows) => rows,
  ),
} as const satisfies Level

export const SECTION = {
  id: 'section',
  name: 'all_sections',
  placeholder: 'section',
  title: 'select_section',
  search: 'search_section',
  load: optionsFrom(
    lookups.getSectionList,
    ({ place }) => place,
    (reply) => reply.data,
  ),
} as const satisfies Level

/** This level lists the classes of the chosen section, or all classes without one. */
export const CLASS = {
  id: 'class',
  name: 'class',
  title: 'select_class',
  search: 'search_class',
  load: optionsFrom(
    lookups.getClassList,
    ({ place, userId, id }) => ({ ...place, user_id: userId, section_id: id('section') }),
    (reply) => reply.data,
  ),
} as const satisfies Level

/** The class list holds the subjects too, so this is the request of a class picker without sections. */
export const subjectsOfClass = optionsFrom(
  lookups.getClassList,
  ({ place, userId }) => ({ ...place, user_id: userId }),
  (reply, { id }) => reply.data?.find((row) => sameId(row.id, id('class')))?.subject_list,
)

/** This level lists the batches of one class. Below a choice of many classes, load it with `batchesOfClasses`. */
export const BATCH = {
  id: 'batch',
  name: 'batch',
  title: 'select_batch',
  search: 'search_batch',
  after: ['class', 'class'],
  needs: ['class', 'validations.pls_select_class'],
  load: optionsFrom(
    lookups.filterBatchList,
    ({ place, userId, id }) => ({ ...place, user_id: userId, class_id: id('class') }),
    (reply) => reply.data,
  ),
} as const satisfies Level

export const batchesOfClasses = optionsFrom(
  lookups.getBatchListByClasses,
  ({ place, ids }) => ({ ...place, branchId: place.branch_id, classes: ids('class') }),
  (reply) => reply.data,
)

/** This level lists the subjects of one batch. */
export const SUBJECT = {
  id: 'subject',
  name: 'subject',
  title: 'select_subject',
  search: 'search_subject',
  after: ['batch', 'batch'],
  needs: ['batch', 'validations.pls_select_batch'],
  // Subjects and students both depend on the batch, so neither clears the other.
  clears: [],
  load: optionsFrom(
    lookups.getClassList,
    ({ place, userId, id }) => ({ ...place, user_id: userId, batch_id: id('batch') }),
    (reply, { id }) => reply.data?.find((row) => sameId(row.id, id('class')))?.subject_list,
  ),
} as const satisfies Level

export const STUDENTS = {
  id: 'students',
  name: 'students',
  title: 'select_students',
  search: 'search_student',
  many: true,
  after: ['batch', 'batch'],
  needs: ['batch', 'validations.pls_select_batch'],
  clears: [],
  load: optionsFrom(
    lookups.getStudentsByBatches,
    ({ place, ids }) => ({ ...place, batches: ids('batch') }),
    (reply) => reply.data,
  ),
} as const satisfies Level

export const ROLE = {
  id: 'role',
  name: 'role',
  title: 'select_role',
  many: true,
  load: optionsFrom(
    lookups.roleListDropdown,
    ({ place }) => place,
    (reply) => reply.data,
  ),
} as const satisfies Level

/** This level lists the employees in the chosen roles. A form without roles takes `{ ...STAFF, after: undefined }`. */
export const STAFF = {
  id: 'faculty',
  name: 'faculty',
  title: 'select_faculty',
  search: 'search_faculty',
  many: true,
  after: ['role', 'role'],
  load: optionsFrom(
    lookups.userList,
    ({ place, ids }) => ({ branchId: place.branch_id, role_id: ids('role').length ? ids('role') : undefined }),
    (rows) => rows.map((row) => ({ ...row, value: row.id, label: row.name })),
  ),
} as const satisfies Level
