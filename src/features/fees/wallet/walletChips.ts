/*
 * Defines the filters of the wallet list and turns their chosen values into a request body. The
 * type of those values is derived from the level and chip definitions, so a changed definition
 * shows up as a type error in `walletQuery`.
 */
import { columnsOf } from '@/api/paged'
import { WALLET_STATUS } from '@/base/tables'
import { STATUS } from '@/ui/filters/commonChips'
import type { FilterRule, ValuesOf } from '@/ui/filters/useFilters'
import { BATCH, CLASS, lookups, SECTION, STUDENTS } from '@/ui/selection/levels'
import { optionsFrom } from '@/ui/selection/useOptions'

/**
 * The lookup wants batches as id and name, while the pickers hold value and label, so the pairs
 * are renamed on the way out and back again on the way in.
 */
const studentsOfBatches = optionsFrom(
  lookups.getStudListByMultiBatch,
  ({ place, rows }) => ({ ...place, batch_id: rows('batch').map(({ value, label }) => ({ id: value, name: label })) }),
  (reply) => reply.data?.map(({ id, name }) => ({ value: id, label: name })),
)

export const WALLET_LEVELS = [
  SECTION,
  CLASS,
  // Without a class, the batches of all classes are offered.
  { ...BATCH, many: true, needs: undefined },
  { ...STUDENTS, title: 'select_student', load: studentsOfBatches },
] as const

export const STATUS_CHIP = { ...STATUS, items: WALLET_STATUS } as const satisfies FilterRule

type Values = ValuesOf<(typeof WALLET_LEVELS)[number] | typeof STATUS_CHIP>

/**
 * An unset filter is sent as null, except for students, where it is an empty list. Batches go out
 * as objects with an id, students as bare values.
 */
export const walletQuery = (values: Values) => ({
  section_id: values.section?.value ?? null,
  class_id: values.class?.value ?? null,
  batch_id: values.batch?.map(({ value }) => ({ id: value })) ?? null,
  student_id: values.students?.map(({ value }) => value) ?? [],
  status: values.status?.id ?? null,
  columns: columnsOf(['student_name', 'class_name', 'credited_amount', 'debited_amount', 'amount']),
})
