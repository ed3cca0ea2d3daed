/*
 * Checks that readDays flattens the days into rows, restarts the heading with each day and reads a
 * missing total as zero.
 */
import { readDays } from './listingRules'

const RECORD = { id: 1, attachment_type: 'homework', title: 'Sums' }

test("each day's first row has the heading, and a reply without a total ends the list", () => {
  const { rows, total } = readDays({ data: { data: { '2025-01-05': [RECORD, RECORD], '2025-01-04': [RECORD] } } })
  expect(rows.map(({ heading }) => heading)).toEqual(['2025-01-05', undefined, '2025-01-04'])
  expect(total).toBe(0)
})
