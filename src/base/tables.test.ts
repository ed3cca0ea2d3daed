/*
 * Covers both lookups with known, unknown and missing codes, including a number that arrives as
 * text.
 */
import { COMPLAIN_STATUS, LEAVE_STATUS, NOTICE_TYPE_COLORS, noticeColors, rowOf } from './tables'

test.each([
  ['a code', rowOf(LEAVE_STATUS, 3), { label: 'cancelled', bgColor: '#ffedef' }],
  ['a code as text', rowOf(COMPLAIN_STATUS, '4'), { label: 'reopen', bgColor: '#D10A60' }],
  ['an unknown code', rowOf(LEAVE_STATUS, 9), { label: '' }],
  ['no code', rowOf(LEAVE_STATUS, null), { label: '' }],
  ['an unknown type of notice', noticeColors(7), NOTICE_TYPE_COLORS[2]],
  ['no type of notice', noticeColors(0), NOTICE_TYPE_COLORS[2]],
])('%s has its row', (_case, row, expected) => {
  // `toMatchObject` ignores extra fields, so the expected rows can leave out `value` and the label
  // colour.
  expect(row).toMatchObject(expected)
})
