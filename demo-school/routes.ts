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

/** The rows of a paged list that a request asks for. */
export function page(rows: Row[], { body, query }: Call, searchIn: string[] = ['name']) {
  const { start = 0, length = rows.length, search, order, columns } = { ...query, ...body }
  const text = String(search?.value ?? search ?? '').toLowerCase()
  const found = text
    ? rows.filter((row) =>
        searchIn.some((key) =>
          String(row[key] ?? '')
            .toLowerCase()
            .includes(text),
        ),
      )
    : [...rows]
  const key = columns?.[order?.[0]?.column]?.data
  if (key) {
    const sign = order[0].dir === 'desc' ? -1 : 1
    found.sort((a, b) => sign * (typeof a[key] === 'number' ? a[key] - b[key] : String(a[key]).localeCompare(b[key])))
  }
  const from = Number(start)
  return { data: found.slice(from, from + Number(length)), recordsTotal: rows.length, recordsFiltered: found.length }
}

export const nested = (reply: object) => ({ status: true, data: { original: reply } })
