import { expect, test as base, type Locator, type Page } from '@playwright/test'
import type { RouteKey } from '@/base/routes'
import { PASSWORD } from '../demo-school/people'
import type { Call } from '../demo-school/routes'
import type { Planned } from '../demo-school/school'

export { expect }

export const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true })
export const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true })

/** Finds a text on the screen in front, not on those that lie under it. */
export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true })

/** Presses these texts in the open sheet, and waits until it has gone. */
export async function answer(page: Page, ...options: string[]) {
  for (const option of options) await page.getByRole('dialog').getByText(option, { exact: true }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

/** Opens a sheet by its button, and answers it. */
export async function choose(page: Page, opener: string | RegExp, ...options: string[]) {
  await button(page, opener).click()
  await answer(page, ...options)
}

export async function openTile(page: Page, name: string) {
  await page.getByRole('tab', { name: /Menu/ }).click()
  await shown(page, name).last().click()
}

/** Waits for a toast to come and go, because it intercepts presses at the bottom of the screen while it shows. */
export async function toastPasses(page: Page, text: string) {
  await expect(page.getByText(text)).toBeVisible()
  await expect(page.getByText(text)).toBeHidden()
  // The messages under a form's fields are alerts too, and the toast comes after them.
  await expect(page.getByRole('alert', { includeHidden: true }).last()).not.toBeInViewport()
}

export type School = {
  slug: string
  /** Requests a path such as "demo/otp" from the school directly. The reply is raw JSON, hence the `any`. */
  ask(path: string, data?: object): Promise<any>
  /** Makes the next requests whose path contains `path` fail, get another reply, or be answered late. */
  next(plan: Planned): Promise<void>
  /** Lists the requests that have arrived, of those whose path contains `path`. */
  requests(path?: string): Promise<Call[]>
}

/** Builds what a sign-in stores on the device. */
async function storedSession(school: School, who: string, branch?: number) {
  if (!who.includes('@')) {
    const { student } = await school.ask('v1/api/student/signin', { username: who, password: PASSWORD })
    const [first] = student
    return {
      '@user_type': 'STUDENT',
      '@user_id': first.studentId,
      '@token': first.jwt_token,
      '@academic_year_id': first.academic_year_id,
      '@students': student,
      user_preference: first,
    }
  }
  const reply = await school.ask('v1/api/userlogin', { email: who, password: PASSWORD })
  const { user, student, authorisation, branch_list } = reply
  const chosen = branch_list.find((row: { id: number }) => !branch || row.id === branch)
  if (!chosen) throw new Error(`${who} can't sign in to branch ${branch}.`)
  const { id, attendance_type_id, branchName, current_year } = chosen
  return {
    '@user_type': 'TEACHER',
    '@user_id': user.id,
    '@token': authorisation.token,
    '@tempTeacherToken': authorisation.token,
    '@user_data': { ...user, firstName: user.first_name, lastName: user.last_name },
    '@schoolMembers': { student, user },
    '@branch_data': { branchId: id, attendanceType: attendance_type_id, branchName, totalBranch: branch_list.length },
    '@academic_year_id': current_year.id,
    '@academic_year_name': current_year.year,
  }
}

async function fillStore(page: Page, url: string, values: object) {
  await page.goto(`${url}/metadata.json`)
  await page.evaluate((entries) => {
    for (const [key, value] of entries) localStorage.setItem(key, JSON.stringify(value))
  }, Object.entries(values))
}

type Fixtures = {
  school: School
  /** Starts the app as a user who has signed in before. Staff are in their first branch unless another is named. */
  openAs(who: string, how?: { path?: string; language?: string; branch?: number }): Promise<void>
  /** Opens a route in the kit, over a screen to go back to. What `how` leaves out comes from the route's sample. */
  openRoute(route: RouteKey, how?: { as?: string; branch?: number; params?: object; language?: string }): Promise<void>
  /** Opens one page of the kit as the administrator. */
  openKit(name: string, language?: string): Promise<void>
}

export const test = base.extend<Fixtures>({
  page: async ({ page }, provide) => {
    // The app is drawn under a phone's status bar and Android's three buttons.
    const session = await page.context().newCDPSession(page)
    await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 24, bottom: 48 } })
    // An error that nobody catches fails the journey.
    const errors: Error[] = []
    page.on('pageerror', (error) => errors.push(error))
    await provide(page)
    if (errors[0]) throw errors[0]
  },
  school: async ({ request }, provide) => {
    const slug = `own-${Math.random().toString(36).slice(2)}`
    const ask: School['ask'] = async (path, data) => {
      const options = { method: data ? 'POST' : 'GET', data, headers: { host: `${slug}.localhost` } }
      return (await request.fetch(`${process.env.SCHOOL_URL}/${path}`, options)).json()
    }
    await provide({
      slug,
      ask,
      next: (plan) => ask('demo/next', plan),
      requests: async (path = '') => (await ask('demo/requests')).filter((call: Call) => call.path.includes(path)),
    })
  },
  openAs: ({ page, school }, provide) =>
    provide(async (who, { path = '/', language = 'english', branch } = {}) => {
      const session = await storedSession(school, who, branch)
      await fillStore(page, '', { ...session, '@api_slug': school.slug, '@language': language })
      await page.goto(path)
    }),
  openRoute: ({ page, school }, provide) =>
    provide(async (route, { params, ...how } = {}) => {
      const query = Object.entries({ route, ...how, params: JSON.stringify(params), school: school.slug })
      const given = query.filter(([, value]) => value !== undefined).map(([name, value]) => [name, String(value)])
      await page.goto(`${process.env.KIT_URL}/?${new URLSearchParams(given)}`)
    }),
  openKit: ({ page, school }, provide) =>
    provide(async (name, language = 'english') => {
      await page.goto(`${process.env.KIT_URL}/?page=${name}&language=${language}&school=${school.slug}`)
    }),
})
