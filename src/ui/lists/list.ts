import { useState } from 'react'
import { isRefusal, type Call } from '@/api/call'
import { useLoad, type LoadRules, type Reload } from '@/api/useLoad'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { useHandlers } from '../hooks/useHandlers'
import type { Search } from './useSearch'

export type IdOf<Row> = (row: Row) => Id | undefined
export type Change<Row> = Partial<Row> | ((row: Row) => Partial<Row>)

/** The three list hooks return this for `PagedList` to draw. `reload`, `more` and `patch` keep their identity. */
export type List<Row, Reply = unknown> = {
  rows: Row[]
  /** A list is idle while it has no body to send. */
  status: 'idle' | 'loading' | 'ready' | 'failed'
  /** This is the newest successful reply, for totals that are shown beside the rows. */
  reply?: Reply
  reload: () => void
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

export const patched = <Row>(rows: Row[], idOf: IdOf<Row>, id: Id, change: Change<Row>) =>
  rows.map((row) =>
    sameId(idOf(row), id) ? { ...row, ...(typeof change === 'function' ? change(row) : change) } : row,
  )

/** Makes a list of the rows of one reply. */
export function useLoadedList<Arg, Reply, Row>(
  call: Call<Arg, Reply>,
  arg: Arg | undefined,
  { read, idOf = byId, ...rules }: LoadRules & { read: (reply: Reply) => Row[]; idOf?: IdOf<Row> },
): List<Row, Reply> & { reload: Reload } {
  const load = useLoad(call, arg, rules)
  const { data, isLoading, isReloading } = load
  const failed = load.failed || isRefusal(data)
  const reply = isRefusal(data) ? undefined : data
  const [patches, setPatches] = useState<{ reply?: Reply; id: Id; change: Change<Row> }[]>([])
  const inForce = (all: typeof patches) => all.filter((one) => one.reply === reply)
  const rows = inForce(patches).reduce(
    (rows, { id, change }) => patched(rows, idOf, id, change),
    reply ? read(reply) : [],
  )
  const { reload, patch } = useHandlers({
    reload: load.reload,
    patch: (id: Id, change: Change<Row>) => setPatches((all) => [...inForce(all), { reply, id, change }]),
  })

  const status = isLoading || isReloading ? 'loading' : failed ? 'failed' : arg === undefined ? 'idle' : 'ready'
  const { more } = useHandlers({ more: () => void (status === 'failed' && reload()) })
  return { rows, status, reply, reload, more, patch, idOf, refreshing: isReloading && rows.length > 0 }
}
