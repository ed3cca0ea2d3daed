/*
 * Follows exams through the app, from creation to the marks a student reads, with shorter tests
 * for a branch without exam attendance and for downloads. The helpers open a sheet, answer it and
 * wait for its effect, because a press made too early could land on a sheet that is still closing.
 * The long test depends on its order: each step on the exam's card makes the next one possible,
 * and the marks typed by the admin are those the student finds at the end.
 */
import type { Locator, Page } from '@playwright/test'
import type { Fields } from '../demo-school/routes'
import { button, expect, shown, test, toastPasses } from './journey'

/**
 * The last dialog in the DOM is taken as the one in front, in case another is still present.
 */
const sheet = (page: Page) => page.getByRole('dialog').last()
// Recycled rows are in the DOM in any order, so a card is found by its title.
const cardOf = (page: Page, title: string) =>
  shown(page, title).locator('xpath=ancestor::*[.//*[@aria-label="View"]][1]')

/**
 * A second option, such as "Apply", marks a sheet of checkboxes; a single option means radio
 * buttons. That decides which role must vanish at the end: for '1-A', 'Apply' it is the checkbox
 * "1-A". Its absence shows that the sheet has closed.
 */
async function choose(page: Page, opener: Locator, ...options: string[]) {
  await opener.click()
  for (const option of options) await sheet(page).getByText(option, { exact: true }).click()
  await expect(page.getByRole('dialog').getByRole(options[1] ? 'checkbox' : 'radio', { name: options[0] })).toHaveCount(
    0,
  )
}

/**
 * The value must have the form that the browser's date or time input accepts, such as 2026-03-05
 * or 09:05, whatever form the app shows or sends.
 */
