/*
 * Holds the rules for showing and changing the students' rows of a resource, as plain functions
 * without state. `isSubmitted` is the one test for a submitted row, and both the counters and the
 * status label rely on it. `entriesOf` builds what a change sends, while `statusOf` and `remarkOf`
 * turn a row into a label with a colour.
 */
import type { DashboardNote } from '@/api/endpoints/dashboards'
import type { ResourceRecord, StudentNoteStatus } from '@/api/endpoints/resources'
import { isSet, num, sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { HOMEWORK_REMARKS } from '@/base/tables'
import type { TextKey } from '@/base/texts/words'
import { COLORS } from '@/base/theme'

/** This is the list row that opened a resource. The student dashboard's row has its subject and creator as strings. */
export type OpeningItem = ResourceRecord | DashboardNote

export function asRecord(item: OpeningItem): ResourceRecord {
  const { subject_name, created_by } = item as DashboardNote
  // The item is spread first, so that the objects built from the dashboard's strings replace its
  // own fields. An item without those strings passes through unchanged.
  return {
    ...(item as ResourceRecord),
    ...(subject_name && { subject: { id: '', name: subject_name } }),
    ...(typeof created_by === 'string' && { created_by: { full_name: created_by } }),
  }
}

/**
 * Roll number 12 and the name Sums give "12 - Sums". A missing part becomes empty text, but the
 * dash stays.
 */
export const searchKey = ({ rollno, full_name }: StudentNoteStatus) => `${rollno ?? ''} - ${full_name ?? ''}`

export const isSubmitted = (row?: StudentNoteStatus) => num(row?.pivot?.is_submitted) === 1

/** Every counter comes from the same rows, so the card adds up under any search or filter. */
export function countersOf(rows: StudentNoteStatus[]) {
  const completed = rows.filter(isSubmitted).length
  // A row without a matching remark is in none of the three remark counters, so these needn't add
  // up to the number of rows.
  const remarked = (remark: number) => rows.filter(({ pivot }) => sameId(pivot?.homework_remark, remark)).length
  return {
    completed,
    pending: rows.length - completed,
    student_status_count: rows.filter(({ is_view }) => isSet(is_view)).length,
    remark_complete: remarked(1),
    remark_partially_complete: remarked(2),
    remark_incomplte: remarked(3),
  }
}

/**
 * A change carries one of the two fields, and `entriesOf` tells them apart with `in`, because
 * status 0 is falsy. The field that isn't changed comes from the row.
 */
export type Change = { status: 0 | 1 } | { remark: Id }

/** A student who is set back to pending loses the remark. */
export const entriesOf = (rows: StudentNoteStatus[], change: Change) =>
  rows.map((row) => ({
    student_id: row.pivot?.student_id ?? row.id,
    status: 'status' in change ? change.status : row.pivot?.is_submitted,
    homework_remark: 'remark' in change ? change.remark : change.status ? (row.pivot?.homework_remark ?? null) : null,
  }))

export type Mark = { label: TextKey; tint: string }

export const statusOf = (row?: StudentNoteStatus): Mark =>
  isSubmitted(row)
    ? { label: 'resources.submitted', tint: COLORS.green }
    : { label: 'resources.pending', tint: COLORS.toastError }

/**
 * The order must follow `HOMEWORK_REMARKS`, since `remarkOf` uses one index for both lists.
 */
const REMARK_TINTS = [COLORS.green, COLORS.markerYellow, COLORS.toastError]

export function remarkOf(row: StudentNoteStatus | undefined, none: TextKey): Mark {
  // No match gives -1, which finds nothing in either list, so the label falls back to `none` and
  // the tint to the plain text colour.
  const at = HOMEWORK_REMARKS.findIndex(({ value }) => sameId(value, row?.pivot?.homework_remark))
  return { label: (HOMEWORK_REMARKS[at]?.label ?? none) as TextKey, tint: REMARK_TINTS[at] ?? COLORS.text }
}
