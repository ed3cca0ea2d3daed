/*
 * Defines the batch and subject filter rules, checked against `FilterRule` while their ids stay
 * literal types.
 */
import type { FilterRule } from '@/ui/filters/useFilters'

export const BATCH_CHIP = { id: 'batch', name: 'batch', title: 'select_batch' } as const satisfies FilterRule
export const SUBJECT_CHIP = { id: 'subject', name: 'subject', title: 'select_subject' } as const satisfies FilterRule
