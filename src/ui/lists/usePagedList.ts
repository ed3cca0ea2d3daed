import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { abandon, hasFailed, isRefusal, type Request } from '@/api/call'
import type { Id } from '@/base/people'
import { byId, patched, type Change, type List } from './list'
import { PAGE_SIZE, readPage, requestFor, type PagingRules, type RowOf } from './paging'
import { useSearch } from './useSearch'

/** `next` is the offset of the next page. It is undefined before the first page has arrived and after the last. */
type Progress = { next?: number; request?: Request; retry?: () => void; sent: Set<string | undefined> }

/** `key` and `text` are the body and the search text that produced the rows. */
type State<Row, Reply> = Pick<List<Row, Reply>, 'rows' | 'status' | 'reply' | 'refreshing' | 'ended'> & {
  key: string
  text: string
}

const blank = (key: string) => ({ key, text: '', rows: [], status: 'loading' as const, refreshing: false })

/**
 * The list grows as it is scrolled. A failed page is requested again, and late replies are dropped.
 * A new body clears the rows at once, whereas a search or reload keeps them until its reply arrives.
 */
export function usePagedList<Arg, Reply, Row = RowOf<Reply>>(rules: PagingRules<Arg, Reply, Row>): List<Row, Reply> {
  const { wanted, ...search } = useSearch(rules.search)
  const key = JSON.stringify([rules.body, rules.clearOn])
  const [state, setState] = useState<State<Row, Reply>>(blank(key))
  if (state.key !== key) setState(blank(key))
  const progress = useRef<Progress>({ sent: new Set() })
  const latest = useRef({ rules, text: wanted })
  useLayoutEffect(() => {
    latest.current = { rules, text: wanted }
  })

  const load = useCallback(function load(start: number) {
    const at = progress.current
    const { rules, text } = latest.current
    const { call, body, size = PAGE_SIZE, idOf = byId, denied } = rules
    if (!body) return
    abandon(at.request)
    const request = call[0](requestFor(rules, start, text))
    at.request = request
    at.retry = undefined
    at.sent.add((request as { requestId?: string }).requestId)
    setState((old) => ({ ...old, status: 'loading', refreshing: !start && old.text === text && old.rows.length > 0 }))

    void request.then((outcome) => {
      if (at.request !== request) return
      at.request = undefined
      if (hasFailed(outcome, denied) || isRefusal(outcome.data)) {
        at.retry = () => load(start)
        // The rows of the previous search are dropped, so that they aren't mistaken for the result of this one.
        return setState((old) => ({
          ...old,
          rows: old.text === text ? old.rows : [],
          status: 'failed',
          refreshing: false,
        }))
      }

      const reply = outcome.data as Reply
      const { rows, count, total = Infinity } = readPage(rules, reply)
      const ended = !count || start + size >= total
      at.next = ended || (text && rules.search?.firstPageOnly) ? undefined : start + size
      setState((old) => {
        const before = start ? old.rows : []
        const known = new Set(before.map(idOf))
        const added = rows.filter((row) => idOf(row) === undefined || !known.has(idOf(row)))
        return { ...old, text, rows: [...before, ...added], reply, status: 'ready', refreshing: false, ended }
      })
      // A page with no row to show can't be scrolled to its end, so the next one is requested at once.
      if (!rows.length && at.next) load(at.next)
    })
  }, [])

  useEffect(() => {
    const at = progress.current
    load(0)
    return () => {
      abandon(at.request)
      at.next = at.request = at.retry = undefined
    }
  }, [key, wanted, load])

  // An invalidated cache tag refetches only the last page, but any page may have changed, so the list starts again.
  const requestId = (rules.call[1] as { requestId?: string } | undefined)?.requestId
  useEffect(() => {
    if (requestId && !progress.current.sent.has(requestId)) load(0)
  }, [requestId, load])

  const reload = useCallback(() => load(0), [load])
  const more = useCallback(() => {
    const { retry, request, next } = progress.current
    if (retry) retry()
    else if (next && !request) load(next)
  }, [load])
  const patch = useCallback((id: Id, change: Change<Row>) => {
    const { idOf = byId } = latest.current.rules
    setState((old) => ({ ...old, rows: patched(old.rows, idOf, id, change) }))
  }, [])

  const { rows, reply, refreshing, ended } = state
  return {
    ...{ rows, reply, refreshing, ended, reload, more, patch },
    status: rules.body ? state.status : 'idle',
    idOf: rules.idOf ?? byId,
    search: rules.search && search,
    resultOf: `${key} ${state.text}`,
  }
}
