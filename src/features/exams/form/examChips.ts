/*
 * Builds the filter rules for the section, class, batch and exam type of an exam form. Each loader
 * turns the choices made so far into a query and picks the options out of the reply, so the order
 * of the rules follows what each list depends on.
 */
import { EXAM_TYPE } from '@/ui/filters/commonChips'
import type { FilterRule } from '@/ui/filters/useFilters'
import { BATCH, CLASS, lookups, SECTION } from '@/ui/selection/levels'
import { optionsFrom, type Chosen } from '@/ui/selection/useOptions'
import type { Id } from '@/base/people'

export const batchQuery = (place: Chosen['place'], classes: Id[]) =>
  ({ ...place, branchId: place.branch_id, classes, hasStudents: true }) as const

/**
 * The exam's lists all load with the silent flag except the batches, which use the query below.
 */
const silently = ({ place }: Chosen) => ({ ...place, isSilent: true })
const sections = optionsFrom(lookups.getSectionList, silently, (reply) => reply.data)
const examTypes = optionsFrom(lookups.getExamTypeList, silently, (rows) => rows)
const classes = optionsFrom(
  lookups.getClassList,
  (chosen) => ({ ...silently(chosen), user_id: chosen.userId, section_id: chosen.id('section') }),
  (reply) => reply.data,
)
const batches = optionsFrom(
  lookups.getBatchListByClasses,
  ({ place, ids }) => batchQuery(place, ids('class')),
  (reply) => reply.data,
)

/** An existing exam's section and class can't be changed. */
export function examChips(isEdit: boolean) {
  // Only the section and class take these settings: a new exam loads them at opening, an edit
  // locks them. The batch stays open to change in both cases.
  const ofNewExam = isEdit ? { isDisable: true } : { atOpening: 'load' as const }
  const rules = [
    { ...SECTION, ...ofNewExam, load: sections, clears: ['class', 'batch'] },
    { ...CLASS, ...ofNewExam, load: classes, clears: ['batch'] },
    { ...BATCH, many: true, load: batches },
    { ...EXAM_TYPE, atOpening: 'load', load: examTypes },
  ] as const
  return rules satisfies readonly FilterRule[]
}
