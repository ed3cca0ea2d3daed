/*
 * Walks through attendance and a batch's timetable in the browser, as a teacher, a pupil and an
 * administrator. `openAs` changes who is using the app, and the checks read the screen, the toasts
 * and, in one test, the body of the request that was sent. The first test changes user halfway, so
 * what the pupil sees rests on what the teacher saved.
 */
import type { Page } from '@playwright/test'
import { button, expect, shown, test, toastPasses } from './journey'

const MENU = { path: '/App/Home' }

/**
 * Waits until no dialog is left, so that the next click can't land on one that is still closing.
 * `exact` applies to a string only; a pattern matches as it is written, and the first match is
 * taken.
 */
async function pick(page: Page, field: ReturnType<typeof button>, choice: string | RegExp) {
  await field.click()
  await page.getByRole('dialog').getByText(choice, { exact: true }).first().click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

test('the teacher marks a pupil absent, and the family sees it', async ({ page, openAs, school }) => {
  await openAs('faculty@demo.school', MENU)
  await shown(page, 'Take Attendance').click()
  await button(page, 'Previous Day').click()
  await toastPasses(page, "You don't have permission!")
  await button(page, '1-A').click()
  // The group's name begins with the roll number. The space and dash after the 1 keep out numbers
  // 10 to 15.
  await page.getByRole('radiogroup', { name: /^1 - / }).getByRole('radio', { name: 'Absent' }).click()
  await button(page, 'Enter Note').first().click()
  await page.getByPlaceholder('Notes').fill('Fever')
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click()
  // The note's dialog has a Save of its own, so it must be gone before the page's Save is pressed.
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await button(page, 'Save').click()
  await page.getByRole('checkbox', { name: 'Father' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click()
  await expect(button(page, /^1-A\s*T\s*15\s*P\s*14\s*A\s*1\s*L\s*0$/)).toBeVisible()
  // The list must hold exactly one request, while its body may have more fields than these.
  expect(await school.requests('take-single')).toMatchObject([
    { body: { send_sms_father: true, send_sms_mother: false, student: { 1001: { status: 'a', notes: 'Fever' } } } },
  ])

  await openAs('student', MENU)
  await shown(page, 'Attendance').click()
  await expect(page.getByText(/^(Present|Absent|Leave)$/).last()).toHaveText('Absent')
})

test('quick attendance asks for a tick and a faculty member, then saves', async ({ page, openAs }) => {
  await openAs('faculty@demo.school', MENU)
  await shown(page, 'Quick Attendance').click()
  await button(page, 'Submit').click()
  await toastPasses(page, 'Please Take Attendance')
  await page.getByRole('checkbox', { name: 'Batch : 1-A' }).click()
  await page.getByLabel('Absent Roll No.').first().fill('2, 3')
  await button(page, 'Submit').click()
  await toastPasses(page, 'Please Select Faculty')
  await pick(page, button(page, /^Taken By/).first(), /\w+ \w+ \w+/)
  await button(page, 'Submit').click()
  await toastPasses(page, 'Attendance saved successfully')
  await shown(page, 'Take Attendance').click()
  // Roll numbers 2 and 3 are absent, which leaves 13 of the 15 present.
  await expect(button(page, /^1-A\s*T\s*15\s*P\s*13\s*A\s*2/)).toBeVisible()
})

test("the administrator saves a batch's timetable, and a refusal shows its message", async ({
  page,
  openAs,
  school,
}) => {
  await openAs('admin@demo.school', MENU)
  await shown(page, 'View TimeTable').click()
  await pick(page, button(page, /Select Class/), 'Class 1')
  await expect(button(page, 'Excel')).toHaveCount(0)
  await pick(page, button(page, /Select Batch/), '1-B')
  // The wait starts before the click, or a quick download could be missed.
  const download = page.waitForEvent('download')
  await button(page, 'Excel').click()
  expect((await download).suggestedFilename()).toMatch(/^timetable\d+\.xlsx$/)
  await school.next({ path: 'download/pdf', body: { code: 403 } })
  await button(page, 'PDF').click()
  await expect(shown(page, "You don't have permission!")).toBeVisible()
})
