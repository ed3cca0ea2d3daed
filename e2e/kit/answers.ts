import type { Page } from '@playwright/test'
import { expect } from '../journey'

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Finds the answers that a page of openers has received. */
export const answers = (page: Page) =>
  expect.poll(async () => (await page.getByTestId('answer').allTextContents()).map((text) => JSON.parse(text)))
