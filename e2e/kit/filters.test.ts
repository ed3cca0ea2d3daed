/*
 * Exercises the filter sheets of the kit: a test opens one by its button, picks rows under the
 * tabs, and compares the list of answers that the page has received. Apply, Clear and Reset All
 * each add an answer, so the expected arrays also fix the order in which these were pressed.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../journey'
import { answers, press } from './answers'

async function choose(page: Page, tab: string, row: string) {
  await page.getByRole('tab', { name: tab }).click()
  await page.getByRole('radio', { name: row }).click()
}

/**
 * Goes from class to batch to subject, because the later choices depend on the earlier ones.
 */
async function chooseLesson(page: Page) {
  await press(page, 'Lessons')
  await choose(page, 'Class', 'Class 2')
  await choose(page, 'Batch', '2-B')
  await choose(page, 'Subject', 'Hindi')
}

test.beforeEach(({ openKit }) => openKit('filters'))

test('after choosing another class, Apply hands over neither the former batch nor the former subject', async ({
  page,
}) => {
  await chooseLesson(page)
  await press(page, 'Apply')
  await press(page, 'Lessons')
  await choose(page, 'Class', 'Class 3')
  // The subject tab is gone until a batch of the new class is chosen.
  await expect(page.getByRole('tab', { name: 'Subject' })).toBeHidden()
  await press(page, 'Apply')
  await answers(page).toEqual([{ class: 2, batch: 4, subject: 3 }, { class: 3 }])
})

test('Clear and a confirmed Reset All answer at once and stay', async ({ page }) => {
  await chooseLesson(page)
  await page.getByRole('tab', { name: 'Batch' }).click()
  await press(page, 'Clear')
  await expect(page.getByRole('button', { name: 'Clear' })).toBeDisabled()
  await press(page, 'Reset All')
  await press(page, 'No')
  await expect(page.getByRole('alertdialog')).toBeHidden()
  await press(page, 'Reset All')
  await press(page, 'Yes')
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Section')
  await press(page, 'Apply')
  // Clearing the batch drops the subject with it and leaves class 2. Reset All answers null, and
  // the Apply after it an empty object.
  await answers(page).toEqual([{ class: 2 }, null, {}])
})

test('a search narrows the rows without losing a tick, and the tab counts them', async ({ page }) => {
  await press(page, 'Others')
  await page.getByRole('checkbox', { name: '1-B' }).click()
  await page.getByPlaceholder('Search Batch').fill('3-a')
  await expect(page.getByRole('checkbox')).toHaveText(['Select All', '3-A'])
  await page.getByRole('checkbox', { name: '3-A' }).click()
  // The tab's text is its label followed by the number of ticks, and 1-B counts although the
  // search hides it.
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Batch2')
  await press(page, 'Apply')
  await answers(page).toEqual([{ batch: [2, 5] }])
})

test('two days make a period, whichever comes first', async ({ page }) => {
  // Fixes the date before the sheet opens, so that the calendar starts in March 2025.
  await page.clock.setSystemTime('2025-03-20T10:00')
  await press(page, 'Lessons')
  await page.getByRole('tab', { name: 'Date' }).click()
  await press(page, '10 March 2025')
  await press(page, '4 March 2025')
  // 4 to 10 March are seven days, both ends included.
  await expect(page.getByRole('button', { pressed: true })).toHaveCount(7)
  await press(page, 'Apply')
  await answers(page).toEqual([{ date: { startDate: '2025-03-04', endDate: '2025-03-10' } }])
})
