/*
 * Drives the kit's dialogs page as a user would: each test presses an opener, works in the sheet
 * that appears, and reads what came back from the element labelled "Answers". Answers add up on
 * that page, so a later check in the same test sees the earlier ones too. A sheet that refuses its
 * input stays open and gives no answer.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../journey'

/**
 * The exact name keeps "Recipients" apart from "Recipients and note". The last match is taken
 * where several buttons bear the same name.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
const answers = (page: Page) => page.getByLabel('Answers')

test.beforeEach(({ openKit }) => openKit('dialogs'))

test('a confirmation answers no as well as yes', async ({ page }) => {
  await press(page, 'Confirmation')
  await press(page, 'No')
  await press(page, 'Confirmation')
  await press(page, 'Yes')
  await expect(answers(page)).toHaveText('false true')
})

test('a reason is required, and comes back as typed', async ({ page }) => {
  await press(page, 'Reason')
  await press(page, 'Save')
  await expect(page.getByRole('alert')).toHaveText('Please Enter Reason')
  // A press outside the sheet dismisses it, which is recorded as "nothing" and not as an empty
  // reason.
  await page.mouse.click(200, 100)
  await expect(answers(page)).toHaveText('nothing')
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await press(page, 'Reason')
  await page.getByRole('textbox').fill(' Too late ')
  await press(page, 'Save')
  // The spaces around the text must survive, so the sheet may check the reason but not trim it.
  await expect(answers(page)).toHaveText('nothing " Too late "')
})

test('a note needs a text and a recipient; without a note no recipient is needed', async ({ page }) => {
  await press(page, 'Recipients and note')
  for (const name of ['Father', 'Mother', 'Student']) await page.getByRole('checkbox', { name }).uncheck()
  await press(page, 'Save')
  await expect(page.getByText('Please select either father or mother or student')).toBeVisible()
  await page.getByRole('checkbox', { name: 'Mother' }).check()
  await press(page, 'Save')
  await expect(page.getByText('Please enter note')).toBeVisible()
  await page.getByRole('textbox').fill('Call us')
  await press(page, 'Save')
  await expect(answers(page)).toHaveText('{"father":false,"mother":true,"student":false,"note":"Call us"}')
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await press(page, 'Recipients')
  await press(page, 'Save')
  // The first answer still stands in front of this one, so only a part of the text is compared.
  await expect(answers(page)).toContainText('{"father":false,"mother":false,"student":false,"note":""}')
})

test("correcting a school's name closes the list underneath too", async ({ page }) => {
  await press(page, 'Listed school')
  await expect(page.getByRole('textbox')).toHaveValue('Riverside School')
  await page.getByRole('textbox').clear()
  await press(page, 'Update')
  await expect(page.getByText('Please Enter School Name')).toBeVisible()
  await page.getByRole('textbox').fill('Hillside School')
  await press(page, 'Update')
  await expect(answers(page)).toHaveText('{"change":{"renamed":"Hillside School"}}')
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('the wheel gives the colour it shows, also when it starts from black', async ({ page }) => {
  await press(page, 'Colour from black')
  await expect(page.getByRole('dialog')).toHaveCSS('width', '414px')
  const wheel = page.getByRole('slider').first()
  await wheel.click({ position: { x: 60, y: 100 } })
  // The pattern leaves out #000000, so reading the text waits until the wheel has moved away from
  // black.
  const shown = page.getByText(/^#(?!000000)[\da-f]{6}$/)
  const colour = await shown.textContent()
  await press(page, 'Apply')
  await expect(answers(page)).toHaveText(`"${colour}"`)
})
