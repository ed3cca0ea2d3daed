/*
 * Checks the functions that turn server replies into people and people into request bodies,
 * without a screen. The cases fix the search key of a title, the sort order, the mark a person
 * starts with and the shape that is sent back.
 */
import { attendeesBody, attendeesOf, colleaguesBody, colleaguesOf, pupilsOf, searchKey } from './marks'

// Accents are split off and dropped, so 'Zoë' becomes 'zoe'. The Gujarati vowel signs lie outside
// the range that is removed and count as marks, so those names stay whole.
test.each([
  ['12 - Ravi Kumar Shah', '12 ravi kumar shah'],
  ['12A - Ann McKay', '12 a ann mc kay'],
  ["7 - Maria D'Souza", '7 maria d souza'],
  ['3 - Zoë Núñez', '3 zoe nunez'],
  ['4 - દિયા પટેલ', '4 દિયા પટેલ'],
])('%s is found by "%s"', (title, key) => expect(searchKey(title)).toBe(key))

// Texts go by character code: '10' comes before '9' because '1' is below '9', and 'Zoya' before
// 'amit' because capitals have lower codes.
test.each([
  ['student_rollno', [10, null, 9], [9, 10, null]],
  ['student_rollno', ['9', '10'], ['10', '9']],
  ['student_rollno', [9, '12A', 3, 10, 1], [1, 3, 9, 10, '12A']],
  ['first_name', ['amit', 'Zoya'], ['Zoya', 'amit']],
] as const)('pupils sorted by %s: %j', (key, given, sorted) => {
  const data = given.map((value, id) => ({ id, [key]: value }))
  expect(pupilsOf({ data }, key).map(({ row }) => row[key])).toEqual(sorted)
})

test.each([
  [false, ['a', 'l', 'p']],
  ['1', ['a', 'l', '']],
])('with attendance %j colleagues start as %j, and go back with their other fields', (attendance, marks) => {
  const data = [{ status: 'a' as const }, { leave_type: 'Sick' }, {}].map((row, id) => ({
    ...row,
    id,
    name: 'N',
    x: 1,
  }))
  // `notes` is undefined in these results, and `toEqual` ignores undefined properties, so the
  // expected objects leave it out.
  expect(colleaguesBody(colleaguesOf({ data, attendance }))).toEqual(
    marks.map((status, user_id) => ({ user_id, status, leave_type: '', paid_unpaid: 0, x: 1 })),
  )
})

test("a lecture's roll numbers are sent rising, with those that are no whole number last and as they came", () => {
  const students = ['12A', '10', 2].map((rollNumber, id) => ({ id, rollNumber, firstName: '', lastName: '' }))
  expect(JSON.parse(attendeesBody(attendeesOf({ students })))).toEqual([
    { id: 2, rollNumber: 2, status: 'p', notes: '' },
    { id: 1, rollNumber: 10, status: 'p', notes: '' },
    { id: 0, rollNumber: '12A', status: 'p', notes: '' },
  ])
})
