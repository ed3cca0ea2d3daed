/*
 * Adds, edits, deletes and filters lesson plans through the real menu and list. The hook opens the
 * list as administrator and waits for a known plan, so every test begins with loaded rows.
 * `fillForm` and `swipeOpen` do the gestures the tests share, and `CHOICES` serves both to fill
 * the form and to check what it shows later.
 */
import type { Locator, Page } from '@playwright/test'
import { button, expect, shown, test, toastPasses } from './journey'

const LIST = 'get-lesson-list'
/**
 * `fillForm` opens the pickers in the order of these keys.
 */
const CHOICES = { Section: 'Primary', Class: 'Class 2', Batch: '2-B', Subject: 'Science' }
/**
 * The name must stand before the first comma, because the chosen value follows it. 'Class'
 * therefore finds 'Class, Class 2' but not 'Batch, Class 2'.
 */
const picker = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^[^,]*${name}[^,]*,`) })

/**
 * Drags the card 170 pixels to the left, from x 300 to 130, to bring out its buttons. It returns
 * the nearest ancestor of the text that contains an Edit button, so the caller can't press another
 * row's.
 */
async function swipeOpen(page: Page, text: Locator) {
  // Hovering waits until the card has slid in.
  await text.hover()
  const { y } = (await text.boundingBox())!
  await page.mouse.move(300, y + 5)
  await page.mouse.down()
  await page.mouse.move(130, y + 5, { steps: 10 })
  await page.mouse.up()
  // Recycled rows are in the DOM in any order, so the row is found by its text.
  return text.locator('xpath=ancestor::*[.//*[@aria-label="Edit"]][1]')
}

/**
 * Leaves the form filled but unsaved, so that a test can slow the save down before pressing the
 * button.
 */
async function fillForm(page: Page, topic: string) {
  await button(page, 'Add').click()
  for (const [name, choice] of Object.entries(CHOICES)) {
    await picker(page, name).click()
    await page.getByRole('dialog').getByText(choice, { exact: true }).click()
    // The next picker is reached only after the previous dialog has gone.
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }
  await page.getByPlaceholder('Enter Lesson Topic').fill(topic)
  await page.getByPlaceholder('Enter Lesson Description').fill('With a torch and a ball')
}

test.beforeEach(async ({ page, openAs }) => {
  await openAs('admin@demo.school')
  await page.getByRole('tab', { name: /Menu/ }).click()
  await shown(page, 'Lesson Planning').click()
  await expect(shown(page, 'Fractions').first()).toBeVisible()
})

test('a plan is added, swiped open and edited, and its form shows the stored choices', async ({ page }) => {
  await fillForm(page, 'Eclipses')
  await button(page, 'Save').click()
  await toastPasses(page, 'Lesson created')

  const row = await swipeOpen(page, shown(page, 'Eclipses'))
  await row.getByRole('button', { name: 'Edit' }).click()
  // These values come from the saved plan, which proves that all four choices were stored.
  for (const [name, choice] of Object.entries(CHOICES)) await expect(picker(page, name)).toHaveText(choice)
  await page.getByPlaceholder('Enter Lesson Topic').fill('Shadows')
  await button(page, 'Save').click()
  await expect(shown(page, 'Shadows')).toBeVisible()
  await expect(shown(page, 'Eclipses')).toHaveCount(0)
})

test("deleting the last page's only plan, by keyboard too, leads to the page before", async ({ page, school }) => {
  await button(page, 'Last page').click()
  // The last page holds five plans. Expecting 5, 4, 3, 2 and then 1 Delete buttons makes each pass
  // wait until the previous deletion shows.
  for (let left = 5; left > 0; left--) {
    await expect(button(page, 'Delete')).toHaveCount(left)
    await button(page, 'Delete').first().press('Enter')
    await button(page, 'Yes').click()
  }
  await expect(shown(page, '2')).toBeVisible()
  await expect(shown(page, 'Topic').first()).toBeVisible()
  // Page 2 has become the last one, and the final list request must have asked for it.
  await expect(button(page, 'Next page')).toBeDisabled()
  expect((await school.requests(LIST)).at(-1)?.query).toEqual({ page: '2' })
})

test('leaving the form during a slow save leaves the list in front, and reloads it', async ({ page, school }) => {
  await fillForm(page, 'Eclipses')
  await school.next({ path: 'api/lesson-planning', delay: 2500 })
  await button(page, 'Save').click()
  // Going back before the request was sent would test something else, so the test waits until the
  // school has received it.
  await expect.poll(() => school.requests('api/lesson-planning')).toHaveLength(1)
  await page.goBack()
  await expect(shown(page, 'Fractions').first()).toBeVisible()
  // The reply is held for 2.5 seconds, so the plan can't be listed yet. It must appear after the
  // toast without any further action.
  await expect(shown(page, 'Eclipses')).toHaveCount(0)

  await toastPasses(page, 'Lesson created')
  await expect(shown(page, 'Eclipses')).toBeVisible()
})

test('a filter narrows the list that lay under its screen', async ({ page }) => {
  await button(page, 'Filters').click()
  await shown(page, 'Secondary').click()
  await button(page, 'Apply').click()
  await expect(button(page, 'Filters (1)')).toBeVisible()
  await expect(shown(page, 'Topic').first()).toBeVisible()
  await expect(shown(page, 'Class 1 1-A')).toHaveCount(0)
})
