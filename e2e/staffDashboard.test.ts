/*
 * Checks the cards of the staff dashboard while their data is late, failing, paged or filtered by
 * date, and the ways that lead out of them. Each test opens the app as the administrator, finds a
 * card by its region name and compares what it shows with the requests the school received. Delays
 * and failures are arranged before the app opens, because the cards load at once.
 */
import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { expect, test } from './journey'

const card = (page: Page, name: string) => page.getByRole('region', { name, exact: true })

/**
 * Pairs each card with a piece of text that shows its data has arrived.
 */
const FILLED = {
  'Staff Birthday': 'Teacher',
  'Student Birthday': '(Class ',
  'Exam Mark': 'Not Entered',
  Attendance: 'Class 1 → 1-A',
  'Upcoming Exam': ' To ',
  "Today's Absent Students": 'Batch : ',
  'Videos Link': 'Click',
  Inquiry: '+91 9925020000',
}

test('late answers and a failure move nothing and hold up no other card', async ({ page, school, openAs }) => {
  // The promise's executor runs at once, so `release` holds the real resolve function before any
  // route waits on `held`.
  let release = () => {}
  const held = new Promise<void>((resolve) => (release = resolve))
  await page.route(/api\/(dashboard\/|.*birthday-list|(exams|notes|inquiry)\/list)/, async (route) => {
    await held
    // Once released, each answer waits a random time of up to 1.5 seconds, so the cards fill in no
    // fixed order.
    setTimeout(() => route.continue(), Math.random() * 1500)
  })
  await school.next({ path: 'get-pending-fees-list', status: 500 })
  await openAs('admin@demo.school')
  await expect(page.getByRole('region').getByLabel('Loading')).toHaveCount(9)
  const places = () =>
    page.getByRole('region').evaluateAll((cards) => cards.map((one) => one.getBoundingClientRect().toJSON()))
  // Measured while every counted card is still loading, so the later comparison covers the change
  // from placeholder to content or error.
  const before = await places()

  release()
  for (const [name, text] of Object.entries(FILLED)) await expect(card(page, name)).toContainText(text)
  await expect(page.getByRole('button', { name: 'Total Students' })).toContainText(/2[4-9]\d/)
  const fees = card(page, 'Unpaid Student Fees')
  await expect(fees).toContainText('Try Again')
  expect(await places()).toEqual(before)

  await fees.getByText('Try Again').click()
  await expect(fees).toContainText('Aarav Patel')
})

// `asked` lists the position sent with each request. Inquiry counts rows, so it asks from 0, 10
// and 20; Videos Link counts pages 1, 2 and 3. The middle value appears twice because the failed
// page is asked for again.
for (const { name, path, row, place, asked } of [
  { name: 'Inquiry', path: 'inquiry/list', row: /^\+91 /, place: 'start', asked: [0, 10, 10, 20] },
  { name: 'Videos Link', path: 'notes/list', row: /^Click$/, place: 'page', asked: [1, 2, 2, 3] },
])
  test(`scrolling brings all of ${name}, also past a page that fails`, async ({ page, school, openAs }) => {
    // The first entry uses up the first page without changing it, so the failure falls on the
    // second.
    await school.next({ path })
    await school.next({ path, status: 500 })
    await openAs('admin@demo.school')
    const rows = card(page, name).getByText(row)
    await expect(rows).toHaveCount(10)

    // One scroll isn't enough: a page may fail or still be loading. The short inner timeout makes
    // the loop scroll again soon, until all 25 rows are there.
    await expect(async () => {
      await rows.first().hover()
      await page.mouse.wheel(0, 5000)
      await expect(rows).toHaveCount(25, { timeout: 700 })
    }).toPass()
    expect((await school.requests(path)).map(({ body }) => body[place])).toEqual(asked)
  })

test('a chosen period is asked for, and still there after a visit to another screen', async ({
  page,
  school,
  openAs,
}) => {
  await openAs('admin@demo.school')
  const asked = async () =>
    (await school.requests('student-birthday-list')).map(({ body }) => `${body.start_date} ${body.end_date}`)
  await card(page, 'Student Birthday').getByRole('button', { name: 'Select Date' }).click()
  const today = dayjs()
  await page.getByRole('button', { name: 'Reset' }).click()
  for (const day of [10, 12])
    await page.getByRole('button', { name: today.date(day).format('D MMMM YYYY'), exact: true }).click()
  await page.getByRole('button', { name: 'Apply' }).click()
  await expect.poll(asked).toHaveLength(2)

  await page.getByLabel('Notifications').click()
  await expect(card(page, 'Student Birthday')).toBeHidden()
  await page.goBack()
  // Square brackets keep the days literal in dayjs, so in March 2024 this gives `10-03-2024
  // 12-03-2024`.
  const chosen = today.format('[10]-MM-YYYY [12]-MM-YYYY')
  // The first period is today's, the second the chosen one, and the third shows it is asked for
  // again on return.
  await expect.poll(asked).toEqual([today.format('DD-MM-YYYY DD-MM-YYYY'), chosen, chosen])
})

test('a photo opens large, and links and numbers lead out of the app', async ({ page, openAs }) => {
  // Replaces `window.open` before the app's scripts run, so links are recorded in `opened` instead
  // of opening pages.
  await page.addInitScript('window.opened = []; window.open = (url) => opened.push(url)')
  await openAs('admin@demo.school')
  await card(page, 'Student Birthday').getByText('Upcoming').click()
  // People whose image button is disabled are skipped.
  await card(page, 'Student Birthday').getByRole('button', { name: 'View Image', disabled: false }).first().click()
  const large = page.getByRole('dialog').locator('img')
  // `naturalWidth` is the width of the loaded file itself, so a small picture merely stretched
  // would fail.
  await expect(large).toHaveJSProperty('naturalWidth', 750)
  await page.keyboard.press('Escape')
  await expect(large).toHaveCount(0)

  await card(page, 'Videos Link').getByText('Click').first().click()
  await card(page, 'Videos Link').getByText('page-1.pdf').first().click()
  await expect
    .poll(() => page.evaluate('opened'))
    .toEqual([expect.stringMatching(/School$/), expect.stringMatching(/page-1\.pdf$/)])
  const dialled = page.waitForRequest(/^tel:/)
  await card(page, 'Inquiry').getByText('+91 9925020000').click()
  // The country code and the space are dropped from the number that is dialled.
  expect((await dialled).url()).toBe('tel:9925020000')
})
