/*
 * Defines ready-made filter rules for a list's chips: a period, a status without items, and an
 * exam type whose options come from the server.
 */
import examsApi from '@/api/endpoints/exams'
import { options, type Named } from '@/api/replies'
import { optionsFrom } from '../selection/useOptions'
import type { FilterRule } from './useFilters'

export const PERIOD = { id: 'date', name: 'date', date: 'period' } as const satisfies FilterRule

/** A list adds its own `items`. */
export const STATUS = { id: 'status', name: 'status', title: 'fee.select_status' } as const satisfies FilterRule

/**
 * `as const satisfies` checks the rule's shape but keeps its literal types, such as the id
 * "examType".
 */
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
