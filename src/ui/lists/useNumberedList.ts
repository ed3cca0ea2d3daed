import { useState } from 'react'
import { useLoadedList, type List } from './list'
import { PAGE_SIZE, readPage, requestFor, type PagingRules, type RowOf } from './paging'
import { useSearch } from './useSearch'

/** The list shows one page at a time, above a pager. A new body or search returns to the first page. */
export function useNumberedList<Arg, Reply, Row = RowOf<Reply>>(rules: PagingRules<Arg, Reply, Row>): List<Row, Reply> {
  const { call, body, size = PAGE_SIZE, idOf, clearOn } = rules
  const { wanted, ...search } = useSearch(rules.search)
  const key = JSON.stringify([body, wanted, clearOn])
  // The total outlives its reply, so that the pager stays while another page loads or fails.
  const [held, setHeld] = useState({ key, start: 0, total: 0 })
  if (held.key !== key) setHeld({ key, start: 0, total: 0 })
  const { start, total } = held

  const read = (reply: Reply) => readPage(rules, reply).rows
  const list = useLoadedList(call, body && requestFor(rules, start, wanted), { read, idOf, clearOn })
  const setStart = (start: number) => setHeld((held) => ({ ...held, start }))

  if (held.key === key && list.status === 'ready' && list.reply) {
    const { count, total: told = start + count } = readPage(rules, list.reply)
    // The total may count rows that no page holds, so an empty page always goes at least one page back.
    const lastStart = Math.max(0, Math.min(start - size, (Math.ceil(told / size) - 1) * size))
    if (!count && start > 0) setHeld({ key, start: lastStart, total: told })
    else if (total !== (count && told)) setHeld({ key, start, total: count && told })
  }

  return {
    ...list,
    search: rules.search && search,
    pager: total ? { totRecords: total, recordsPerPage: size, start, setStart } : undefined,
    resultOf: `${key} ${start}`,
  }
}
