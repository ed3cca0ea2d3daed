/*
 * Checks what students and staff get out of results: lists, calendars, printed reports and
 * spreadsheets. PDF reports are looked for in an iframe through printed, while Excel files arrive
 * as browser downloads. Where the request matters as much as the screen, school.requests shows
 * what was asked for.
 */
import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { button, choose, expect, openTile, shown, test } from './journey'

/**
 * The text only has to be in the frame's document, not visible, because a frame that serves for
 * printing need not be shown.
 */
const printed = (page: Page, text: string) => expect(page.frameLocator('iframe').getByText(text)).toBeAttached()

test('a student reads their result and saves a monthly report and a marksheet', async ({ page, openAs }) => {
  await openAs('student', { path: '/Result List/101' })
  // The pattern spans the whole second row, and the list of two means one header and one student,
  // so a classmate's row would fail the test.
  await expect(page.getByRole('row')).toHaveText([/Obtain Marks/, /^1Aarav Vivaan Patel\d+$/])

  await page.goto('/')
  await openTile(page, 'Monthly Reports')
  await button(page, /^Download /)
    .first()
    .click()
  await printed(page, 'Report of')

  await page.goto('/')
  await openTile(page, 'Marksheet')
  await button(page, 'Download last year').click()
  await expect(page.getByText('Something went wrong')).toBeVisible()
  await page.getByRole('tab', { name: 'Combine' }).click()
  await button(page, 'Download whole year').click()
  await printed(page, 'Marksheet of whole year')
})

test("a swipe turns the exams' calendar, and the next month is asked for whole", async ({ page, openAs, school }) => {
  await openAs('student', { path: '/Upcoming Exam' })
  await button(page, 'Next Month').hover()
  // The row of the 15th lies in the middle of the month, so a drag at its height starts and ends
  // inside the calendar. It goes from x = 330 to 100, which is 230 pixels to the left, in ten
  // steps so that the page sees a movement and not a jump.
  const { y } = (await shown(page, '15').boundingBox())!
  await page.mouse.move(330, y + 5)
  await page.mouse.down()
  await page.mouse.move(100, y + 5, { steps: 10 })
  await page.mouse.up()
  const next = dayjs().add(1, 'month')
  await expect(shown(page, next.format('MMMM YYYY'))).toBeVisible()
  // The title can change before the request arrives, so the latest one is polled. In January, for
  // example, it must run from the 1st to the last day of February.
  await expect
    .poll(async () => (await school.requests('get-upcoming-exams')).pop()!.body)
    .toMatchObject({ start_date: next.format('YYYY-MM-01'), end_date: next.endOf('month').format('YYYY-MM-DD') })
})

test('the ranks of two batches are saved for the ticked students', async ({ page, openAs, school }) => {
  await openAs('admin@demo.school')
  await openTile(page, 'Student Rank List')
  await button(page, 'Download PDF').click()
  await expect(page.getByText('Please select required fields')).toBeVisible()
  await page.getByRole('tab', { name: 'Batch Wise' }).click()
  await choose(page, 'All Sections', 'Primary')
  await choose(page, 'Class', 'Class 1')
  await choose(page, 'Batch', '1-A', '1-B', 'Apply')
  await expect(page.getByText(/^Rank1Total/)).toBeVisible()
  for (const at of [1, 0]) await page.getByRole('checkbox').nth(at).click()
  await button(page, 'Download PDF').click()
  await printed(page, 'Rank list')
  await expect(page.frameLocator('iframe').locator('tr')).toHaveCount(3)
  // This takes the first request for the path. Had the earlier press without a class sent one, it
  // would stand here and lack the two batches.
  const [pdf] = await school.requests('batch/report/exam-list/pdf')
  expect(pdf!.body).toMatchObject({ batch_id: [1, 2], student_status: '2', format: 'pdf' })

  const file = page.waitForEvent('download')
  await button(page, 'Download Excel').click()
  expect((await file).suggestedFilename()).toMatch(/^ranklist\d+\.xlsx$/)

  // The button's name now includes the section chosen before. Another section must clear the
  // students that belonged to the old choice.
  await choose(page, 'All Sections, Primary', 'Secondary')
  await expect(page.getByRole('checkbox')).toHaveCount(0)
})

test('the gender report draws a batch, and one path gives both of its files', async ({ page, openAs }) => {
  await openAs('admin@demo.school')
  await openTile(page, 'Student Gender Report')
  await button(page, 'View 1-A').click()
  await expect(page.getByRole('dialog')).toContainText('1612840')
  await page.keyboard.press('Escape')
  await button(page, 'Show Filters').click()
  await button(page, 'Download PDF').click()
  await printed(page, 'Boys and girls')
  await expect(page.getByText('Downloaded Successfully...')).toBeVisible()
  // The PDF was printed in a frame, but this one comes as a download, so the wait for it has to
  // start before the click.
  const file = page.waitForEvent('download')
  await button(page, 'Download Excel').click()
  expect((await file).suggestedFilename()).toBe('Student Gender Report.xlsx')
})
