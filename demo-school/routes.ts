export type Call = {
  method: string
  /** below the host, without the query */
  path: string
  query: Record<string, any>
  headers: Record<string, string | undefined>
  body: any
  /** what stands for the `:names` of the route's path */
  params: Record<string, string>
  /** whose token came along */
  person?: Person
}
export type Person = { kind: 'staff' | 'student'; id: number }

/** Each route answers a body, or a refusal with its own status. */
export type Routes = Record<`${'GET' | 'POST' | 'PUT' | 'DELETE'} ${string}`, (call: Call) => unknown>

export class Refusal {
  constructor(
    readonly status: number,
    readonly body: unknown = { status: false },
  ) {}
}

export const done = (message: string, data?: unknown) => ({ status: true, message, data })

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
