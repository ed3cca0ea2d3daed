import type { Parts } from './forms'
import type { Staff, Student } from './people'

/** The school keeps and returns whatever fields the app sends, as loosely as a real server does, hence the `any`. */
export type Loose = any
export type Fields = Record<string, Loose>

export type Call = {
  method: string
  /** The path has neither the host nor the query string. */
  path: string
  query: Fields
  headers: Record<string, string | undefined>
  /** A route gets a multipart body as a record of strings and `Upload`s, whereas `requests` keeps the names as sent. */
  body: Loose
  /** Only a multipart body has parts. */
  parts?: Parts
  /** These are the values of the `:names` in the route's path. */
  params: Record<string, string>
  /** This is the person whose token was sent. */
  person?: Person
}
export type Person = { kind: 'staff' | 'student'; id: number }

export type Flag = 'access' | 'create' | 'edit' | 'update' | 'delete' | 'download' | 'import'

/** All areas share this object. Rows that several areas read or write are kept in books. */
export type School = {
  students: Student[]
  staff: Staff[]
  years: { id: number; year: string }[]
  tokens: Map<string, Person>
  /** The URLs of the files that the school serves begin with this. */
  origin: string
  /** Gives the person whose token came with a request to the main API. */
  caller(call: Call): Student | Staff
  /** Gives the branch that a request names, or else the caller's first branch. */
  branchOf(call: Call): number
  /** Formats the day that lies `offset` days from today. */
  day(offset: number, pattern?: string): string
  /** Runs `make` once for this school, so every area that names it gets the same rows. */
  book<Book>(make: (school: School) => Book): Book
  /** Tells whether the caller holds a right in the request's branch and year, by role or personally. */
  may(call: Call, key: string, flag?: Flag): boolean
  /** Gives each person an unread notification; `data` becomes its metadata. */
  notify(people: Student | Staff | (Student | Staff)[], title: string, data?: object, msg?: string): void
}

/** Each route answers a body, or a refusal with its own status. */
export type Routes = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`, (call: Call) => unknown>

export class Refusal {
  constructor(
    readonly status: number,
    readonly body: unknown = { status: false },
  ) {}
}

/** A route returns this for a body that is sent as it is, not as JSON. */
export class Served {
  constructor(
    readonly type: string,
    readonly bytes: Buffer,
  ) {}
}

export const DENIED = new Refusal(403, { errors: 'Access denied' })
export const NOT_FOUND = new Refusal(404, { errors: 'Not Found' })

export const done = (message: string, data?: unknown) => ({ status: true, message, data })

/** This refusal is sent in the body of a reply with HTTP 200. */
export const refused = (message: string) => ({ status: false, message })

/** The server writes a date with its time in this pattern. */
export const MOMENT = 'YYYY-MM-DD HH:mm:ss'

export const sum = <One>(rows: One[], amountOf: (row: One) => number) =>
  rows.reduce((total, row) => total + amountOf(row), 0)

/** Merges a request's query string and body into one record. */
export const asked = ({ query, body }: Call): Fields => ({
  ...Object.fromEntries(Object.entries(query).map(([name, value]) => [name.replace('[]', ''), value])),
  ...body,
})

/** Reads a row's value by a column name, which may be a path such as "student.full_name". */
export const valueOf = (row: Fields, column: string): Loose =>
  column.split('.').reduce((value, key) => value?.[key], row)

const idsOf = (wanted: unknown) =>
  [wanted]
    .flat()
    .map((one) => String((one as Fields | undefined)?.id ?? one ?? ''))
    .filter(Boolean)

/**
 * Keeps the rows that match every wanted field.
 * Either side may be an id, a record or a list of them, and an empty wanted field matches all rows.
 */
export function narrow<One extends Fields>(rows: One[], wanted: { [field in keyof One]?: unknown }) {
  const wishes = Object.entries(wanted).map(([field, value]) => ({ field, ids: idsOf(value) }))
  return rows.filter((row) =>
    wishes.every(({ field, ids }) => !ids.length || idsOf(row[field]).some((id) => ids.includes(id))),
  )
}

/** Unlike `narrow`, this finds nothing for an absent id. */
export const byId = <One extends { id: unknown }>(rows: One[], id: unknown) =>
  rows.find((row) => String(row.id) === String(id))

const lastIds = new WeakMap<object, number>()

/** The id is above any that the list has ever held, so a deleted row's notifications never lead to a new row. */
export function nextId(rows: { id: number }[]) {
  const id = rows.reduce((last, row) => Math.max(last, row.id), lastIds.get(rows) ?? 0) + 1
  lastIds.set(rows, id)
  return id
}

/** Takes a row out of the list itself, which other areas hold too. */
export function remove<One extends { id: number }>(rows: One[], row: One) {
  lastIds.set(rows, Math.max(lastIds.get(rows) ?? 0, row.id))
  if (rows.includes(row)) rows.splice(rows.indexOf(row), 1)
}

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#039;' }

/** Escapes typed text as the server does before storing it. */
export const escaped = (text: unknown) => String(text ?? '').replace(/[&<>"']/g, (sign) => ENTITIES[sign]!)

/** Gives a day as "YYYY-MM-DD", even when it was sent as "DD-MM-YYYY". */
export const dayOf = (text: string) =>
  /^\d\d-/.test(text) ? text.slice(0, 10).split('-').reverse().join('-') : text.slice(0, 10)

/** Keeps the rows of a period, which may be open at either end. */
export const during = <One extends Fields>(rows: One[], field: keyof One, from?: string | null, to?: string | null) =>
  rows.filter((row) => (!from || dayOf(row[field]) >= dayOf(from)) && (!to || dayOf(row[field]) <= dayOf(to)))

/** Gives the page of rows that a paged list's request asks for. */
export function page(rows: Fields[], call: Call, searchIn: string[] = ['name']) {
  const { start = 0, length = rows.length, search, order, columns } = asked(call)
  const text = String(search?.value ?? search ?? columns?.[0]?.search?.value ?? '').toLowerCase()
  const found = rows.filter((row) =>
    searchIn.some((column) =>
      String(valueOf(row, column) ?? '')
        .toLowerCase()
        .includes(text),
    ),
  )
  const column = columns?.[order?.[0]?.column]?.data
  if (column) {
    const sign = order[0].dir === 'desc' ? -1 : 1
    found.sort((one, other) => {
      const [a, b] = [valueOf(one, column), valueOf(other, column)]
      return sign * (typeof a === 'number' ? a - b : String(a).localeCompare(b))
    })
  }
  const from = Number(start)
  return { data: found.slice(from, from + Number(length)), recordsTotal: rows.length, recordsFiltered: found.length }
}

export const nested = (reply: object) => ({ status: true, data: { original: reply } })
