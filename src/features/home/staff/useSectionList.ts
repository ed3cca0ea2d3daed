import { useReducer } from 'react'
import type { Call } from '@/api/call'
import type { DataTablesReply, NestedReply } from '@/api/paged'
import type { DateRange } from '@/base/dates'
import { useScope } from '@/session/scope'
import { usePagedList } from '@/ui/lists/usePagedList'
import type { SectionProps } from '../HomePage'
import { daysOf, listOf } from '../lines'

type Total = 'recordsTotal' | 'recordsFiltered'

/** An answer that tells no total is the last page. */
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
  /** what is asked for beside branch, year and page; with null there are no rows, and nothing is asked */
  query?: object | null
}

/** The rows of one section, asked for without loader or toast. */
export function useSectionList<Row, Arg, Reply>({ call, read, query = {}, refreshCount }: Rules<Row, Arg, Reply>) {
  const { branch_id, academic_year_id } = useScope()
  const body = query ? { isSilent: true, branch_id, academic_year_id, ...query } : undefined
  return usePagedList({ call: call as Call<object, Reply>, read, body, clearOn: refreshCount })
}

/** What was chosen in a section, and how often: added to `refreshCount`, that has the same choice loaded anew too. */
export function useChoice<Choice>() {
  const [{ choice, choices }, choose] = useReducer(
    (former: { choice?: Choice; choices: number }, choice: Choice) => ({ choice, choices: former.choices + 1 }),
    { choices: 0 },
  )
  return [choice, choose, choices] as const
}
