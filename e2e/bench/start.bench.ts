import type { Page } from '@playwright/test'
import { median, report, test } from './measure'

const EMPTY = process.env.EMPTY_URL!

/** Measures the app's start as a ratio to the empty app's. Each turn starts both, so that a busy machine slows both. */
async function startRatio(page: Page, slow: () => Promise<unknown>, text: string) {
  await page.addInitScript(`window.started = shown(location.href.startsWith('${EMPTY}') ? 'Empty app' : '${text}')`)
  async function start(url: string) {
    await slow()
    await page.goto(url)
    return page.evaluate<number>('started')
  }
  return median(async () => {
    const empty = await start(EMPTY)
    return (await start('/')) / empty
  })
}

test('first start', async ({ page, device }) => {
  report('first usable screen, against an empty app', await startRatio(page, device.slow, 'Welcome to'), '×', 2)
})

const FIRST_TABS = { student: 'Aarav Patel', 'admin@demo.school': 'Total Students' }

for (const [who, text] of Object.entries(FIRST_TABS)) {
  test(`restart of ${who}`, async ({ page, device, openAs }) => {
    await openAs(who)
    report(`restart of ${who}, against an empty app`, await startRatio(page, device.slow, text), '×', 2.5)
  })
}

// Metro hands each module's factory to `__d`, and calls it when the module is first used.
const COUNT_MODULES = `
  let define
  let count = 0
  const counted = (factory) => (...args) => (count++, factory(...args))
  Object.defineProperty(window, '__d', {
    set: (metro) => (define = (factory, ...rest) => metro(counted(factory), ...rest)),
    get: () => define,
  })
  window.modulesRun = shown('Welcome to').then(() => count)
`

test('modules before the welcome screen', async ({ page }) => {
  await page.addInitScript(`{${COUNT_MODULES}}`)
  await page.goto('/')
  report('modules run before the welcome screen', await page.evaluate<number>('modulesRun'), '', 500)
})
