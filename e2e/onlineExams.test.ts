/*
 * Plays online exams through a browser against the demo school: two sat by a student, and one
 * edited and then deleted. Both student tests start with startQuiz, which leaves the first
 * question answered and nothing handed in yet. From there school.next makes a coming request fail,
 * the page is watched for what it keeps, and a second Finish sends the answers again.
 */
import type { Page } from '@playwright/test'
import { button, expect, radio, shown, test, toastPasses } from './journey'

const POST = 'student/exam/21'

async function startQuiz(page: Page) {
  await page.getByRole('tab', { name: /Menu/ }).click()
  await shown(page, 'Online Exam').click()
  await shown(page, 'Measures Quiz').locator('..').getByRole('button').click()
  await button(page, 'Start').click()
  await radio(page, 'mm').click()
}

test('a student answers through an outage, loses nothing, and goes back to the list', async ({
  page,
  school,
  openAs,
}) => {
  await openAs('student')
  await startQuiz(page)
  await button(page, 'Next').click()
  await radio(page, 'Yes').click()
  await button(page, '3, not visited').click()
  await radio(page, '4 km').click()
  // The failure is set before Finish is pressed and holds for one request, so the second Finish
  // gets through. Three answers then give 15 marks, where the single answer of the next test gives
  // 5.
  await school.next({ path: POST, status: 503 })
  await button(page, 'Finish').click()
  await toastPasses(page, 'Service Unavailable.')
  await expect(button(page, /^\d, answered/)).toHaveCount(3)

  await button(page, 'Finish').click()
  await expect(shown(page, 'Exam is Over...')).toBeVisible()
  await expect(shown(page, 'You have scored 15 Marks')).toBeVisible()
  await page.goBack()
  await expect(shown(page, 'Completed')).toHaveCount(2)
  await button(page, 'Result').click()
  await expect(shown(page, '📚 Measures Quiz')).toBeVisible()
})

test('when the time runs out during an outage, the result waits for the answers', async ({ page, school, openAs }) => {
  // The clock must be replaced before the exam opens, or its countdown would run on real timers
  // that fastForward can't move.
  await page.clock.install()
  await openAs('student')
  await startQuiz(page)
  await school.next({ path: POST, status: 503 })
  await page.clock.fastForward('12:00:00')
  await toastPasses(page, 'Service Unavailable.')
  await expect(radio(page, 'Mm')).toBeDisabled()
  expect(await school.requests('saveResult')).toHaveLength(0)

  await button(page, 'Finish').click()
  await expect(shown(page, 'You have scored 5 Marks')).toBeVisible()
  await button(page, 'Go Back').click()
  await expect(shown(page, "Today's Exams")).toBeVisible()
})

test('an exam is edited within its marks, then deleted', async ({ page, school, openRoute }) => {
  await openRoute('onlineExam')
  // The ancestor axis counts outwards, so [1] is the nearest box around the name that also holds
  // an Edit button: this exam's own row.
  const row = shown(page, 'Unit Revision').locator('xpath=ancestor::*[.//*[@aria-label="Edit"]][1]')
  await row.getByRole('button', { name: 'Edit' }).press('Enter')
  // 16 is refused and 15 is accepted, so the two values test both sides of the limit.
  await page.getByPlaceholder('Enter Passing Marks').fill('16')
  await button(page, 'Save').click()
  await expect(page.getByText(/passing marks.*less than/i)).toBeVisible()
  await page.getByPlaceholder('Enter Passing Marks').fill('15')
  await button(page, 'Save').click()
  await toastPasses(page, 'Exam edited successfully!')
  const [saved] = await school.requests('addExam/25')
  expect(saved?.body).toMatchObject({ passingMarks: 15, examDuration: 45, selectedQuestions: [4001, 4002, 4003] })

  await row.getByRole('button', { name: 'Delete' }).press('Enter')
  await button(page, 'Yes').click()
  await expect(shown(page, 'Exam Deleted Successfully')).toBeVisible()
  await expect(shown(page, 'Unit Revision')).toHaveCount(0)
})
