/*
 * Times the typing of an amount in a fee form of 40 rows, and uses the form's total to check that
 * the keys took effect.
 */
import { expect, percentile, repeat, report, test } from './measure'

test('typing an amount', async ({ page, device, school, openRoute }) => {
  const onetime = Array.from({ length: 40 }, (_, id) => ({
    id,
    category: { id, type_name: `Head ${id}` },
    remaining_amount: 1000,
  }))
  await school.next({ path: 'get-fees-details', body: { data: { onetime, discount_type: 0 } } })
  await openRoute('collectFees')
  const amount = page.getByLabel('Head 3', { exact: true })
  await amount.fill('10')
  await device.slow()
  let keys = 0
  const times = await repeat(30, async () => {
    const watch = await page.evaluateHandle(() => ({
      at: new Promise<number>((resolve) => addEventListener('input', () => resolve(window.painted()), { once: true })),
    }))
    await page.keyboard.press(keys++ % 2 ? 'Backspace' : '5')
    return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
  })
  // The last of the 30 keys is a Backspace, which leaves 10 in Head 3. The other 39 rows keep
  // 1,000 each: 39,000 + 10.
  await expect(page.getByLabel('Total Amount')).toHaveValue('39010')
  report('typing in a fee form of 40 rows: 95th percentile, key to paint', percentile(times, 0.95), 'ms', 50)
})
