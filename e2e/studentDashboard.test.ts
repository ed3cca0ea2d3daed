/*
 * Checks the student's dashboard, whose sections each load from their own request and must fill,
 * fail and refresh independently. One table ties each section to its request path and to a piece
 * of content that proves it has loaded, and the helpers and most tests work from that table.
 * Timing is controlled by holding requests back in the browser or by setting delays and failures
 * on the school, always before the action that sends the requests.
 */
import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { expect, test } from './journey'

/** Each slot has the path that it requests, and a selector for something in its content. */
const SECTIONS = {
  banner: ['mobile-slider-image', 'img'],
  upcomingUpdates: ['upcoming-exams', 'text=Languages test 5'],
  attendanceReport: ['student-attendance', 'text=Present'],
  todayLecture: ['student-timetable', 'text=Break'],
  resources: ['get-student-notes', 'text=Read pages 12 to 18'],
  notice: ['get-student-notes', "text=Parents' meeting"],
  fees: ['get-fees-details', 'text=₹ 3800'],
  finishedExams: ['finished-exam-list', 'text=English test 1'],
} as const
type Slot = keyof typeof SECTIONS
/**
 * Object.keys returns plain strings, so the cast restores the slot names that the table's index
 * needs.
 */
const SLOTS = Object.keys(SECTIONS) as Slot[]

/**
 * A selector may match several elements in a section, and Playwright's assertions reject that,
 * hence the first match.
 */
const contentOf = (page: Page, slot: Slot) => page.getByTestId(slot).locator(SECTIONS[slot][1]).first()
/**
 * Attached is enough here: content further down the page counts without being scrolled into view.
 */
async function expectFilled(page: Page, slots = SLOTS) {
  for (const slot of slots) await expect(contentOf(page, slot)).toBeAttached()
}

/** Holds back the requests to a path until the returned function is called. */
async function hold(page: Page, path: string) {
  // The promise runs its callback at once, so release is already the real resolver when it is
  // returned. The empty function only gives the variable a value and a type before that.
  let release = () => {}
  const released = new Promise<void>((resolve) => (release = resolve))
  // The path is a pattern matched anywhere in the URL, so "/v1/api/" holds a whole group of
  // requests. After the release the route stays in place, but later requests pass straight through
  // because the promise is already resolved.
  await page.route(new RegExp(path), (route) => released.then(() => route.continue()))
  return release
}

test('upcoming updates are narrowed to a period from today on, and lead on', async ({ page, school, openAs }) => {
  await openAs('student')
  await expectFilled(page)
  const section = page.getByTestId('upcomingUpdates')
  // Reads the newest request, since each change of the period adds another one to the log.
  const lastAsked = async () => (await school.requests('upcoming-exams')).pop()!.body
  const today = dayjs().format('DD-MM-YYYY')

  await section.getByRole('button', { name: 'Select Date' }).click()
  const day = (offset: number) =>
    page
      .getByRole('dialog')
      .getByRole('button', { name: dayjs().add(offset, 'day').format('D MMMM YYYY'), exact: true })
  // On the first of a month yesterday belongs to the previous month, so its button can't be
  // counted on in the calendar shown. The check is left out on that day.
  if (dayjs().date() > 1) await expect(day(-1)).toBeDisabled()
  // No day has been clicked, so Apply takes the period from today to today.
  await page.getByRole('button', { name: 'Apply' }).click()
  await expect(section.getByText(`${today} To ${today}`)).toBeVisible()
  await expect(section.getByText('Mathematics test 4')).toBeVisible()
  await expect(contentOf(page, 'upcomingUpdates')).toBeHidden()
  expect(await lastAsked()).toMatchObject({ start_time: today, end_time: today })

  // A screen opened over the dashboard leaves the dashboard as it was.
  await section.getByRole('button', { name: 'View All' }).click()
  await expect(page.getByRole('heading', { name: 'Upcoming Exam' })).toBeVisible()
  await page.goBack()

  await section.getByRole('button', { name: 'Clear' }).click()
  await expect(contentOf(page, 'upcomingUpdates')).toBeVisible()
  await expect(section.getByText('Select Date')).toBeVisible()
  // Clearing sends empty strings for both ends of the period, not absent fields.
  expect(await lastAsked()).toMatchObject({ start_time: '', end_time: '' })

  await section.getByRole('tab', { name: 'Events' }).click()
  await expect(section.getByText('Science fair').first()).toBeVisible()
  await section.getByRole('button', { name: 'View All' }).click()
  await expect(page.getByRole('heading', { name: 'Calendar' })).toBeVisible()
})

