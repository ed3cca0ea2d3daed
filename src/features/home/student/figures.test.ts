/*
 * Pins down how exam dates, subject lists, paid fees and marks are turned into what the cards
 * show.
 */
import { examDays, paidOf, subjectsOf, wholeMarks } from './figures'

// Each row's fields override the base exam. A comma in the subjects gives a range of days,
// otherwise the hours follow the start day.
test.each([
  [{ subjects: 'Maths,,Science,' }, '10/06/2025 To 12/06/2025', ['Maths', 'Science']],
  [{ subjects: 'Maths' }, '10/06/2025 (10:00 AM - 01:00 PM)', ['Maths']],
  [{ subjects: null, start_time: null, end_time: '' }, '10/06/2025', []],
  [{ subjects: '', start_date: null }, '(10:00 AM - 01:00 PM)', []],
])('the exam %j is on %s', (own, line, subjects) => {
  const exam = { start_date: '10-06-2025', end_date: '12-06-2025', start_time: '10:00 AM', end_time: '01:00 PM' }
  expect(examDays({ ...exam, ...own }, 'DD/MM/YYYY', 'To')).toBe(line)
  expect(subjectsOf(own.subjects)).toEqual(subjects)
})

test.each([
  ['1000.00', '50.00', '150.00', 800],
  [0.6, 0.1, 0.2, 0.3],
  [500, undefined, '', 500],
])('of %j with %j off and %j open, %d is paid', (amount, off, open, paid) => {
  expect(paidOf({ amount, category_wise_discount_amount: off, category_wise_remaining_fees: open })).toBe(paid)
})

// map also passes an index, which wholeMarks ignores.
test('marks show whole', () => expect(['33.50', 100, '0', null].map(wholeMarks)).toEqual([33, 100, 0, '-']))
