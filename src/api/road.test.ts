/*
 * Runs real endpoints against the demo school to check the whole way of a request: its address,
 * token and body going out, and its data, errors, toasts and loader coming back. The toasts,
 * dialogs and stored values live outside the store, so a new store alone doesn't reset them. Tests
 * plan the school's next reply before dispatching, then look at what it received or what the user
 * would see.
 */
import { Buffer } from 'node:buffer'
import { callDemoSchool } from '@/app/testing'
import { dialogs } from '@/base/dialogStack'
import { showToaster, toasts } from '@/base/toaster'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { setUserType } from '@/session/slice'
import { makeStore } from '@/session/store'
import { Upload } from '../../demo-school/forms'
import attendanceApi from './endpoints/attendance'
import gateApi from './endpoints/gate'
import leaveApi from './endpoints/leave'
import onlineExamsApi from './endpoints/onlineExams'
import resultsApi from './endpoints/results'
import signInApi from './endpoints/signIn'
import studentsApi from './endpoints/students'
import { apiClient } from './road'

const { getStudentOtpSmsSettings } = signInApi.endpoints

// The 404 keeps its status although it has no words, because `getApiError` handles that status
// before it looks for an empty body. The 405 has no case of its own, so its empty body makes the
// status null. An error under a good status is reported like a call that got no reply.
test.each([
  ['a refusal with its words', { status: 406, body: { message: 'Not active' } }, 'Not active', 406],
  ['a list of words', { status: 400, body: { errors: { name: ['Too long'] } } }, 'Too long', 400],
  ['a refusal without words', { status: 404, body: { errors: {} } }, 'Not Found', 404],
  ['an error under a good status', { body: { error: 'x' } }, 'Network Error', null],
  ['an empty refusal', { status: 405, body: {} }, 'Internal Server Error', null],
])('a request reports %s', async (_case, plan, text, status) => {
  // The plan must be in place before the dispatch, since the request goes out at once.
  const school = await callDemoSchool()
  school.next({ path: 'get-student-otp-sms-setting', ...plan })
  const { error } = await makeStore().dispatch(getStudentOtpSmsSettings.initiate({}))
  expect(toasts.get()?.message).toBe(text)
  expect(error).toMatchObject({ status })
})

// Here `{}` stands for a list without rows, and passing it on unchanged would break callers that
// map over `data`.
test('an empty list that the school writes as an object is a list', async () => {
  const school = await callDemoSchool()
  school.next({ path: 'get-system-setting', body: { status: true, data: {} } })
  const { data } = await makeStore().dispatch(signInApi.endpoints.getSystemSettings.initiate({ key: [] }))
  expect(data).toEqual({ status: true, data: [] })
})

// The slug becomes part of the host name, so one with a dot or a slash could send the request
// elsewhere. The call ends before anything is sent, and the user sees the same words as when the
// network fails.
test('a slug that is no host name sends nothing', async () => {
  const school = await callDemoSchool()
  await storeData(ASYNC_STORE_VAR.apiSlug, 'evil.example/')
  await makeStore().dispatch(getStudentOtpSmsSettings.initiate({}))
  expect(school.requests).toEqual([])
  expect(toasts.get()?.message).toBe('Network Error')
})

const file = { uri: 'file:///note.pdf', name: 'note.pdf', type: 'application/pdf' }

