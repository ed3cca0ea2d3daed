import { useCallback, useReducer, useState } from 'react'
import type { Call } from '@/api/call'
import type { DataTablesReply, NestedReply } from '@/api/paged'
import { useScope } from '@/app/session/scope'
import { usePagedList, type PagedListRules } from '@/ui/lists/usePagedList'

export const PAGE_SIZE = 10

/** `refreshCount` grows each time the dashboard wants its sections loaded anew. */
export type SectionProps = { refreshCount: number }

type Total = 'recordsTotal' | 'recordsFiltered'

/** An answer that tells no total is the last page. */
export const atTop = <Row>(reply: DataTablesReply<Row> | undefined, total: Total = 'recordsFiltered') => ({
  rows: Array.isArray(reply?.data) ? reply.data : [],
  total: reply?.[total] ?? 0,
})

export const nested = <Row>(reply: NestedReply<Row> | undefined, total: Total) => atTop(reply?.data?.original, total)

type Rules<Row, Arg, Reply> = SectionProps & {
  call: Call<Arg, Reply>
  read: Extract<PagedListRules<Row, Arg, Reply>['read'], (reply: Reply) => unknown>
  /** what is asked for beside branch, year and page; when it changes the rows stay until the answer */
  query?: object
}

/** The rows of one section, asked for without loader or toast. */
export function useSectionList<Row, Arg, Reply>({ call, read, query, refreshCount }: Rules<Row, Arg, Reply>) {
  const { branch_id, academic_year_id } = useScope()
  const [restarts, restart] = useReducer((count: number) => count + 1, 0)
  const turn = refreshCount + restarts
  const [clearedAt, setClearedAt] = useState<number>()
  const list = usePagedList({
    call,
    read,
    body: clearedAt === turn ? undefined : { isSilent: true, branch_id, academic_year_id },
    page: (place) => ({ ...query, ...place }),
    reloadOn: JSON.stringify(query),
    clearOn: turn,
  })
  return {
    ...list,
    /** empties the rows and asks for the first page */
    restart,
    /** empties the rows until the next restart or refresh */
    clear: useCallback(() => setClearedAt(turn), [turn]),
  }
}
