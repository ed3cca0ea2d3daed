/*
 * Drives the app in a browser to check its tabs, addresses, history, notifications, network
 * losses, account switches and birthday greeting. A test usually arranges special answers with
 * `school.next`, loads the app as some user with `openAs`, and then compares the page, the URL and
 * the requests listed by `school.requests`. That order matters: an answer arranged after `openAs`
 * could miss the requests the app makes while it starts. Notifications are simulated by posting to
 * the `push` broadcast channel from within the browser.
 */
import type { Page, Route } from '@playwright/test'
import { expect, test } from './journey'

const REFUSAL = "You don't have permission to access this menu!"
const ROLE_RIGHTS = '/role-access-list'
const MENU = '/App/Home'

/**
 * A right is granted by being listed with `has_access: 1`; `rights('academics_leaves')` grants
 * that one and leaves any other key out of the answer altogether.
 */
const rights = (...keys: string[]) => ({ data: [{ modules: keys.map((key) => ({ key, has_access: 1 })) }] })
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
/**
 * If several tabs are selected at once, a bare locator would break Playwright's rule of one match
 * per assertion, so the last in document order is taken.
 */
const marked = (page: Page) => page.getByRole('tab', { selected: true }).last()

/**
 * A broadcast channel object doesn't hear what it posts itself, but other objects of that name in
 * the same page do. The new object made here therefore reaches a listener in the very page that
 * sends.
 */
const arrive = (page: Page, title: string, additionalData = {}) =>
  page.evaluate((sent) => new BroadcastChannel('push').postMessage(sent), { title, additionalData })
/**
 * The title serves twice, as the message and as part of the label to click: `Meal` is found as
 * `Notification: Meal`. The click waits until that notification is shown.
 */
async function tap(page: Page, title: string, data?: object) {
  await arrive(page, title, data)
  await page.getByLabel(`Notification: ${title}`).click()
}

test.describe('the tabs', () => {
  test('one without the right says so, and nothing is opened or asked', async ({ page, school, openAs }) => {
    // The high `times` keeps this answer in force if the role's rights are asked for again, so
    // Calendar stays refused for the whole test.
    await school.next({ path: ROLE_RIGHTS, times: 99, body: rights('academics_leaves') })
    // A link is followed or refused only once the rights are known.
    await openAs('student', { path: '/Gallery' })
    await expect(page).toHaveURL(MENU)
    // Recording starts only after the app has settled on the menu, so requests made while loading
    // are not held against the tab.
    const asked: string[] = []
    page.on('request', (call) => asked.push(call.url()))

    await tab(page, 'Calendar').click()
    await expect(page.getByText(REFUSAL)).toBeVisible()
    await expect(marked(page)).toHaveText('Menu')
    // The menu itself may still be requesting its unread counts.
    expect(asked.filter((url) => url.includes(school.slug) && !url.includes('count'))).toEqual([])
  })

  test('one pressed before the rights have come opens when they have', async ({ page, school, openAs }) => {
    await school.next({ path: ROLE_RIGHTS, delay: 30_000 })
    await openAs('student')
    // The click must fall in the time when the rights are asked for but unanswered. Seeing the
    // request arrive proves the first half, and the long delay ensures the second.
    await expect.poll(() => school.requests(ROLE_RIGHTS)).toHaveLength(1)
    await tab(page, 'Calendar').click()
    await expect(marked(page)).toHaveText('Calendar')
    expect(await page.getByText(REFUSAL).count()).toBe(0)
  })

  test('the selected tab and the URL follow back, forward and a reload', async ({ page, openAs }) => {
    await openAs('admin@demo.school')
    await tab(page, 'Profile').click()
    await expect(page).toHaveURL('/App/Settings')
    await expect(page).toHaveTitle(/· Talvera School$/)
    await page.goBack()
    await expect(marked(page)).toHaveText('Home')
    await page.goForward()
    await expect(marked(page)).toHaveText('Profile')
    // After a reload nothing is left in memory, so the selected tab has to be worked out again
    // from the URL or from what the browser stored.
    await page.reload()
    await expect(marked(page)).toHaveText('Profile')

    // This goes back to a history entry from before the reload.
    await page.evaluate(() => history.go(-2))
    await expect(marked(page)).toHaveText('Home')
    await expect(page).toHaveURL('/')
  })

  test('the back button works while a reload still waits for the profile', async ({ page, openAs }) => {
    await openAs('student')
    await tab(page, 'Profile').click()
    await expect(page).toHaveURL('/App/Settings')
    // The promise's resolve function is itself the route handler. The first profile request after
    // this line resolves `late` with its route and then hangs until the test continues it; `times:
    // 1` lets later ones through.
    const late = new Promise<Route>((hold) => void page.route('**/profileDetails', hold, { times: 1 }))
    await page.reload()
    const profile = await late
    // The profile is asked for before anything is drawn, and the app hears the back button only once it is.
    await page.locator('#root img').first().waitFor({ state: 'attached' })
    // An idle callback runs when the browser has no pressing work, which gives the app time to
    // attach its listeners after drawing.
    await page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve)))
    await page.goBack()
    await profile.continue()
    // This section is drawn only once the rights are known, which is also when a URL would be followed.
    await expect(page.getByText('Upcoming Updates')).toBeVisible()
    // Had the app gone back to the address it was reloaded with once the rights came, this would
    // be `/App/Settings` again.
    await expect(page).toHaveURL('/')
  })
})

