/*
 * Covers how the app starts: with no session, with a stored one, and with a school that can't be
 * reached, fails or refuses. Sessions come from openAs, and failures are either set up on the
 * school or made by cutting the network in the browser. The request log then tells what the app
 * asked for.
 */
import { button, expect, test } from './journey'

test('a first start welcomes, and asks the school nothing', async ({ page, school }) => {
  await page.goto('/')
  await expect(page.getByText('Welcome to')).toBeVisible()
  expect(await school.requests()).toEqual([])
})

for (const who of ['student', 'admin@demo.school']) {
  test(`${who} is let in again, and the school is asked for the rights`, async ({ page, school, openAs }) => {
    await openAs(who)
    await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible()
    await expect.poll(() => school.requests('/role-access-list')).toHaveLength(1)
  })
}

test('an unreachable school shows an error', async ({ page, school, openAs }) => {
  // Aborting in the browser means that no answer arrives at all, unlike the status codes used in
  // the next test.
  await page.route(`**/${school.slug}.*/**`, (route) => route.abort())
  await openAs('admin@demo.school')
  await expect(page.getByText('Network Error')).toBeVisible()
})

test('a child stays signed in while the school fails, until the school itself refuses', async ({
  page,
  school,
  openAs,
}) => {
  const told = page.getByText("Your school can't be reached at the moment.")
  // The two failures are used up by the start and by Try Again, so the request made when the
  // network returns is the first to succeed.
  await school.next({ path: 'profileDetails', status: 503, times: 2 })
  await openAs('family')
  await expect(told).toBeVisible()
  await button(page, 'Try Again').click()
  await expect.poll(() => school.requests('profileDetails')).toHaveLength(2)
  await expect(told).toBeVisible()

  // When the network returns, the app tries by itself.
  await page.context().setOffline(true)
  await expect(page.getByText('No Internet Connection')).toBeVisible()
  await page.context().setOffline(false)
  await expect(page.getByText('Nisha')).toBeVisible()
  await expect(button(page, 'Notifications')).toHaveText('9+')

  // A 403 is the school's own refusal, so after the reload the account is offered for switching
  // instead of being shown as signed in.
  await school.next({ path: 'profileDetails', status: 403 })
  await page.reload()
  await expect(button(page, 'Switch Account: Nisha Desai')).toBeVisible()
})