async function setMoment(page: Page, field: Locator, value: string) {
  await field.click()
  await sheet(page).locator('input').fill(value)
  await page.keyboard.press('Enter')
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

async function openExams(page: Page) {
  await page.getByRole('tab', { name: /Menu/ }).click()
  await shown(page, 'Exams').last().click()
}

async function confirmStep(page: Page, step: Locator, toast: string) {
  await step.click()
  await sheet(page).getByRole('checkbox', { name: 'Mother' }).click()
  await button(sheet(page), 'Save').click()
  await expect(page.getByRole('alert').getByText(toast)).toBeVisible()
}

test('an exam is created, published, attended, marked and declared, and the student sees the marks', async ({
  page,
  openAs,
  school,
}) => {
  // This triples the test's time limit, as the whole life of an exam runs in one test.
  test.slow()
  await openAs('admin@demo.school')
  await openExams(page)
  await button(page, 'Add').click()
  await choose(page, button(page, 'Class'), 'Class 1')
  await choose(page, button(page, 'Batch'), '1-A', 'Apply')
  await choose(page, button(page, 'Exam Type'), 'Final')
  await page.getByPlaceholder('Exam Name').fill('Spelling')
  // All subjects are cleared first, so that the request holds English alone and the one-element
  // list below matches.
  await button(page, 'Unselect All').click()
  const english = page.getByRole('group', { name: 'English' })
  await english.getByRole('checkbox').click()
  await english.getByLabel('Total Marks').fill('50')
  await english.getByLabel('Passing Marks').fill('17')
  await button(page, 'Save').click()
  await expect(english.getByText('This field is required')).toBeVisible()
  await setMoment(page, button(english, /^Date/), '2026-03-05')
  await setMoment(page, button(english, /^Start Time/), '09:05')
  await setMoment(page, button(english, /^End Time/), '10:00')
  await button(page, 'Save').click()
  // A locator is looked up anew at each use, so this one also finds the card after other screens
  // have been opened, and later in the student's list.
  const card = cardOf(page, 'Spelling')
  await expect(card.getByText('Exam Created', { exact: true })).toBeVisible()
  expect((await school.requests('exams/create'))[0]!.body.subjects).toMatchObject([
    { start_date: '05-03-2026', start_time: '09:05 am' },
  ])

  await confirmStep(page, button(card, 'Publish Exam'), 'Exam Published')
  await button(card, 'Take Attendance').click()
  await choose(page, button(page, 'Batch'), '1-A')
  await choose(page, button(page, 'Subject'), 'English')
  await page.getByRole('radiogroup', { name: /^2 - / }).getByRole('radio', { name: 'Absent' }).click()
  await button(page, 'Save').click()

  await button(card, 'Enter Marks').click()
  await choose(page, button(page, 'Batch'), '1-A')
  await choose(page, button(page, 'Subject'), 'English', 'Apply')
  const first = page.getByLabel('Aarav Vivaan Patel, English')
  // 60 is above the total of 50 set earlier, so the save must be refused. The one stored request
  // counted below confirms that it never left the app.
  await first.fill('60')
  await button(page, 'Save').click()
  await expect(shown(page, 'Enter Valid Marks')).toBeVisible()
  await first.fill('')
  await toastPasses(page, 'Subject marks must be less than or equal to the total mark.')
  // Enter passes over the absent student, and reaches the boxes that weren't drawn at first.
  for (let mark = 41; mark > 27; mark--) {
    // Waiting for an empty focused box makes sure that Enter has moved the focus on. Otherwise the
    // next mark would be added to the one just typed.
    await expect(page.locator('input:focus')).toHaveValue('')
    await page.keyboard.type(`${mark}\n`)
  }
  await button(page, 'Save').click()
  await confirmStep(page, button(card, 'Declare Result'), 'Result Declared')
  const saves = await school.requests('fill-marks/store')
  expect(saves).toHaveLength(1)
  // Fourteen marks from 41 down to 28 and one absence make fifteen entries. The "A" stands second
  // because pupil 2 was marked absent, and 40 went to the third pupil.
  const marks = saves[0]!.body.marks.map(({ subject_marks: [one] }: Fields) => (one.is_absent ? 'A' : one.subject_mark))
  expect(marks.join(' ')).toBe('41 A 40 39 38 37 36 35 34 33 32 31 30 29 28')

  await card.getByRole('switch').click()
  await button(page, 'Yes').click()
  await expect(card.getByRole('switch')).toBeChecked()
  await button(card, 'View').click()
  await button(page, 'Select All').click()
  // Only the next answer is a refusal, so the same step can be repeated at once and succeed.
  await school.next({ path: 'multiple-result', status: 403 })
  await confirmStep(page, button(page, 'Publish'), "You don't have permission!")
  await confirmStep(page, button(page, 'Publish'), 'Result Published for Exam')

  await openAs('student')
  await openExams(page)
  await button(card, 'Download').click()
  await expect(page.frameLocator('iframe').getByText('41')).toBeAttached()
  await button(card, 'View').click()
  await expect(shown(page, 'Obtain Marks : 41')).toBeVisible()
})

test('where no attendance is taken, a blank is an absence that "Edit All" unlocks', async ({ page, openAs }) => {
  await openAs('faculty@demo.school', { branch: 2 })
  await openExams(page)
  await button(cardOf(page, 'Weekly test'), 'View').click()
  await expect(button(page, 'Exam Attendance')).toHaveCount(0)
  await choose(page, button(page, 'Batch'), '1-A')
  await choose(page, button(page, 'Subject'), 'Mathematics')
  await button(page, 'Enter Marks').click()
  const boxes = page.getByRole('textbox', { name: /Mathematics$/ })
  // Only the first box is filled. The others are saved blank, and the second one serves below as
  // the example of a locked absence.
  await boxes.first().fill('12.5')
  await button(page, 'Save').click()

  await button(page, 'Edit Marks').click()
  await expect(boxes.first()).toHaveValue('12.5')
  await expect(boxes.nth(1)).not.toBeEditable()
  await choose(page, button(page, 'Edit All'), 'Mathematics')
  await expect(boxes.nth(1)).toBeEditable()
})

test("a batch's marks come as a PDF and as a spreadsheet, and a refusal shows its message", async ({
  page,
  openAs,
  school,
}) => {
  async function download(type: string) {
    await button(page, 'Download').first().click()
    await choose(page, button(sheet(page), /^Batch/), '2-B')
    await sheet(page).getByRole('radio', { name: type }).click()
    await button(sheet(page), 'Download').click()
    await expect(page.getByRole('dialog')).toHaveCount(0)
  }
  await openAs('admin@demo.school')
  await openExams(page)
  await button(cardOf(page, 'Unit 1/2'), 'View').click()
  await download('PDF')
  await expect(page.frameLocator('iframe').getByText('Unit 1/2, 2-B')).toBeAttached()
  // The wait for the file begins before the download does, so that a quick answer isn't missed.
  const file = page.waitForEvent('download')
  await download('Excel')
  // The slash of "Unit 1/2" becomes a hyphen in the file's name, and an underscore joins the batch
  // to it.
  expect((await file).suggestedFilename()).toBe('Unit 1-2_2-B.xlsx')
  await school.next({ path: 'batch-wise/excel', status: 404, body: { message: 'Nothing to export' } })
  await download('Excel')
  await expect(page.getByText('Nothing to export')).toBeVisible()
})
