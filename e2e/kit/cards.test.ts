/*
 * Checks that a card hears presses on its body and from the keyboard, while the controls on it
 * keep theirs.
 */
import { expect, test } from '../journey'

test("a card is pressed anywhere, and its controls don't press it", async ({ page, openKit }) => {
  await openKit('cards')
  const status = page.getByRole('switch', { name: 'Status' })
  await status.click()
  await expect(status).not.toBeChecked()
  await page.getByRole('button', { name: 'View' }).first().click()
  await page.getByRole('button', { name: 'Download' }).first().click({ force: true })
  await page.getByText('Mathematics', { exact: true }).click()
  await page.getByRole('button', { name: "Maria D'Souza" }).press('Enter')
  // The switch and Download leave no entry; the text and Enter give "card" each.
  await expect(page.getByTestId('heard')).toHaveText('view,card,card')
  await expect(page.getByRole('button').getByRole('button')).toHaveCount(0)
})
