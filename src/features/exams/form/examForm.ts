/*
 * Holds the rules of the exam form apart from its screen. A class's subjects become entries, laid
 * over the stored exam in an edit; field changes and checks then return new entries, and the
 * payload is made from the chosen ones. Problems with a date or mark are shown at the field
 * through the entry's error, while the rest are given as one toast key. A save therefore needs
 * both checks, since neither reports what the other finds.
 */
import type { ClassExamSubjects, ExamDetail, ExamPayload, MarkingType } from '@/api/endpoints/exams'
import type { Figure, Option } from '@/api/replies'
import { DATE_FORMAT, wire, type DateValue } from '@/base/dates'
import { num, sameId } from '@/base/format'
import type { Id } from '@/base/people'
import type { TextKey } from '@/base/texts/words'
import { isBlank, readMark, takesGrade, takesMark } from '../facts'

/**
 * These are the fields whose messages stand in an entry's error; the form-wide check does not
 * report them when they are blank.
 */
const CHECKED = ['exam_date', 'total_marks', 'passing_marks'] as const
const LONGEST_TEXT = 250

export type ExamSubjectEntry = Record<'exam_date' | 'start_time' | 'end_time', DateValue> & {
  id: Id
  sub_name: string
  isSubmit: boolean
  mark_type: MarkingType
  total_marks: Figure
  passing_marks: Figure
  exam_details: string
  /**
   * Messages are kept by field name, and a field that passed may be present with undefined.
   */
  error: Partial<Record<string, TextKey>>
}
export type ExamChoices = { section?: Option; class?: Option; batch?: Option[]; examType?: Option }
export type ExamForm = ExamChoices & {
  examName: string
  description: string
  gradeType?: Option
  entries: ExamSubjectEntry[]
}

/** Makes an entry for each subject of the class. In an edit the exam's own come first, and only they are chosen. */
export function entriesOf(offered: ClassExamSubjects['subjects'], stored?: ExamDetail): ExamSubjectEntry[] {
  const entries = (offered ?? []).map(({ id, subject_name }) => {
    // Ids are compared with sameId here and below, not with ===.
    const own = stored?.subjects?.find(({ subject_id }) => sameId(subject_id, id))
    // In a new exam every subject starts as chosen; in an edit only those the exam already holds.
    // A marking type that is absent or zero becomes 1.
    return {
      id,
      sub_name: subject_name,
      isSubmit: !stored || !!own,
      exam_date: own?.start_date ?? null,
      start_time: own?.start_time ?? null,
      end_time: own?.end_time ?? null,
      mark_type: (num(own?.exam_marking_type) || 1) as MarkingType,
      total_marks: own?.total_mark ?? '',
      passing_marks: own?.passing_mark ?? '',
      exam_details: own?.exam_topic ?? '',
      error: {},
    }
  })
  // Both groups keep the offered order: with subjects 1, 2, 3 and only 2 stored, the result is 2,
  // 1, 3.
  return [...entries.filter((entry) => entry.isSubmit), ...entries.filter((entry) => !entry.isSubmit)]
}

/**
 * An id of null, 0 or empty text means no choice, so the result is undefined rather than an option
 * without a value.
 */
const option = (value?: Id | null, label?: string | null) => (value ? { value, label: label ?? '' } : undefined)

/**
 * Pass the loaded lists: the section's label is looked up in them, and a stored batch that is not
 * among the batches is dropped. With an empty batch list none would stay chosen. Only the first
 * section and class of the exam are used.
 */
export const choicesOf = (exam: ExamDetail, sections: Option[], batches: Option[]): ExamChoices => ({
  section: option(exam.section_id?.[0], sections.find(({ value }) => sameId(value, exam.section_id?.[0]))?.label),
  class: option(exam.class_id?.[0], exam.class_name),
  batch: exam.batch_details
    ?.filter(({ batch_id }) => batches.some(({ value }) => sameId(value, batch_id)))
    .map(({ batch_id, batch_name }) => ({ value: batch_id, label: batch_name })),
  examType: option(exam.exam_type_id, exam.exam_type_name),
})

/**
 * The grade is stored with each subject but the form has a single grade type, so the first graded
 * subject speaks for all of them.
 */
export function gradeTypeOf(exam?: ExamDetail) {
  const graded = exam?.subjects?.find((subject) => takesGrade(subject.exam_marking_type))
  return option(graded?.grade_id, graded?.grade_name)
}

/**
 * Typing checks only for blankness, so a filled field loses its old message at once and a wrong
 * figure is noticed by the full check.
 */
