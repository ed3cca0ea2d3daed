/*
 * Goes through the profile tab: correcting the profile, cropping a photo, switching branch and
 * year, logging out everywhere, and reading the school's own page. The tests compare three places:
 * what the screen shows, what the browser keeps in localStorage, and what the school received.
 * Several reload the page to prove that a change was stored and not just drawn. The last test also
 * starts a small server of its own, to learn which requests the embedded page makes.
 */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { Page } from '@playwright/test'
import { button, expect, test, type School } from './journey'

const FACULTY = 'faculty@demo.school'
const openSettings = (page: Page) => page.getByRole('tab', { name: 'Profile' }).click()
/**
 * Gives the newest body sent to a path, or undefined if there was no request.
 */
const lastBody = async (school: School, path: string) => (await school.requests(path)).at(-1)?.body

async function choosePhotoOption(page: Page, name: string) {
  await button(page, 'Edit Profile').click()
  await page.getByRole('radio', { name }).click()
}

test('a profile is corrected, and stays so after a reload and a switch to the child', async ({
  page,
  school,
  openAs,
}) => {
  await openAs(FACULTY)
  await page.evaluate(() => {
    const user = JSON.parse(localStorage['@user_data'])
    // The stored user gets a birth date that is no real day, and the reload makes the app read it.
    // The request below must then carry an empty birth_date.
    localStorage['@user_data'] = JSON.stringify({ ...user, birth_date: '0000-00-00' })
  })
  await page.reload()
  await openSettings(page)
  await choosePhotoOption(page, 'Edit Profile')
  await page.getByLabel('First Name').fill('Meera')
  await page.getByLabel('Last Name').fill('Nair')
  // Nine digits are one too few. The form has to stop this itself, which is why only two requests
  // are counted further down.
  await page.getByLabel('Phone').fill('987654321')
  await button(page, 'Update').click()
  await expect(page.getByText('Contact number must be of 10 Digits')).toBeVisible()

  // This refusal comes as status: false in the body. The form must treat it as a failure and keep
  // what was typed, so that the next Update can send it unchanged.
  await school.next({ path: 'profile-update', body: { status: false, message: 'That number is taken' } })
  await page.getByLabel('Phone').fill('9876543210')
  await page.getByRole('radio', { name: 'Other' }).click()
  await button(page, 'Update').click()
  await expect(page.getByText('That number is taken')).toBeVisible()
  await expect(page.getByLabel('First Name')).toHaveValue('Meera')

  await button(page, 'Update').click()
  await expect(page.getByText('User profile updated successfully!')).toBeVisible()
  await expect(page.getByText('Meera Nair')).toBeVisible()
  expect(await school.requests('profile-update')).toHaveLength(2)
  // toEqual allows no further fields, so anything new that the form sends has to be added here.
  expect(await lastBody(school, 'profile-update')).toEqual({
    ...{ first_name: 'Meera', last_name: 'Nair', email: FACULTY, phone_number: '9876543210', gender: 'o' },
    ...{ birth_date: '', image: null, branch_id: 1, academic_year_id: 3, activity_log: 0 },
  })

  await page.goto('/')
  await openSettings(page)
  await expect(page.getByText('Meera Nair')).toBeVisible()
  // The first round switches to the child and the second switches back, and each account is known
  // by its own row. The phone number checked afterwards has therefore survived both switches.
  for (const row of ['Profile Details', 'User Details']) {
    await button(page, 'Switch Account').click()
    // Only an enabled account can be switched to. The click fails if more than one matches, so the
    // pattern relies on there being a single other account.
    await page.getByRole('button', { name: /^Switch Account: /, disabled: false }).click()
    await openSettings(page)
    await expect(button(page, row)).toBeVisible()
  }
  await choosePhotoOption(page, 'Edit Profile')
  await expect(page.getByLabel('Phone')).toHaveValue('9876543210')
})

/** The photo is 600 by 400 and red, except for a green quarter at the bottom right. */
async function drawPhoto(page: Page) {
  const address = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 600, height: 400 })
    const pen = canvas.getContext('2d')!
    pen.fillStyle = '#f00'
    pen.fillRect(0, 0, 600, 400)
    pen.fillStyle = '#0f0'
    pen.fillRect(300, 200, 300, 200)
    return canvas.toDataURL('image/png')
  })
  // A data URL has its base64 text after the comma, so the part before it is cut off.
  return { name: 'me.png', mimeType: 'image/png', buffer: Buffer.from(address.split(',')[1]!, 'base64') }
}

async function openPicker(page: Page) {
  // The crop dialog of the previous photo must be closed first, or it would lie over the button
  // and its radios could be mistaken for this menu's.
  await expect(page.getByRole('dialog')).toHaveCount(0)
  const opened = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: /^Upload Profile Picture/ }).click()
  await page.getByRole('radio', { name: 'Files' }).click()
  return opened
}

