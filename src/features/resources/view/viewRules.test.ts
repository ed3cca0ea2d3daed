/*
 * Checks the pure rules behind the resource view on two pupils: one who submitted, has a remark
 * and viewed the resource, and one who did none of this. The cases cover the counters, the entries
 * built for a status or remark change, and the reading of a dashboard row as a record.
 */
import type { StudentNoteStatus } from '@/api/endpoints/resources'
import { asRecord, countersOf, entriesOf, type Change } from './viewRules'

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
 * The first remark is the string '2', yet it must be counted under the numeric remark 2.
 */
const ROWS = [pupil(1, 1, '2', true), pupil(2, 0, null, false)]
const RECORD = { id: 1, attachment_type: 'homework', title: 'Sums' }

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

// Each case lists the change, then the expected statuses and remarks in row order. Status 1 keeps
// the first pupil's '2', while remark 3 leaves the statuses at 1 and 0.
test.each<[Change, unknown[], unknown[]]>([
  [{ status: 0 }, [0, 0], [null, null]],
  [{ status: 1 }, [1, 1], ['2', null]],
  [{ remark: 3 }, [1, 0], [3, 3]],
])('the change %j sends the statuses %j and the remarks %j', (change, statuses, remarks) => {
  const entries = entriesOf(ROWS, change)
  expect(entries.map(({ status }) => status)).toEqual(statuses)
  expect(entries.map(({ homework_remark }) => homework_remark)).toEqual(remarks)
})

test("the student dashboard's row is read as a record", () => {
  expect(asRecord({ ...RECORD, subject_name: 'Hindi', created_by: 'Mrs Rana' })).toMatchObject({
    subject: { name: 'Hindi' },
    created_by: { full_name: 'Mrs Rana' },
  })
})
