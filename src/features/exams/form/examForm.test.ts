/*
 * Tests the checks of the exam form with tables of cases. Each case starts from a sound entry or
 * form and spoils a field or two, so the expected message can be traced to those fields.
 */
import { checkExamForm, entriesOf, hasMessage, type ExamForm, type ExamSubjectEntry } from './examForm'

const one = { value: 1, label: 'One' }
/**
 * Without a stored exam the subject counts as chosen and gets mark type 1, so a case has to name
 * only what differs.
 */
const entry = (fields: Partial<ExamSubjectEntry>) => ({
  ...entriesOf([{ id: 1, subject_name: 'Maths' }])[0]!,
  exam_date: '2026-03-05',
  total_marks: '40',
  passing_marks: '10',
  ...fields,
})

// With mark type 2 an empty total is fine, but a negative one is still refused.
test.each<[Partial<ExamSubjectEntry>, boolean]>([
  [{ passing_marks: 0 }, false],
  [{ exam_date: null }, true],
  [{ exam_date: null, isSubmit: false }, false],
  [{ total_marks: '4,5' }, true],
  [{ mark_type: 2, total_marks: '' }, false],
  [{ mark_type: 2, total_marks: '-1' }, true],
])('an entry with %j shows a message: %s', (fields, expected) => expect(hasMessage(entry(fields))).toBe(expected))

// A passing mark of 40.9 against a total of 40 passes because both are cut to whole numbers. The
// case with a start in 2027 and an end in 2026 passes because 09:00 is before 10:00.
test.each<[Partial<ExamForm>, Partial<ExamSubjectEntry>, string | undefined]>([
  [{ examType: undefined, examName: '' }, {}, 'validations.pls_select_exam_type'],
  [{ description: 'x'.repeat(251) }, { isSubmit: false }, 'exam.pls_enter_max_250_char_descriprion'],
  [{}, { isSubmit: false }, 'exam.pls_select_subject'],
  [{}, { passing_marks: '40.9' }, undefined],
  [{}, { passing_marks: '41', mark_type: 2 }, 'validations.passing_marks_less_total_marks'],
  [{}, { start_time: '2026-03-05 09:00' }, 'validations.end_time_more_than_start_time'],
  [{}, { start_time: '05-03-2027 09:00:00 AM', end_time: '2026-01-01 10:00' }, undefined],
  [{}, { mark_type: 3 }, 'exam.grade_type_req'],
])('the exam form reports the first problem that stops a save, case %#', (form, fields, expected) => {
  const sound = { batch: [one], examType: one, examName: 'Unit', description: '', entries: [entry(fields)] }
  expect(checkExamForm({ ...sound, ...form })).toBe(expected)
})