// prettier-ignore
test.each<[string, { initiate(arg: any): any }, object, string, string | undefined, unknown]>([
  ['JSON', signInApi.endpoints.getSystemSettings, { key: [] },
    'POST v1/api/get-system-setting', 'Bearer main', { key: [] }],
  ['parameters', signInApi.endpoints.getRoleWiseAccessList, { role: 'a&b', branch_id: 1 },
    'POST v1/api/modules/role-access-list?role=a%26b&branch_id=1', 'Bearer main', undefined],
  ['a list as parameters', onlineExamsApi.endpoints.getQuestionList, { branchId: 3, chapter: [1, 2] },
    'GET mcq/api/3/getQuestions?branchId=3&chapter%5B%5D=1&chapter%5B%5D=2', undefined, undefined],
  ['a form, without the old token', attendanceApi.endpoints.getScheduleStudList, { branchId: 1, scheduleId: null },
    'POST api/studentsforattendances', undefined, { branchId: '1' }],
  ['a file', leaveApi.endpoints.editLeaves, { id: 42, formData: { detail: 'Fever', attachment: file } },
    'POST v1/api/student-leave/update/42', 'Bearer main', { detail: 'Fever', attachment: new Upload(file.name, file.type, Buffer.from(file.uri)) }],
  ['path fields', gateApi.endpoints.getVisitorList, { branch_id: '../3', academic_year_id: 9 },
    'GET v1/api/gate-management/list-visitors-details/..%2F3/9', 'Bearer main', undefined],
  ['the second version', studentsApi.endpoints.newRemarksList, { start: 0 },
    'POST v2/api/remark/student-remark-list', 'Bearer main', { start: 0 }],
  ['an old call with the token', resultsApi.endpoints.getExamResults, { studentId: 7 },
    'POST studentapi/examresults', 'Bearer main', { studentId: 7 }],
])("a request sends %s", async (_case, endpoint, arg, line, authorization, body) => {
  const school = await callDemoSchool()
  school.next({ path: '', body: {} })
  // This token is what 'Bearer main' in the table refers to. The rows with undefined instead show
  // the calls that must go out without it.
  await storeData(ASYNC_STORE_VAR.token, 'main')
  const store = makeStore()
  store.dispatch(setUserType('TEACHER'))
  // The spy still lets the request through, and only records the config that the client was given.
  const sent = jest.spyOn(apiClient, 'request')
  await store.dispatch(endpoint.initiate(arg))

  const [request] = school.requests
  // The address is rebuilt from that config, so that the query parameters appear in it just as the
  // client encodes them.
  const url = apiClient.getUri(sent.mock.lastCall![0])
  expect(`${request!.method} ${url}`).toBe(line.replace(' ', ' https://demo.school.test/'))
  expect(request!.headers.authorization).toBe(authorization)
  expect(request!.body).toEqual(body)
})

// A silent call shows neither loader nor toast, yet its flag still travels in the body.
test.each([true, undefined] as const)('a failing call with isSilent %s', async (isSilent) => {
  const school = await callDemoSchool()
  school.next({ path: '', status: 503 })
  // Toasts and dialogs left by an earlier test or case would otherwise be counted here.
  toasts.set(undefined)
  dialogs.set([])
  await makeStore().dispatch(getStudentOtpSmsSettings.initiate({ isSilent }))
  expect(school.requests[0]!.body).toEqual({ isSilent })
  // The loader's entry is still on the stack when the awaited call returns, so it shows that the
  // loud call opened one.
  expect(dialogs.get().map(({ name }) => name)).toEqual(isSilent ? [] : ['Loader'])
  expect(toasts.get()?.message).toBe(isSilent ? undefined : 'Service Unavailable.')
})

// What counts is whether the toast was shown after the failing request began. The first reload
// starts before 'Saved' and so leaves it alone, while the second starts after it and replaces it.
test('the error of a reload hides no success that was told as it began, and that of an earlier request does', async () => {
  const school = await callDemoSchool()
  school.next({ path: '', status: 503, times: 2 })
  const reload = () => makeStore().dispatch(getStudentOtpSmsSettings.initiate({}))
  const running = reload()
  // This has to come between the start of the reload and its `await`, or the toast wouldn't fall
  // within the request.
  showToaster('Saved', 'S')
  await running
  expect(toasts.get()?.message).toBe('Saved')
  // Moving the clock on by a second makes the second reload clearly later than the toast, as both
  // could otherwise fall in the same millisecond.
  const later = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000)
  await reload()
  later.mockRestore()
  expect(toasts.get()?.message).toBe('Service Unavailable.')
})
