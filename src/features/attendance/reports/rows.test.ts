/*
 * Checks the student figures and the overall shares built from them, including texts, empty
 * subjects and an empty report.
 */
import { sharesOf, studentRows } from './rows'

test('a report adds figures that come as texts, and a subject without days counts as 0', () => {
  // The casts let texts through where the type promises numbers.
  const subject = (present: unknown, absent: unknown) => ({
    subjectName: 'S',
    attendancelist: { present: present as number, absent: absent as number, leave: 0 },
  })
  const rows = studentRows({
    1: { studentName: 'Ann', middleName: null, surname: 'Rao', a: subject('3', '1'), b: subject(0, 0) },
  })
  // Joined as texts, '3' and '1' would give '31' and not 4. The missing middle name leaves two
  // spaces.
  expect(rows).toMatchObject([{ name: 'Ann  Rao', attendanceReportArray: [{ total: 4, percent: 75 }, { percent: 0 }] }])
  expect(sharesOf(rows)).toEqual([75, 25, 0])
  expect(sharesOf([])).toEqual([0, 0, 0])
})
