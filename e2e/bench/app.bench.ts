/*
 * Measures how the app starts, scrolls, types and opens screens in a real browser, and reports
 * most figures against a goal. A measurement marks the moment of an input or a load, waits for the
 * paint that follows, and hands the difference to `percentile` and `report`. The stopwatch must be
 * in the page before anything is timed, because the scripts in it supply `shown`, `painted` and
 * `lastInput`.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../journey'
import { addStopwatch, percentile, processorOf, repeat, report, timePress } from './measure'

const SLOWED = 4
const RUNS = 9

test.beforeEach(({ page }) => addStopwatch(page))

/** The app's start as a ratio to the empty app's; they take turns, so that a busy machine slows both. */
async function startRatio(page: Page, text: string) {
  // An init script runs in each new document before the app's own code, so the watch is set before
  // anything is drawn. The address decides which text it waits for. The text stands between single
  // quotes inside the script, so it must not contain one.
  await page.addInitScript(
    `window.started = shown(location.href.startsWith('${process.env.EMPTY_URL}') ? 'Empty app' : '${text}')`,
  )
  const processor = await processorOf(page)
  async function start(url: string) {
    await processor.slow(SLOWED)
    await page.goto(url)
    // `started` is a promise, and `evaluate` waits for it. Its time counts from the start of the
    // navigation, so nothing has to be subtracted.
    return page.evaluate<number>('started')
  }
  const empty: number[] = []
  const app = await repeat(RUNS, async () => {
    empty.push(await start(process.env.EMPTY_URL!))
    return start('/')
  })
  // The median of nine runs is the fifth smallest: ceil(9 × 0.5) - 1 gives index 4. Medians of 520
  // ms for the app and 400 ms for the empty one would make 1.3.
  return percentile(app, 0.5) / percentile(empty, 0.5)
}

test('first start', async ({ page }) => {
  report('first usable screen, against an empty app', await startRatio(page, 'Welcome to'), '×', 1.5)
})

const FIRST_TABS = { student: 'Aarav Patel', 'admin@demo.school': 'Total Students' }

for (const [who, text] of Object.entries(FIRST_TABS)) {
  test(`restart of ${who}`, async ({ page, openAs }) => {
    // The login comes first, so that the loads inside `startRatio` open on this user's first tab
    // and not on the welcome screen.
    await openAs(who)
    report(`restart of ${who}, against an empty app`, await startRatio(page, text), '×', 2)
  })
}

test('a long list', async ({ page, school }) => {
  await school.ask('demo/reset', { students: 5000 })
  const processor = await processorOf(page)
  async function open(size: number) {
    await page.goto(`${process.env.KIT_URL}/?page=list&school=${school.slug}&size=${size}`)
    await expect(page.getByText('S1001')).toBeVisible()
  }
  const scroll = () =>
    page.evaluate(async () => {
      // A parent comes before its children in the document, so the last match is the innermost box
      // that overflows by more than 10,000 pixels.
      const list = Array.from(document.querySelectorAll('div')).findLast(
        (box) => box.scrollHeight > box.clientHeight + 10_000,
      )!
      const times: number[] = []
      while (times.length < 400) {
        times.push(await new Promise<number>(requestAnimationFrame))
        list.scrollTop += 40
      }
      // `slice(1)` shifts the indexes by one, so `times[at]` is the frame before `time`: 0, 16, 33
      // become 16, 17. The 400 timestamps give 399 durations.
      return times.slice(1).map((time, at) => time - times[at]!)
    })
  // The short list is the baseline for memory. Its size is taken before the long one loads, and
  // subtracted at the end.
  await open(10)
  const before = await processor.megabytes()
  await open(5000)
  report('5,000 rows, scrolling unslowed: 95th percentile of frames', percentile(await scroll(), 0.95), 'ms', 17)
  await processor.slow(SLOWED)
  report('5,000 rows, scrolling: 95th percentile of frames', percentile(await scroll(), 0.95), 'ms', 34)
  report('5,000 rows: memory they add', (await processor.megabytes()) - before, 'MB')
})

test('typing', async ({ page, openKit }) => {
  await openKit('forty')
  await page.getByLabel('Field 3', { exact: true }).click()
  await (await processorOf(page)).slow(SLOWED)
  const times = await repeat(30, async () => {
    // The promise is wrapped in an object because `evaluateHandle` would wait for a bare one, and
    // the key that settles it is pressed only afterwards.
    const watch = await page.evaluateHandle(() => ({
      at: new Promise<number>((resolve) => addEventListener('input', () => resolve(window.painted()), { once: true })),
    }))
    await page.keyboard.press('a')
    return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
  })
  report('typing into forty fields: 95th percentile, key to paint', percentile(times, 0.95), 'ms', 50)
})

test('a long sheet', async ({ page, openKit }) => {
  await openKit('sheets')
  await (await processorOf(page)).slow(SLOWED)
  const times = await repeat(RUNS, async () => {
    const time = await timePress(page, () => page.getByRole('button', { name: '1000 options' }).click(), 'Option 1')
    await page.keyboard.press('Escape')
    // The old text must be gone before the next turn, or the watch could take it for the newly
    // opened sheet.
    await expect(page.getByText('Option 1', { exact: true })).toHaveCount(0)
    return time
  })
  report('opening a sheet of 1,000 options: median', percentile(times, 0.5), 'ms', 100)
})

test('a screen from the menu', async ({ page, openAs }) => {
  await openAs('admin@demo.school', { path: '/App/Home' })
  const tile = page.getByRole('button', { name: 'Manage Students' })
  await tile.hover()
  await (await processorOf(page)).slow(SLOWED)
  const times = await repeat(RUNS, async () => {
    const time = await timePress(page, () => tile.click(), 'not here yet')
    await page.goBack()
    await expect(page.getByText('not here yet')).toHaveCount(0)
    return time
  })
  report('opening a screen from the menu: median', percentile(times, 0.5), 'ms', 150)
})

const FIRST_CONTENT = [
  ['admin@demo.school', 'dashboard/statistics', 'Present- '],
  ['student', 'dashboard/get-student-upcoming-exams', 'Subjects'],
] as const

for (const [who, path, text] of FIRST_CONTENT) {
  test(`the dashboard of ${who}`, async ({ page, openAs }) => {
    // The init script runs again on each reload, so every turn gets a fresh `filled`.
    await page.addInitScript(`window.filled = shown('${text}')`)
    await openAs(who)
    await (await processorOf(page)).slow(SLOWED)
    const times = await repeat(5, async () => {
      await page.reload()
      const painted = await page.evaluate<number>('filled')
      return page.evaluate(
        ([path, painted]) => {
          const calls = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
          // Both times count from the same reload. A reply that ends at 900 ms and content painted
          // at 960 ms give 60 ms, which leaves the network out of the figure.
          return painted - calls.find(({ name }) => name.includes(path))!.responseEnd
        },
        [path, painted] as const,
      )
    })
    report(`dashboard of ${who}: first content after its answer`, percentile(times, 0.5), 'ms', 100)
  })
}
