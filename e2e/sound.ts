import type { Page, Request } from '@playwright/test'
import { englishStrings } from '../src/base/texts/english'
import { expect } from './journey'

const QUIET_FOR = 400
const GROUPS = Object.entries(englishStrings).flatMap(([name, texts]) => (typeof texts === 'object' ? name : []))
/** A key without a text is shown itself, such as "select_batch" or "users.add_area", but so are files and addresses. */
const RAW_KEY = new RegExp(`(?<![\\w./@-])([a-z]+(_[a-z]+)+|(${GROUPS.join('|')})\\.[a-z][\\w-]*)(?![\\w./@-])`)
const ODD = /\b(undefined|null|NaN)\b|\[object Object\]|Invalid Date|\{\{\w+\}\}|Something went wrong|Try Again/

/** Watches the page's requests from now on. The returned function checks the screen in front, once that has loaded. */
export function watchScreens(page: Page) {
  const running = new Set<Request>()
  const refused: string[] = []
  let lastMove = Date.now()
  const ended = (request: Request) => {
    running.delete(request)
    lastMove = Date.now()
  }
  page.on('request', (request) => running.add(request))
  page.on('requestfinished', ended)
  page.on('requestfailed', ended)
  page.on('response', (reply) => {
    if (reply.status() >= 400) refused.push(`${reply.status()} ${reply.request().method()} ${reply.url()}`)
  })

  return async function expectSound(name: string) {
    lastMove = Date.now()
    await expect(async () => {
      expect(running.size === 0 && Date.now() - lastMove > QUIET_FOR, `${name} has ended its requests`).toBe(true)
      expect(await page.locator('[role=progressbar] svg:visible').count(), `${name} has stopped spinning`).toBe(0)
    }).toPass({ intervals: [100], timeout: 20_000 })
    expect.soft(refused.splice(0), `the requests of ${name} that the school refused`).toEqual([])
    const shown = await page.locator('#root').innerText()
    for (const fault of [ODD, RAW_KEY]) expect.soft(shown, `what ${name} shows`).not.toMatch(fault)
  }
}
