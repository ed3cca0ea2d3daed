/*
 * Times one tap in the attendance list of a batch of 200 pupils, from the release of the pointer
 * to the next paint. The list is prepared as a reply before the teacher opens the batch, and the
 * processor is slowed only once the list is open.
 */
import { make } from '../../demo-school/people'
import { expect, median, report, test } from './measure'

test('a tap on "A" in a batch of 200 pupils', async ({ page, device, openAs, school }) => {
  const data = make(200, (i) => ({ id: i + 1, student_rollno: i + 1, first_name: 'Pupil', last_name: `No. ${i + 1}` }))
  await school.next({ path: 'student-list-single-attendance', body: { data, is_taken: false } })
  await openAs('faculty@demo.school', { path: '/App/Home' })
  for (const name of ['Take Attendance', '1-A']) await page.getByRole('button', { name, exact: true }).click()
  const mark = (name: string) => page.getByRole('radiogroup', { name: /^2 - / }).getByRole('radio', { name })
  await device.slow()
  const time = await median(async () => {
    // Puts the pupil back to Present before the watch is set, so that the timed tap changes the
    // mark in each turn.
    await mark('Present').click()
    const watch = await page.evaluateHandle(() => ({
      at: new Promise<number>((resolve) =>
        addEventListener('click', () => resolve(window.painted()), { once: true, capture: true }),
      ),
    }))
    await mark('Absent').click()
    await expect(mark('Absent')).toBeChecked()
    return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
  })
  report('marking one of 200 pupils absent: tap to paint', time, 'ms', 50)
})
