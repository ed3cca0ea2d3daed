/*
 * Covers the school bus as seen by a student and by an administrator, and the visitor book kept by
 * the guard. The student's test runs on an artificial clock, so that waiting for the next position
 * takes no real time. Failures are set up on the school just before the step that meets them, and
 * the logged requests show what was sent again. The guard's test fills its form once and saves it
 * twice, relying on the form surviving the failed save.
 */
import dayjs from 'dayjs'
import { button, expect, openTile, shown, test, toastPasses } from './journey'

test('a student follows the bus, loses it with a failed request and gets it back', async ({ page, openAs, school }) => {
  // The clock must be replaced before the app opens, or timers that the app has already started
  // would keep running on real time.
  await page.clock.install()
  await openAs('student')
  await openTile(page, 'Transport Tracker')
  await expect(shown(page, 'PICK-UP')).toBeVisible()
  await button(page, 'Track').click()
  const bus = page.getByRole('img', { name: 'Bus' })
  await expect(shown(page, '07:20 AM | Pick-Up')).toBeVisible()
  await expect(bus).toBeAttached()
  await expect(shown(page, 'new township')).toHaveCount(0)

  await school.next({ path: 'location-list', status: 500 })
  // A minute is enough for the app to ask for the position again, and that request meets the
  // failure.
  await page.clock.fastForward(60_000)
  await expect(shown(page, 'Route is not live')).toBeVisible()
  await expect(bus).toHaveCount(0)
  // Only the bus disappears after the failure; the stops of the route stay on the screen.
  await expect(shown(page, 'lake view')).toBeVisible()

  await page.clock.fastForward(10_000)
  await button(page, 'Refresh').click()
  await expect(bus).toBeAttached()
  // The first request carries no index and the next one a number. After the failure the index is
  // null again, so tracking starts over instead of continuing from the old position.
  expect((await school.requests('location-list')).map(({ body }) => body.index)).toEqual([
    null,
    expect.any(Number),
    null,
  ])
})

test("an administrator changes a driver and looks at a day's path", async ({ page, openAs }) => {
  await openAs('admin@demo.school')
  await openTile(page, 'Transport')
  await expect(button(page, 'Change')).toHaveCount(4)
  await button(page, 'Search').click()
  await page.getByPlaceholder('Search Route by name or driver').fill('hill')
  await expect(button(page, 'Change')).toHaveCount(1)
  await button(page, 'Change').click()
  // Picks the last entry in the dialog that consists of exactly three words.
  await page
    .getByRole('dialog')
    .getByText(/^\w+ \w+ \w+$/)
    .last()
    .click()
  await button(page, 'Yes').click()
  await toastPasses(page, 'Driver Updated Successfully')
  // All four routes are back, so the search for "hill" no longer applies after the change.
  await expect(page.getByText(/^Driver : \w/)).toHaveCount(4)

  // Chooses a day in the previous week, which is past on whatever day the test runs. Day.js counts
  // from this week's Sunday: if that is the 12th, weekday 1 gives day -6, Monday the 6th, and
  // weekday 0 gives day -7, Sunday the 5th.
  async function chooseDay(weekday: number) {
    await button(page, /^Select Date/).click()
    await page.locator('input[type=date]').fill(
      dayjs()
        .day(weekday - 7)
        .format('YYYY-MM-DD'),
    )
    await button(page, 'Confirm').click()
  }
  await button(page, 'History').first().click()
  await chooseDay(1)
  await expect(page.getByTestId('path')).toBeVisible()
  await chooseDay(0)
  await expect(page.getByText('Driver History not found')).toBeVisible()
  await expect(page.getByTestId('distance')).toHaveText('-km')
})

test('the guard records a visitor once, although the first save fails', async ({ page, openAs, school }) => {
  async function pick(field: RegExp, option: string) {
    await button(page, field).click()
    await page.getByRole('dialog').getByText(option).click()
    // Waits until the dialog has gone, so that it can't cover the next field or be mistaken for
    // the next dialog.
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }

  await openAs('guard@demo.school', { path: '/Gate Management' })
  await button(page, 'Add').click()
  await button(page, 'Save').click()
  for (const message of ['Please Enter Visitor Name', 'Select Whom to Meet', 'Attachment is Required'])
    await expect(shown(page, message)).toBeVisible()

  await page.getByPlaceholder('Enter Visitor Name').fill('Asha Rao')
  await page.getByPlaceholder('Enter Contact Number').fill('9876543210')
  await button(page, /^Select Visiting Date/).click()
  await button(page, 'Apply').waitFor()
  const today = button(page, dayjs().format('D MMMM YYYY'))
  // Today may be disabled in the calendar, and clicking it then would wait until the timeout. In
  // that case the picker's own choice is applied.
  if (await today.isEnabled()) await today.click()
  await button(page, 'Apply').click()
  await pick(/^Select Category/, 'Parent')
  await pick(/^Select Purpose/, 'Meeting')
  await button(page, /^Select Person/).click()
  await page.getByRole('radio').nth(1).click()
  await button(page, 'Apply').click()
  for (const count of [1, 2]) {
    const choosing = page.waitForEvent('filechooser')
    await button(page, /^Click Image/).click()
    await (await choosing).setFiles('src/assets/images/boy.png')
    await expect(shown(page, `${count} Image selected`)).toBeVisible()
  }
  // With two pictures attached the third attempt ends in a message, so no file chooser is awaited
  // here.
  await button(page, /^Click Image/).click()
  await toastPasses(page, 'You can upload maximum 2 Images')

  await school.next({ path: 'store-visitors', status: 500, body: { errors: 'The server is busy' } })
  await button(page, 'Save').click()
  await expect(page.getByRole('alert')).toBeInViewport()
  await expect(page.getByRole('alert', { includeHidden: true })).not.toBeInViewport()
  await button(page, 'Save').dblclick()
  await expect(shown(page, 'Asha Rao')).toHaveCount(1)
  // Two requests in all, the failed save and one for the double click, and each carries both
  // pictures.
  expect((await school.requests('store-visitors')).map(({ body }) => body.attachment.length)).toEqual([2, 2])
})
