import { ROUTES, type RouteKey } from '@/base/routes'
import { expect, test } from './journey'
import { watchScreens } from './sound'

// The route of the tab bar has no screen of its own.
const routes = (Object.keys(ROUTES) as RouteKey[]).filter((route) => route !== 'app')

for (const route of routes)
  test(`${route} opens with its sample`, async ({ page, openRoute }) => {
    const expectSound = watchScreens(page)
    await openRoute(route)
    // The kit's own page lies hidden under the route, and shows when the route can't open or has gone back.
    await expect(page.getByText('All routes')).toBeAttached()
    await expectSound(route)
    await expect(page.getByText('All routes')).toBeHidden()
    await expect(page.locator('#root')).toHaveText(/\S/, { useInnerText: true })
    if (process.env.PICTURES) await page.screenshot({ path: `${process.env.PICTURES}/${route}.png` })
  })
