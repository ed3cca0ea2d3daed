import { useState } from 'react'
import type { Call } from '@/api/call'
import { useLoad, type LoadRules, type Reload, type ReloadFields } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { useHandlers } from '../hooks/useHandlers'
import { useKept } from '../hooks/useKept'
import type { Search } from './useSearch'

export type IdOf<Row> = (row: Row) => Id | undefined
export type Change<Row> = Partial<Row> | ((row: Row) => Partial<Row>)

/** The three list hooks return this for `PagedList` to draw. Its functions keep their identity. */
export type List<Row, Reply = unknown> = {
  rows: Row[]
  /** A list is idle while it has no body to send. */
  status: 'idle' | 'loading' | 'ready' | 'failed'
  /** This is the newest successful reply, for totals that are shown beside the rows. */
  reply?: Reply
  /** This is the school's own message when it has refused the rows. */
  reason?: string
  /** Loads the rows again after a write. If that fails the old ones go, because they are outdated. */
  reload: () => void
  /** Loads the rows again although nothing was written, as a pull does. If that fails the old ones stay. */
  refresh: () => void
  /** Repeats the failed request, or else requests the next page of a growing list. */
  more: () => void
  /** Changes one row on the phone, until the next reload. */
  patch(id: Id, change: Change<Row>): void
  idOf(row: Row): Id | undefined
  search?: Search
  /** The rows on the screen are being loaded again. */
  refreshing: boolean
  /** This is true once a growing list has loaded its last row. */
  ended?: boolean
  pager?: { totRecords: number; recordsPerPage: number; start: number; setStart: (start: number) => void }
  /** This identifies the request behind the rows. The list scrolls to its top when it changes. */
  resultOf?: string
}

export const byId = (row: unknown) => (row as { id?: Id }).id

/** FlashList draws only one of the rows that share a key, so an empty or repeated id is completed by its position. */
export function keysOf<Row>(rows: Row[], idOf: IdOf<Row>) {
  const keys = new Set<string>()
  rows.forEach((row, index) => {
    const id = String(idOf(row) || '')
    keys.add(id && !keys.has(id) ? id : `${id} at ${index}`)
  })
  return [...keys]
}

export const patched = <Row>(rows: Row[], idOf: IdOf<Row>, id: Id, change: Change<Row>) =>
  rows.map((row) =>
    sameId(idOf(row), id) ? { ...row, ...(typeof change === 'function' ? change(row) : change) } : row,
  )

export type LoadedRules<Reply, Row> = {
  read: (reply: Reply) => Row[] | null | undefined
  idOf?: IdOf<NoInfer<Row>>
  /** When this is set, a reply without a list leaves the rows as they were. */
  keepsRows?: boolean
}

/** Makes a list of the rows of one reply. */
export function useLoadedList<Arg, Reply, Row>(
  call: Call<Arg, Reply>,
  arg: Arg | undefined,
  { read, idOf = byId, keepsRows, ...rules }: LoadRules & LoadedRules<Reply, Row>,
): List<Row, Reply> & { reload: Reload; refresh: Reload } {
  const load = useLoad(call, arg, rules)
  const { data, isLoading, isReloading, failed, reason } = load
  /** This tells what becomes of the old rows if the newest load fails. Without a word they go. */
  const [old, setOld] = useState<'stays' | 'goes'>()
  if (old && !failed && !isReloading) setOld(undefined)
  const reply = failed && old !== 'stays' ? undefined : data
  const listed = useKept(keepsRows && reply && read(reply) ? reply : undefined, JSON.stringify(arg))
  const [patches, setPatches] = useState<{ reply?: Reply; id: Id; change: Change<Row> }[]>([])
  const inForce = (all: typeof patches) => all.filter((one) => one.reply === reply)
  const rows = inForce(patches).reduce(
    (rows, { id, change }) => patched(rows, idOf, id, change),
    (reply && read(listed ?? reply)) || [],
  )
  const loadAgain = (isRefresh: boolean) => (fields?: ReloadFields) => {
    // A refresh can't vouch for rows that a reload has yet to renew, even one that has only just begun.
    setOld((now) => (isRefresh ? (now ?? (failed || isReloading ? 'goes' : 'stays')) : 'goes'))
    load.reload(fields ?? {})
  }
  const { reload, refresh, patch } = useHandlers({
    reload: loadAgain(false) as Reload,
    refresh: loadAgain(true) as Reload,
    patch: (id: Id, change: Change<Row>) => setPatches((all) => [...inForce(all), { reply, id, change }]),
  })

  const status = isLoading || isReloading ? 'loading' : failed ? 'failed' : arg === undefined ? 'idle' : 'ready'
  const { more } = useHandlers({ more: () => void (status === 'failed' && load.reload()) })
  const refreshing = isReloading && rows.length > 0
  return { rows, status, reply, reason, reload, refresh, more, patch, idOf, refreshing }
}