test('a tab stays as it is under a screen opened from it', async ({ page, school, openAs }) => {
  await openAs('student')
  // The first request has to be in before the other screen opens; otherwise the final count of one
  // could be reached by a request that came late.
  await expect.poll(() => school.requests('get-fees-details')).toHaveLength(1)
  await tap(page, 'Meal')
  await expect(page).toHaveURL('/Meal%20Menu')
  await page.goBack()
  await expect(marked(page)).toHaveText('Home')
  // A second request would mean that the tab was built anew on the way back instead of being kept
  // under the other screen.
  expect(await school.requests('get-fees-details')).toHaveLength(1)
})

test.describe('an address', () => {
  // Each row holds the user, the address asked for and the address reached. The first row is
  // followed as it stands, while the other three end at the menu.
  for (const [who, path, opened] of [
    ['student', '/Attendance/05-03-2024', '/Attendance/05-03-2024'],
    ['student', '/QuickAttendance/2024-03-05/3', MENU],
    ['student', '/App/Global%20Search', MENU],
    ['faculty@demo.school', '/Take%20Faculty%27s%20Attendance', MENU],
  ] as const) {
    test(`${path} takes ${who} to ${opened}, and back leads to the first tab`, async ({ page, school, openAs }) => {
      // The delay makes sure the app runs for a while without the rights, so an address judged too
      // early would show up as a wrong result.
      await school.next({ path: ROLE_RIGHTS, delay: 500 })
      await openAs(who, { path })
      await expect.poll(() => school.requests(ROLE_RIGHTS)).not.toEqual([])
      // In the first row the URL equals the expected one from the start, so it can't show that the
      // routing is over. The number of history entries can, and it also has to be final before
      // going back.
      await expect.poll(() => page.evaluate(() => history.length)).toBe(4)
      await expect(page).toHaveURL(opened)
      await page.goBack()
      await expect(marked(page)).toHaveText('Home')
    })
  }

  test("waits for a right of the person's own, which comes after those of the role", async ({
    page,
    school,
    openAs,
  }) => {
    // The person's own rights arrive well after the role's, so a decision based on the first list
    // alone would not open the complaint.
    await school.next({ path: 'user-role-access-list', delay: 1500 })
    await openAs('faculty@demo.school', { path: '/Complain/3' })
    await expect(page.getByLabel('Reply To Thread')).toBeVisible()
    await page.goBack()
    await expect(page).toHaveURL('/Complain/3')
  })
})

test.describe('a notification', () => {
  test('renews the counts, and opens its screen when it is tapped', async ({ page, context, school, openAs }) => {
    await openAs('student')
    // A broadcast message is not kept for listeners that come later, so the app must be up before
    // anything is sent.
    await expect(tab(page, 'Menu')).toBeVisible()
    // The name holds a space, a percent sign and a slash on purpose. Each must be encoded, giving
    // `100%25%20A%2FB`, or the slash would split the name into two path segments.
    await tap(page, 'Chat Notification', { sender_id: 15, sender_name: '100% A/B', receiver_id: 1001 })
    await expect(page).toHaveURL('/Chat/15/100%25%20A%2FB/1001')

    // How many counts were fetched so far depends on the start, so only the growth after the
    // sending is checked.
    const counted = (await school.requests('count')).length
    const sender = await context.newPage()
    await sender.goto('/push.html')
    await sender.getByLabel('Sample').selectOption('Leave')
    await sender.getByRole('button', { name: 'Send' }).click()
    await expect.poll(async () => (await school.requests('count')).length).toBeGreaterThan(counted)
    await page.getByLabel('Notification: Leave').click()
    await expect(page).toHaveURL('/Leave')

    await tap(page, 'Dynamic inquiry form')
    await expect(page).toHaveURL(MENU)
    await expect(marked(page)).toHaveText('Menu')
  })

  test('for another child of the family is answered in the name of that child', async ({ page, school, openAs }) => {
    await openAs('family')
    await expect(tab(page, 'Menu')).toBeVisible()
    await tap(page, 'Chat Notification', { sender_id: 11, sender_name: 'The office', receiver_id: 1013 })
    await page.getByPlaceholder('Type a message...').fill('She comes tomorrow')
    await page.getByRole('button', { name: 'Send' }).click()
    // The roles turn round in a reply: the notification's `receiver_id` 1013 has to come back as
    // the `sender_id` of the message. The one-element array also fails if the message is sent
    // twice.
    await expect.poll(() => school.requests('chat/send')).toMatchObject([{ body: { sender_id: '1013' } }])

    await tap(page, 'Chat Notification', { sender_id: 11, sender_name: 'The office', receiver_id: 1003 })
    await expect(page).toHaveURL(MENU)
  })

  test('is shown no more once the school has ended the session', async ({ page, school, openAs }) => {
    await school.next({ path: 'api/me', status: 401 })
    await openAs('student')
    await expect(page.getByText('Welcome to')).toBeVisible()
    await arrive(page, 'Fees')
    // Messages arrive in order, so the first one has been handled once this later one is received.
    await page.evaluate(
      () =>
        new Promise((heard) => {
          // Two channel objects are needed, because the one that posts would not receive its own
          // message. The listener is set before the post so that nothing is missed.
          new BroadcastChannel('push').onmessage = () => heard(true)
          new BroadcastChannel('push').postMessage({ title: 'Meal' })
        }),
    )
    expect(await page.getByLabel(/^Notification: /).count()).toBe(0)
  })
})

