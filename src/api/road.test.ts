import { callDemoSchool } from '@/app/testing'
import { makeStore } from '@/app/store'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { toasts } from '@/ui/toaster'
import signInApi from './endpoints/signIn'

const { getStudentOtpSmsSettings } = signInApi.endpoints

test.each([
  ['a refusal with its words', { status: 406, body: { message: 'Not active' } }, 'Not active', 406],
  ['a list of words', { status: 400, body: { errors: { name: ['Too long'] } } }, 'Too long', 400],
  ['a refusal without words', { status: 404, body: { errors: {} } }, 'Not Found', 404],
  ['an error under a good status', { body: { error: 'x' } }, 'Network Error', null],
  ['an empty refusal', { status: 405, body: {} }, 'Internal Server Error', null],
])('the road tells %s', async (_case, plan, text, status) => {
  const school = await callDemoSchool()
  school.next({ path: 'get-student-otp-sms-setting', ...plan })
  const { error } = await makeStore().dispatch(getStudentOtpSmsSettings.initiate({}))
  expect(toasts.get()?.message).toBe(text)
  expect(error).toMatchObject({ status })
})

test('a slug that is no host name sends nothing', async () => {
  const school = await callDemoSchool()
  await storeData(ASYNC_STORE_VAR.apiSlug, 'evil.example/')
  await makeStore().dispatch(getStudentOtpSmsSettings.initiate({}))
  expect(school.requests).toEqual([])
  expect(toasts.get()?.message).toBe('Network Error')
})
