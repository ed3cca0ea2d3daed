import type { Call } from '@/api/call'
import type { IdOf } from './list'
import type { SearchRules } from './useSearch'

/** Which rows are asked for. `page` counts from 1, and `text` is the search. */
type Place = { start: number; length: number; page: number; text: string }
type Page<Row> = { rows: Row[]; total?: number }

/** The rows of a reply are the array under its `data`, however deep. */
export type RowOf<Reply> = unknown extends Reply
  ? Reply
  : Reply extends (infer Row)[]
    ? Row
    : { [Key in keyof Reply & ('data' | 'original')]-?: RowOf<NonNullable<Reply[Key]>> }[keyof Reply &
        ('data' | 'original')]

type PlaceField = 'start' | 'length' | 'draw' | 'page' | 'search'
type Body<Arg> = Omit<Arg, PlaceField> & Partial<Pick<Arg, PlaceField & keyof Arg>>

export type PagingRules<Arg, Reply, Row> = {
  call: Call<Arg, Reply>
  /**
   * This is the request without its paging fields. Nothing is sent while it is undefined, and a change restarts the
   * list.
   */
  body: NoInfer<Body<Arg>> | undefined
  /** Where the reply has its rows: in `data`, in `data.original.data`, or in `data.data` beside a `last_page`. */
  read?: 'top' | 'nested' | 'pages' | ((reply: Reply) => Page<Row>)
  /** The fields to send instead of `start`, `length` and `search`. */
  page?: (place: Place) => NoInfer<Partial<Arg>>
  size?: number
  /** Also sends the page's number as `draw`. */
  draw?: boolean
  /** Gives the list a search, which the server carries out. */
  search?: SearchRules & { wait: number; firstPageOnly?: boolean }
  /** Rows that fail this test are not shown, though the server counts them. */
  keep?: (row: NoInfer<Row>) => boolean
  idOf?: IdOf<NoInfer<Row>>
  /** A 403 says "You don't have permission!". */
  denied?: boolean
  /** A change of this starts the list anew, as a change of the body does. */
  clearOn?: unknown
}

export const PAGE_SIZE = 10

export function requestFor<Arg, Reply, Row>(rules: PagingRules<Arg, Reply, Row>, start: number, text: string) {
  const { body, size: length = PAGE_SIZE, draw, search } = rules
  const page = Math.ceil(start / length) + 1
  const place = rules.page?.({ start, length, page, text }) ?? {
    start,
    length,
    ...(search && { search: { value: text, regex: false } }),
  }
  return { ...body, ...(draw && { draw: page }), ...place } as Arg
}

type Table<Row> = { data?: Row[]; recordsTotal?: number; recordsFiltered?: number; last_page?: number }

/** `count` is the number of rows that came, before `keep` left any out. */
export function readPage<Arg, Reply, Row>(rules: PagingRules<Arg, Reply, Row>, reply: Reply) {
  const { read = 'top', size = PAGE_SIZE, keep } = rules
  const { rows, total } = typeof read === 'function' ? read(reply) : readTable<Row>(reply, read, size)
  return { rows: keep ? rows.filter(keep) : rows, count: rows.length, total }
}

function readTable<Row>(reply: unknown, where: 'top' | 'nested' | 'pages', size: number): Page<Row> {
  const inner = (reply as { data?: Table<Row> & { original?: Table<Row> } } | undefined)?.data
  const table = { top: reply as Table<Row> | undefined, nested: inner?.original, pages: inner }[where]
  return {
    rows: Array.isArray(table?.data) ? table.data : [],
    total: table?.last_page ? table.last_page * size : (table?.recordsFiltered ?? table?.recordsTotal),
  }
}
