/*
 * Defines the row shown in the exam detail list and the rules that decide what can be done with
 * it. The functions read flags from the exam they are given and change nothing, so screen and
 * cards can call them on every render.
 */
import type { BatchWiseExamDetail, SubjectExam } from '@/api/endpoints/exams'
import { DATE_FORMAT, wire, type DateValue } from '@/base/dates'
import { isSet } from '@/base/format'
import type { TextKey } from '@/base/texts/words'
import type { Access } from '@/session/rights/access'

/** A card in edit mode holds its day and times apart from the loaded ones until they are saved. */
export type Moments = Record<'exam_date' | 'start_time' | 'end_time', DateValue>
export type ShownExam = SubjectExam & { isTicked?: boolean; editing?: Moments }

/**
 * The day is edited as exam_date but sent as start_date, while the times keep their names.
 */
export const momentFields = ({ exam_date, start_time, end_time }: Moments) => ({
  start_date: wire(exam_date, DATE_FORMAT.DD_MM_YYYY),
  end_time: wire(end_time, DATE_FORMAT.H_MM_A),
  start_time: wire(start_time, DATE_FORMAT.H_MM_A),
})

/**
 * Both conditions are needed: with the status set and none of five subjects published the exam is
 * still open, and one published subject closes it. A missing exam counts as open.
 */
export const isClosed = (exam?: BatchWiseExamDetail) =>
  isSet(exam?.main_exam_result_status) && !!exam?.exam_subjects?.some((one) => isSet(one.is_result_published))

export const awaitsPublishing = (exam: SubjectExam) => isSet(exam.is_marks_filled) && !isSet(exam.is_result_published)

/** `setting` is the branch's `exam_attendance`: with 0 attendance comes first, with 1 the marks decide who was there. */
export function subjectExamActions(exam: SubjectExam, setting: unknown, can: Access['can']) {
  const hasAttendance = isSet(exam.is_attendance)
  const hasMarks = isSet(exam.is_marks_filled)
  // The order matters, because the first remark that holds is taken. With attendance and marks
  // done but nothing published, the card speaks of entered marks.
  const remarks: [boolean, TextKey][] = [
    [isSet(exam.is_result_published), 'exam.marks_published'],
    [hasMarks, 'exam.marks_entered_success'],
    [hasAttendance, 'exam.attendance_done_fill_marks'],
  ]
  // Comparing as text lets the number 0 and the string '0' count alike. Existing attendance or
  // marks call for the edit right, a first entry for the create right.
  return {
    attendance: String(setting) === '0' && can('examAttendance', hasAttendance ? 'has_edit' : 'has_create'),
    marks: (hasAttendance || String(setting) === '1') && can('examMarks', hasMarks ? 'has_edit' : 'has_create'),
    download: hasMarks && can('exams', 'has_download'),
    publish: hasMarks && can('examMarksPublish'),
    remark: remarks.find(([holds]) => holds)?.[1],
  }
}
