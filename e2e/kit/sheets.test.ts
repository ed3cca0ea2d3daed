/*
 * Exercises the sheets of the kit's 'sheets' page: choosing, dismissing, chained questions,
 * keyboard focus, code that fails to load and the network warning. The grouped tests share a hook
 * that opens the page. The last test stands outside the group because its script has to be
 * installed before the page loads.
 */
import type { Page } from '@playwright/test'
import { button, expect, test } from '../journey'

const sheet = (page: Page, name: string) => page.getByRole('dialog', { name })
const NO_NETWORK = 'No internet connection'

test.describe('sheets', () => {
  test.beforeEach(({ openKit }) => openKit('sheets'))

  test('one of forty students is searched and unticked: thirty-nine remain', async ({ page }) => {
    await button(page, /40 Selected/).click()
    // The leading spaces and the mixed case are deliberate: neither may keep the search from
    // finding the student.
    await page.getByPlaceholder('Search here...').fill('  meera P')
    await expect(page.getByRole('checkbox')).toHaveText(['Select All', 'Meera Patel'])
    await page.getByRole('checkbox', { name: 'Meera Patel' }).click()
    await button(page, 'Apply').click()
    await expect(button(page, /39 Selected/)).toBeVisible()
  })

  test('a sheet dismissed by its backdrop answers nothing, and opens again as it was', async ({ page }) => {
    await button(page, /40 Selected/).click()
    await page.getByRole('checkbox', { name: 'Select All' }).click()
    await page.getByTestId('backdrop').click({ position: { x: 20, y: 20 } })
    await button(page, /40 Selected/).click()
    // The untick made before the dismissal is gone, so changes count only once they are applied.
    await expect(page.getByRole('checkbox', { name: 'Select All' })).toBeChecked()
  })

  test('a question follows a question, and a double tap answers only one', async ({ page }) => {
    // The second tap must not start another run of questions, and on the radio below it must not
    // fall through to the sheet that follows.
    await button(page, 'Three questions').dblclick()
    await sheet(page, 'First').getByRole('radio', { name: 'Class 3' }).dblclick()
    await sheet(page, 'Second').getByRole('radio', { name: 'Aarav Joshi' }).click()
    await button(page, 'Yes').click()
    await expect(page.getByText('Class 3, Aarav Joshi')).toBeVisible()
    // Focusing a sheet that is still sliding up must not have scrolled the page away.
    await expect(page.getByRole('heading', { name: 'sheets' })).toBeInViewport()
  })

  test('the keyboard stays in the top sheet and comes back to where it was', async ({ page }) => {
    const field = button(page, 'Class, Class 2')
    const dots = button(page, 'Action: Class 1')
    await field.press('Enter')
    await dots.press('Enter')
    await expect(sheet(page, 'Above')).toBeVisible()
    // Two Tabs reach 'Select All' and Space toggles it, so the upper sheet can be worked without a
    // pointer.
    for (const key of ['Tab', 'Tab', 'Space']) await page.keyboard.press(key)
    await expect(page.getByRole('checkbox', { name: 'Select All' })).toBeChecked()
    // However far Tab travels, the focused element must have no ancestor marked aria-hidden, which
    // would mean that focus had slipped to a layer beneath.
    for (let presses = 0; presses < 12; presses++) {
      await page.keyboard.press('Tab')
      expect(await page.evaluate(() => document.activeElement?.closest('[aria-hidden=true]'))).toBeNull()
    }
    // Each Escape closes one sheet and returns focus to the button that opened it, the upper sheet
    // first.
    await page.keyboard.press('Escape')
    await expect(dots).toBeFocused()
    await page.keyboard.press('Escape')
    await expect(field).toBeFocused()
    // The key is pressed while the previous sheet is still sliding out.
    await page.keyboard.press('Enter')
    await page.getByRole('radio', { name: 'Class 3' }).click()
    // The button's name contains the chosen value, so `field` no longer matches and the button is
    // looked up by its new name.
    await expect(button(page, 'Class, Class 3')).toBeFocused()
  })

  test("a dialog whose code can't be fetched says so, and opens once it can", async ({ page }) => {
    // Waiting for the button lets the page's own scripts load first, so the one aborted request is
    // the dialog's code. With `times: 1` the second press can fetch it.
    await button(page, 'Fetched when wanted').waitFor()
    await page.route('**/*.js', (route) => route.abort(), { times: 1 })
    await button(page, 'Fetched when wanted').click()
    await expect(page.getByRole('alert')).toContainText(/something went wrong/i)
    await button(page, 'Fetched when wanted').click()
    await expect(page.getByRole('dialog')).toBeVisible()
  })

  test('the warning lies over an open sheet for as long as the network is gone', async ({ page, context }) => {
    await button(page, /40 Selected/).click()
    await context.setOffline(true)
    // Pressing this while still offline must leave the warning up; it goes only when the network
    // returns, and the sheet below is still open.
    await button(page, 'Try Again').click()
    await expect(page.getByRole('alertdialog', { name: NO_NETWORK })).toBeVisible()
    await context.setOffline(false)
    await expect(page.getByText(NO_NETWORK)).toBeHidden()
    await expect(sheet(page, 'Students')).toBeVisible()
  })
})

test('no warning while the school answers, though the browser has no network', async ({ page, openKit }) => {
  // An init script runs before the page's own scripts, so the app reads `onLine` as false from the
  // start.
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { get: () => false }))
  // The wait is set up before the page opens, since a HEAD reply that came during loading would
  // otherwise be missed.
  const asked = page.waitForResponse((reply) => reply.request().method() === 'HEAD')
  await openKit('sheets')
  await asked
  await button(page, /40 Selected/).click()
  await button(page, 'Apply').click()
  await expect(page.getByText(NO_NETWORK)).toBeHidden()
})
