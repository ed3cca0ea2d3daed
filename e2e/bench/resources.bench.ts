/*
 * Loads a homework of 200 pupils and reports the median time from ticking one pupil to the count
 * of selected pupils changing, against a figure of 50 ms.
 */
import { expect, median, report, test, timePress } from './measure'

test('ticking a pupil', async ({ page, device, school, openAs }) => {
  const students_notes_status = Array.from({ length: 200 }, (_, id) => ({
    id,
    full_name: `Pupil ${id}`,
    pivot: { student_id: id, is_submitted: id % 2 },
  }))
  await school.next({ path: 'notes/show', body: { data: { id: 1, students_notes_status } } })
  await openAs('faculty@demo.school', { path: '/Resource View/1/homework' })
  const box = (name: string) => page.getByRole('checkbox', { name, exact: true })
  await box('Pupil 0').click()
  await device.slow()
  const time = await median(async () => {
    const time = await timePress(page, () => box('Pupil 2').click(), '( 2 Selected )')
    // Pupil 2 is unticked again outside the timed part, so that the next turn also starts from one
    // selected pupil.
    await box('Pupil 2').click()
    await expect(page.getByText('( 1 Selected )')).toBeVisible()
    return time
  })
  report('ticking one of 200 pupils of a homework', time, 'ms', 50)
})
