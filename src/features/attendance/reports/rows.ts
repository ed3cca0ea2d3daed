/*
 * Brings staff and student replies into one row shape, so the same cards and chart can show both.
 * Staff figures are passed on as received, while student totals and percentages are worked out
 * here. The overall shares are then added up from the finished rows.
 */
import type { StaffReportRow, StudentReport, SubjectReport } from '@/api/endpoints/attendance'
import type { Figure } from '@/api/replies'
import { num } from '@/base/format'
import type { Id } from '@/base/people'

/**
 * The figures may still be texts as the server sent them, so code that calculates with them goes
 * through num first.
 */
export type ReportEntry = { subjectName?: string } & Record<
  'present' | 'absent' | 'leave' | 'total' | 'percent',
  Figure
>
export type AttendanceReportRow = { rollNo?: Id | null; name: string; attendanceReportArray: ReportEntry[] }

/**
 * A staff member gets a single entry without a subject, and the server's own total and percentage
 * are kept.
 */
export const staffRows = (rows: StaffReportRow[]): AttendanceReportRow[] =>
  rows.map((row) => ({
    name: row.full_name,
    attendanceReportArray: [{ present: row.P, absent: row.A, leave: row.L, total: row.T, percent: row['%'] }],
  }))

/**
 * Counts of 3, 1 and 0 give a total of 4 and 75 percent. Without any days the division is 0 / 0,
 * and num turns the resulting NaN into 0.
 */
function entryOf({ subjectName, attendancelist: counts }: SubjectReport): ReportEntry {
  const [present, absent, leave] = [num(counts.present), num(counts.absent), num(counts.leave)]
  const total = present + absent + leave
  return { subjectName, present, absent, leave, total, percent: num((100 * present) / total) }
}

/**
 * A student object keeps its subjects among plain fields such as the names, so a subject is
 * recognised by its attendancelist. The optional chaining is needed for null fields.
 */
const isSubject = (value: unknown): value is SubjectReport => !!(value as SubjectReport | null)?.attendancelist

/**
 * A missing report gives no rows. Object.values visits number-like keys in ascending order, so
 * students keyed by such ids come out by id and not in the order sent.
 */
export const studentRows = (report?: Record<string, StudentReport> | null): AttendanceReportRow[] =>
  Object.values(report ?? {}).map((student) => ({
    rollNo: student.studentRoll,
    name: [student.studentName, student.middleName, student.surname].join(' '),
    attendanceReportArray: Object.values<unknown>(student).filter(isSubject).map(entryOf),
  }))

/**
 * Days are added up before dividing, so entries with more days weigh more. 3 present of 4 days and
 * 0 of 1 give 60 percent, not the average of 75 and 0.
 */
export function sharesOf(rows: AttendanceReportRow[]) {
  const entries = rows.flatMap((row) => row.attendanceReportArray)
  const sums = (['present', 'absent', 'leave'] as const).map((kind) =>
    entries.reduce((sum, entry) => sum + num(entry[kind]), 0),
  )
  // No starting value is needed, as there are three sums even without rows.
  const all = sums.reduce((one, other) => one + other)
  // With no days at all this is 0 / 0 again, and each share becomes 0.
  return sums.map((sum) => num((sum / all) * 100))
}
