import type { Call } from '@/api/call'
import type { IdOf } from './list'
import type { SearchRules } from './useSearch'

/** This says which rows are requested. `page` counts from 1, and `text` is the search text. */
type Place = { start: number; length: number; page: number; text: string }
type Page<Row> = { rows: Row[]; total?: number }

/** The row type is taken from the array under the reply's `data`, however deeply that is nested. */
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
  /**
   * The rows are in `data` ("top"), in `data.original.data` ("nested"), or in `data.data` beside `last_page` ("pages").
   */
  read?: 'top' | 'nested' | 'pages' | ((reply: Reply) => Page<Row>)
  /** The result is sent instead of `start`, `length` and `search`. */
  page?: (place: Place) => NoInfer<Partial<Arg>>
  size?: number
  /** When this is set, the page number is also sent as `draw`. */
  draw?: boolean
  /** This gives the list a search that runs on the server. */
  search?: SearchRules & { wait: number; firstPageOnly?: boolean }
  /** Rows that fail this test are not shown, though the server counts them. */
  keep?: (row: NoInfer<Row>) => boolean
  idOf?: IdOf<NoInfer<Row>>
  /** When this value changes the list restarts, as it does when the body changes. */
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

/** `count` is the number of rows in the reply, before `keep` removed any. */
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
