/*
 * Checks how a tap on a day changes the held period, and which day marks a period gives.
 */
import { periodMarks, tapPeriod } from './period'

const span = (startDate: string, endDate: string) => ({ startDate, endDate })
const ONE = span('2025-03-10', '2025-03-10')

test.each([
  ['nothing begins a period', null, '2025-03-10', ONE],
  ['half a period begins anew', { startDate: '2025-03-01' }, '2025-03-10', ONE],
  ['a day ends it at a later one', ONE, '2025-04-02', span('2025-03-10', '2025-04-02')],
  ['a day starts it at an earlier one', ONE, '2025-03-04', span('2025-03-04', '2025-03-10')],
  ['the same day takes it back', ONE, '2025-03-10', null],
  ['the same day, written otherwise, too', span('10-03-2025', '2025-03-10 08:30:00'), '2025-03-10', null],
  ['several days begins anew, inside them too', span('2025-03-09', '2025-03-12'), '2025-03-10', ONE],
])('a tap after %s', (_case, former, day, expected) => {
  // `tapPeriod` rewrites only the former period as "YYYY-MM-DD", so the tapped day must already
  // have that form.
  expect(tapPeriod(former, day)).toEqual(expected)
})

test.each([
  ['nothing', null, ''],
  ['one end only', { endDate: '2025-03-10' }, ''],
  ['one day', ONE, '(2025-03-10)'],
  ['days of two months', span('2024-02-28', '2024-03-01'), '(2024-02-28 2024-02-29 2024-03-01)'],
])('the marks of %s', (_case, period, expected) => {
  const marks = Object.entries(periodMarks(period))
  // Each mark becomes its day, with "(" where the period opens and ")" where it closes, so one
  // string shows the order, the gaps and the ends.
  expect(marks.map(([day, { opens, closes }]) => (opens ? '(' : '') + day + (closes ? ')' : '')).join(' ')).toBe(
    expected,
  )
})