test('a student who starts without a network is let in when it is back', async ({ page, context, openAs }) => {
  await page.route('**/profileDetails', (call) => call.abort(), { times: 1 })
  await openAs('student')
  await expect(page.getByText("Your school can't be reached at the moment.")).toBeVisible()
  // The aborted request left the network itself up. Going offline and back is what gives the page
  // its `offline` and `online` events.
  await context.setOffline(true)
  await expect(page.getByRole('alertdialog')).toBeVisible()
  await context.setOffline(false)
  await expect(tab(page, 'Menu')).toBeVisible()
})

test('a profile that failed after a switch comes with the network', async ({ page, context, school, openAs }) => {
  await openAs('family')
  await tab(page, 'Profile').click()
  await page.getByRole('button', { name: 'Switch Account', exact: true }).click()
  // Arranged only now, after the first child's profile has loaded, so that the failure hits the
  // profile of the child switched to.
  await school.next({ path: 'profileDetails', status: 500 })
  await page.getByRole('button', { name: 'Switch Account: Aarav Desai' }).click()
  await expect.poll(() => school.requests('profileDetails')).toHaveLength(2)
  await context.setOffline(true)
  await expect(page.getByRole('alertdialog')).toBeVisible()
  await context.setOffline(false)
  await tab(page, 'Menu').click()
  await expect(page.getByRole('button', { name: /Student's Fees/ })).toBeVisible()
})

test('a late 401 for the previous child signs nobody out, and shows no toast', async ({ page, openAs }) => {
  const late = new Promise<Route>((hold) => void page.route('**/api/me', hold, { times: 1 }))
  await openAs('family')
  await tab(page, 'Profile').click()
  await page.getByRole('button', { name: 'Switch Account', exact: true }).click()
  await page.getByRole('button', { name: 'Switch Account: Aarav Desai' }).click()
  await expect(marked(page)).toHaveText('Home')

  // The wait is set up before the answer is released, since a response that came earlier would be
  // missed.
  const refused = page.waitForResponse((answer) => answer.status() === 401)
  // The header lets the app read the answer even if the API has another origin. Without it the
  // browser would report a network error there, and the 401 would never be seen.
  await (await late).fulfill({ status: 401, json: {}, headers: { 'access-control-allow-origin': '*' } })
  await (await refused).finished()
  await tab(page, 'Menu').click()
  await expect(marked(page)).toHaveText('Menu')
  expect(await page.getByText('Unauthorized').count()).toBe(0)
})

test.describe('a birthday', () => {
  const greeting = (page: Page) => page.getByText('🎉 Happy Birthday! 🎉')

  test('is greeted once, with a song that stops after its time', async ({ page, school, openAs }) => {
    await school.next({ path: 'api/me', times: 99, body: { birthday_song_played: '1' } })
    await page.addInitScript(() => {
      // A browser plays no sound before the user has touched the page.
      HTMLMediaElement.prototype.play = async () => {}
    })
    await openAs('birthday')
    await expect(page.getByText('Your school wishes you a wonderful year!')).toBeVisible()
    await page.getByRole('button', { name: 'Play', exact: true }).click()
    await expect(page.getByRole('button', { name: 'Pause' })).toBeVisible()
    await page.getByRole('button', { name: 'Thanks! 🎉' }).click()
    await expect(greeting(page)).toBeHidden()

    // Waiting and sending start together so that the answer can't slip by before anyone listens
    // for it.
    await Promise.all([page.waitForResponse('**/api/me'), arrive(page, 'Wishing Happy Birthday')])
    await tab(page, 'Menu').click()
    // The second wish must neither fetch the song setting again nor report the greeting again, so
    // both counts stay at the one from the first greeting.
    expect(await school.requests('get-system-setting')).toHaveLength(1)
    expect(await school.requests('update-birthday-status')).toHaveLength(1)
  })

  test('is greeted without the song when that fails to load', async ({ page, school, openAs }) => {
    await school.next({
      path: 'get-system-setting',
      body: { data: [{ key: 'birth_day_song_url', value: '/none.mp3' }] },
    })
    await openAs('birthday')
    await expect(greeting(page)).toBeVisible()
    // An array given to `toHaveText` demands exactly these buttons in this order, so a Play button
    // would make it fail.
    await expect(page.getByRole('dialog').getByRole('button')).toHaveText(['close', 'Thanks! 🎉'])
  })
})
