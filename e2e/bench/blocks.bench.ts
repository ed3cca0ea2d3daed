/*
 * Measures the shared building blocks on the kit's pages: a list of 5,000 rows, a form of forty
 * fields and a sheet of 1,000 options. Each test opens its page at full speed and slows the
 * processor just before the figures that need it.
 */
import { expect, median, percentile, repeat, report, scrollFrames, test, timePress } from './measure'

test('a long list', async ({ page, device, school }) => {
  async function open(size: number) {
    // The ids start at 0, so the first row is S1001, the text that `open` waits for.
    const data = Array.from({ length: size }, (_, id) => ({ id, full_name: `Pupil ${id}`, unique_id: `S${1001 + id}` }))
    await school.next({ path: 'api/student-list', body: { data: { original: { data, recordsFiltered: size } } } })
    await page.goto(`${process.env.KIT_URL}/?page=list&school=${school.slug}&size=${size}`)
    await expect(page.getByText('S1001')).toBeVisible()
  }
  await open(10)
  const before = await device.megabytes()
  await open(5000)
  report(
    '5,000 rows, scrolling unslowed: 95th percentile of frames',
    percentile(await scrollFrames(page), 0.95),
    'ms',
    17,
  )
  // The unslowed figure has to come first, as the slowing stays on. The second scroll goes on from
  // where the first one stopped.
  await device.slow()
  report('5,000 rows, scrolling: 95th percentile of frames', percentile(await scrollFrames(page), 0.95), 'ms', 34)
  report('5,000 rows: memory they add', (await device.megabytes()) - before, 'MB')
})

test('typing', async ({ page, device, openKit }) => {
  await openKit('forty')
  await page.getByLabel('Field 3', { exact: true }).click()
  await device.slow()
  const times = await repeat(30, async () => {
    // The object keeps `evaluateHandle` from waiting for the promise before the key is pressed.
    const watch = await page.evaluateHandle(() => ({
      at: new Promise<number>((resolve) => addEventListener('input', () => resolve(window.painted()), { once: true })),
    }))
    await page.keyboard.press('a')
    return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
  })
  report('typing into forty fields: 95th percentile, key to paint', percentile(times, 0.95), 'ms', 50)
})

test('a long sheet', async ({ page, device, openKit }) => {
  await openKit('sheets')
  await device.slow()
  const opening = await median(async () => {
    const time = await timePress(page, () => page.getByRole('button', { name: '1000 options' }).click(), 'Option 1')
    await page.keyboard.press('Escape')
    // A sheet still on the page would end the next turn's watch too early.
    await expect(page.getByText('Option 1', { exact: true })).toHaveCount(0)
    return time
  })
  report('opening a sheet of 1,000 options', opening, 'ms', 100)
})
