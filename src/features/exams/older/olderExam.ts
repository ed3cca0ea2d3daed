/*
 * Turns the server's exam rows into rows that the screens can edit, and turns those into the JSON
 * for saving. `inRollOrder` sets the defaults and the order, and `markRowsOf` builds on it.
 * Sorting and saving read the number from a roll number by the same helper.
 */
import type { ExamAttenStud, ExamMarkStud } from '@/api/endpoints/exams'
import { getFullName } from '@/base/format'
import { isBlank } from '../facts'

/**
 * ' 12B' gives 12, while 'B12' gives NaN.
 */
const leadingNumber = ({ rollNumber }: ExamAttenStud) => Number(/^\d+/.exec(String(rollNumber ?? '').trim())?.[0])
const placeOf = (row: ExamAttenStud) =>
  Number.isNaN(leadingNumber(row)) ? Number.MAX_SAFE_INTEGER : leadingNumber(row)

/** Fills in the defaults. Roll numbers that don't begin with a digit come last, in the server's order. */
export const inRollOrder = <Row extends ExamAttenStud>(students?: Row[] | null) =>
  (students ?? [])
    .map((row) => ({ ...row, rollNumber: row.rollNumber || row.studentNo, status: row.status || 'p' }))
    .sort((one, other) => placeOf(one) - placeOf(other))

export const nameOf = (row: ExamAttenStud) =>
  [row.rollNumber, getFullName(row.firstName, row.middleName, row.lastName)].filter(Boolean).join(' - ')

export const isAway = ({ status }: ExamAttenStud) => status === 'a' || status === 'l'

/**
 * The server's own `isAbsent` wins over the status, even when it is null. A missing mark becomes
 * '0' for an away student but '' for a present one.
 */
export const markRowsOf = (students?: ExamMarkStud[]) =>
  inRollOrder(students).map((row) => ({
    ...row,
    isAbsent: 'isAbsent' in row ? row.isAbsent : isAway(row),
    mark: isAway(row) && isBlank(row.mark) ? '0' : String(row.mark ?? ''),
    feedback: row.feedback?.trimStart() ?? '',
  }))
export type MarkRow = ReturnType<typeof markRowsOf>[number]

// A roll number without a leading digit is NaN, which JSON writes as null.
export const attendanceDetails = (rows: ExamAttenStud[]) =>
  JSON.stringify(rows.map((row) => ({ id: row.id, rollNumber: leadingNumber(row), status: row.status })))

/**
 * A row without a roll number sends '' here, while 'B12' is written as null.
 */
export const markDetails = (rows: MarkRow[]) =>
  JSON.stringify(
    rows.map((row) => ({
      stuId: row.id,
      rollNumber: row.rollNumber ? leadingNumber(row) : '',
      isAbsent: row.isAbsent || false,
      mark: row.mark,
      feedback: row.feedback,
    })),
  )
