import type { Page } from '@playwright/test'
import { ROUTES, type RouteKey } from '@/base/routes'
import { expect, test } from './journey'
import type { Sample } from './kit/sample'
import { watchScreens } from './sound'

// The route of the tab bar has no screen of its own.
const routes = (Object.keys(ROUTES) as RouteKey[]).filter((route) => route !== 'app')

/** What a screen reader finds: unlike the page's text, it has the fields' values, pictures' names and embedded pages. */
async function readOut(page: Page) {
  const frames = await Promise.all(page.frames().map((frame) => frame.locator('body').ariaSnapshot()))
  return frames.join('\n').toLowerCase()
}

for (const route of routes)
  test(`${route} shows its sample`, async ({ page, openRoute }) => {
    const expectSound = watchScreens(page)
    await openRoute(route)
    // The kit's own page lies hidden under the route, and shows when the route can't open or has gone back.
    await expect(page.getByText('All routes')).toBeAttached()
    await expectSound(route)
    await expect(page.getByText('All routes')).toBeHidden()

    const { presses = [], shows } = await page.evaluate<Sample>(`SAMPLES.${route}`)
    for (const name of presses) {
      const named = page.getByLabel(name, { exact: true }).or(page.getByText(name, { exact: true }))
      await named.filter({ visible: true }).last().click()
      await expectSound(`${route} after ${name}`)
    }
    await expect
      .poll(() => readOut(page))
      .toMatch(typeof shows === 'string' ? shows.toLowerCase() : new RegExp(shows, 'i'))
    if (process.env.PICTURES) await page.screenshot({ path: `${process.env.PICTURES}/${route}.png` })
  })
