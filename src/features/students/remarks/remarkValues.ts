/*
 * Turns a remark from the server into form values, and form values into the body that is sent.
 */
import type { RemarkRecord, RemarkSubmission } from '@/api/endpoints/students'
import type { BranchYearScope, Option } from '@/api/replies'
import { readDate, wire, type DateValue } from '@/base/dates'
import type { Id } from '@/base/people'
import { CUSTOM, lookOf } from './remarkTypes'

export type Values = {
  remarkDate: DateValue
  students: Option[]
  remarkType?: number
  remarkTitle: Id | null
  remark: string
}

/** The staff's list gives a remark's time in UTC, mostly without saying so. */
export function givenAt({ created_at }: Pick<RemarkRecord, 'created_at'>) {
  // A value without a colon has no time of day, so no zone is added to it.
  if (!created_at?.includes(':')) return readDate(created_at)
  // '2024-03-05 19:00:00' gets a Z, while a time that ends in +05:30 stays as it is.
  return readDate(/(Z|[+-]\d\d:?\d\d)$/i.test(created_at) ? created_at : `${created_at}Z`)
}

export const toValues = (item?: RemarkRecord): Values => ({
  remarkDate: wire(item ? givenAt(item) : new Date()),
  students: [],
  remarkType: item && lookOf(item.remark?.remark_type).type,
  remarkTitle: item?.remark_id ?? null,
  remark: item?.comment ?? '',
})

/**
 * Text and title exclude each other, so what was entered before a switch of type is not sent. The
 * type must be chosen by now, as Number(undefined) is NaN.
 */
export const toBody = (values: Values, place: BranchYearScope): RemarkSubmission => ({
  academic_year_id: place.academic_year_id,
  student_id: values.students.map(({ value }) => value),
  created_at: wire(values.remarkDate),
  updated_at: wire(values.remarkDate),
  remark: values.remarkType === CUSTOM ? values.remark : null,
  remark_type: Number(values.remarkType),
  remark_id: values.remarkType === CUSTOM ? null : values.remarkTitle,
  remark_type_for: 1,
  branch_id: place.branch_id,
})
