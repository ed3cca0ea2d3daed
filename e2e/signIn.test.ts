/*
 * Checks signing in and out, the choice of a branch or child, password reset and change, language,
 * and switching between accounts. The helpers work the visible forms as a user would, while the
 * demo school's request log shows what was really sent. Many buttons are double-clicked, often
 * with a delayed answer, and the log is then compared with an exact list or count to prove that
 * the action ran once. Requests that may follow the visible change are polled for instead of read
 * at once.
 */
import type { Page } from '@playwright/test'
import { PASSWORD } from '../demo-school/people'
import { button, expect, test, toastPasses, type School } from './journey'

/**
 * Hidden fields are left out so that a field with the same placeholder on a screen that isn't
 * showing doesn't make the match ambiguous.
 */
const field = (page: Page, name: string) => page.getByPlaceholder(name, { exact: true }).filter({ visible: true })
const firstTab = (page: Page) => page.getByRole('tab', { name: 'Home', exact: true, selected: true })
const bodies = async (school: School, path: string) => (await school.requests(path)).map(({ body }) => body)

/**
 * Expects a login form to be open and returns without waiting for the outcome, so callers check
 * success or failure themselves. The user name is found by its `autocomplete` value, which lets
 * one helper serve both the student and the faculty form. The double click is deliberate: callers
 * count the requests and expect one per call.
 */
async function signIn(page: Page, school: School, who: string, password = PASSWORD) {
  await field(page, 'Enter your app slug').fill(school.slug)
  await page.locator('[autocomplete=username]:visible').fill(who)
  await field(page, 'Enter your password').fill(password)
  await button(page, 'Login').dblclick()
}

async function start(page: Page, kind: 'student' | 'faculty') {
  await page.goto('/')
  await button(page, `I'm a ${kind}`).click()
}

/** Checks that the browser's back button leads out of the app or to this account's tabs, and never shows `former`. */
async function backNeverShows(page: Page, former: string) {
  for (let step = 0; step < 3; step++) {
    await page.goBack()
    // Leaving the app ends the check successfully. A page such as `about:blank` has no `http`
    // address, and an address ending in `.json` counts as outside too.
    if (!page.url().startsWith('http') || page.url().endsWith('.json')) return
    // The tabs must be there first, because the former text would also count as hidden on a page
    // that is still blank.
    await expect(page.getByRole('tab', { name: 'Menu' })).toBeVisible()
    await expect(page.getByText(former)).toBeHidden()
  }
}

test('a student is told what is wrong, signs in once, and stays signed in', async ({ page, school }) => {
  await start(page, 'student')
  await button(page, 'Login').click()
  for (const missing of ['App slug', 'Username', 'Password']) {
    await expect(page.getByText(`${missing} is required`)).toBeVisible()
  }
  // The empty form must be turned down in the browser, without a single request to the school.
  expect(await school.requests()).toEqual([])

  // The delay keeps the first request open while the second click of the double click lands. Two
  // uses cover the wrong attempt and the right one.
  await school.next({ path: 'student/signin', delay: 500, times: 2 })
  await signIn(page, school, 'student', 'wrong')
  await expect(page.getByText('Invalid Mobile/Username or Password')).toBeVisible()
  // A refused attempt must leave the form filled in, so that only the mistake needs correcting.
  await expect(field(page, 'Your phone or username')).toHaveValue('student')
  await expect(field(page, 'Enter your password')).toHaveValue('wrong')

  await signIn(page, school, 'student')
  await expect(firstTab(page)).toBeVisible()
  expect(await bodies(school, 'profileDetails')).toMatchObject([{ studentId: 1001 }])
  await expect
    .poll(() => bodies(school, 'register-token'))
    .toEqual([{ student_id: 1001, device_token: expect.any(String) }])

  await page.reload()
  await expect(firstTab(page)).toBeVisible()
  // Two requests are the wrong attempt and the right one; a third would come from a double click
  // or from the reload.
  expect(await school.requests('student/signin')).toHaveLength(2)
})

