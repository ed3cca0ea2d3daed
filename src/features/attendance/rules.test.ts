/*
 * Checks the rules behind the attendance screens by calling their functions with plain data.
 * Besides the search keys, sort orders and bodies of a roll call, it covers the objections to
 * quick attendance, the figures of a report and the choice of proxy lectures.
 */
import dayjs from 'dayjs'
import { objectionTo, toBatch } from './quick/batches'
import { sharesOf, studentRows } from './reports/rows'
import { attendeesBody, attendeesOf, colleaguesBody, colleaguesOf, pupilsOf, searchKey } from './roll/marks'
import { proxySlots } from './timetables/slots'

// A change from lower case to a capital splits a word, so 'McKay' gives 'mc kay'. The apostrophe
// is dropped first, and 'DSouza' then splits before its last capital into 'd souza'.
test.each([
  ['12 - Ravi Kumar Shah', '12 ravi kumar shah'],
  ['12A - Ann McKay', '12 a ann mc kay'],
  ["7 - Maria D'Souza", '7 maria d souza'],
  ['3 - Zoë Núñez', '3 zoe nunez'],
  ['4 - દિયા પટેલ', '4 દિયા પટેલ'],
])('%s is found by "%s"', (title, key) => expect(searchKey(title)).toBe(key))

// In the mixed case the numbers 9, 3, 10 and 1 are ordered by value before the text '12A', and the
// null of the first case goes last.
test.each([
  ['student_rollno', [10, null, 9], [9, 10, null]],
  ['student_rollno', ['9', '10'], ['10', '9']],
  ['student_rollno', [9, '12A', 3, 10, 1], [1, 3, 9, 10, '12A']],
  ['first_name', ['amit', 'Zoya'], ['Zoya', 'amit']],
] as const)('pupils sorted by %s: %j', (key, given, sorted) => {
  const data = given.map((value, id) => ({ id, [key]: value }))
  expect(pupilsOf({ data }, key).map(({ row }) => row[key])).toEqual(sorted)
})

// The three records have a status, just a leave type, and neither. The third alone depends on
// `attendance`: it starts as 'p' with false and blank with '1'.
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
  // `x` represents a field the roll call does not know, which must come back unchanged, while
  // `name` must be gone.
  expect(colleaguesBody(colleaguesOf({ data, attendance }))).toEqual(
    marks.map((status, user_id) => ({ user_id, status, leave_type: '', paid_unpaid: 0, x: 1 })),
  )
})

// The ids come back as 2, 1, 0, the reverse of how they were given. The text '10' is sent as the
// number 10, and the missing status as 'p'.
test("a lecture's roll numbers are sent rising, with those that are no whole number last and as they came", () => {
  const students = ['12A', '10', 2].map((rollNumber, id) => ({ id, rollNumber, firstName: '', lastName: '' }))
  expect(JSON.parse(attendeesBody(attendeesOf({ students })))).toEqual([
    { id: 2, rollNumber: 2, status: 'p', notes: '' },
    { id: 1, rollNumber: 10, status: 'p', notes: '' },
    { id: 0, rollNumber: '12A', status: 'p', notes: '' },
  ])
})

// 7 stands in both lists of the first case, so it is refused. '17' and '7' must not clash, which
// shows that whole numbers are compared and not pieces of text. A trailing comma beside an empty
// list gives no clash either, and a missing faculty has its own objection.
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

test('a report adds figures that come as texts, and a subject without days counts as 0', () => {
  const subject = (present: unknown, absent: unknown) => ({
    subjectName: 'S',
    attendancelist: { present: present as number, absent: absent as number, leave: 0 },
  })
  const rows = studentRows({
    1: { studentName: 'Ann', middleName: null, surname: 'Rao', a: subject('3', '1'), b: subject(0, 0) },
  })
  // Joined as texts, '3' and '1' would make 31, but the total must be 4 and the share 3 / 4 = 75.
  // The second subject has 0 days, where a plain division would give NaN. The null middle name
  // leaves two spaces in 'Ann  Rao'.
  expect(rows).toMatchObject([{ name: 'Ann  Rao', attendanceReportArray: [{ total: 4, percent: 75 }, { percent: 0 }] }])
  expect(sharesOf(rows)).toEqual([75, 25, 0])
  expect(sharesOf([])).toEqual([0, 0, 0])
})

test('only the proxy lectures of the day are listed', () => {
  const rows = ['2025-03-05', '2025-03-06'].map((date) => ({
    date,
    lecture_timing: { start_time: '13:00:00', end_time: '' },
  }))
  // `toMatchObject` also compares the length of arrays, so the single expected slot proves that
  // the lecture of 6 March was left out.
  expect(proxySlots(rows, dayjs('2025-03-05'))).toMatchObject([{ time: '01:00 PM' }])
})
