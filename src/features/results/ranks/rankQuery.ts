/*
 * Turns the chosen filters into the body of a rank request, with one builder for staff and one for
 * students. Both add the shared exam fields through examsOf, and both return undefined when a
 * required value is missing, which useRanks shows as an empty list.
 */
import type { RankListQuery, RankListRow } from '@/api/endpoints/results'
import type { Option } from '@/api/replies'
import type { DateRange } from '@/base/dates'
import { num } from '@/base/format'
import type { StudentUser } from '@/base/people'
import { idsOf } from '@/ui/selection/useOptions'

export type RankTab = RankListQuery['type']
export type RankFilters = Partial<Record<'section' | 'class' | 'status' | 'studentRank', Option>> &
  Partial<Record<'batch' | 'examType' | 'examName', Option[]>> & { date?: DateRange }

/**
 * The `studentRank` option that sets `exam_order_by` to true; with another option, or none, it is
 * false.
 */
const RANK_WISE = 1

const examsOf = (type: RankTab, { examType, examName, date }: RankFilters) => ({
  exam_type_id: idsOf(examType),
  exam_id: idsOf(examName),
  date: date ?? null,
  type,
  activity_log: 1 as const,
})

/** Builds the request for the list and both files. It is undefined until the required filters are set. */
export function staffRankQuery(tab: RankTab, filters: RankFilters): RankListQuery | undefined {
  // An empty batch array counts as missing, but only on the batch tab. The class tab accepts it
  // and sends `batch_id` as an empty list.
  if (!filters.section || !filters.class || (tab === 'batch' && !filters.batch?.length)) return undefined
  return {
    section_id: filters.section.value,
    class_id: filters.class.value,
    batch_id: idsOf(filters.batch),
    exam_order_by: filters.studentRank?.value === RANK_WISE,
    student_status: filters.status?.value ?? '2',
    ...examsOf(tab, filters),
  }
}

type Student = Pick<StudentUser, 'class_id' | 'batchIds'> | null | undefined

/**
 * Batches without an id are dropped: ids 5, undefined and 8 give [5, 8]. A missing student gives
 * an empty list.
 */
export const batchIdsOf = (student: Student) => student?.batchIds?.flatMap(({ id }) => id ?? []) ?? []

/**
 * Unlike staff, a student has no say in the order or status, which are fixed here; only the exam
 * filters and the date are read.
 */
export function studentRankQuery(student: Student, tab: RankTab, filters: RankFilters): RankListQuery | undefined {
  const class_id = student?.class_id?.[0]
  if (!class_id) return undefined
  const batch_id = tab === 'batch' ? batchIdsOf(student) : []
  return { section_id: null, class_id, batch_id, exam_order_by: true, student_status: 2, ...examsOf(tab, filters) }
}

/** A student without a rank has null or "", which read as 0. */
export const isTopTen = ({ rank }: RankListRow) => num(rank) >= 1 && num(rank) <= 10
