/*
 * Opens the staff form with three more of its sections, then types one letter 30 times and reports
 * the 95th percentile of the times.
 */
import { percentile, repeat, report, test, timeKey } from './measure'

test('typing in the staff form', async ({ page, device, openAs }) => {
  await openAs('admin@demo.school', { path: '/App/Home' })
  for (const name of ['Manage Users', 'Add']) await page.getByRole('button', { name, exact: true }).click()
  for (const name of ['ADDRESS DETAILS', 'User Details', 'Transport Detail'])
    await page.getByRole('button', { name }).click()
  await page.getByLabel('Father Name').click()
  // Slowing starts only here, so that the setup runs at full speed.
  await device.slow()
  const times = await repeat(30, () => timeKey(page, 'a'))
  report('typing into the open staff form: 95th percentile, key to paint', percentile(times, 0.95), 'ms', 50)
})
