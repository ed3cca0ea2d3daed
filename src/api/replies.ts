/** Most of the server's replies have this shape. */
export type ServerReply<Data = unknown> = { status?: boolean | string; message?: string; code?: number; data?: Data }

/** The server sends a printable page as HTML text, but may send a refusal as a usual reply. */
export type HtmlReply = string | ServerReply

/** The server sends numbers either as numbers or as strings. */
export type Figure = number | string

/** Nearly every request carries the session's branch and academic year. */
export type BranchYearScope = { branch_id?: number | string; academic_year_id?: number | string; isSilent?: boolean }

export type Named = { id: number | string; name: string }

export type Option = { value: number | string; label: string }

/** A file takes this shape when it is uploaded in a JSON body. */
export type Base64Upload = { fileName: string; imagebase64: string }

export type NoteAttachment = { id: number | string; filename: string; attachment_url: string }

/** The rows are `any`, like the raw reply that they come from. The result is undefined when the reply has no list. */
export const mapRows = <To>(rows: unknown, make: (row: any) => To) =>
  Array.isArray(rows) ? rows.map((row) => make(row)) : undefined

/** Adds the `value` and `label` that pickers need. The result is undefined when the reply has no list. */
export const options = <Row extends { id: number | string }>(rows: unknown, label: 'name' | 'full_name' = 'name') =>
  mapRows(rows, (row): Row & Option => ({ ...row, value: row.id, label: row[label] ?? '' }))

/** Keeps the argument's other fields out of the request. */
export const branchAndYear = ({ branch_id, academic_year_id }: BranchYearScope) => ({ branch_id, academic_year_id })