test('staff of three branches choose one, and get its rights', async ({ page, school }) => {
  await start(page, 'faculty')
  await signIn(page, school, 'faculty@demo.school')
  await expect(page.getByText('Select Your Branch')).toBeVisible()
  await button(page, 'Hilltop Campus').click()
  await expect(firstTab(page)).toBeVisible()

  for (const path of ['get-institute-modules', '/role-access-list', 'user-role-access-list']) {
    // Until the first request arrives this gives `undefined`, which doesn't match, so the poll
    // simply tries again.
    const asked = async () => (await school.requests(path))[0]?.query
    await expect.poll(asked).toMatchObject({ branch_id: '2', academic_year_id: '3' })
  }
  await expect.poll(() => school.requests('api/me')).not.toEqual([])
  // A request without a body counts as an empty one here; what must not appear is any field.
  expect((await bodies(school, 'api/me'))[0] ?? {}).toEqual({})
  expect(await school.requests('userlogin')).toHaveLength(1)
  await backNeverShows(page, 'Select Your Branch')
})

test('a forgotten password is set anew after the right code', async ({ page, school }) => {
  await start(page, 'student')
  await field(page, 'Enter your app slug').fill(school.slug)
  await button(page, 'Forgot Password ?').click()
  await expect(button(page, 'Send OTP')).toBeVisible()
  await field(page, 'Your phone or username').fill('nobody')
  await button(page, 'Send OTP').click()
  await expect(page.getByText('Username or mobile number not found. Unable to send OTP.')).toBeVisible()
  await field(page, 'Your phone or username').fill('student')
  // Arranged after the refused name has been answered, so the delay applies to the request that is
  // double-clicked.
  await school.next({ path: 'generate-otp', delay: 500 })
  await button(page, 'Send OTP').dblclick()

  await expect(page.getByText('code we sent to *******000')).toBeVisible()
  await expect(page.getByLabel('Verify with OTP')).toBeFocused()
  // The digits go to whichever element has the focus, which is why the focus is checked first. No
  // button is pressed afterwards: a complete code is checked by itself.
  await page.keyboard.type('000000')
  await expect(page.getByText('OTP is Invalid')).toBeVisible()
  // `fill` replaces the wrong digits, and the code comes from the demo school because it can't be
  // known beforehand.
  await page.getByLabel('Verify with OTP').fill((await school.ask('demo/otp')).otp)
  await expect(page.getByText('OTP verified. Please set a new password.')).toBeVisible()
  // The exact list shows one request per name, so the double click sent only one.
  expect(await bodies(school, 'generate-otp')).toEqual([{ username: 'nobody' }, { username: 'student' }])
  // The one-time password's pages must no longer be in the browser's history.
  const firstPage = () => page.evaluate('navigation.currentEntry.index')
  await expect.poll(firstPage).toBe(0)

  await field(page, 'New Password').fill('Better123')
  await field(page, 'Confirm Password').fill('Better123')
  await field(page, 'Confirm Password').press('Enter')
  await expect(button(page, 'Login')).toBeVisible()
  // Without a fourth argument the helper uses the former password, which must no longer work.
  await signIn(page, school, 'student')
  await expect(page.getByText('Invalid Mobile/Username or Password')).toBeVisible()
  await signIn(page, school, 'student', 'Better123')
  await expect(firstTab(page)).toBeVisible()
})

test('of two children one is chosen, and back never returns to the choice', async ({ page, school }) => {
  await start(page, 'student')
  await signIn(page, school, 'family')
  await button(page, 'Switch Account: Aarav Desai').dblclick()
  await expect(firstTab(page)).toBeVisible()
  // The array has to match in length as well, so the double click may register the device only
  // once, and only for the chosen child.
  await expect.poll(() => bodies(school, 'register-token')).toMatchObject([{ student_id: 1013 }])
  await backNeverShows(page, 'Logout All')
})

