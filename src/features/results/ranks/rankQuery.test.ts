/*
 * Checks the rules of rankQuery: when a request may be built, which defaults it carries, and which
 * ranks count as the top ten.
 */
import { isTopTen, staffRankQuery, studentRankQuery } from './rankQuery'

/**
 * The label can stay empty because the queries read only `value`.
 */
const one = (value: number) => ({ value, label: '' })

test('staff ask nothing until the required filters are set', () => {
  // No batch is chosen here, so the same filters fail for the batch tab and pass for the class
  // tab. The rank option 2 makes `exam_order_by` false.
  const filters = { section: one(1), class: one(2), studentRank: one(2) }
  expect(staffRankQuery('class', { section: one(1) })).toBeUndefined()
  expect(staffRankQuery('batch', filters)).toBeUndefined()
  expect(staffRankQuery('class', filters)).toEqual({
    ...{ section_id: 1, class_id: 2, batch_id: [], exam_type_id: [], exam_id: [], date: null },
    ...{ exam_order_by: false, student_status: '2', type: 'class', activity_log: 1 },
  })
})

test("a student's query comes from their own record", () => {
  // The second class id shows that only the first, 3, is used.
  const student = { class_id: [3, 4], batchIds: [{ id: 5, name: '' }] }
  expect(studentRankQuery(student, 'class', {})).toMatchObject({ class_id: 3, batch_id: [], student_status: 2 })
  expect(studentRankQuery(student, 'batch', {})).toMatchObject({ section_id: null, batch_id: [5], type: 'batch' })
  expect(studentRankQuery({}, 'class', {})).toBeUndefined()
})

test.each([
  [1, true],
  ['10', true],
  [11, false],
  ['', false],
  [undefined, false],
])('rank %j is in the top ten: %s', (rank, expected) =>
  expect(isTopTen({ student_id: 1, student_name: '', rank })).toBe(expected),
)
