import type { Parts } from './forms'
import type { Staff, Student } from './people'

export type Call = {
  method: string
  /** below the host, without the query */
  path: string
  query: Record<string, any>
  headers: Record<string, string | undefined>
  /** A route gets a multipart body as a record, with texts and `Upload`s; `requests` keeps the names as sent. */
  body: any
  /** Only a multipart body has them. */
  parts?: Parts
  /** what stands for the `:names` of the route's path */
  params: Record<string, string>
  /** whose token came along */
  person?: Person
}
export type Person = { kind: 'staff' | 'student'; id: number }

export type Flag = 'access' | 'create' | 'edit' | 'update' | 'delete' | 'download' | 'import'

/** What the areas share. Rows that several areas read or write are kept in books. */
export type School = {
  students: Student[]
  staff: Staff[]
  years: { id: number; year: string }[]
  tokens: Map<string, Person>
  /** What the address of a file that the school serves begins with. */
  origin: string
  /** The person whose token came with a call of the main interface. */
  caller(call: Call): Student | Staff
  /** The branch that a call names, else the caller's first. */
  branchOf(call: Call): number
  /** A day before or after today. */
  day(offset: number, pattern?: string): string
  /** Runs `make` once for this school, so every area that names it gets the same rows. */
  book<Book>(make: (school: School) => Book): Book
  /** Whether the caller holds a right in the call's branch and year, by role or as a person. */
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

/** A body that is sent as it is, not as JSON. */
export class Served {
  constructor(
    readonly type: string,
    readonly bytes: Buffer,
  ) {}
}

export const DENIED = new Refusal(403, { errors: 'Access denied' })
export const NOT_FOUND = new Refusal(404, { errors: 'Not Found' })

export const done = (message: string, data?: unknown) => ({ status: true, message, data })

/** A refusal that comes under a good status. */
export const refused = (message: string) => ({ status: false, message })

/** The server writes a date with its time in this pattern. */
export const MOMENT = 'YYYY-MM-DD HH:mm:ss'

export const sum = <One>(rows: One[], amountOf: (row: One) => number) =>
  rows.reduce((total, row) => total + amountOf(row), 0)

type Row = Record<string, any>

/** What a request tells, in its address and its body. */
export const asked = ({ query, body }: Call): Row => ({
  ...Object.fromEntries(Object.entries(query).map(([name, value]) => [name.replace('[]', ''), value])),
  ...body,
})

/** What stands under a column's name, "student.full_name" too. */
export const valueOf = (row: Row, column: string): any =>
  column.split('.').reduce<any>((value, key) => value?.[key], row)

const idsOf = (wanted: unknown) =>
  [wanted]
    .flat()
    .map((one: any) => String(one?.id ?? one ?? ''))
    .filter(Boolean)

/** The rows that fit each wish; both may be an id, a record or a list of them, and an empty wish fits all. */
export function narrow<One extends Row>(rows: One[], wanted: { [field in keyof One]?: unknown }) {
  const wishes = Object.entries(wanted).map(([field, value]) => ({ field, ids: idsOf(value) }))
  return rows.filter((row) =>
    wishes.every(({ field, ids }) => !ids.length || idsOf(row[field]).some((id) => ids.includes(id))),
  )
}

/** The row of an id. Unlike `narrow`, an absent id finds nothing. */
export const byId = <One extends { id: unknown }>(rows: One[], id: unknown) =>
  rows.find((row) => String(row.id) === String(id))

const lastIds = new WeakMap<object, number>()

/** An id above all that the list has held, so a deleted row's notifications never lead to a new one. */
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

/** A text as the server stores what people typed. */
export const escaped = (text: unknown) => String(text ?? '').replace(/[&<>"']/g, (sign) => ENTITIES[sign]!)

/** "YYYY-MM-DD", also of a day that comes as "DD-MM-YYYY". */
export const dayOf = (text: string) =>
  /^\d\d-/.test(text) ? text.slice(0, 10).split('-').reverse().join('-') : text.slice(0, 10)

/** The rows of a period, which may be open at either end. */
export const during = <One extends Row>(rows: One[], field: keyof One, from?: string | null, to?: string | null) =>
  rows.filter((row) => (!from || dayOf(row[field]) >= dayOf(from)) && (!to || dayOf(row[field]) <= dayOf(to)))

/** The rows of a paged list that a request asks for. */
export function page(rows: Row[], call: Call, searchIn: string[] = ['name']) {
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