test('a refresh reloads the rights and the rows of every section, and nothing else', async ({
  page,
  school,
  openAs,
}) => {
  await openAs('student')
  await expectFilled(page)
  // Remembers how many requests the first load made, so that only those sent by the refresh are
  // compared below.
  const before = (await school.requests()).length
  // With the answers held back, the sections stay in their loading state long enough to be seen
  // empty. Fast answers could otherwise refill them before the checks.
  const release = await hold(page, '/v1/api/')
  await page.getByRole('button', { name: 'Refresh' }).click()
  for (const slot of SLOTS) await expect(contentOf(page, slot)).not.toBeAttached()
  await expect(page.getByText('No Result Found')).toHaveCount(0)
  release()
  await expectFilled(page)

  // Nine entries: the rights and one for each of the eight sections. "get-student-notes" is in the
  // list twice, because resources and notice each ask for it.
  const paths = ['role-access-list', ...SLOTS.map((slot) => SECTIONS[slot][0])]
  // Shortens each request to the known path it contains. An unknown one keeps its full path, so an
  // extra request makes the comparison fail and shows its name.
  const asked = async () =>
    (await school.requests())
      .slice(before)
      .filter(({ path }) => path.startsWith('v1/'))
      .map(({ path }) => paths.find((known) => path.includes(known)) ?? path)
  // Both lists are sorted because the requests may go out in any order, while duplicates still
  // count.
  await expect.poll(async () => (await asked()).sort()).toEqual(paths.sort())
})

test('answers in any order and one failure leave the other sections right', async ({ page, school, openAs }) => {
  for (const slot of SLOTS) {
    // Each answer waits a random time below 1.5 seconds, so the order differs from run to run.
    // Only fees gets a status, as spreading false adds nothing to the object.
    await school.next({ path: SECTIONS[slot][0], delay: 1500 * Math.random(), ...(slot === 'fees' && { status: 500 }) })
  }
  await openAs('student')
  await expectFilled(
    page,
    SLOTS.filter((slot) => slot !== 'fees'),
  )
  await expect(page.getByTestId('fees').getByText('Something went wrong')).toBeVisible()
  // The click needs exactly one matching button, so it also shows that no other section offers a
  // retry.
  await page.getByRole('button', { name: 'Try Again' }).click()
  await expectFilled(page)
})

test('what is being read keeps its place while the sections above it arrive', async ({ page, openAs }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  const late: Slot[] = ['todayLecture', 'banner', 'attendanceReport', 'upcomingUpdates']
  // Promise.all keeps the order of its input, so releases[i] belongs to late[i] in the loop below.
  const releases = await Promise.all(late.map((slot) => hold(page, SECTIONS[slot][0])))
  await openAs('student')
  await expectFilled(page, ['resources', 'notice', 'fees', 'finishedExams'])

  // The slow sections don't keep the user from using the others.
  await page.getByRole('button', { name: 'Transport' }).click()
  const notices = page.getByTestId('notice')
  // Scrolls the container two levels up to 10 pixels beyond the section's offset, as if its first
  // lines were already being read.
  await notices.evaluate((slot: HTMLElement) => (slot.parentElement!.parentElement!.scrollTop = slot.offsetTop + 10))
  await expect(contentOf(page, 'notice')).toBeInViewport()
  const { y } = (await notices.boundingBox())!
  for (const [i, slot] of late.entries()) {
    releases[i]!()
    await expectFilled(page, [slot])
    // Each position is compared with the one measured before the first release, so small shifts
    // can't add up unnoticed over the four sections.
    expect(Math.abs((await notices.boundingBox())!.y - y)).toBeLessThan(2)
  }
})

