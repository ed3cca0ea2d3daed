/*
 * Drives the calendar, the gallery and the mobile slider through the browser, as a student or as
 * an admin. Each test signs in first, acts through the page, and reads the result from the screen.
 * Where the stored data matters, it also reads the requests that the demo school received. Some
 * buttons are pressed twice on purpose, to show that one action leads to one record.
 */
import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { button, expect, shown, test, toastPasses } from './journey'

const dialog = (page: Page) => page.getByRole('dialog')
const PICTURE = 'src/assets/images/boy.png'

test('a student finds an event on each of its days and reads it', async ({ page, openAs }) => {
  await openAs('student')
  await page.getByRole('tab', { name: /Calendar/ }).click()
  await expect(shown(page, 'Book fair')).toBeVisible()
  await expect(shown(page, 'Staff meeting')).toHaveCount(0)
  // The calendar has to be turned when a day falls in the next month, which happens at most once
  // here. On 30 March the days are 31 March and 1 April, so the second one turns the page. On 31
  // March the first one does, and 2 April then needs no further turn.
  for (const day of [1, 2].map((ahead) => dayjs().add(ahead, 'day'))) {
    if (day.date() === 1) await button(page, 'Next month').click()
    await button(page, day.format('D MMMM YYYY')).click()
    await expect(shown(page, 'Book fair')).toBeVisible()
  }
  await shown(page, 'Book fair').click()
  await expect(dialog(page)).toContainText('Student, Employee')
  await expect(button(page, 'Edit')).toHaveCount(0)
})

test('an event is added once, shows in the calendar, and goes from it when deleted', async ({
  page,
  openAs,
  school,
}) => {
  await openAs('admin@demo.school')
  await page.getByRole('tab', { name: /Menu/ }).click()
  await shown(page, 'Calendar').first().click()
  await button(page, 'Event').click()
  await dialog(page).getByText('Add Event').click()
  await button(page, 'Save').click()
  for (const message of ['Please add event title', 'Please select batch', 'Please select event type'])
    await expect(shown(page, message)).toBeVisible()

  await page.getByPlaceholder('Event Title').fill('Kite day')
  await button(page, /^Select Batch/).click()
  await dialog(page).getByText('1-A').click()
  await button(page, 'Apply').click()
  await button(page, /^Event Type/).click()
  await dialog(page).getByText('Sports').click()
  // The double click stands for an impatient user. The list compared below has one element, and
  // `toMatchObject` also compares the length of arrays, so a second request would fail the test.
  await button(page, 'Save').dblclick()
  await toastPasses(page, 'Event created successfully')
  await expect(shown(page, 'Kite day')).toBeVisible()
  expect((await school.requests('calendar-event/create')).map(({ body }) => body.events)).toMatchObject([
    [{ name: 'Kite day', assignTo: 1, batches: [1], event_type_id: 4, color: '#34a758' }],
  ])

  await button(page, 'Event').click()
  await dialog(page).getByText('Event List').click()
  await button(page, 'Delete').first().click()
  await button(page, 'Yes').click()
  await expect(page.getByText('Event Deleted Successfully')).toBeVisible()
  await page.goBack()
  // The older event is awaited first, because a calendar that is still loading would also show no
  // "Kite day".
  await expect(shown(page, 'Book fair')).toBeVisible()
  await expect(shown(page, 'Kite day')).toHaveCount(0)
})

test('an album is made, added to through its badge, and deleted', async ({ page, openAs }) => {
  async function chooseFiles() {
    // The wait starts before the click, as the chooser's event could otherwise pass unnoticed.
    const choosing = page.waitForEvent('filechooser')
    await dialog(page).getByText('Files', { exact: true }).click()
    await (await choosing).setFiles(PICTURE)
    await expect(shown(page, 'boy.png')).toBeVisible()
  }

  await openAs('admin@demo.school', { path: '/Gallery' })
  await button(page, 'Add').click()
  await page.getByPlaceholder('Enter Event Name').fill('Kite day')
  await button(page, /^Upload Images/).click()
  await chooseFiles()
  await button(page, 'Save').click()
  await toastPasses(page, 'Event is Addedd Successfully')

  const album = page.getByRole('group', { name: 'Kite day' })
  await album.getByRole('button', { name: 'Add images' }).click()
  await chooseFiles()
  await button(page, 'Apply').dblclick()
  await toastPasses(page, 'Image Uploaded Successfully')
  // One picture came with the album and one through the badge, so a count of 3 would mean that the
  // double click uploaded twice.
  await expect(album.locator('img')).toHaveCount(2)

  await album.getByRole('button', { name: 'Delete' }).click()
  await button(page, 'Yes').click()
  await expect(album).toBeHidden()
})

test('a dragged picture is stored, and a refused order shows an error', async ({ page, openAs, school }) => {
  async function dragLastToTop() {
    const card = (number: number) => page.getByLabel(`Image ${number}`).filter({ visible: true })
    const topOf = async (number: number) => (await card(number).boundingBox())!.y
    // The grid ignores a press until it has laid itself out, so the long press is repeated until the card is lifted.
    await expect(async () => {
      // This releases the press of a failed attempt, so that each attempt begins with the button
      // up.
      await page.mouse.up()
      await page.mouse.move(260, (await topOf(3)) + 50)
      await page.mouse.down()
      // A white border means that the card still lies in the grid. Any other colour shows that it
      // is lifted.
      await expect(card(3)).not.toHaveCSS('border-top-color', 'rgb(255, 255, 255)', { timeout: 1500 })
    }).toPass()
    const top = await topOf(1)
    await page.mouse.move(260, top + 10, { steps: 20 })
    // The first card must have moved down by more than 50 pixels before the release, which shows
    // that the grid has made room at the top.
    await expect.poll(() => topOf(1)).toBeGreaterThan(top + 50)
    await page.mouse.up()
  }

  await openAs('admin@demo.school', { path: '/Gallery' })
  await button(page, 'Mobile Slider').click()
  await expect(button(page, 'Hide image')).toHaveCount(3)
  await button(page, 'Change order').click()
  await expect(shown(page, '3')).toBeVisible()
  await dragLastToTop()
  await toastPasses(page, 'Image order updated successfully')
  const [sent] = await school.requests('change-order')
  // The index in the new order becomes `image_order`: the dragged picture 3 gets 0, picture 1 gets
  // 1 and picture 2 gets 2.
  expect(sent?.body.mobile_slider_image).toEqual([3, 1, 2].map((id, image_order) => ({ id, image_order })))

  await school.next({ path: 'change-order', body: { status: false, message: 'The album is locked' } })
  await dragLastToTop()
  await expect(page.getByText('The album is locked')).toBeVisible()
})
