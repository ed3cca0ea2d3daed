/*
 * Follows a child from an inquiry to an admitted student, and then looks for her on the screens
 * that list students. A second test adds, filters and deletes a follow-up. Both work through the
 * visible page and use the school's recorded requests to check what was sent. In the long test the
 * inquiry must be confirmed before it is converted, and the count of students is taken beforehand
 * for comparison.
 */
import type { Page } from '@playwright/test'
import { answer, button, choose, expect, shown, test, toastPasses } from './journey'

const ADMIN = 'admin@demo.school'
const LIST = '/Inquiry Details'
const CHILD = 'Meera Dev Kapadia'

const type = (page: Page, label: string, text: string) => page.getByLabel(label).fill(text)
/**
 * The switch bears the child's name, and the nearest ancestor that also holds a "View" element is
 * taken as the card. Buttons searched within it then belong to this child.
 */
const card = (page: Page, name: string) =>
  page.getByRole('switch', { name }).locator('xpath=ancestor::*[.//*[@aria-label="View"]][1]')

/**
 * The label is used as the start of a regular expression, so a label with characters such as
 * brackets would need escaping.
 */
const pick = (page: Page, label: string, option: string) => choose(page, new RegExp(`^${label}`), option)

async function totalOfStudents(page: Page) {
  const total = button(page, /Total Students/)
  // The pattern waits for a figure from 200 to 299, so that a placeholder shown during loading
  // isn't read as the total. The demo school must therefore keep its count in that range.
  await expect(total).toContainText(/2\d\d/)
  return Number((await total.innerText()).match(/\d+/))
}

/** A list draws its last rows only when it is scrolled towards them. */
const isListed = (page: Page, name: string) =>
  expect(async () => {
    await page.mouse.move(180, 450)
    await page.mouse.wheel(0, 600)
    await expect(page.getByText(name).filter({ visible: true }).first()).toBeVisible({ timeout: 500 })
  }).toPass({ intervals: [100], timeout: 20_000 })

test('an inquiry is recorded once, confirmed and admitted, and the whole school then knows the child', async ({
  page,
  school,
  openAs,
  openRoute,
}) => {
  test.setTimeout(300_000)
  await openAs(ADMIN)
  const before = await totalOfStudents(page)
  await page.goto(LIST)
  await button(page, 'Add').click()
  await button(page, 'Save').click()
  await toastPasses(page, 'Please fill all the required fields')
  await pick(page, 'Select Class', 'Class 2')
  await type(page, "First Name (Student's Name)", 'meera')
  await type(page, "Middle Name (Father's Name)", 'Dev')
  await type(page, 'Last Name (Surname)', 'Kapadia')
  await type(page, "Father's Phone No.", '9000000001')
  await pick(page, 'Heard of us from', 'Website')
  await button(page, 'Save').click()
  await toastPasses(page, 'Birth Date is Required')
  await button(page, /^Select Date of Birth/).click()
  await page.locator('input[type=date]').fill('2019-03-05')
  await button(page, 'Confirm').click()
  // Both clicks happen in one call inside the page, closer together than two separate Playwright
  // clicks. The form must ignore the second without relying on a pause between them, and the
  // one-element list below proves that it did.
  await button(page, 'Save').evaluate((save: HTMLElement) => [save.click(), save.click()])
  await toastPasses(page, 'Inquiry Added Successfully')
  expect((await school.requests('inquiry/store')).map(({ body }) => body)).toMatchObject([
    {
      class_id: 2,
      parent_name: 'Dev',
      parent_mobile: 9000000001,
      date_of_birth: '2019-03-05',
      custom_field_data: { extra_heard_from: 'Website' },
    },
  ])
  await expect(shown(page, '26')).toBeVisible()

  const meera = card(page, CHILD)
  await meera.getByRole('button', { name: 'Status, New' }).click()
  await answer(page, 'Confirm')
  await meera.getByRole('button', { name: 'Convert' }).click()
  await pick(page, 'Select Batch', '2-A')
  await button(page, 'CUSTOM FIELDS').click()
  await pick(page, 'House', 'Ganga')
  await button(page, 'Save').click()
  await answer(page, 'None')
  await toastPasses(page, 'Student Added Successfully')
  await expect(meera.getByRole('button', { name: 'View' })).toBeVisible()
  // An admitted child can't be converted again: "View" has to be there, and "Convert" must be
  // gone.
  await expect(meera.getByRole('button', { name: 'Convert' })).toHaveCount(0)

  await page.goto('/')
  // Exactly one more student is expected, so a conversion that stored the child twice would fail
  // here.
  expect(await totalOfStudents(page)).toBe(before + 1)
  await page.getByRole('tab', { name: /Search/ }).click()
  await page.getByPlaceholder('Search Students Here...').fill('Kapadia')
  await isListed(page, CHILD)

  await openRoute('students')
  await pick(page, 'Select Batch', '2-A')
  await isListed(page, CHILD)

  await openRoute('batchList', { as: ADMIN })
  await button(page, /^2-A/).click()
  await isListed(page, CHILD)

  // The route's sample is an exam of 2-A whose marks were entered before the child came.
  await openRoute('takeMultiExamMarks')
  await isListed(page, CHILD)

  await openRoute('studentFeesHistory', { params: {} })
  await page.getByPlaceholder('Search Student Here').fill('Kapadia')
  await expect(page.getByText(`${CHILD} (Class: 2-A)`)).toBeVisible()
})

test('a follow-up is added, found by its type and deleted', async ({ page, school, openAs }) => {
  await openAs(ADMIN, { path: LIST })
  await button(page, 'Follow-ups').first().click()
  await button(page, 'Add').click()
  await button(page, 'Save').click()
  await expect(page.getByRole('alert').getByText('Enter follow up message')).toBeVisible()
  await page.getByPlaceholder('Enter follow up message').fill('called twice')
  await pick(page, 'Select the type of follow up', 'SMS')
  await button(page, 'Save').click()
  await toastPasses(page, 'Inquiry Follow Up data saved successfully.')

  await button(page, 'Filters').click()
  await pick(page, 'All follow up types', 'SMS')
  // The list is requested again after the choice, so the newest request is polled until it carries
  // the filter. "SMS" is sent as type 4, within an array.
  await expect
    .poll(async () => (await school.requests('follow-up/list')).at(-1)?.body)
    .toMatchObject({ type: [4], isSilent: false })
  // The text was typed as "called twice" and is shown with capitals. The nearest ancestor with a
  // "Delete" element is its card, which keeps the press off other follow-ups.
  await shown(page, 'Called Twice')
    .locator('xpath=ancestor::*[.//*[@aria-label="Delete"]][1]')
    .getByLabel('Delete')
    .click()
  await button(page, 'Yes').click()
  await toastPasses(page, 'This follow up Deleted Succesfully')
  await expect(shown(page, 'Called Twice')).toHaveCount(0)
  // The filter returns to its general label after the deletion, so the missing text isn't merely
  // hidden by the "SMS" filter.
  await expect(shown(page, 'All follow up types')).toBeVisible()
})
