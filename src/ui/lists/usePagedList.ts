import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { abandon, hasFailed, reasonOf, type Request } from '@/api/call'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { byId, patched, type Change, type List } from './list'
import { PAGE_SIZE, readPage, requestFor, type PagingRules, type RowOf } from './paging'
import { useSearch } from './useSearch'

type Progress = {
  /** This is the offset of the next page. It is undefined before the first page has arrived and after the last. */
  next?: number
  request?: Request
  retry?: () => void
  sent: Set<string | undefined>
  /** The rows are from before a write, until a first page has arrived. */
  isOutdated?: boolean
}

/** `key` and `text` are the body and the search text that produced the rows. `starts` counts the first pages. */
type State<Row, Reply> = Pick<List<Row, Reply>, 'rows' | 'status' | 'reply' | 'reason' | 'refreshing' | 'ended'> & {
  key: string
  text: string
  starts: number
}

const blank = (key: string) => ({ key, text: '', starts: 0, rows: [], status: 'loading' as const, refreshing: false })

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
  const latest = useRef({ rules, text: wanted, key })
  useLayoutEffect(() => {
    latest.current = { rules, text: wanted, key }
  })

  const load = useCallback(function load(start: number) {
    const at = progress.current
    const { rules, text, key } = latest.current
    const { call, body, size = PAGE_SIZE, idOf = byId } = rules
    if (!body) return
    abandon(at.request)
    const sent = requestFor(rules, start, text)
    const request = call[0](sent)
    at.request = request
    at.retry = undefined
    at.sent.add((request as { requestId?: string }).requestId)
    setState((old) => ({
      ...old,
      status: 'loading',
      starts: old.starts + (start ? 0 : 1),
      refreshing: !start && old.text === text && old.rows.length > 0,
    }))

    void request.then((outcome) => {
      // A reply can arrive after a new body was drawn, but before the effect below has abandoned the request.
      if (at.request !== request || latest.current.key !== key) return
      at.request = undefined
      if (hasFailed(outcome, !(sent as { isSilent?: boolean }).isSilent)) {
        at.retry = () => load(start)
        const { isOutdated } = at
        return setState((old) => ({
          ...old,
          // The rows of the previous search are dropped too, so that they aren't mistaken for the result of this one.
          rows: isOutdated || old.text !== text ? [] : old.rows,
          reply: isOutdated ? undefined : old.reply,
          reason: reasonOf(outcome),
          status: 'failed',
          refreshing: false,
        }))
      }

      at.isOutdated = false
      const reply = outcome.data as Reply
      const { rows, count, total = Infinity } = readPage(rules, reply)
      const ended = !count || start + size >= total
      at.next = ended || (text && rules.search?.firstPageOnly) ? undefined : start + size
      setState((old) => {
        const before = start ? old.rows : []
        const known = new Set(before.map(idOf).filter(isSet))
        const added = rows.filter((row) => !known.has(idOf(row)))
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

  const reload = useCallback(() => {
    progress.current.isOutdated = true
    load(0)
  }, [load])

  // An invalidated cache tag refetches only the last page, but any page may have changed, so the list starts again.
  const requestId = (rules.call[1] as { requestId?: string } | undefined)?.requestId
  useEffect(() => {
    if (requestId && !progress.current.sent.has(requestId)) reload()
  }, [requestId, reload])

  const refresh = useCallback(() => load(0), [load])
  const more = useCallback(() => {
    const { retry, request, next } = progress.current
    if (retry) retry()
    else if (next && !request) load(next)
  }, [load])
  const patch = useCallback((id: Id, change: Change<Row>) => {
    const { idOf = byId } = latest.current.rules
    setState((old) => ({ ...old, rows: patched(old.rows, idOf, id, change) }))
  }, [])

  const { rows, reply, reason, refreshing, ended } = state
  return {
    ...{ rows, reply, reason, refreshing, ended, reload, refresh, more, patch },
    status: rules.body ? state.status : 'idle',
    idOf: rules.idOf ?? byId,
    search: rules.search && search,
    resultOf: `${key} ${state.text} ${state.starts}`,
  }
}
