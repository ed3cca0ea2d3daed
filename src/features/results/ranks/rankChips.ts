/*
 * Defines the filter chips for the ranks, one set for staff and one for students. Both sets share
 * the builders for exam types and exam names, and differ in where the class and batches come from:
 * staff choose them in chips, while students have them fixed by the caller. Each loader builds its
 * request from the choices made so far, so a chip lists in `clears` the later chips that depend on
 * it.
 */
import examsApi from '@/api/endpoints/exams'
import resultsApi from '@/api/endpoints/results'
import { options, type Named } from '@/api/replies'
import type { Id } from '@/base/people'
import type { Maybe } from '@/base/present'
import { EXAM_MARK_STATUS, STUDENT_RANK } from '@/base/tables'
import { EXAM_TYPE, PERIOD, STATUS } from '@/ui/filters/commonChips'
import type { FilterRule } from '@/ui/filters/useFilters'
import { BATCH, CLASS, lookups, SECTION } from '@/ui/selection/levels'
import { optionsFrom, type Chosen } from '@/ui/selection/useOptions'
import { batchesWithStudents } from '../chips'
import type { RankTab } from './rankQuery'

/**
 * `fields` are added to the request: students pass `isSilent`, staff pass nothing.
 */
const examTypeChip = (fields: { isSilent?: true }): FilterRule => ({
  ...EXAM_TYPE,
  many: true,
  clears: ['examName'],
  atOpening: 'load',
  load: optionsFrom(
    examsApi.endpoints.getExamTypes,
    ({ place }) => ({ ...place, ...fields }),
    (reply) => options<Named>(reply.data),
  ),
})

/** `audience` gives the class and batches whose exams are offered, or nothing until those are chosen. */
const examNameChip = (audience: (chosen: Chosen) => Maybe<{ class_id?: Id; batch_id: Id[] }>): FilterRule => ({
  id: 'examName',
  name: 'exam_name',
  title: 'select_exam_name',
  search: 'search_exam_name',
  many: true,
  load: optionsFrom(
    resultsApi.endpoints.getExamNameList,
    (chosen) => {
      // `audience` may return false or undefined, and either one turns the whole request into
      // undefined.
      const whose = audience(chosen)
      const exam_type_id = chosen.ids('examType')
      return whose ? { ...chosen.place, ...whose, exam_type_id, activity_log: 1 as const, isSilent: true } : undefined
    },
    (reply) => reply.data?.map(({ id, exam_name }) => ({ value: id, label: exam_name })),
  ),
})

const classesOfSection = optionsFrom(
  lookups.getClassList,
  ({ place, userId, id }) => ({ ...place, user_id: userId, section_id: id('section'), isSilent: true }),
  (reply) => reply.data,
)

/**
 * The values staff begin with: the mark status labelled 'both' and the first rank option.
 */
export const STAFF_START = {
  status: EXAM_MARK_STATUS.find(({ label }) => label === 'both'),
  studentRank: STUDENT_RANK[0],
}

/**
 * The batch chip exists only for the batch tab; on the class tab its place holds `false`. Exam
 * names are offered once a class or an exam type is chosen, so `class_id` can still be undefined
 * in that request.
 */
export const staffChips = (tab: RankTab): Maybe<FilterRule>[] => [
  { ...SECTION, showAsterisk: true, atOpening: 'load', clears: ['class', 'batch', 'examType', 'examName'] },
  {
    ...CLASS,
    showAsterisk: true,
    needs: ['section', 'please_select_section'],
    clears: ['batch', 'examType', 'examName'],
    load: classesOfSection,
  },
  tab === 'batch' && { ...BATCH, showAsterisk: true, many: true, load: batchesWithStudents },
  examTypeChip({}),
  examNameChip(({ id, ids }) => !!(id('class') ?? id('examType')) && { class_id: id('class'), batch_id: ids('batch') }),
  { ...STATUS, items: EXAM_MARK_STATUS },
  { id: 'studentRank', name: 'student_rank', items: STUDENT_RANK },
  PERIOD,
]

/**
 * Students must choose an exam type before exam names load, since their class is known from the
 * start. Their batch ids go into that request on both tabs, although the rank query sends them
 * only for 'batch'.
 */
export const studentChips = (class_id: Id | undefined, batch_id: Id[]): FilterRule[] => [
  examTypeChip({ isSilent: true }),
  examNameChip(({ id }) => !!class_id && !!id('examType') && { class_id, batch_id }),
  PERIOD,
]
