/*
 * Checks that a refused save unfolds what hides a failing field and focuses the topmost one, and
 * that folding a section doesn't lose what was typed in it.
 */
import { expect, test } from '../journey'

test('a refused save opens the closed sections and leads to the topmost failing field', async ({ page, openKit }) => {
  await openKit('folding')
  await page.getByLabel('First Name').fill('Asha')
  await page.getByRole('button', { name: 'PERSONAL DETAILS' }).click()
  await page.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByLabel('Current Address', { exact: true })).toBeFocused()
  await expect(page.getByLabel('Remarks')).toBeVisible()

  await page.getByRole('button', { name: 'PERSONAL DETAILS' }).click()
  await expect(page.getByLabel('First Name')).toHaveValue('Asha')
})
