/*
 * Holds the small rules that the exam screens share: which marking types take a mark or a grade,
 * how a typed mark is read, and how an exam's period, marks and recipients are put into words or
 * request fields. Apart from the recipients question, these are plain functions without state.
 */
import type { ExamDetailSubject } from '@/api/endpoints/exams'
import type { Figure } from '@/api/replies'
import { showSpan, type DateValue } from '@/base/dates'
import { num } from '@/base/format'
import type { Maybe } from '@/base/present'
import { say, type TextKey } from '@/base/texts/words'
import type { LabelRow } from '@/ui/cards/LabelRows'
import { askRecipients } from '@/ui/dialogs/questions'

/**
 * Type 3 is in both lists, so such a subject takes a mark and a grade.
 */
export const takesMark = (markingType: unknown) => [1, 3].includes(num(markingType))
export const takesGrade = (markingType: unknown) => [2, 3].includes(num(markingType))

/**
 * A stored 0 isn't blank, while null, undefined and bare spaces are.
 */
export const isBlank = (value: unknown) => String(value ?? '').trim() === ''

/** Reads a typed mark as a number. It gives NaN for "1.2.3", "12,5", "1e1" and a blank. */
export const readMark = (mark: Figure | null | undefined) =>
  /^-?(\d+\.?\d*|\.\d+)$/.test(String(mark ?? '').trim()) ? Number(mark) : NaN

export const examPeriod = (exam: Partial<Record<'start_date' | 'end_date', DateValue>> | undefined, pattern: string) =>
  showSpan(exam?.start_date, exam?.end_date, pattern, `  ${say('to')}  `)

/**
 * A figure of 0 leaves `false` in place of its row, so the list can hold gaps.
 */
export const markRows = (subject: Pick<ExamDetailSubject, 'total_mark' | 'passing_mark'>): Maybe<LabelRow>[] => [
  num(subject.total_mark) !== 0 && ['total_marks', subject.total_mark],
  num(subject.passing_mark) !== 0 && ['passing_marks', subject.passing_mark],
]

/** Asks who should be notified of a step, and gives the answer as request fields. */
export async function askWhoHears(step: TextKey) {
  const who = await askRecipients({ title: { text: `${say(step)} : ${say('exam.send_message_to')}` } })
  // An unanswered question passes its empty result on, so a caller must test for it before
  // sending.
  return who && { is_father_message: who.father, is_mother_message: who.mother, is_student_message: who.student }
}
