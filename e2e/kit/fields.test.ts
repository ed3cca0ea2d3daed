/*
 * Checks the date and time fields on the kit's fields page, from the press that opens a picker to
 * the text the field shows afterwards. Each test opens the page anew, so no value carries over.
 */
import { expect, test } from '../journey'

test('a date is taken only when confirmed, and only within its limits', async ({ page, openKit }) => {
  await openKit('fields')
  // Matches only the start of the name, as the rest changes with the chosen date.
  const field = page.getByRole('button', { name: /^January/ })
  const input = page.getByRole('dialog').getByLabel('January')
  await field.click()
  await input.fill('2025-01-09')
  await page.getByRole('button', { name: 'Cancel' }).click()
  await expect(field).toHaveText('Select Date')

  await field.click()
  await input.fill('2025-02-01')
  // 1 February lies outside the limits of this field, so Confirm can't be pressed.
  await expect(page.getByRole('button', { name: 'Confirm' })).toBeDisabled()
  await input.fill('2025-01-05')
  await input.press('Enter')
  await expect(field).toHaveText('05-01-2025')
  await expect(input).toBeHidden()
})

test('a time keeps its day and shows in twelve hours', async ({ page, openKit }) => {
  await openKit('fields')
  await page.getByRole('button', { name: 'Start, 04:15 PM' }).click()
  await page.getByRole('dialog').getByLabel('Start').fill('21:05')
  await page.getByRole('button', { name: 'Confirm' }).click()
  // 21:05 becomes 09:05 PM, and the day is still 5 January.
  await expect(page.getByRole('button', { name: 'Moment, 05-01-2025, 09:05 PM' })).toBeVisible()
})

test('a day comes back from the calendar screen', async ({ page, openKit }) => {
  await openKit('fields')
  await page.getByRole('button', { name: 'Date, 05-01-2025' }).click()
  await page.getByText('17', { exact: true }).click()
  await page.getByRole('button', { name: 'Apply' }).click()
  await expect(page.getByRole('button', { name: 'Day, 17-01-2025' })).toBeVisible()
})
