import { expect, test } from '@playwright/test'

test('the app asks the school', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Call the school' }).click()
  await expect(page.getByText('The school answers')).toBeVisible()
})
