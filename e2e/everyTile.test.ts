import type { Page } from '@playwright/test'
import { expect, test } from './journey'
import { watchScreens } from './sound'

const PEOPLE = [
  'student',
  'family',
  'admin@demo.school',
  'faculty@demo.school',
  'accounts@demo.school',
  'guard@demo.school',
]

/** The texts and embedded pages of the screen in front, without its header, its filters' bar, the tab bar and the toast. */
const contentOf = (page: Page) =>
  page.locator('#root [dir=auto], #root iframe').evaluateAll((texts: HTMLElement[]) => {
    const HEADER_END = 88
    const tabBar = [...document.querySelectorAll('[role=tablist]')].find((bar) => bar.textContent?.includes('Menu'))
    return texts
      .filter((text) => text.getBoundingClientRect().top >= HEADER_END)
      .filter((text) => !tabBar?.contains(text) && !text.closest('[aria-hidden=true], [role=alert]'))
      .map((text) => text.textContent || text.title)
      .filter((text) => text.trim() && !/^(Show )?Filters$/.test(text))
  })

for (const who of PEOPLE)
  test(`every tab and every tile opens for ${who}`, async ({ page, openAs }) => {
    test.setTimeout(300_000)
    page.setDefaultTimeout(20_000)
    await openAs(who)
    const expectSound = watchScreens(page)
    async function expectContent(name: string) {
      await expectSound(name)
      await expect.poll(() => contentOf(page), `${name} shows more than its header`).not.toEqual([])
    }
    const menu = page.getByRole('tab', { name: /Menu/ })
    await expect(menu).toBeVisible()
    await expectContent('the first tab')

    const tabs = page.getByRole('tablist').filter({ has: menu }).getByRole('tab')
    for (const tab of await tabs.all()) {
      // The tab is pressed by key, because a click could land on the round button or on the previous tab's toast.
      await tab.press('Enter')
      await expectContent(`the tab ${await tab.textContent()}`)
    }

    await menu.press('Enter')
    const tiles = page.getByRole('heading').locator('..').getByRole('button')
    await expect(tiles.first()).toBeVisible()
    const address = page.url()
    for (const tile of await tiles.all()) {
      const name = `the tile ${await tile.textContent()}`
      await tile.click()
      await expect(page, name).not.toHaveURL(address)
      await expectContent(name)
      // Some tiles lead to a tab, and from there the browser's back button would go to the first tab instead of the
      // menu.
      await ((await menu.isVisible()) ? menu.press('Enter') : page.goBack())
      await expect(page, `back from ${name}`).toHaveURL(address)
    }
  })
