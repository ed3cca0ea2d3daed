import type { Page } from '@playwright/test'
import { expect } from '../journey'

export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Waits for what a page of openers has heard. */
export const answers = (page: Page) =>
  expect.poll(async () => (await page.getByTestId('answer').allTextContents()).map((text) => JSON.parse(text)))
