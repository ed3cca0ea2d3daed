import type { Page } from '@playwright/test'

declare global {
  interface Window {
    /** when the next frame has been painted */
    painted(): Promise<number>
    /** when a text has first been painted */
    shown(text: string): Promise<number>
    /** when the last press or key came */
    lastInput: number
  }
}

/** Gives each page its stopwatch; a timer would also count the answers that are handled after the paint. */
export const addStopwatch = (page: Page) =>
  page.addInitScript(`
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
  `)

export async function processorOf(page: Page) {
  const session = await page.context().newCDPSession(page)
  return {
    slow: (rate: number) => session.send('Emulation.setCPUThrottlingRate', { rate }),
    async megabytes() {
      await session.send('HeapProfiler.collectGarbage')
      return (await session.send('Runtime.getHeapUsage')).usedSize / 2 ** 20
    },
  }
}

export const percentile = (values: number[], share: number) =>
  [...values].sort((one, other) => one - other)[Math.ceil(values.length * share) - 1]!

export async function repeat(times: number, measure: () => Promise<number>) {
  const values: number[] = []
  while (values.length < times) values.push(await measure())
  return values
}

/** From the press that `press` makes until the text is painted. */
export async function timePress(page: Page, press: () => Promise<void>, text: string) {
  const watch = await page.evaluateHandle((text) => ({ at: window.shown(text) }), text)
  await press()
  return watch.evaluate(async ({ at }) => (await at) - window.lastInput)
}

export function report(what: string, value: number, unit: string, goal?: number) {
  const figure = value.toFixed(unit === '×' ? 2 : 0)
  const verdict = goal ? `goal ${goal}, ${Number(figure) <= goal ? 'met' : 'MISSED'}` : ''
  console.log(`» ${what.padEnd(62)}${figure.padStart(6)} ${unit.padEnd(3)} ${verdict}`)
}
