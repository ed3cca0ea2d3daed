/*
 * Checks which batches objectionTo refuses, running rows through toBatch first as the screen does.
 */
import { objectionTo, toBatch } from './batches'

// '17' against '7' proves that whole numbers are compared and not parts of texts, and '5,' that a
// trailing comma adds no empty roll number.
test.each([
  ['5, 7', '3,7', 4, 'entered_roll_approved_for_leave'],
  ['5,', '', 4, undefined],
  ['17', '7', 4, undefined],
  [null, null, 4, undefined],
  ['5', '', null, 'validations.pls-select-faculty'],
])(
  'the roll numbers %j absent and %j on leave, taken by %j, are refused with %s',
  (absent_students, leave_students, faculty, objection) => {
    expect(objectionTo([toBatch({ id: 1, name: '', absent_students, leave_students, faculty })])).toBe(objection)
  },
)