test('the language sheet changes every text at once, and a reload keeps page, form and language', async ({ page }) => {
  await start(page, 'student')
  // Submitting the empty form puts an error message on the screen, so that the change of language
  // can be checked on a message already shown.
  await button(page, 'Login').click()
  await button(page, 'Select Language').click()
  await page.getByText('ગુજરાતી').click()
  await expect(button(page, 'લોગિન')).toBeVisible()
  await expect(page.getByText('પાસવર્ડ જરૂરી છે')).toBeVisible()

  await page.goBack()
  // The texts are expected in English again after going back, so the language has to be chosen a
  // second time before the reload.
  await button(page, "I'm a faculty").click()
  await expect(page.getByText('Please login with your email or phone and password')).toBeVisible()

  await button(page, 'Select Language').click()
  await page.getByText('ગુજરાતી').click()
  await expect(button(page, 'લોગિન')).toBeVisible()
  await page.reload()
  await expect(button(page, 'લોગિન')).toBeVisible()
  // An email field belongs to the faculty form, so this tells that form from the student's after
  // the reload.
  await expect(page.locator('input[type=email], input[inputmode=email]')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('Welcome to')).toBeVisible()
})

test('a language chosen in the app outlasts a reload', async ({ page, openAs }) => {
  await openAs('student')
  await button(page, 'Select Language').click()
  await page.getByText('हिन्दी').click()
  await expect(page.getByRole('tab', { name: 'प्रोफ़ाइल' })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('tab', { name: 'प्रोफ़ाइल' })).toBeVisible()
})

/**
 * Needs a signed-in account with the tabs in view, as it starts from the Profile tab.
 */
async function openSetting(page: Page, row: string) {
  await page.getByRole('tab', { name: 'Profile' }).click()
  await button(page, row).click()
}

/**
 * Works only for an account other than the current one, whose button is disabled. It returns with
 * the Home tab in front, ready for the next `openSetting`.
 */
async function switchTo(page: Page, name: string) {
  await openSetting(page, 'Switch Account')
  await button(page, `Switch Account: ${name}`).click()
  await expect(firstTab(page)).toBeVisible()
}

const lastCall = async (school: School, path: string) => (await school.requests(path)).at(-1)

test("after a switch name, bell and dashboard are the other child's", async ({ page, school, openAs }) => {
  await openAs('family')
  await expect(page.getByText('Nisha')).toBeVisible()
  await openSetting(page, 'Switch Account')
  await expect(button(page, 'Switch Account: Nisha Desai')).toBeDisabled()
  // Set after the first child's name has appeared, just before the switch, so a bell showing 7 has
  // counts fetched for this check.
  await school.next({ path: 'wise-count', times: 99, body: { data: [{ name: 'Fees', unReadNotifications: 7 }] } })
  await button(page, 'Switch Account: Aarav Desai').click()

  await expect(firstTab(page)).toBeVisible()
  await expect(page.getByText('Aarav')).toBeVisible()
  await expect(button(page, 'Notifications')).toHaveText('7')
  // The token in the header shows whose data was asked for, which the texts on the screen alone
  // would not prove.
  await expect
    .poll(() => lastCall(school, 'get-fees-details'))
    .toMatchObject({ headers: { authorization: expect.stringContaining('student-1013') } })
  await backNeverShows(page, 'Nisha')
})

test('a teacher goes to her child and back to her branch, year and rights', async ({ page, school, openAs }) => {
  await openAs('faculty@demo.school')
  await openSetting(page, 'Switch Branch (Riverside Campus)')
  await button(page, 'Hilltop Campus').dblclick()
  await expect(button(page, 'Switch Branch (Hilltop Campus)')).toBeVisible()
  await switchTo(page, 'Riya Joshi')
  await expect(page.getByRole('tab', { name: 'Calendar' })).toBeVisible()

  // Reloading while the child is in front means the teacher's branch and year must survive in
  // storage, not just in memory.
  await page.reload()
  await expect(firstTab(page)).toBeVisible()
  // The number of requests so far is also the index of the next one: after two requests, `[2]` is
  // the first made after the switch back.
  const asked = (await school.requests('user-role-access-list')).length
  await switchTo(page, 'Avni Joshi')
  await expect
    .poll(async () => (await school.requests('user-role-access-list'))[asked])
    .toMatchObject({
      query: { user_id: '12', branch_id: '2', academic_year_id: '3' },
      headers: { authorization: expect.stringContaining('staff-12') },
    })
  await page.getByRole('tab', { name: 'Menu' }).click()
  await expect(page.getByRole('button', { name: 'Quick Attendance' })).toBeVisible()
})

