import examsApi from '@/api/endpoints/exams'
import { options, type Named } from '@/api/replies'
import type { FilterRule } from '@/ui/filters/useFilters'
import { optionsFrom } from '@/ui/selection/useOptions'

export const EXAM_TYPE = {
  id: 'examType',
  name: 'exam.exam_type',
  title: 'exam.select_exam_type',
  search: 'exam.search_exam_type',
  load: optionsFrom(
    examsApi.endpoints.getExamTypes,
    ({ place }) => place,
    (reply) => options<Named>(reply.data),
  ),
} as const satisfies FilterRule

export const BATCH_CHIP = { id: 'batch', name: 'batch', title: 'select_batch' } as const satisfies FilterRule
export const SUBJECT_CHIP = { id: 'subject', name: 'subject', title: 'select_subject' } as const satisfies FilterRule
