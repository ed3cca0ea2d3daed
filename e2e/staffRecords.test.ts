/*
 * Drives the administrator's screens for users and achievements in a browser, from an empty form
 * to a stored record. The admin's session is opened at the home screen before each test, so both
 * tests begin from a button there. Choices in dialogs go through one helper, and uploads build on
 * it by picking "Files" and then answering the browser's file chooser. The user test also reads
 * the requests that reached the school, while the achievement test judges by the screen alone.
 */
import type { Page } from '@playwright/test'
import { button, expect, shown, test, toastPasses } from './journey'

/**
 * The buffer's text is 12 bytes long, which is the size that the user test expects in the request.
 * Changing the text means changing that number too.
 */
const PDF = { name: 'pan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4 pan') }
const PICTURE = 'src/assets/images/pdf.jpg'

async function choose(page: Page, opener: string | RegExp, ...choices: string[]) {
  await button(page, opener).click()
  for (const choice of choices) await page.getByRole('dialog').getByText(choice, { exact: true }).click()
}

async function attach(page: Page, opener: RegExp, file: typeof PDF | string) {
  // Waiting starts before the click that opens the chooser. Started afterwards, it could miss the
  // event and hang until the timeout.
  const chooser = page.waitForEvent('filechooser')
  await choose(page, opener, 'Files')
  await (await chooser).setFiles(file)
}

test.beforeEach(({ openAs }) => openAs('admin@demo.school', { path: '/App/Home' }))

test('a new user is saved at the second try with signature and document, and signs in', async ({ page, school }) => {
  await button(page, 'Manage Users').click()
  await button(page, 'Add').click()
  await button(page, 'Save').click()
  await expect(shown(page, 'First name is required')).toHaveCount(2)
  // The keys complete the placeholders, so "First Name" fills the field "Enter First Name". Email
  // and password are used again for the login at the end.
  const typed = { 'First Name': 'Mira', 'Last Name': 'Dave', Email: 'mira@demo.school', Password: 'Mira1234' }
  for (const [label, text] of Object.entries(typed)) await page.getByPlaceholder(`Enter ${label}`).fill(text)
  await page.getByPlaceholder('Enter Mobile Number').fill('9000000001')
  await page.getByPlaceholder('Enter Whatsapp Number').fill('9000000002')
  await page.getByRole('radio', { name: 'Female' }).click()
  await attach(page, /Upload Signature/, PICTURE)
  await button(page, 'Confirm').click()
  await expect(shown(page, 'IMG_837123.jpg')).toBeVisible()

  await button(page, /^Class,/).click()
  await expect(shown(page, 'Please Select Section First')).toBeVisible()
  await choose(page, /^User Type/, 'Is Faculty')
  await choose(page, /^Role/, 'Teacher')
  await button(page, 'Add Document').click()
  await page.getByLabel('Document Type').fill('PAN')
  await attach(page, /^Document,/, PDF)
  await expect(shown(page, 'pan.pdf')).toBeVisible()

  // Makes one save fail. The form must keep its content, because the next Save is pressed without
  // filling anything in again.
  await school.next({ path: 'add-user', status: 500 })
  await button(page, 'Save').click()
  await toastPasses(page, 'Internal Server Error.')
  // The second click of the pair must send nothing. The list below has exactly two bodies, one for
  // the failed save and one for the double click, and a third request would break the match.
  await button(page, 'Save').dblclick()
  await expect(shown(page, 'User added successfully!')).toBeVisible()
  const body = { signature: { type: 'image/jpeg' }, 'documents[0][document]': { name: 'pan.pdf', size: 12 } }
  expect(await school.requests('add-user')).toMatchObject([{ body }, { body }])
  const reply = await school.ask('v1/api/userlogin', { email: typed.Email, password: typed.Password })
  expect(reply.user.full_name).toBe('Mira Dave')
})

test('an achievement is added with a picture, found and deleted', async ({ page }) => {
  await button(page, 'Achievement').click()
  await button(page, 'Add').click()
  await button(page, /^Teacher,/).click()
  await page.getByRole('radio').first().click()
  await page.getByPlaceholder('Enter Achievement Name').fill('Chess champion')
  await button(page, /^Date,/).click()
  await button(page, 'Confirm').click()
  await attach(page, /^Upload Image/, PICTURE)
  await expect(shown(page, 'pdf.jpg')).toBeVisible()
  await button(page, 'Save').click()
  await toastPasses(page, 'Achievement stored successfully!')

  await button(page, 'Search').click()
  await page.getByRole('textbox', { name: 'Search', exact: true }).fill('chess')
  await expect(button(page, 'Delete')).toHaveCount(1)
  await expect(button(page, 'Download')).toBeVisible()
  await button(page, 'Delete').click()
  await button(page, 'Yes').click()
  // The search text is still in place, so the empty result shows that the only match is gone.
  await expect(shown(page, 'No Result Found')).toBeVisible()
})
