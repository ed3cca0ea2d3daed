/** What most of the school's answers look like. */
export type ServerReply<Data = unknown> = { status?: boolean | string; message?: string; code?: number; data?: Data }

/** A page to print, as HTML text; a refusal may come as the usual reply. */
export type HtmlReply = string | ServerReply

/** A number, or the text of one. */
export type Figure = number | string

/** What nearly every call carries about the session. */
export type BranchYearScope = { branch_id?: number | string; academic_year_id?: number | string; isSilent?: boolean }

/** A row of which only its name is shown. */
export type Named = { id: number | string; name: string }

/** A row that pickers can show. */
export type Option = { value: number | string; label: string }

/** A file as a JSON body carries it. */
export type Base64Upload = { fileName: string; imagebase64: string }

/** A file that belongs to a notice or a resource. */
export type NoteAttachment = { id: number | string; filename: string; attachment_url: string }

/** Each row made into another; absent when the reply has no list. */
export const mapRows = <To>(rows: unknown, make: (row: any) => To) =>
  Array.isArray(rows) ? rows.map((row) => make(row)) : undefined

/** Rows as pickers take them; absent when the reply has no list. */
export const options = <Row extends { id: number | string }>(rows: unknown, label: 'name' | 'full_name' = 'name') =>
  mapRows(rows, (row): Row & Option => ({ ...row, value: row.id, label: row[label] ?? '' }))

/** The branch and the year alone, whatever else the argument holds. */
export const branchAndYear = ({ branch_id, academic_year_id }: BranchYearScope) => ({ branch_id, academic_year_id })
