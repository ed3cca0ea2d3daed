/*
 * Follows homework and notes between a teacher and a student: sending with a file, marking, an
 * older list, and a push message. The tests sign in as the teacher, act, and in two of them sign
 * in again as the student to see the outcome, which works because both talk to the same school.
 * Most choices go through choose, which opens a dialog and picks in it.
 */
import type { Page } from '@playwright/test'
import { button, expect, shown, test, toastPasses } from './journey'

async function choose(page: Page, opener: string | RegExp, ...choices: string[]) {
  const dialog = page.getByRole('dialog').or(page.getByRole('alertdialog'))
  await button(page, opener).first().click()
  for (const choice of choices) await dialog.getByText(choice, { exact: true }).click()
  // Waiting until the dialog is gone shows that the last choice closed it, and keeps the next call
  // from finding its texts in the old one.
  await expect(dialog).toHaveCount(0)
}

test('a homework with a file is sent after a failed try, and its pupil reads it', async ({ page, school, openAs }) => {
  await openAs('faculty@demo.school', { path: '/App/Home' })
  await button(page, /^Homework/).click()
  await button(page, 'Add').click()
  await button(page, 'Save').click()
  await expect(page.getByRole('alert').filter({ hasText: /select|required/ })).toHaveCount(6)

  await choose(page, /^Select Class/, 'Class 1')
  await choose(page, /^Select Batch/, '1-A', 'Apply')
  await expect(shown(page, '15 Selected')).toBeVisible()
  await choose(page, /^Subject/, 'Science')
  await page.getByPlaceholder('Enter Title').fill('Shadows')
  await page.getByPlaceholder('Enter Description').fill('Measure yours at noon')
  // The wait starts before the click that opens the chooser, as the event would be missed if it
  // came first. It is awaited only after the click.
  const chooser = page.waitForEvent('filechooser')
  await choose(page, /^Upload Homework/, 'Files')
  await (await chooser).setFiles({ name: 'sun.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF sun') })
  await expect(shown(page, 'sun.pdf')).toBeVisible()

  // Only the first try meets this error. The second goes out without filling anything in again, so
  // it succeeds only if the form kept its values and the file.
  await school.next({ path: 'addnotes', status: 500 })
  await choose(page, 'Save', 'Student', 'Save')
  await toastPasses(page, 'Internal Server Error.')
  await choose(page, 'Save & New', 'Student', 'Save')
  await toastPasses(page, 'Homework Added Successfully')
  await expect(page.getByPlaceholder('Enter Title')).toHaveValue('')
  await expect(page.getByRole('alert').filter({ hasText: /select|required/ })).toHaveCount(0)
  // The failed try is counted as well, so there are two entries, and both carry the choice of
  // Student.
  expect((await school.requests('addnotes')).map(({ body }) => body.send_student)).toEqual([1, 1])

  await openAs('student', { path: '/App/Home' })
  await button(page, /^Homework/).click()
  await expect(shown(page, 'Title : Shadows')).toBeVisible()
  await button(page, 'View').first().click()
  await expect(shown(page, 'Pending')).toHaveCount(2)
  await expect(button(page, 'Download sun.pdf').filter({ visible: true })).toBeEnabled()
})

test('the teacher marks two pupils as submitted and remarks on one, who sees both', async ({ page, openAs }) => {
  await openAs('faculty@demo.school', { path: '/Resource View/1/homework' })
  await button(page, 'Select Remark').first().click()
  await expect(shown(page, /^Homework is pending for/)).toBeVisible()
  for (const name of [/^1 - /, /^2 - /]) await page.getByRole('checkbox', { name }).first().click()
  await expect(shown(page, '( 2 Selected )')).toBeVisible()
  await choose(page, 'Change Status', 'Submitted', 'Yes')
  await toastPasses(page, "Students' homework status updated successfully.")
  // The selection is dropped after the update, so the remark below is given to one pupil by the
  // row's own button and not to the two ticked before.
  await expect(shown(page, '( 2 Selected )')).toHaveCount(0)
  await choose(page, 'Select Remark', 'Completed', 'Yes')
  // Both updates answer with the same words, so this says something about the remark only once the
  // first message has gone.
  await expect(shown(page, "Students' homework status updated successfully.")).toBeVisible()

  await openAs('student', { path: '/Resource View/1/homework' })
  await expect(shown(page, 'Submitted')).toBeVisible()
  await expect(shown(page, 'Completed')).toBeVisible()
})

test("the older list leads to one pupil's files", async ({ page, openAs }) => {
  await openAs('faculty@demo.school', { path: '/View Assignments' })
  await button(page, 'View').first().click()
  await shown(page, 'Completed').first().click()
  await expect(button(page, 'Download answers.pdf')).toBeEnabled()
})

test('notes that a push brings to an open homework have their header', async ({ page, openAs }) => {
  await openAs('faculty@demo.school', { path: '/Resource View/1/homework' })
  await expect(shown(page, "Student's List")).toBeVisible()
  const sent = { title: 'Notes', additionalData: { module: 'Notes', metadata: '{"note_id":1}' } }
  // A BroadcastChannel does not hear its own messages, but other channels of the same name do,
  // even in the same page. A new channel can therefore play the sender of the push. Its metadata
  // is JSON text inside the object, not an object itself.
  await page.evaluate((push) => new BroadcastChannel('push').postMessage(push), sent)
  await page.getByLabel('Notification: Notes').click()
  await expect(shown(page, 'Details of Notes')).toBeVisible()
})
