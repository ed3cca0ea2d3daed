import type { Locator, Page } from '@playwright/test'
import { expect, test as journey } from '../journey'

export { expect }

declare global {
  interface Window {
    /** Resolves with the time at which the next frame has been painted. */
    painted(): Promise<number>
    /** Resolves with the time at which a text has first been painted. */
    shown(text: string): Promise<number>
    lastInput: number
  }
}

// A task of the highest priority ends the measurement. A timer would also count replies handled after the paint.
const STOPWATCH = `
  window.painted = () => new Promise((resolve) =>
    requestAnimationFrame(() => scheduler.postTask(() => resolve(performance.now()), { priority: 'user-blocking' })))
  window.shown = (text) => new Promise((resolve) => {
    const watcher = new MutationObserver(() => {
      if (!document.getElementById('root')?.textContent.includes(text)) return
      watcher.disconnect()
      resolve(painted())
    })
    watcher.observe(document, { childList: true, subtree: true, characterData: true })
  })
  for (const name of ['pointerup', 'keydown'])
    addEventListener(name, (event) => (window.lastInput = event.timeStamp), true)
`

type Device = {
  /** Slows the processor four times, to that of a cheap phone. */
  slow(): Promise<unknown>
  /** Gives the size of the page's JavaScript heap after a garbage collection. */
  megabytes(): Promise<number>
}

/** Every page of these tests has the stopwatch. */
export const test = journey.extend<{ device: Device }>({
  page: async ({ page }, provide) => {
    await page.addInitScript(STOPWATCH)
    await provide(page)
  },
  device: async ({ page }, provide) => {
    const session = await page.context().newCDPSession(page)
    await provide({
      slow: () => session.send('Emulation.setCPUThrottlingRate', { rate: 4 }),
      async megabytes() {
        await session.send('HeapProfiler.collectGarbage')
        return (await session.send('Runtime.getHeapUsage')).usedSize / 2 ** 20
      },
    })
  },
})

export const percentile = (values: number[], share: number) =>
  [...values].sort((one, other) => one - other)[Math.ceil(values.length * share) - 1]!

export async function repeat(times: number, measure: () => Promise<number>) {
  const values: number[] = []
  while (values.length < times) values.push(await measure())
  return values
}

/** `spread` is the fraction by which another run's value may lie above or below this one. */
type Median = { value: number; spread: number; turns: number }

const TURNS = { least: 11, most: 61 }
// Two runs that are each this close to the true median agree within a tenth.
const STEADY = 0.05

function medianOf(values: number[]): Median {
  const value = percentile(values, 0.5)
  // In 19 runs of 20 the true median lies between these two percentiles, however the values are distributed.
  const reach = 0.98 / Math.sqrt(values.length)
  const spread = (percentile(values, 0.5 + reach) - percentile(values, 0.5 - reach)) / 2 / value
  return { value, spread, turns: values.length }
}

/** Repeats the measurement until its median is steady. The first turn fills the caches and isn't counted. */
export async function median(measure: () => Promise<number>) {
  await measure()
  const values = await repeat(TURNS.least, measure)
  while (medianOf(values).spread > STEADY && values.length < TURNS.most) values.push(await measure())
  return medianOf(values)
}

/** Measures from the press that `press` makes until the text is painted. */
export async function timePress(page: Page, press: () => Promise<void>, text: string) {
  const watch = await page.evaluateHandle((text) => ({ at: window.shown(text) }), text)
  await press()
  return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
}

/** Measures from a key press in the focused field until its change is painted. */
export async function timeKey(page: Page, key: string) {
  const watch = await page.evaluateHandle(() => ({
    at: new Promise<number>((resolve) => addEventListener('input', () => resolve(window.painted()), { once: true })),
  }))
  await page.keyboard.press(key)
  return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
}

/** Measures from a tap until the next paint. */
export async function timeTap(page: Page, target: Locator) {
  const watch = await page.evaluateHandle(() => ({
    at: new Promise<number>((resolve) =>
      addEventListener('click', () => resolve(window.painted()), { once: true, capture: true }),
    ),
  }))
  await target.click()
  return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
}

/** Scrolls the page's long list, and gives the time that each frame took. */
export const scrollFrames = (page: Page) =>
  page.evaluate(async () => {
    const list = Array.from(document.querySelectorAll('div')).findLast(
      (box) => box.scrollHeight > box.clientHeight + 10_000,
    )!
    const times: number[] = []
    while (times.length < 400) {
      times.push(await new Promise<number>(requestAnimationFrame))
      list.scrollTop += 40
    }
    return times.slice(1).map((time, at) => time - times[at]!)
  })

/** Prints one line of the bench's table. */
export function report(what: string, result: number | Median, unit: string, goal?: number) {
  const isMedian = typeof result !== 'number'
  const figure = (isMedian ? result.value : result).toFixed(unit === '×' ? 2 : 0)
  const spread = isMedian ? `±${Math.round(result.spread * 100)}% in ${result.turns} turns` : ''
  const verdict = goal ? `goal ${goal}, ${Number(figure) <= goal ? 'met' : 'MISSED'}` : ''
  console.log(`» ${what.padEnd(64)}${figure.padStart(6)} ${unit.padEnd(3)}${spread.padEnd(18)} ${verdict}`)
}
