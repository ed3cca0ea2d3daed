/*
 * Covers concerns, polls, chat and text messages from the sender's side. Two tests make the school
 * refuse one request through `school.next`, then press the same button again without refilling
 * anything. The recorded second request shows whether the form kept its contents.
 */
import { button, choose, expect, radio, test, toastPasses } from './journey'

test('a student raises a concern that is refused at first, and comments on it', async ({ page, school, openAs }) => {
  await openAs('student', { path: '/StudentComplain' })
  await button(page, 'Add').click()
  // Saving the empty form must report all four missing fields at once.
  await button(page, 'Save').click()
  for (const text of [
    'Please enter title',
    'Please add desciption',
    'Please Select Employee',
    'Please Select Priority',
  ])
    await expect(page.getByText(text)).toBeVisible()
  await page.getByLabel('Title', { exact: true }).fill('The fan is loud')
  await button(page, /^Employee/).click()
  await page.getByRole('dialog').getByRole('radio').first().click()
  await choose(page, /^Priority Level/, 'High')
  await page.getByLabel('Description', { exact: true }).fill('It rattles.')
  // Only the next request is refused, so the second Save goes through.
  await school.next({ path: 'complain/store', body: { status: false, message: 'Not now' } })
  await button(page, 'Save').click()
  await toastPasses(page, 'Not now')
  await button(page, 'Save').click()
  await toastPasses(page, 'Concern Added Successfully!')
  // Index 1 is the second attempt. The first employee in the list is sent as '11' and the priority
  // 'High' as '3', both as strings.
  expect((await school.requests('complain/store'))[1]!.body).toMatchObject({
    type: 2,
    complain_for: '11',
    priority: '3',
    file: [],
  })

  await expect(page.getByText('The fan is loud')).toBeVisible()
  await button(page, 'View').first().click()
  await page.getByLabel('Reply To Thread').fill('Since Monday')
  await button(page, 'Send').click()
  await expect(page.getByText('Since Monday')).toBeVisible()
})

test('a student votes in their own words and sees that answer in the result', async ({ page, openAs }) => {
  await openAs('student', { path: '/Manage Poll' })
  await button(page, 'When shall the fair begin?').first().click()
  await radio(page, 'Custom').click()
  await page.getByLabel('your own answer').fill('At midnight')
  await button(page, 'Vote').click()
  await expect(page.getByText('Your Answer', { exact: true })).toBeVisible()
  await expect(page.getByText('100%')).toBeVisible()
})

test('a failed chat message keeps its text, quote and file, and goes at the next press', async ({
  page,
  school,
  openAs,
}) => {
  await openAs('student', { path: '/Chat/11/The office/1001' })
  await button(page, 'Attachment').click()
  // The wait is started before the click that opens the file chooser; started afterwards, it could
  // miss the event.
  const chooser = page.waitForEvent('filechooser')
  await radio(page, 'Files').click()
  await (await chooser).setFiles({ name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') })
  await expect(page.getByText('APPLICATION/PDF')).toBeVisible()
  const bubble = page.getByText('That looks lovely!')
  await bubble.hover()
  // Hovering put the pointer at the bubble's centre, so this drag runs 60 pixels to the right. It
  // quotes the message, as the reply fields of the request confirm later.
  const { x, y, width } = (await bubble.boundingBox())!
  await page.mouse.down()
  await page.mouse.move(x + width / 2 + 60, y + 10, { steps: 6 })
  await page.mouse.up()
  await expect(button(page, 'Attachment')).toBeHidden()
  await page.getByLabel('Type a message...').fill('Our plan')
  await school.next({ path: 'chat/send', body: { status: false, message: 'Not now' } })
  await button(page, 'Send').click()
  await toastPasses(page, 'Not now')
  await button(page, 'Send').click()
  // The field empties only after the successful send, so waiting for that ensures the second
  // request is on record.
  await expect(page.getByLabel('Type a message...')).toHaveValue('')
  expect((await school.requests('chat/send'))[1]!.body).toMatchObject({
    message: 'Our plan',
    reply: '5',
    reply_to_id: '11',
    type: '3',
  })

  // Holding the button for 700 ms makes this a long press, which opens the message's menu instead
  // of the file.
  await page.getByText('plan.pdf').click({ delay: 700 })
  await radio(page, 'Delete For Everyone').click()
  await button(page, 'Yes').click()
  await expect(page.getByText('Our plan')).toBeHidden()
})

test('a text goes once, and not to a number that was removed', async ({ page, school, openRoute }) => {
  // Waits for the number to be listed and for the dialog to close, so that the next click can't
  // land on a dialog that is still leaving.
  async function add(number: string) {
    await button(page, 'Add').first().click()
    await page.getByLabel('Mobile Number', { exact: true }).fill(number)
    await page.getByRole('dialog').getByRole('button', { name: 'Add' }).click()
    await expect(page.getByText(`w: ${number}`)).toBeVisible()
    await expect(page.getByRole('dialog')).toBeHidden()
  }
  await openRoute('message')
  await add('9000000001')
  await add('9000000002')
  await button(page, 'Delete w: 9000000001').click()
  await add('9000000003')
  await page.getByLabel('Message Description').fill('No school today')
  // The double click must produce a single request, which the one-element array below checks.
  await button(page, 'Send').dblclick()
  await expect(page.getByText('Message send successfully!')).toBeVisible()
  // Numbers 1 and 2 are added, 1 is deleted and 3 is added, so 2 and 3 remain in that order. The
  // list travels as a JSON string, so the order of the keys here matters as well.
  const entries = ['9000000002', '9000000003'].map((mobileNumber) => ({
    mobileNumber,
    status: '',
    sendVia: 'whatsapp',
  }))
  expect((await school.requests('api/sendsms')).map(({ body }) => body.SMSSendList)).toEqual([JSON.stringify(entries)])
  await page.getByRole('tab', { name: 'Message History' }).click()
  await expect(page.getByText('(9000000003)')).toBeVisible()
})
