/*
 * Follows notices through the rich text editor, from formatting and choosing recipients to the
 * saved markup and the read status. The first test goes the whole way with administrator and
 * student accounts. The other two open the form directly and use a prepared reply, one to load
 * unusual markup and one to make a save fail. The HTML that was sent is judged from the recorded
 * requests, not from the screen.
 */
import type { Page } from '@playwright/test'
import { button, expect, shown, test, toastPasses } from './journey'

const editor = (page: Page, name: string) => page.getByRole('textbox', { name: `Notice ${name}` })

test('a formatted class notice reaches its batch, and its reader is counted', async ({ page, school, openAs }) => {
  // Playwright triples the time limit for this test, which works through two accounts and many
  // dialogs.
  test.slow()
  await openAs('admin@demo.school', { path: '/App/Home' })
  await shown(page, 'Notice').click()
  await button(page, 'Add').click()
  await editor(page, 'Title').fill('Picnic')
  // The whole title is selected first, so that bold and colour apply to all of it.
  await page.keyboard.press('Control+a')
  await button(page, 'Bold').first().click()
  await button(page, 'Text colour').first().click()
  await button(page, 'Apply').click()
  await expect(editor(page, 'Title').locator('span')).toHaveText('Picnic')
  await editor(page, 'Description').fill('On Monday')
  await button(page, /^Select the type of notice/).click()
  await page.getByRole('dialog').getByText('Notice for Class').click()
  // All 16 batches start out selected. The pattern for 'select all' also matches 'Unselect All',
  // so this click clears them and 1-A is left as the only choice.
  await button(page, /^Select Batch.*16 Selected/).click()
  await page
    .getByRole('dialog')
    .getByText(/select all/i)
    .click()
  await page.getByRole('dialog').getByText('1-A').click()
  await button(page, 'Apply').click()
  // The students follow from the batch, so the count must reach 15 before the notice is sent; the
  // request is checked for the same number.
  await expect(button(page, /^Select Students/)).toHaveText('15 Selected')
  await button(page, 'Upload Attachment')
    .or(button(page, /^Upload Attachment/))
    .click()
  const chooser = page.waitForEvent('filechooser')
  await shown(page, 'Files').click()
  await (await chooser).setFiles({ name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('plan') })
  await button(page, 'Send').click()
  await page.getByRole('checkbox', { name: 'Father' }).click()
  await button(page, 'Apply').click()
  await toastPasses(page, 'Notice Added Successfully')

  const { body } = (await school.requests('notice/create'))[0]!
  expect(body).toMatchObject({
    ...{ send_student_sms: 1, send_father: 1, parent_sms_template_id: 1, student_sms_template_id: 2 },
    noticeType: 3,
    batchId: [1],
    description: '<p>On Monday</p>',
    file: [{ fileName: 'plan.pdf', imagebase64: btoa('plan') }],
  })
  // The colour value is left open, but the anchors and the nesting of span and strong allow no
  // other markup around the title.
  expect(body.title).toMatch(/^<p><span style="color: [^"]+"><strong>Picnic<\/strong><\/span><\/p>$/)
  expect(body.studentId).toHaveLength(15)
  await expect(shown(page, 'Picnic')).toBeInViewport()

  await openAs('student')
  await page.getByRole('tab', { name: 'Class Notice' }).click()
  await expect(page.getByTestId('notice').getByText('Picnic')).toBeVisible()
  await button(page, 'Notifications').click()
  // The record's name begins with 'Not Read' until it is opened. After going back it begins with
  // 'Notice', which shows that opening it marked it as read.
  const record = button(page, /^Not Read Notice.*seconds ago/)
  await record.click()
  await expect(shown(page, 'Picnic')).toBeVisible()
  await expect(page.getByRole('tab', { name: 'Employee' })).toHaveCount(0)
  await page.goBack()
  await expect(button(page, /^Notice.*seconds ago/)).toBeVisible()

  // The path names the notice by a fixed number, so it relies on how many notices were stored
  // before. The only reader listed must be the student who opened it above.
  await openAs('admin@demo.school', { path: '/Notice Show/36' })
  await button(page, 'Select Read Status').click()
  await page.getByRole('dialog').getByText('Read', { exact: true }).click()
  await expect(page.getByText(/^Roll No\./)).toHaveText(['Roll No. 1'])
})

test('an edit sends an untouched text as it came, and keeps what a changed one holds besides text', async ({
  page,
  school,
  openRoute,
}) => {
  // Kept apart from the rest of the description because this part must come back character for
  // character, even though text after it is edited.
  const table = '<table border="1"><tbody><tr><td><font color="#c00">Bus</font></td><td>7:30</td></tr></tbody></table>'
  // Once the text is edited, the old font and align attributes must come back as styles, while the
  // script link and the `onerror` attribute must not come back at all.
  const description = `${table}<ul><li><a href="https://a.example">one</a> <a href="javascript:alert(1)">two</a></li></ul><div align="center"><font color="#c1121f" size="5">red</font><img src="x.png" onerror="alert(1)"></div>`
  const payload = { title: '<marquee>Fair</marquee>', description }
  await school.next({ path: 'notice/show', body: { data: { id: 1, notice_type: 1, payload } } })
  await openRoute('noticeForm', { params: { mode: 'edit', id: 1 } })
  // The title is focused but not typed in, which must not count as a change: its original markup
  // is sent back as it was.
  await editor(page, 'Title').click()
  await editor(page, 'Description').getByText('red').click()
  // End puts the caret behind the image and ArrowLeft steps back over it, so the '!' lands right
  // after 'red'.
  await page.keyboard.press('End')
  await page.keyboard.press('ArrowLeft')
  await page.keyboard.type('!')
  await button(page, 'Send').click()
  await expect(page.getByText('Notice Updated Successfully')).toBeVisible()
  const { body } = (await school.requests('notice/update'))[0]!
  expect(body.title).toBe(payload.title)
  expect(body.description.slice(0, table.length)).toBe(table)
  expect(body.description.slice(table.length)).toMatch(
    /^<ul><li>.*href="https:\/\/a.example".*<\/ul><p style="text-align: center;"><span style="color: .* font-size: x-large;">red!<\/span><img src="x.png"><\/p>$/,
  )
  expect(body.description).not.toContain('alert')
})

test('an emptied editor is refused, a failed save keeps the form, and Send & New empties it', async ({
  page,
  school,
  openRoute,
}) => {
  await openRoute('noticeForm', { params: { mode: 'create' } })
  await editor(page, 'Description').fill('On Monday')
  // Typing a letter and deleting it leaves an editor that was used but holds no text, which must
  // be refused like an untouched one.
  await editor(page, 'Title').fill('x')
  await page.keyboard.press('Backspace')
  await button(page, 'Send & New').click()
  await expect(shown(page, 'Title is required')).toBeVisible()

  await editor(page, 'Title').fill('Picnic')
  await school.next({ path: 'notice/create', status: 410, body: { message: 'Nobody' } })
  // The first pass meets the prepared 410 reply and the second succeeds. The check at the top of
  // the second pass shows that the failed save left the title in place.
  for (const toast of ['We dont have found any employee or students to send notice', 'Notice Added Successfully']) {
    await expect(editor(page, 'Title')).toHaveText('Picnic')
    await button(page, 'Send & New').click()
    await button(page, 'Apply').click()
    await toastPasses(page, toast)
  }
  // Only the successful save clears the form, ready for the next notice.
  await expect(editor(page, 'Title')).toHaveText('')
  await expect(editor(page, 'Description')).toHaveText('')
})
