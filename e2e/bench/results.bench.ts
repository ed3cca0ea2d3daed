/*
 * Queues a rank list of 200 students, opens it through its filters, and reports the median time of
 * a tap on one student's checkbox.
 */
import { make } from '../../demo-school/people'
import { expect, median, report, test, timeTap } from './measure'

test('a tick in the rank list', async ({ page, device, school, openRoute }) => {
  const data = make(200, (i) => ({ student_id: i + 1, student_name: `Pupil ${i + 1}`, rank: i + 1, total_marks: 700 }))
  await school.next({ path: 'report/exam-list', body: { data } })
  await openRoute('rankList')
  for (const name of ['Show Filters', 'All Sections', 'Primary', 'Class', 'Class 1'])
    await page.getByText(name, { exact: true }).click()
  const box = page.getByRole('checkbox', { name: 'Pupil 2', exact: true })
  // This first tick comes before the device is slowed, so it proves that the box responds without
  // counting in the median.
  await box.click()
  await expect(box).toBeChecked()
  await device.slow()
  report('ticking one of 200 ranked students: tap to paint', await median(() => timeTap(page, box)), 'ms', 50)
})
