/*
 * Defines the panel for each filter id of the filter page. Most are built by `listPanel` from a
 * hook that supplies rows, and `fetched` makes such a hook from an endpoint, a function that
 * builds the request and one that reads the reply. Requests are narrowed by the other filters as
 * they stood when the panel opened. The panels are created once at module level, so their identity
 * is stable and React keeps their state between renders.
 */
import type { ComponentType } from 'react'
import type { Call } from '@/api/call'
import {
  useGetExamTypeListMutation,
  useGetSectionListMutation,
  useGetStudListByMultiBatchMutation,
  useLazyFetchStuListByBatchQuery,
  useLazyFilterBatchListQuery,
  useLazyGetClassListQuery,
  useLazyGetFacultyLeaveListQuery,
} from '@/api/endpoints/lookups'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { INQUIRY_STATUS, RESOURCES_TYPE_FILTER } from '@/base/tables'
import { DateFilter } from './DateFilter'
import { listPanel, type Opening, type Rows } from './listPanel'
import type { FilterValue, PanelProps } from './values'

/** Builds a panel whose rows are requested from the server. */
const fetched = <Arg, Reply>(
  useCall: () => Call<Arg, Reply>,
  ask: (opening: Opening) => NoInfer<Arg>,
  read: (reply: Reply, opening: Opening) => Rows['rows'],
) =>
  function useRows(opening: Opening): Rows {
    // `ListPanel` keeps `opening` in state, so choices made while the panel is open don't alter
    // the request. `read` runs only once there is data.
    const load = useLoad(useCall(), ask(opening))
    return { rows: load.data && read(load.data, opening), load }
  }

/** Another filter's value as a request carries it: unchanged, and only when it is set. */
const sent = (value: FilterValue) => (value || undefined) as Id | undefined

/**
 * A chosen faculty member takes the place of the signed-in user. With none chosen, `sent` gives
 * undefined and `userId` is used.
 */
const classQuery = ({ scope, userId, filters }: Opening) => ({
  ...scope,
  user_id: sent(filters.faculty) ?? userId,
  section_id: sent(filters.section),
})

/**
 * This request carries the branch and the section but not the academic year, unlike those that
 * spread the whole `scope`.
 */
const FacultyFilter = listPanel({
  useRows: fetched(
    useLazyGetFacultyLeaveListQuery,
    ({ scope, filters }) => ({ branch_id: scope.branch_id, section_id: sent(filters.section) }),
    (reply) => reply.data,
  ),
  search: { placeholder: 'search_faculty', trim: true },
  isParent: true,
})

const ClassFilter = listPanel({
  useRows: fetched(useLazyGetClassListQuery, classQuery, (reply) => reply.data),
  search: { placeholder: 'search_class', trim: true },
  isParent: true,
})

/**
 * Sections are requested by `scope` alone, so no other filter narrows them.
 */
const SectionFilter = listPanel({
  useRows: fetched(
    useGetSectionListMutation,
    ({ scope }) => scope,
    (reply) => reply.data,
  ),
  search: { placeholder: 'search_section', trim: false },
  isParent: true,
})

/**
 * This request takes a single user. Wrapping and flattening handles both forms: faculty [3, 4]
 * gives 3, and faculty 4 gives 4.
 */
const BatchFilter = listPanel({
  useRows: fetched(
    useLazyFilterBatchListQuery,
    ({ scope, userId, filters }) => ({
      ...scope,
      user_id: [sent(filters.faculty) ?? userId].flat()[0],
      class_id: sent(filters.class),
      section_id: sent(filters.section),
    }),
    (reply) => reply.data,
  ),
  search: { placeholder: 'search_batch', trim: false },
  isParent: true,
})

/**
 * Subjects have no request of their own: they are read from the chosen class in the class list's
 * reply. The ids are compared strictly, so `filters.class` must be one id of the same type as the
 * reply's, or there are no rows.
 */
const SubjectFilter = listPanel({
  useRows: fetched(
    useLazyGetClassListQuery,
    (opening) => ({ ...classQuery(opening), batch_id: sent(opening.filters.batch) }),
    (reply, { filters }) => reply.data?.find(({ id }) => id === filters.class)?.subject_list,
  ),
  search: { placeholder: 'search_subject', trim: true, wait: 0 },
  isParent: true,
})

/**
 * Students come from one of two endpoints, depending on whether the batch filter holds a list or a
 * single id. React needs both hooks to run on every render, so the endpoint that isn't wanted gets
 * undefined as its argument and sends nothing.
 */
function useStudents({ scope, filters: { batch } }: Opening): Rows {
  // Batches [1, 2] become [{ id: 1 }, { id: 2 }]. An empty list is truthy too, so it also takes
  // the route for several.
  const batch_id = Array.isArray(batch) ? (batch as Id[]).map((id) => ({ id })) : undefined
  const ofOne = { batchId: sent(batch), academicYear: scope.academic_year_id, branchId: scope.branch_id }
  const several = useLoad(useGetStudListByMultiBatchMutation(), batch_id && { batch_id, ...scope })
  const one = useLoad(useLazyFetchStuListByBatchQuery(), batch_id ? undefined : ofOne)
  // The two replies differ in shape: the one for several batches wraps its rows beside a `status`,
  // and the other is the rows themselves. `load` must follow the same choice, so that the list
  // shows the state of the request that was sent.
  return { rows: several.data?.status ? several.data.data : one.data, load: batch_id ? several : one }
}

const StudentFilter = listPanel({
  useRows: useStudents,
  search: { placeholder: 'search_student', trim: false },
  isParent: true,
})

/**
 * The stored value is the whole row, so `onSelect` receives an object with the exam's id and name.
 * Choosing an exam removes no other filter, because `isParent` isn't set.
 */
const ExamFilter = listPanel({
  useRows: fetched(
    useGetExamTypeListMutation,
    ({ scope }) => scope,
    (rows) => rows,
  ),
  search: { placeholder: 'Search Exam', trim: false },
  storesRow: true,
})

/**
 * These rows are constants, so there is no `load` and no search box.
 */
const StatusFilter = listPanel({ useRows: () => ({ rows: INQUIRY_STATUS }) })
const TypeFilter = listPanel({ useRows: () => ({ rows: RESOURCES_TYPE_FILTER }) })
/**
 * The rows are the tab's own `data`, as it was when the panel opened.
 */
const CustomListFilter = listPanel({ useRows: ({ data }) => ({ rows: data }) })

/** The panels are keyed by filter id. */
export const PANELS: Record<string, ComponentType<PanelProps>> = {
  faculty: FacultyFilter,
  class: ClassFilter,
  section: SectionFilter,
  batch: BatchFilter,
  subject: SubjectFilter,
  student: StudentFilter,
  examName: ExamFilter,
  inquiryStatus: StatusFilter,
  attachmentType: TypeFilter,
  customFilter: CustomListFilter,
  date: DateFilter,
}
