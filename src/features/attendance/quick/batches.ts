/*
 * Turns server rows into batches that can be edited, and decides whether the ticked ones may be
 * saved. The edited values sit beside the server's own fields, so leave_students stays at hand for
 * the check.
 */
import type { QuickAttendanceRow } from '@/api/endpoints/attendance'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import type { TextKey } from '@/base/texts/words'

export type QuickAttendanceBatch = QuickAttendanceRow & {
  isTakeAttendance: boolean
  absentStudents?: string | null
  selectedFaculty?: Id | null
}

/**
 * A batch starts unticked but prefilled: absent_students '3' and faculty 4 become absentStudents
 * '3' and selectedFaculty 4.
 */
export const toBatch = (row: QuickAttendanceRow): QuickAttendanceBatch => ({
  ...row,
  isTakeAttendance: false,
  absentStudents: row.absent_students,
  selectedFaculty: row.faculty,
})

/**
 * Blanks and empty pieces are dropped, so ' 5, ,7' gives ['5', '7'], and null gives an empty list.
 */
const rollNumbers = (text?: string | null) =>
  String(text ?? '')
    .split(',')
    .map((piece) => piece.trim())
    .filter(Boolean)

/**
 * One shared roll number is enough: '5, 7' absent and '3,7' on leave clash on '7'.
 */
const clashesWithLeave = ({ absentStudents, leave_students }: QuickAttendanceBatch) =>
  rollNumbers(absentStudents).some((roll) => rollNumbers(leave_students).includes(roll))

/** Gives the reason why the ticked batches can't be saved, or undefined when they can. */
export function objectionTo(ticked: QuickAttendanceBatch[]): TextKey | undefined {
  // This comes first because some() is false for an empty list, which would otherwise pass as fit
  // to save.
  if (!ticked.length) return 'pls_take_attendance'
  if (ticked.some(({ selectedFaculty }) => !isSet(selectedFaculty))) return 'validations.pls-select-faculty'
  return ticked.some(clashesWithLeave) ? 'entered_roll_approved_for_leave' : undefined
}
