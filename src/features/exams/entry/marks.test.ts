/*
 * Checks how marks are read, validated, stepped through and prepared for saving, without drawing a
 * screen. The main table sends every case along the same path: readRows cleans the stored row, the
 * typed fields are laid over it, and marksForSave gives what would be sent. The other tests cover
 * null replies, the faults that stop a save, and the order in which Next visits the boxes.
 */
import type { MarksRow, SubjectMark } from '@/api/endpoints/exams'
import { headingOf, marksForSave, nextBox, readRows } from './marks'

/**
 * Without overrides this is an empty numeric mark out of 50 for a present student, so a case names
 * just the fields that matter to it.
 */
const entry = (fields: Partial<SubjectMark>): SubjectMark => ({
  ...{ subject_id: 1, subject_name: 'Maths', exam_marking_type: 1, total_mark: '50.00', is_present: true },
  ...fields,
})
/**
 * Subject ids count from 1 by position, which gives the third student's first box the name '3 1'
 * in the last test.
 */
const row = (student_id: number, ...entries: Partial<SubjectMark>[]): MarksRow => ({
  student_id,
  student_name: 'Ira',
  subject_marks: entries.map((fields, at) => entry({ subject_id: at + 1, ...fields })),
})

// The columns are the case, the stored fields, the typed fields, blankIsAbsent, and then the
// expected mark and absence. In "an unlocked, untouched 0", readRows turns the absent student's
// '0.00' into null, so the box counts as blank and the student stays absent. A typed '0' isn't
// blank and makes the student present.
test.each<[string, Partial<SubjectMark>, Partial<SubjectMark>, boolean, number, boolean]>([
  ['a typed decimal', {}, { subject_mark: ' 12.5' }, true, 12.5, false],
  ['a stored 0', { subject_mark: 0 }, {}, true, 0, false],
  ['a stored "0.00"', { subject_mark: '0.00' }, {}, true, 0, false],
  ['blanks after attendance', {}, { subject_mark: '  ' }, false, 0, false],
  ['blanks without attendance', {}, { subject_mark: '  ' }, true, 0, true],
  ['a blank of unknown presence', { is_present: null }, {}, false, 0, true],
  ['a locked old mark', { is_present: 0, subject_mark: 31 }, {}, true, 31, true],
  ['a locked old mark above a lowered total', { is_present: 0, subject_mark: 60 }, {}, true, 60, true],
  ['a locked grade', { is_present: false, exam_marking_type: 2, grade_details_id: 3 }, {}, false, 0, true],
  ['an unlocked, untouched 0', { is_present: 0, subject_mark: '0.00' }, { isEdit: true }, true, 0, true],
  ['an unlocked, typed 0', { is_present: 0 }, { isEdit: true, subject_mark: '0' }, true, 0, false],
  ['a grade', { exam_marking_type: 2, grade_details_id: 3, total_mark: null }, {}, true, 0, false],
  ['no grade', { exam_marking_type: 2, subject_mark: 0 }, {}, true, 0, true],
  ['a mark beside a grade', { exam_marking_type: 3, grade_details_id: 3, subject_mark: 20 }, {}, true, 20, false],
])('%s is saved', (_case, stored, typed, blankIsAbsent, subject_mark, is_absent) => {
  // The second student's one subject has is_optional 0, so readRows drops it and marksForSave then
  // drops the student. The expected array has one row, and toMatchObject compares array lengths.
  const rows = readRows([row(1, stored), row(2, { is_optional: 0 })])
  // The typed fields must come after readRows, which resets isEdit to false.
  Object.assign(rows[0]!.subject_marks[0]!, typed)
  const saved = { ...stored, subject_mark, is_absent, is_present: !is_absent }
  expect(marksForSave(rows, blankIsAbsent)).toMatchObject({ marks: [{ subject_marks: [saved] }] })
})

test('a student whose name and marks are null still has a row', () => {
  const sent = { student_id: 1, roll_no: 4, student_name: null, subject_marks: null } as unknown as MarksRow
  expect(readRows([sent])).toMatchObject([{ subject_marks: [] }])
  expect(headingOf(sent)).toBe('4 - ')
  expect(readRows(null)).toEqual([])
})

test.each([
  [['1.2.3'], 'exam.invalid_subject_marks'],
  [['12,5'], 'exam.invalid_subject_marks'],
  [['50.5'], 'exam.subject_marks_less_or_equal_total_marks'],
  [['60', '-1', '5'], 'exam.invalid_subject_marks'],
])('%j stops the save', (marks, fault) => {
  // The last fault wins. In ['60', '-1', '5'], 60 is above the total of 50, -1 is invalid and 5 is
  // fine, so the answer is the fault of -1.
  expect(marksForSave([row(1, ...marks.map((subject_mark) => ({ subject_mark })))], true)).toEqual({ fault })
})

test('Next passes over grades and locked boxes, and ends at the last box', () => {
  const rows = [row(1, {}, { exam_marking_type: 2 }), row(2, { is_present: 0 }), row(3, { grade_details_id: 2 })]
  // From '1 1' the search passes '1 2', which takes a grade, and '2 1', which is locked. The index
  // 2 is the student's row, not the box's place among all boxes.
  expect(nextBox(rows, '1 1')).toMatchObject({ name: '3 1', index: 2 })
  expect(nextBox(rows, '3 1')).toBeUndefined()
})