test('a photo is cropped, sent and shown; cancelling keeps the previous one', async ({ page, school, openAs }) => {
  await openAs(FACULTY)
  await openSettings(page)
  await choosePhotoOption(page, 'Edit Profile')
  const photo = await drawPhoto(page)
  // The name and type still say PNG and only the content is wrong, so the error has to come from
  // reading the picture. Nothing may be taken over from it.
  await (await openPicker(page)).setFiles({ ...photo, buffer: Buffer.from('no picture') })
  await expect(page.getByText('Something went wrong')).toBeVisible()
  await expect(page.getByText('Choose File')).toBeVisible()

  await (await openPicker(page)).setFiles(photo)
  await page.getByTestId('crop-left-top').hover()
  const { x, y, width, height } = (await page.getByTestId('crop-frame').boundingBox())!
  await page.mouse.down()
  // The top left corner moves in by 60% both ways, which leaves 0.4 × 600 = 240 by 0.4 × 400 =
  // 160. That piece starts at (360, 240), inside the green quarter that begins at (300, 200), so
  // its first pixel must be green.
  await page.mouse.move(x + width * 0.6, y + height * 0.6, { steps: 4 })
  await page.mouse.up()
  await button(page, 'Confirm').click()
  await expect(page.getByText('IMG_837123.png')).toBeVisible()

  // The picker is given up here, and in the next step the crop is cancelled. Either way the
  // earlier crop must stay; the whole photo would be sent as 600 by 400.
  await (await openPicker(page)).element().dispatchEvent('cancel')
  await (await openPicker(page)).setFiles(photo)
  await page.getByRole('dialog', { name: 'Crop your photo' }).getByRole('button', { name: 'Cancel' }).click()
  await button(page, 'Update').click()

  // Only a picture that the school serves has such an address, so a local preview can't pass for
  // the saved photo.
  const served = 'img[src*="/files/"]'
  await expect(button(page, 'Edit Profile').locator(served)).toBeAttached()
  const sent = await page.evaluate(
    async (address) => {
      const picture = await createImageBitmap(await (await fetch(address)).blob())
      // A canvas of one pixel is enough, since drawing at (0, 0) leaves just the top left corner
      // of the picture in it.
      const pen = new OffscreenCanvas(1, 1).getContext('2d')!
      pen.drawImage(picture, 0, 0)
      return { size: [picture.width, picture.height], corner: Array.from(pen.getImageData(0, 0, 1, 1).data) }
    },
    (await lastBody(school, 'profile-update')).image,
  )
  // A precision of -1 accepts a difference of less than 5, so a width between 235 and 245 passes.
  // This leaves room for the rounding of the mouse's positions.
  expect(sent).toEqual({ size: [expect.closeTo(240, -1), expect.closeTo(160, -1)], corner: [0, 255, 0, 255] })

  await choosePhotoOption(page, 'View Image')
  await expect(page.getByRole('dialog', { name: 'View Image' }).locator(served)).toHaveJSProperty(
    'naturalWidth',
    sent.size[0],
  )
})

