/*
 * Measures typing a mark and marking attendance in exam screens filled with prepared rows. Both
 * tests alternate two opposite inputs, so that each one changes something, and check the final
 * state to prove that the inputs arrived.
 */
import { make } from '../../demo-school/people'
import { expect, percentile, repeat, report, test, timeKey, timeTap } from './measure'

/**
 * The rows serve both the marks and the attendance screen.
 */
const students = (count: number) =>
  make(count, (i) => ({ student_id: i + 1, roll_no: i + 1, student_name: `Pupil ${i + 1}` }))

test('typing a mark', async ({ page, device, school, openRoute }) => {
  const subject_marks = make(6, (i) => ({
    subject_id: i,
    subject_name: `Subject ${i}`,
    exam_marking_type: 1,
    total_mark: 50,
    is_present: 1,
  }))
  await school.next({
    path: 'fill-marks/list',
    body: { data: { marks: students(60).map((row) => ({ ...row, subject_marks })) } },
  })
  await openRoute('takeMultiExamMarks')
  const box = page.getByLabel('Pupil 1, Subject 2')
  await box.fill('1')
  await device.slow()
  let keys = 0
  // Even turns type 5 and odd ones delete it. The 31 presses begin and end with a 5, so the 1
  // filled in above ends as 15.
  const times = await repeat(31, () => timeKey(page, keys++ % 2 ? 'Backspace' : '5'))
  await expect(box).toHaveValue('15')
  report('a mark among 60 students by 6 subjects: 95th percentile, key to paint', percentile(times, 0.95), 'ms', 50)
})

test('marking a student absent', async ({ page, device, school, openRoute }) => {
  await school.next({ path: 'attendance/list', body: { data: { subject_exam_id: 1, attendance: students(200) } } })
  await openRoute('takeNewExamAttendance')
  const marks = page.getByRole('radiogroup', { name: '2 - Pupil 2', exact: true })
  await marks.hover()
  await device.slow()
  let taps = 0
  // The first and the 31st tap both choose Absent, which the check below expects.
  const times = await repeat(31, () =>
    timeTap(page, marks.getByRole('radio', { name: taps++ % 2 ? 'Present' : 'Absent' })),
  )
  await expect(marks.getByRole('radio', { name: 'Absent' })).toBeChecked()
  report('exam attendance of 200 students: 95th percentile, tap to paint', percentile(times, 0.95), 'ms', 50)
})
