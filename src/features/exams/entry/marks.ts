import type { ExamAttendanceRow, MarksRow, SubjectMark } from '@/api/endpoints/exams'
import { isSet, num, sameId } from '@/base/format'
import type { Id } from '@/base/people'
import type { TextKey } from '@/base/texts/words'
import { isBlank, readMark, takesMark } from '../facts'

export const headingOf = ({ roll_no, student_name, gr_number }: MarksRow | ExamAttendanceRow) =>
  `${isBlank(roll_no) ? '' : `${roll_no} - `}${student_name ?? ''}${gr_number ? ` - (${gr_number})` : ''}`

const isReportedAbsent = ({ is_present }: SubjectMark) => is_present != null && !isSet(is_present)
export const isLocked = (entry: SubjectMark) => isReportedAbsent(entry) && !entry.isEdit

export const readRows = (rows?: MarksRow[] | null): MarksRow[] =>
  (rows ?? []).map((row) => ({
    ...row,
    subject_marks: (row.subject_marks ?? [])
      .filter((entry) => entry.is_optional !== 0)
      .map((entry) => ({
        ...entry,
        isEdit: false,
        // An absence is stored with a 0. Left in an unlocked box, it would read as a mark that the student got.
        ...(isReportedAbsent(entry) && readMark(entry.subject_mark) === 0 && { subject_mark: null }),
      })),
  }))

export const withEntry = (row: MarksRow, subjectId: Id, fields: Partial<SubjectMark>): MarksRow => ({
  ...row,
  subject_marks: row.subject_marks.map((one) => (sameId(one.subject_id, subjectId) ? { ...one, ...fields } : one)),
})

/** Lists the subjects that "Edit All" offers, each once. */
export function subjectsToUnlock(rows: MarksRow[]) {
  const waiting = rows.flatMap((row) => row.subject_marks).filter((entry) => !isSet(entry.is_present) && !entry.isEdit)
  const byId = new Map(waiting.map(({ subject_id: value, subject_name: label }) => [String(value), { value, label }]))
  return [...byId.values()]
}

/** A locked box isn't checked, as nobody could correct it. */
export function faultOf(entry: SubjectMark): TextKey | undefined {
  if (isLocked(entry) || !takesMark(entry.exam_marking_type) || isBlank(entry.subject_mark)) return undefined
  const mark = readMark(entry.subject_mark)
  if (mark > num(entry.total_mark)) return 'exam.subject_marks_less_or_equal_total_marks'
  return mark >= 0 ? undefined : 'exam.invalid_subject_marks'
}

/** A cell identifies the input box that an event comes from. */
export type Cell = { studentId: Id; subjectId: Id; hasRollNumber: boolean }

export const boxName = ({ studentId, subjectId }: Omit<Cell, 'hasRollNumber'>) => `${studentId} ${subjectId}`

/** Finds the box that the Next key leads to from the named one. */
export function nextBox(rows: MarksRow[], from: string) {
  const all = rows.flatMap((row, index) =>
    row.subject_marks.map((entry) => ({
      entry,
      index,
      name: boxName({ studentId: row.student_id, subjectId: entry.subject_id }),
    })),
  )
  return all
    .slice(all.findIndex(({ name }) => name === from) + 1)
    .find(({ entry }) => takesMark(entry.exam_marking_type) && (isSet(entry.is_present) || entry.isEdit))
}

/**
 * Gives the rows to send, or the reason why none can be. `blankIsAbsent` is for a branch that takes no exam attendance.
 */
export function marksForSave(rows: MarksRow[], blankIsAbsent: boolean) {
  const fault = rows.flatMap((row) => row.subject_marks.flatMap((entry) => faultOf(entry) ?? [])).pop()
  if (fault) return { fault }

  function forSave(entry: SubjectMark): SubjectMark {
    const isMark = takesMark(entry.exam_marking_type)
    const isEmpty = isMark ? isBlank(entry.subject_mark) : !entry.grade_details_id
    const is_absent = isLocked(entry) || (isEmpty && (blankIsAbsent || !isSet(entry.is_present)))
    return { ...entry, subject_mark: isMark ? num(entry.subject_mark) : 0, is_absent, is_present: !is_absent }
  }
  const taken = rows.filter((row) => row.subject_marks.length)
  return { marks: taken.map((row) => ({ ...row, subject_marks: row.subject_marks.map(forSave) })) }
}