test('a child is added, and both are signed out one by one', async ({ page, school, openAs }) => {
  await openAs('student')
  await openSetting(page, 'Switch Account')
  await button(page, 'Add').click()
  await field(page, 'Your phone or username').fill('nofees')
  await field(page, 'Enter your password').fill(PASSWORD)
  await field(page, 'Enter your password').press('Enter')
  await expect(firstTab(page)).toBeVisible()
  // The account already signed in may have registered too, so the added child's entry is looked
  // for within the list instead of comparing the whole list.
  const added = expect.objectContaining({ student_id: 1005 })
  await expect.poll(() => bodies(school, 'register-token')).toContainEqual(added)

  for (const name of ['Kabir Shah', 'Aarav Patel']) {
    await openSetting(page, 'Switch Account')
    // Answering No must change nothing: the second round needs the same logout button again, and
    // the final list has just one `destroy-token` per child.
    for (const answer of ['No', 'Yes']) {
      await button(page, `Logout: ${name}`).click()
      await expect(page.getByText(`Are you sure you want to logout ${name} ?`)).toBeVisible()
      await button(page, answer).click()
      await expect(page.getByRole('alertdialog')).toBeHidden()
    }
    await toastPasses(page, `${name} is Logged Out`)
  }
  await expect(page.getByText('Welcome to')).toBeVisible()
  expect(await bodies(school, 'destroy-token')).toMatchObject([{ student_id: 1005 }, { student_id: 1001 }])
})

test('the password is changed, in the one build that offers it', async ({ page, school, openAs }) => {
  // Rewrites each script on its way to the browser, putting another slug in front of the value of
  // `API_SLUG`. The pattern accepts plain and escaped quotes, as the setting may sit inside a
  // string, and `$1` puts the matched part back. It has to be in place before `openAs` loads the
  // scripts.
  await page.route('**/*.js', async (route) => {
    const code = await (await route.fetch()).text()
    await route.fulfill({
      contentType: 'text/javascript',
      body: code.replace(/(API_SLUG\\?":\\?")/, '$1brenholtschools'),
    })
  })
  await openAs('student')
  await openSetting(page, 'Change Password')
  await field(page, 'Current Password').fill('Wrong123')
  await field(page, 'New Password').fill('Better123')
  // The confirmation is still empty, so this attempt must stop in the form and send nothing.
  await button(page, 'Change Password').click()
  await expect(page.getByText("Password doesn't matched")).toBeVisible()
  await field(page, 'Confirm Password').fill('Better123')
  await button(page, 'Change Password').click()
  await expect(page.getByText('Current password is incorrect')).toBeVisible()

  await field(page, 'Current Password').fill(PASSWORD)
  await school.next({ path: 'change-user-password', delay: 500 })
  await button(page, 'Change Password').dblclick()
  await expect(page.getByText('Password changed successfully')).toBeVisible()
  await expect(button(page, 'Switch Account')).toBeVisible()
  // One request carried the wrong current password and one the right one. The mismatch and the
  // second click added none.
  expect(await school.requests('change-user-password')).toHaveLength(2)
  // Signing in directly at the demo school proves that the new password was stored, whatever the
  // app shows.
  const signedIn = await school.ask('v1/api/student/signin', { username: 'student', password: 'Better123' })
  expect(signedIn.status).toBe('success')
})
