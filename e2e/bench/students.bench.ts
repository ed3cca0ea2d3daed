/*
 * Unfolds six sections of the student form, types one letter 30 times, and reports the 95th
 * percentile from key to paint.
 */
import { percentile, repeat, report, test } from './measure'

const FOLDED = [
  'PERSONAL DETAILS',
  'GUARDIAN DETAILS',
  'ADDRESS DETAILS',
  'PROFILE PICTURE',
  'ADMISSION DETAILS',
  'CUSTOM FIELDS',
]

test('typing in the student form', async ({ page, device, openAs }) => {
  await openAs('admin@demo.school', { path: '/App/Home' })
  for (const name of ['Manage Students', 'Add']) await page.getByRole('button', { name, exact: true }).click()
  for (const name of FOLDED) await page.getByRole('button', { name }).click()
  await page.getByLabel("Middle Name (Father's Name)").click()
  await device.slow()
  const times = await repeat(30, async () => {
    // The listener must be in place before the key is pressed. The promise sits inside an object
    // because `evaluateHandle` would wait for a bare promise, and the key would then never be
    // pressed.
    const watch = await page.evaluateHandle(() => ({
      at: new Promise<number>((resolve) => addEventListener('input', () => resolve(window.painted()), { once: true })),
    }))
    await page.keyboard.press('a')
    return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
  })
  report('typing into the open student form: 95th percentile, key to paint', percentile(times, 0.95), 'ms', 50)
})
