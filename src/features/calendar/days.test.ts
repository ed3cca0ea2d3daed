/*
 * Checks, case by case, that one item's span puts dots on the expected days of March 2025, and
 * that the list for each day holds as many items as the day has dots.
 */
import { dotsOf, itemsOn, spansOf } from './days'

const item = (start_date: string | null, end_date: string, color = '#111111') => ({
  id: 1,
  type: 5,
  start_date,
  end_date,
  color,
})

test.each([
  ['2025-03-10', '2025-03-12', [10, 11, 12]],
  ['2025-03-10 14:00:00', '2025-03-12', [10, 11, 12]],
  ['2025-02-27', '2025-03-02', [1, 2]],
  ['2025-03-30', '9999-12-31', [30, 31]],
  ['2025-03-12', '2025-03-10', []],
  [null, '2025-03-10', []],
])('an item from %s to %s is dotted and listed on these days of March: %j', (start, end, days) => {
  const spans = spansOf([item(start, end)])
  const dots = Object.entries(dotsOf(spans, '2025-03'))
  // Each key is a full day such as "2025-03-10", so `slice(8)` leaves "10", which becomes the
  // number 10.
  expect(dots.filter(([, colors]) => colors.length).map(([day]) => Number(day.slice(8)))).toEqual(days)
  for (const [day, colors] of dots) expect(itemsOn(spans, day)).toHaveLength(colors.length)
})
