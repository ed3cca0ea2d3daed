import { AxiosError } from 'axios'
import signInApi from '@/api/endpoints/signIn'
import { apiClient } from '@/api/road'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { setUserType } from '@/session/slice'
import { makeStore } from '@/session/store'
import { PASSWORD } from '../../demo-school/people'
import { makeSchool, type DemoSchool } from '../../demo-school/school'

const readForm = (body: unknown) => {
  if (typeof FormData !== 'undefined' && body instanceof FormData) {
    const parts = (body as unknown as { getParts(): { fieldName: string; string?: string; uri?: string }[] }).getParts()
    return Object.fromEntries(parts.map(({ fieldName, string, ...file }) => [fieldName, string ?? file]))
  }
  return typeof body === 'string' ? JSON.parse(body) : body
}

/** A name that comes more than once gives a list, as it does behind the port. */
const readQuery = (params: URLSearchParams) =>
  Object.fromEntries(
    [...params].map(([name, value]) => [name, params.getAll(name).length > 1 ? params.getAll(name) : value]),
  )

/** The app's calls reach a demo school in this process. */
export async function callDemoSchool(): Promise<DemoSchool> {
  const school = makeSchool()
  await storeData(ASYNC_STORE_VAR.apiSlug, 'demo')
  apiClient.defaults.adapter = async (config) => {
    const url = new URL(apiClient.getUri(config))
    const headers = Object.fromEntries(
      Object.entries(config.headers.toJSON()).map(([name, value]) => [name.toLowerCase(), String(value)]),
    )
    const { status, body } = await school.answer({
      method: config.method!.toUpperCase(),
      path: url.pathname.slice(1),
      query: readQuery(url.searchParams),
      headers,
      body: readForm(config.data),
    })
    const reply = { data: body, status, statusText: '', headers: {}, config }
    if (status >= 300) throw new AxiosError('refused', undefined, config, undefined, reply)
    return reply
  }
  return school
}

/** A store of its own with the administrator signed in, and nothing loaded yet. */
export async function adminSession() {
  const school = await callDemoSchool()
  const store = makeStore()
  store.dispatch(setUserType('TEACHER'))
  const account = { email: 'admin@demo.school', password: PASSWORD }
  await store.dispatch(signInApi.endpoints.teacherLogin.initiate(account, { track: false }))
  school.requests.length = 0
  return { school, store }
}