test('another branch and another year bring their own rights, and outlast a reload', async ({
  page,
  school,
  openAs,
}) => {
  // These values come from the query and are therefore strings, '2' and not 2, unlike the numbers
  // in the body checked at the end.
  const lastPlace = async () => (await school.requests('/role-access-list')).at(-1)?.query
  await openAs(FACULTY)
  await openSettings(page)
  await button(page, 'Switch Branch (Riverside Campus)').click()
  await page.getByRole('button', { name: 'Hilltop Campus' }).click()
  await expect.poll(lastPlace).toMatchObject({ branch_id: '2', academic_year_id: '3' })

  await button(page, /^Academic Year \(/).click()
  await expect(page.getByRole('radio').first()).toBeChecked()
  // The label is read before the click, because the list may close with it. After the reload it
  // must appear in the button's name.
  const former = await page.getByRole('radio').nth(1).innerText()
  await page.getByRole('radio').nth(1).click()
  // The branch must still be 2, since a change of year may not bring back the first branch.
  await expect.poll(lastPlace).toMatchObject({ branch_id: '2', academic_year_id: '2' })

  await page.goto('/')
  await openSettings(page)
  await expect(button(page, `Academic Year (${former})`)).toBeVisible()
  await expect(button(page, 'Switch Branch (Hilltop Campus)')).toBeVisible()
  expect(await lastBody(school, 'academic-years')).toEqual({
    academic_year_id: 2,
    branch_id: 2,
    current_branch_id: [2],
  })
})

/**
 * Each account stands for more than one owner of notifications, and logging out has to withdraw
 * the phone's token for every one listed.
 */
const OWNERS = {
  family: [{ student_id: 1002 }, { student_id: 1013 }],
  [FACULTY]: [{ user_id: 12 }, { student_id: 1017 }],
}

for (const [who, isReachable] of [
  ['family', true],
  [FACULTY, true],
  ['family', false],
] as const) {
  test(`"Logout All" of ${who} leaves nothing, the school ${isReachable ? 'told' : 'out of reach'}`, async ({
    page,
    school,
    openAs,
  }) => {
    await openAs(who)
    await openSettings(page)
    // The app keeps its values as JSON, hence the inner quotes. The school must get the token
    // without them.
    await page.evaluate(() => (localStorage['@device_token'] = '"this-phone"'))
    // Requests are cut off in the browser, so the school records no withdrawal and the expected
    // list is empty.
    if (!isReachable) await page.route('**/v1/api/**', (route) => route.abort())
    await button(page, 'Logout All').click()
    await button(page, 'Yes').click()
    await expect(page.getByText('Welcome to')).toBeVisible()

    const withdrawn = (await school.requests('destroy-token')).map(({ body }) => body)
    const owners = isReachable ? OWNERS[who] : []
    // Sets are compared because the withdrawals may arrive in any order. The bodies are separate
    // objects, so one sent twice would still make the set too large.
    expect(new Set(withdrawn)).toEqual(new Set(owners.map((owner) => ({ ...owner, device_token: 'this-phone' }))))
    // The school still has to be told whose notifications to stop.
    const left = isReachable ? [] : ['@push_owners']
    // Everything else must be gone from storage, the token and the user included. When the school
    // was out of reach, the owners are the one thing that may stay.
    await expect.poll(() => page.evaluate(() => Object.keys(localStorage))).toEqual(left)
    await page.reload()
    await expect(page.getByText('Welcome to')).toBeVisible()
  })
}

/** Serves another site on this machine, which records the requests that it gets. */
async function serveOtherSite() {
  const asked: string[] = []
  const server = createServer(({ url }, reply) => {
    // Browsers ask for this icon on their own, so it says nothing about the page.
    if (url !== '/favicon.ico') asked.push(url!)
    reply.writeHead(200, { 'content-type': 'image/svg+xml', connection: 'close' })
    // Any path gets the same picture. Its width of 900 lets the test tell a loaded image from a
    // broken one.
    reply.end('<svg xmlns="http://www.w3.org/2000/svg" width="900" height="90"/>')
  }).unref()
  // Port 0 lets the system pick a free one, so the address is known only once the server is
  // listening.
  await once(server.listen(0, '127.0.0.1'), 'listening')
  return { asked, site: `http://127.0.0.1:${(server.address() as AddressInfo).port}` }
}

test("the school's page shows, runs nothing, and opens web links outside", async ({ page, school, openAs }) => {
  const { site, asked } = await serveOtherSite()
  // Each active part calls a path of its own, so the list of requests at the end would name the
  // one that ran. The script would also remove the heading.
  const overview = `<h1>Our school</h1><p style="font-size: 8px">Small print</p>
    <img alt="The gate" src="${site}/gate.svg" onload="fetch('${site}/handler')">
    <script>document.querySelector('h1').remove(); fetch('${site}/script')</script>
    <meta http-equiv="refresh" content="0; url=${site}/refresh">
    <form action="${site}/form"><button>Send</button></form>
    <a href="javascript:fetch('${site}/code')">Code</a> <a href="quorvex://Settings">App</a>
    <a href="${site}/news" target="_top">News</a>`
  await school.next({ path: 'class-overview', body: { data: { overview } } })
  await openAs('student')
  await openSettings(page)
  await button(page, 'About Us').click()

  const frame = page.frameLocator('iframe[title="Overview"]')
  await expect(frame.getByAltText('The gate')).toHaveJSProperty('naturalWidth', 900)
  await expect(frame.getByText('Small print')).toHaveCSS('font-size', '16px')
  await expect(page.getByRole('status', { name: 'Loading' })).toBeHidden()
  // These three clicks must lead nowhere: no form is sent, no code runs and no page opens.
  for (const text of ['Send', 'Code', 'App']) await frame.getByText(text, { exact: true }).click()
  const opened = page.context().waitForEvent('page')
  await frame.getByText('News').click()
  await expect(await opened).toHaveURL(`${site}/news`)

  await expect(frame.getByText('Our school')).toBeVisible()
  // An anchor without an href has no link role. Code and App are still there as text, as the
  // clicks above need, but only News is a link.
  await expect(frame.getByRole('link')).toHaveText(['News'])
  expect(page.context().pages()).toHaveLength(2)
  // The image and the opened news page are the only requests allowed, and their order is fixed
  // because the image was awaited before the click.
  expect(asked).toEqual(['/gate.svg', '/news'])
})
