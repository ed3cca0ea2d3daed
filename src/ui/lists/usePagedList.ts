import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { Call } from '@/api/call'
import type { DataTablesReply } from '@/api/paged'
import type { ServerReply } from '@/api/replies'

type Id = number | string
type Page<Row> = { rows: Row[]; total?: number }
type Place = { start: number; length: number }

const readTop = <Row>(reply: DataTablesReply<Row> | undefined): Page<Row> => ({
  rows: Array.isArray(reply?.data) ? reply.data : [],
  total: reply?.recordsFiltered ?? reply?.recordsTotal,
})

/** Under a good status too; it must not pass for the end of the list. */
const isRefusal = (reply?: ServerReply) => !reply?.data && (reply?.status === false || Number(reply?.code) === 403)

const READERS = {
  top: readTop,
  nested: (reply: any) => readTop<any>(reply?.data?.original),
}

export type PagedListRules<Row, Arg, Reply> = {
  call: Call<Arg, Reply>
  /** what is asked for, but for the place; nothing is asked while it is undefined */
  body: object | undefined
  /** where the reply holds its rows */
  read?: keyof typeof READERS | ((reply: Reply) => Page<Row>)
  /** how a page is asked for, where it isn't by `start` and `length` */
  page?: (place: Place) => object
  size?: number
  /** rows that the list doesn't show, though the school counts them */
  keep?: (row: Row) => boolean
  idOf?: (row: Row) => Id | undefined
  /** when it changes the first page is asked for again; the rows stay until it has come */
  reloadOn?: unknown
  /** the same, and the rows go at once */
  clearOn?: number
  /** the pause in typing, in ms, after which a changed `body.search` is asked for */
  wait?: number
}

export type Paged<Row> = {
  rows: Row[]
  status: 'loading' | 'ready' | 'failed'
  refreshing: boolean
  /** the school has no further rows */
  ended: boolean
  /** the newest good answer to what is asked now, for what stands beside its rows */
  reply?: unknown
  /** the next page, or the one that failed */
  more(): void
  reload(): void
}

type Progress = { start: number; ended: boolean; flight?: { abort(): void }; retry?: () => void }

type State<Row> = {
  key: string
  rows: Row[]
  status: Paged<Row>['status']
  refreshing: boolean
  ended?: boolean
  reply?: unknown
}

/**
 * A growing list. Its place moves on only when a page has arrived, so a failed page is asked again; answers to what was
 * asked before are dropped, and so are the rows of a former query. `more` and `reload` never change identity.
 */
export function usePagedList<Row, Arg, Reply>(rules: PagedListRules<Row, Arg, Reply>): Paged<Row> {
  const { body, reloadOn, clearOn, wait } = rules
  const key = JSON.stringify([body, clearOn])
  const [state, setState] = useState<State<Row>>({ key, rows: [], status: 'loading', refreshing: false })
  const latest = useRef({ rules, key })
  useLayoutEffect(() => {
    latest.current = { rules, key }
  })
  const at = useRef<Progress>({ start: 0, ended: false })

  const load = useCallback(function load(fresh: boolean) {
    const place = at.current
    const { rules, key } = latest.current
    const { call, body, size = 10, keep, page = (place: Place) => place } = rules
    const { read = 'top', idOf = (row: Row) => (row as { id?: Id }).id } = rules
    if (!body || (!fresh && (place.flight || place.ended))) return
    place.flight?.abort()
    const start = fresh ? 0 : place.start
    const flight = call[0]({ ...body, ...page({ start, length: size }) } as Arg)
    place.flight = flight
    place.retry = undefined
    setState((old) => {
      const same = old.key === key
      return {
        key,
        rows: same ? old.rows : [],
        reply: same ? old.reply : undefined,
        status: 'loading',
        refreshing: fresh && same && !!old.rows.length,
      }
    })

    void flight.then(({ data, error }) => {
      if (place.flight !== flight) return
      place.flight = undefined
      if (error || isRefusal(data as ServerReply)) {
        place.retry = () => load(fresh)
        return setState((old) => ({ ...old, status: 'failed', refreshing: false }))
      }

      const { rows, total = Infinity } = (typeof read === 'function' ? read : READERS[read])(data as any) as Page<Row>
      place.start = start + size
      const ended = (place.ended = !rows.length || place.start >= total)
      const shown = keep ? rows.filter(keep) : rows
      setState((old) => {
        const before = fresh ? [] : old.rows
        const known = new Set(before.map(idOf))
        const added = shown.filter((row) => idOf(row) === undefined || !known.has(idOf(row)))
        return { key, rows: [...before, ...added], reply: data, status: 'ready', refreshing: false, ended }
      })
      // a page without a row to show would never be scrolled past
      if (!shown.length && !ended) load(false)
    })
  }, [])

  const search = JSON.stringify((body as { search?: unknown } | undefined)?.search)
  const lastSearch = useRef(search)
  useEffect(() => {
    const place = at.current
    // until its first page has come a new query has no place to go on from
    place.ended = true
    const timer = wait && search !== lastSearch.current ? setTimeout(() => load(true), wait) : void load(true)
    lastSearch.current = search
    return () => {
      clearTimeout(timer)
      place.flight?.abort()
      place.flight = place.retry = undefined
    }
  }, [key, search, wait, reloadOn, load])

  const more = useCallback(() => (at.current.retry ? at.current.retry() : load(false)), [load])
  const reload = useCallback(() => load(true), [load])
  const isNow = state.key === key
  return {
    rows: isNow ? state.rows : [],
    status: isNow ? state.status : 'loading',
    refreshing: isNow && state.refreshing,
    ended: isNow && !!state.ended,
    reply: isNow ? state.reply : undefined,
    more,
    reload,
  }
}
