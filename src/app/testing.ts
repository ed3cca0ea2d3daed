import { Buffer } from 'node:buffer'
import { AxiosError } from 'axios'
import signInApi from '@/api/endpoints/signIn'
import { apiClient } from '@/api/road'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { setUserType } from '@/session/slice'
import { makeStore } from '@/session/store'
import { asSent, Upload, type Parts } from '../../demo-school/forms'
import { PASSWORD } from '../../demo-school/people'
import { Served } from '../../demo-school/routes'
import { makeSchool, type DemoSchool } from '../../demo-school/school'

type PhonePart = { fieldName: string; string?: string; uri?: string; name?: string; type?: string }

/** A phone's form holds only the address of a file, which stands in for its content here. */
function contentOf(data: unknown): { body: unknown; parts?: Parts } {
  if (!(data instanceof FormData)) return { body: typeof data === 'string' ? JSON.parse(data) : data }
  const sent = (data as unknown as { getParts(): PhonePart[] }).getParts()
  return {
    body: undefined,
    parts: sent.map(({ fieldName, string, uri = '', name = '', type = '' }) => [
      fieldName,
      string ?? new Upload(name, type, Buffer.from(uri)),
    ]),
  }
}

/** Sends the app's requests to a demo school that runs in the test's own process. */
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
      query: asSent([...url.searchParams]),
      headers,
      ...contentOf(config.data),
    })
    // The store freezes what it is given, so it gets a copy of the school's rows, as it would over a network.
    const data = body && typeof body === 'object' && !(body instanceof Served) ? JSON.parse(JSON.stringify(body)) : body
    const reply = { data, status, statusText: '', headers: {}, config }
    if (status >= 300) throw new AxiosError('refused', undefined, config, undefined, reply)
    return reply
  }
  return school
}

/** Makes a fresh store in which the administrator is signed in and nothing is loaded yet. */
export async function adminSession() {
  const school = await callDemoSchool()
  const store = makeStore()
  store.dispatch(setUserType('TEACHER'))
  const account = { email: 'admin@demo.school', password: PASSWORD }
  await store.dispatch(signInApi.endpoints.teacherLogin.initiate(account, { track: false }))
  school.requests.length = 0
  return { school, store }
}