test('while the rights are loading or have failed, the page does not say "no result"', async ({
  page,
  school,
  openAs,
}) => {
  await school.next({ path: '/role-access-list', status: 500 })
  // The failing answer is held as well, so the page can be inspected while the rights are still on
  // their way. The student's name line shows that the rest has been drawn by then.
  const release = await hold(page, '/role-access-list')
  await openAs('student')
  await expect(page.getByText('Class 1 (Roll: 1)')).toBeVisible()
  await expect(page.getByText('No Result Found')).toHaveCount(0)
  release()
  await page.getByRole('button', { name: 'Try Again' }).click()
  await expectFilled(page)
})

test('the pictures move on by themselves, round and round, and open large', async ({ page, openAs }) => {
  await openAs('student')
  const dot = (number: number) => page.getByRole('radio', { name: `Image ${number}` })
  // Nobody has clicked yet, so reaching the second picture proves that the slides move by
  // themselves. Going from 3 to 1 below proves that they start over.
  await expect(dot(2)).toBeChecked()
  await dot(3).click()
  await expect(dot(3)).toBeChecked()
  await expect(dot(1)).toBeChecked()

  // Sends the event directly, without Playwright's wait for the element to be visible and still,
  // which a moving slide may not satisfy.
  await page.getByRole('button', { name: 'Image 2' }).dispatchEvent('click')
  const large = page.getByRole('dialog').locator('img')
  await expect(large).toHaveAttribute('src', /slides\/2$/)
  // An image that failed to load has a natural width of 0, so this proves that the large picture
  // really arrived.
  await expect(large).toHaveJSProperty('naturalWidth', 750)
})

test('a hostile notice shows its words and does nothing', async ({ page, school, openAs }) => {
  const attack = "document.title='attacked'"
  const notice = {
    attachment_type: 'notice',
    notice_type: 'School Notice',
    title: `&lt;b&gt;Fees&lt;/b&gt; due &lt;img src="//evil.localhost/a" onerror="${attack}"&gt;`,
    description: `<script>${attack}</script><iframe src="//evil.localhost/b"></iframe><style>*{display:none}</style>
      <p onclick="${attack}" style="position:fixed;background:url(//evil.localhost/c)">Pay <blink>today</blink>
      <a href="java&#115;cript:${attack}">here</a> or <a href="https://school.example/pay">there</a></p>`,
  }
  // Two sections read this path, so the answer is set up for both requests.
  await school.next({ path: 'get-student-notes', times: 2, body: { data: [notice] } })
  const fetched: string[] = []
  page.on('request', (request) => fetched.push(request.url()))
  // The route is set on the context because the link opens a new page, which a route on this page
  // alone would not cover.
  await page.context().route('https://school.example/**', (route) => route.fulfill({ body: '' }))
  await openAs('student')

  const section = page.getByTestId('notice')
  await expect(section).toContainText('Fees due Pay today here or there')
  await expect(section.getByText('Fees', { exact: true })).toHaveCSS('font-family', /Bold/)
  await expect(section.locator('script, iframe, style, blink, [onclick], [onerror]')).toHaveCount(0)
  await section.getByText('here', { exact: true }).click()
  const opened = page.context().waitForEvent('page')
  // This click also demands that a single link is left, so "here" must have become plain text
  // while "there" still works.
  await section.getByRole('link').click()
  await expect(await opened).toHaveURL('https://school.example/pay')
  await expect(page).not.toHaveTitle('attacked')
  expect(fetched.filter((url) => url.includes('evil'))).toEqual([])
})
