/*
 * Sends the kit's sample notice form to the demo school and checks what arrives there, not only
 * what the screen says. Before each test the form opens with a title and a description filled in,
 * so a test adds just the part it is about. The tests cover repeated saves, the limits on the size
 * and number of attachments, photos from the camera, and the way to the first fault.
 */
import type { Page } from '@playwright/test'
import type { Base64Upload } from '@/api/replies'
import { expect, test } from '../journey'

const CREATE = 'api/notice/create'
const TOO_LARGE = 'File must be less than 8 MB'

/**
 * Builds a file of exactly the given number of bytes, since the size tests depend on a single
 * byte.
 */
const pdf = (name: string, bytes = 4) => ({ name, mimeType: 'application/pdf', buffer: Buffer.alloc(bytes, 'a') })
const button = (page: Page, name: string) => page.getByRole('button', { name })
/**
 * The name is matched as a part, so this finds the delete button of every attached file and
 * thereby counts the files.
 */
const listed = (page: Page) => button(page, 'Delete ')

/**
 * Attaches files through the sheet and waits until they are listed. The form keeps five at most:
 * with none listed before, six files still give five rows.
 */
async function attach(page: Page, from: 'Files' | 'Camera', files: ReturnType<typeof pdf>[]) {
  const count = await listed(page).count()
  await button(page, 'Upload Attachment').click()
  // The wait starts before the press, or the event could pass unnoticed.
  const chooser = page.waitForEvent('filechooser')
  await page.getByText(from, { exact: true }).click()
  await (await chooser).setFiles(files)
  await expect(listed(page)).toHaveCount(Math.min(5, count + files.length))
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

test.beforeEach(async ({ page, openKit }) => {
  await openKit('form')
  await page.getByLabel('Title').fill('Sports day')
  await page.getByLabel('Title').press('Enter')
  await page.getByLabel('Description').fill('Bring a cap')
})

test('a second press on Save sends nothing, and a save that failed can be sent again', async ({ page, school }) => {
  // The delay holds the first save open, and the reply then refuses it, so the same form can be
  // saved again.
  await school.next({ path: CREATE, delay: 800, body: { status: false, message: 'Not now' } })
  // Both clicks happen in one task, before the button can disable itself.
  await button(page, 'Save').evaluate((save: HTMLElement) => [save.click(), save.click()])
  await expect(page.getByText('Not now')).toBeVisible()
  expect(await school.requests(CREATE)).toHaveLength(1)

  await button(page, 'Save').click()
  await expect(page.getByText('Notice created successfully.')).toBeVisible()
  expect((await school.requests(CREATE)).map(({ body }) => body.title)).toEqual(['Sports day', 'Sports day'])
})

test('files of 8,000,000 bytes are refused, one byte less is sent', async ({ page, school }) => {
  // 4,000,000 + 1 + 3,999,999 bytes make exactly 8,000,000, the smallest total that is refused.
  // Without b.pdf it is 7,999,999.
  await attach(page, 'Files', [pdf('a.pdf', 4_000_000), pdf('b.pdf', 1), pdf('c.PDF', 3_999_999)])
  await button(page, 'Save').click()
  await expect(page.getByText(TOO_LARGE)).toBeVisible()
  expect(await school.requests(CREATE)).toEqual([])

  await button(page, 'Delete b.pdf').click()
  await expect(page.getByText(TOO_LARGE)).toBeHidden()
  await button(page, 'Save').click()
  // A body this large keeps the test busy for longer than the toast stays, so the request is awaited instead.
  await expect.poll(async () => (await school.requests(CREATE)).length, { timeout: 40_000 }).toBe(1)
  const [{ body }] = (await school.requests(CREATE)) as [any]
  // Decodes the base64 text, so that the bytes of the file are counted and not the longer encoded
  // form.
  const sent = body.file.map(({ fileName, imagebase64 }: Base64Upload) => [fileName, atob(imagebase64).length])
  expect(sent).toEqual([
    ['a.pdf', 4_000_000],
    ['c.PDF', 3_999_999],
  ])
})

test('a sixth file is refused, among the first five or after them', async ({ page }) => {
  await attach(
    page,
    'Files',
    ['a', 'b', 'c', 'd', 'e', 'f'].map((name) => pdf(`${name}.pdf`)),
  )
  await button(page, 'Upload Attachment').click()
  await expect(page.getByText('You can select a maximum of 5 files here.')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('two photos taken at the same moment both stay, made small enough to send', async ({ page, school }) => {
  // eslint-disable-next-line no-extend-native -- a clock that stood still would stop the sheets too
  await page.evaluate(() => (Date.prototype.getMilliseconds = () => 995))
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="1600"><circle r="900"/></svg>'
  const photo = { name: 'photo.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(drawing) }
  await attach(page, 'Camera', [photo])
  await attach(page, 'Camera', [photo])
  await button(page, 'Save').click()
  await expect(page.getByText('Notice created successfully.')).toBeVisible()

  const [{ body }] = (await school.requests(CREATE)) as [any]
  // Both photos are taken at 995 milliseconds. The first name ends in 99, and the second moves on
  // to 00 instead of repeating it.
  expect(body.file.map(({ fileName }: Base64Upload) => fileName).join()).toMatch(
    /^IMG - \d\d99\.jpg,IMG - \d\d00\.jpg$/,
  )
  const size = await page.evaluate(async (content) => {
    const { width, height } = await createImageBitmap(await (await fetch(`data:image/jpeg;base64,${content}`)).blob())
    return [width, height]
  }, body.file[1].imagebase64)
  // The drawing of 1200 by 1600 is scaled by 0.675, which keeps its proportions.
  expect(size).toEqual([810, 1080])
})

test('a refused save brings its first fault into view', async ({ page }) => {
  await page.getByRole('button', { name: /^Type/ }).click()
  await page.getByText('Notice for Employee').click()
  // In a window this low the fault would lie out of sight unless the form scrolls to it.
  await page.setViewportSize({ width: 360, height: 240 })
  await button(page, 'Save').click()
  await expect(page.getByText('Please select at least one role')).toBeInViewport()
})
