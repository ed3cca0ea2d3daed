/*
 * Sends a stored entry through the form's values and back into a payload, and checks that its
 * dates, audience and texts survive.
 */
import { entryPayload, entryValues } from './entryValues'

const PLACE = { branch_id: 1, academic_year_id: 3 }
/**
 * Only the start date carries a time, so without separate times the event starts at 08:00:00 and
 * ends at 00:00:00.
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
  // The key is "events" or "holidays", built from the kind.
  expect(entryPayload(kind, entryValues(kind, { ...STORED, ...fields }), PLACE, 7)).toEqual({
    ...PLACE,
    [`${kind}s`]: [{ ...COMMON, ...sent }],
  })
})
