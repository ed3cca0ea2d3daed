/*
 * Checks the resource rules that need no screen: the counters and changes of the students'
 * statuses, the reading of records and days, and the payloads of the newer and the older form.
 * Dates are either fixed or counted from today, so the results don't depend on the day of the run.
 */
import dayjs from 'dayjs'
import type { StudentNoteStatus } from '@/api/endpoints/resources'
import { emptyValues, toPayload, toValues } from './form/resourceValues'
import { readDays } from './listing/listingRules'
import { emptyAttachment, maySubmit, toAttachmentBody } from './older/olderRules'
import { asRecord, countersOf, entriesOf, type Change } from './view/viewRules'

/**
 * The pupil's id is repeated in the pivot, as the two must name the same student.
 */
const pupil = (
  id: number,
  is_submitted: 0 | 1,
  homework_remark: string | null,
  is_view: boolean,
): StudentNoteStatus => ({
  id,
  full_name: 'A pupil',
  is_view,
  pivot: { student_id: id, is_submitted, homework_remark },
})
/**
 * The first pupil has handed in, has remark 2 and has viewed the work. The second has done none of
 * it, so each counter can be told apart from a plain row count.
 */
const ROWS = [pupil(1, 1, '2', true), pupil(2, 0, null, false)]
const RECORD = { id: 1, attachment_type: 'homework', title: 'Sums' }

// Remark 2 counts as partially complete. The second pupil has no remark and so adds to none of the
// three remark counters, only to the pending ones.
test('all counters are those of the same rows', () => {
  expect(countersOf(ROWS)).toEqual({
    completed: 1,
    pending: 1,
    student_status_count: 1,
    remark_complete: 0,
    remark_partially_complete: 1,
    remark_incomplte: 0,
  })
})

// Taking the status back to 0 also wipes the remarks, so the first pupil's 2 becomes null. Setting
// it to 1 keeps them. A remark goes to every row and leaves the statuses 1 and 0 alone.
test.each<[Change, unknown[], unknown[]]>([
  [{ status: 0 }, [0, 0], [null, null]],
  [{ status: 1 }, [1, 1], ['2', null]],
  [{ remark: 3 }, [1, 0], [3, 3]],
])('the change %j sends the statuses %j and the remarks %j', (change, statuses, remarks) => {
  const entries = entriesOf(ROWS, change)
  expect(entries.map(({ status }) => status)).toEqual(statuses)
  expect(entries.map(({ homework_remark }) => homework_remark)).toEqual(remarks)
})

// The dashboard has plain names where a record has objects, so both names must end up nested.
test("the student dashboard's row is read as a record", () => {
  expect(asRecord({ ...RECORD, subject_name: 'Hindi', created_by: 'Mrs Rana' })).toMatchObject({
    subject: { name: 'Hindi' },
    created_by: { full_name: 'Mrs Rana' },
  })
})

test("each day's first row has the heading, and a reply without a total ends the list", () => {
  const { rows, total } = readDays({ data: { data: { '2025-01-05': [RECORD, RECORD], '2025-01-04': [RECORD] } } })
  expect(rows.map(({ heading }) => heading)).toEqual(['2025-01-05', undefined, '2025-01-04'])
  expect(total).toBe(0)
})

// A draft keeps its stored time and only loses the seconds. A published resource keeps its stored
// day but takes the time of now, so 01:15 PM becomes 09:05 AM. The first case guards the hour
// after midnight, which must stay 12:30 AM.
test.each([
  [1, '05-01-2025 12:30:00 AM', '05-01-2025 12:30 AM'],
  [1, '05-01-2025 01:15:00 PM', '05-01-2025 01:15 PM'],
  [0, '05-01-2025 01:15:00 PM', '05-01-2025 09:05 AM'],
] as const)('an untouched edit with is_draft %i of %s is sent as %s', (is_draft, work_date, workDate) => {
  const stored = toValues({ ...RECORD, is_draft, work_date, homework_type: '2', submission_date: '2025-01-07' })
  // Months count from zero, so this is 1 June. None of the expected dates is in June, which shows
  // that only the time is taken from it.
  const now = new Date(2025, 5, 1, 9, 5)
  // The stored values are spread last, so they replace the empty ones and the rest keeps its
  // default.
  expect(toPayload({ ...emptyValues(), ...stored }, { type: 'homework', place: {}, files: [], now })).toMatchObject({
    workDate,
    isDraft: is_draft,
    submissionDate: '07-01-2025',
    homework_type: 2,
    videoLink: undefined,
    send_student: 0,
  })
})

// The key that belongs to the type is present with null, and the other key is missing altogether,
// not merely undefined.
test.each([
  ['videolink', 'link', 'file'],
  ['notes', 'file', 'link'],
])('the older form sends a %s with an empty %s and no %s', (type, sent, left) => {
  const body = toAttachmentBody({ ...emptyAttachment(), type }, [])
  expect(body).toHaveProperty(sent, null)
  expect(body).not.toHaveProperty(left)
})

// The dates are made from the current day, because maySubmit compares with the real clock.
test.each([
  [0, 0, false, true],
  [1, 2, false, false],
  [-2, -1, false, false],
  [-2, -1, true, true],
])('work from day %i to day %i, late allowed %s, may be handed in: %s', (from, to, allowLetSubmission, may) => {
  const [workDate, submissionDate] = [from, to].map((days) => dayjs().add(days, 'day').format('DD-MM-YYYY'))
  expect(maySubmit({ workDate, submissionDate, allowLetSubmission })).toBe(may)
})
