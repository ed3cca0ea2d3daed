/*
 * Checks the calendar's two conversions without rendering a screen. Items become spans, and the
 * spans give both the dots of a month and the list of a day, which have to agree. A stored entry
 * becomes form values and then a payload, which has to carry the same data.
 */
import { dotsOf, itemsOn, spansOf } from './days'
import { entryPayload, entryValues } from './entryValues'

const item = (start_date: string | null, end_date: string, color = '#111111') => ({
  id: 1,
  type: 5,
  start_date,
  end_date,
  color,
})

// The reversed span stays in the list but no day lies inside it, while an item with an empty first
// day is dropped by `spansOf`. Either way March shows no dots.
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
  expect(dots.filter(([, colors]) => colors.length).map(([day]) => Number(day.slice(8)))).toEqual(days)
  // Days without dots are compared too, so their lists have to be empty.
  for (const [day, colors] of dots) expect(itemsOn(spans, day)).toHaveLength(colors.length)
})

const PLACE = { branch_id: 1, academic_year_id: 3 }
/**
 * It has both batches and users, so the cases also prove that the list of the other audience is
 * left out.
 */
const STORED = {
  name: 'Fair',
  color: '#123456',
  start_date: '2025-03-10 08:00:00',
  end_date: '2025-03-11',
  batches: [1],
  users: [11],
}
const COMMON = { id: 7, name: 'Fair', color: '#123456', description: '', reference: '' }

test.each([
  [
    'event',
    { assignTo: 2, start_time: '09:30:00', end_time: '12:00:00' },
    { assignTo: 2, users: [11], event_type_id: '', start_date: '2025-03-10T09:30:00', end_date: '2025-03-11T12:00:00' },
  ],
  [
    'event',
    { assignTo: 3 },
    { assignTo: 3, event_type_id: '', start_date: '2025-03-10T08:00:00', end_date: '2025-03-11T00:00:00' },
  ],
  ['holiday', {}, { assignTo: 1, batches: [1], start_date: '2025-03-10', end_date: '2025-03-11' }],
] as const)('a stored %s with %j is sent back unchanged', (kind, fields, sent) => {
  expect(entryPayload(kind, entryValues(kind, { ...STORED, ...fields }), PLACE, 7)).toEqual({
    ...PLACE,
    [`${kind}s`]: [{ ...COMMON, ...sent }],
  })
})
