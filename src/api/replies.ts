/** What most of the school's answers look like. */
export type ServerReply<Data = unknown> = { status?: boolean | string; message?: string; code?: number; data?: Data }

/** What nearly every call carries about the session. */
export type BranchYearScope = { branch_id?: number | string; academic_year_id?: number | string; isSilent?: boolean }

/** A row that pickers can show. */
export type Option = { value: number | string; label: string }

/** Rows as pickers take them; absent when the reply has no list. */
export const options = <Row extends { id: number | string; name?: string }>(rows: unknown) =>
  Array.isArray(rows) ? (rows as Row[]).map((row) => ({ ...row, value: row.id, label: row.name ?? '' })) : undefined
