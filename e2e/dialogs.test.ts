/*
 * Opens the logout question on the Profile tab, goes back in the browser, and checks that both the
 * tab and the question have been left.
 */
import { expect, test } from './journey'

test("a question is left behind with its screen by the browser's back button", async ({ page, openAs }) => {
  await openAs('faculty@demo.school')
  await page.getByRole('tab', { name: 'Profile' }).click()
  await page.getByRole('button', { name: /^Logout/ }).click()
  await expect(page.getByRole('alertdialog')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('tab', { name: 'Profile', selected: false })).toBeVisible()
  await expect(page.getByRole('alertdialog')).toBeHidden()
})
