import { useReducer } from 'react'
import type { Call } from '@/api/call'
import type { DataTablesReply, NestedReply } from '@/api/paged'
import type { DateRange } from '@/base/dates'
import { useScope } from '@/session/scope'
import { usePagedList } from '@/ui/lists/usePagedList'
import type { SectionProps } from '../HomePage'
import { daysOf, listOf } from '../lines'

type Total = 'recordsTotal' | 'recordsFiltered'

/** A reply without a total is the last page. */
export const atTop = <Row>(reply: DataTablesReply<Row> | undefined, total: Total = 'recordsFiltered') => ({
  rows: listOf(reply?.data),
  total: reply?.[total] ?? 0,
})

export const nested = <Row>(reply: NestedReply<Row> | undefined, total: Total) => atTop(reply?.data?.original, total)

export function periodQuery(period: DateRange) {
  const [start_date, end_date] = daysOf(period)
  return { start_date, end_date }
}

type Rules<Row, Arg, Reply> = SectionProps & {
  call: Call<Arg, Reply>
  read: (reply: Reply) => { rows: Row[]; total: number }
  /** These fields are sent beside the branch, year and page. With null nothing is requested, and there are no rows. */
  query?: object | null
}

/** Loads the rows of one section, without the loader or an error toast. */
export function useSectionList<Row, Arg, Reply>({ call, read, query = {}, refreshCount }: Rules<Row, Arg, Reply>) {
  const { branch_id, academic_year_id } = useScope()
  const body = query ? { isSilent: true, branch_id, academic_year_id, ...query } : undefined
  return usePagedList({ call: call as Call<object, Reply>, read, body, clearOn: refreshCount })
}

/**
 * Holds a section's choice and counts the choices made.
 * Adding that count to `refreshCount` reloads the rows even when the same choice is made again.
 */
export function useChoice<Choice>() {
  const [{ choice, choices }, choose] = useReducer(
    (former: { choice?: Choice; choices: number }, choice: Choice) => ({ choice, choices: former.choices + 1 }),
    { choices: 0 },
  )
  return [choice, choose, choices] as const
}
