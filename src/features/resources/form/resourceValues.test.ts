/*
 * Checks that a stored record sent back unedited keeps its release time if it is a draft and takes
 * the present time if not.
 */
import { emptyValues, toPayload, toValues } from './resourceValues'

const RECORD = { id: 1, attachment_type: 'homework', title: 'Sums' }

test.each([
  [1, '05-01-2025 12:30:00 AM', '05-01-2025 12:30 AM'],
  [1, '05-01-2025 01:15:00 PM', '05-01-2025 01:15 PM'],
  [0, '05-01-2025 01:15:00 PM', '05-01-2025 09:05 AM'],
] as const)('an untouched edit with is_draft %i of %s is sent as %s', (is_draft, work_date, workDate) => {
  const stored = toValues({ ...RECORD, is_draft, work_date, homework_type: '2', submission_date: '2025-01-07' })
  // Months count from 0, so this is 1 June, 09:05. The third case takes only the time from it and
  // keeps 5 January.
  const now = new Date(2025, 5, 1, 9, 5)
  expect(toPayload({ ...emptyValues(), ...stored }, { type: 'homework', place: {}, files: [], now })).toMatchObject({
    workDate,
    isDraft: is_draft,
    submissionDate: '07-01-2025',
    homework_type: 2,
    videoLink: undefined,
    send_student: 0,
  })
})