export const withField = (entry: ExamSubjectEntry, name: keyof ExamSubjectEntry, value: unknown): ExamSubjectEntry => ({
  ...entry,
  [name]: value,
  error: { ...entry.error, [name]: isBlank(value) ? 'validations.this_field_req' : undefined },
})

function messageOf(entry: ExamSubjectEntry, name: (typeof CHECKED)[number]): TextKey | undefined {
  if (!entry.isSubmit) return undefined
  if (name === 'exam_date') return entry.exam_date ? undefined : 'validations.this_field_req'
  const mark = readMark(entry[name])
  // This comes before the look at the mark type, so a negative figure is refused even where no
  // mark is needed.
  if (mark < 0) return 'exam.enter_valid_marks'
  if (!takesMark(entry.mark_type) || mark >= 0) return undefined
  // Only NaN gets this far, as it is neither below zero nor at least zero. Blank input then asks
  // for a value, and anything else for a valid one.
  return isBlank(entry[name]) ? 'validations.this_field_req' : 'exam.enter_valid_marks'
}

/**
 * The error object is replaced whole, so messages of fields outside the checked ones disappear
 * here.
 */
export const withMessages = (entry: ExamSubjectEntry): ExamSubjectEntry => ({
  ...entry,
  error: Object.fromEntries(CHECKED.map((name) => [name, messageOf(entry, name)])),
})
export const hasMessage = (entry: ExamSubjectEntry) => CHECKED.some((name) => messageOf(entry, name))

function faultOf(entry: ExamSubjectEntry): TextKey | undefined {
  // Decimals are cut off first, so 40.9 does not exceed 40 but 41 does. If either figure is NaN
  // the comparison is false and no fault is given.
  if (Math.trunc(readMark(entry.passing_marks)) > Math.trunc(readMark(entry.total_marks)))
    return 'validations.passing_marks_less_total_marks'
  // A stored time lies on the exam's day and a picked one on today, so only the time of day is compared.
  if (wire(entry.end_time, 'HH:mm') < wire(entry.start_time, 'HH:mm'))
    return 'validations.end_time_more_than_start_time'
  // Exactly 250 characters are still accepted.
  return entry.exam_details.length > LONGEST_TEXT ? 'exam.pls_enter_max_250_char_syllabus' : undefined
}

/** Gives the toast for a problem that stops the save but has no field to show its message. */
export function checkExamForm(form: ExamForm): TextKey | undefined {
  // Subjects that aren't chosen can't stop a save, whatever their fields hold.
  const chosen = form.entries.filter((entry) => entry.isSubmit)
  if (!form.batch?.length) return 'validations.pls_select_batch'
  if (!form.examType) return 'validations.pls_select_exam_type'
  if (isBlank(form.examName)) return 'validations.pls_enter_exam_name'
  if (form.description.length > LONGEST_TEXT) return 'exam.pls_enter_max_250_char_descriprion'
  if (!chosen.length) return 'exam.pls_select_subject'
  const lacksGradeType = !form.gradeType && chosen.some((entry) => takesGrade(entry.mark_type))
  // Faults in the subjects go first, in the order of the entries; the missing grade type is
  // reported only when none of them has one.
  return chosen.map(faultOf).find(Boolean) ?? (lacksGradeType ? 'exam.grade_type_req' : undefined)
}

/**
 * Only chosen entries are sent. Spreading false adds nothing, so the mark keys and the grade key
 * are absent, not empty, when the mark type doesn't take them. The form's one grade type is copied
 * to each graded subject, which is what lets an edit read it back from the first.
 */
export const examPayload = (form: ExamForm): ExamPayload => ({
  section_id: form.section?.value ?? '',
  class_id: form.class?.value ?? '',
  batch_id: form.batch?.map(({ value }) => value) ?? [],
  exam_name: form.examName,
  exam_type_id: form.examType?.value ?? '',
  exam_type_name: form.examType?.label ?? '',
  description: form.description,
  subjects: form.entries
    .filter((entry) => entry.isSubmit)
    .map((entry) => ({
      subject_name: entry.sub_name,
      subject_id: entry.id,
      exam_marking_type: entry.mark_type,
      ...(takesMark(entry.mark_type) && { total_mark: entry.total_marks, passing_mark: entry.passing_marks }),
      start_date: wire(entry.exam_date, DATE_FORMAT.DD_MM_YYYY),
      start_time: wire(entry.start_time, DATE_FORMAT.HH_MM_a),
      end_time: wire(entry.end_time, DATE_FORMAT.HH_MM_a),
      exam_topic: entry.exam_details,
      is_checked: true,
      ...(takesGrade(entry.mark_type) && { grade_id: form.gradeType?.value ?? '' }),
    })),
})
