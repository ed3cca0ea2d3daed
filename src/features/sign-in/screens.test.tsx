/*
 * Drives the sign-in screens as a user would, with a demo school answering their requests. A test
 * renders a screen, usually types and presses through `send`, and then checks the words shown, the
 * route reached or the request bodies. In the `school` option a bare number is the HTTP status of
 * a reply, and an object is its body.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import * as settings from '@/base/settings'
import { PASSWORD } from '../../../demo-school/people'
import { maskNumber } from './otp'

const MOBILE = '9825010000'

/** Types into the fields by their placeholders and presses the button. */
async function send(button: string, typed: Record<string, string>) {
  // Finding waits for each field to appear, so this may be called straight after rendering.
  for (const [field, text] of Object.entries(typed))
    fireEvent.changeText(await screen.findByPlaceholderText(field), text)
  // The awaited `act` applies the updates that follow the press before the caller looks at the
  // screen.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: button })))
}

// A mocked setting or a fake clock left in place would carry over into the next test.
afterEach(() => {
  jest.restoreAllMocks()
  jest.useRealTimers()
})

test.each([
  ['1', true],
  [0, false],
])('a build of one school asks no slug, and the setting %j offers to sign up: %s', async (value, isOffered) => {
  // The real function is taken before the spy replaces it, since the fallback would otherwise call
  // the mock without end.
  const { getEnvConfig } = settings
  jest.spyOn(settings, 'getEnvConfig').mockImplementation((key) => (key === 'API_SLUG' ? 'demo' : getEnvConfig(key)))
  await renderScreen('login', { school: { 'otp-sms-setting': { data: { key: 'otp', value } } } })
  await send('Login', { 'Your phone or username': 'inactive', 'Enter your password': PASSWORD })
  expect(await screen.findByText('Sorry, Your account is not active')).toBeOnTheScreen()
  expect(screen.queryByPlaceholderText('Enter your app slug')).toBeNull()
  // Hidden elements are included, so that a link which is present but hidden isn't mistaken for a
  // missing one.
  expect(!!screen.queryByText('Sign Up', { includeHiddenElements: true })).toBe(isOffered)
})

test.each([
  [401, 'Invalid Mobile/Username or Password'],
  [{ status: 'error' }, 'Something went wrong'],
])('adding a student tells the answer %j', async (answer, text) => {
  await renderScreen('addStudent', { as: 'student', school: { 'student/signin': answer } })
  await send('Add', { 'Your phone or username': 'family', 'Enter your password': PASSWORD })
  expect(await screen.findByText(text)).toBeOnTheScreen()
})

// This user name brings two students, and neither is chosen on the user's behalf.
test('two students added without a session lead to the list of accounts', async () => {
  const { navigation } = await renderScreen('addStudent')
  await send('Add', { 'Your phone or username': 'family', 'Enter your password': PASSWORD })
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('SwitchUser'))
})

test.each([
  [{}, 'No Result Found'],
  [500, 'Try Again'],
])('the branch list shows the answer %j', async (answer, text) => {
  await renderScreen('branchList', { as: 'faculty@demo.school', school: { 'branch-list': answer } })
  expect(await screen.findByText(text, { exact: false })).toBeOnTheScreen()
})

test('signing up says so in its first request', async () => {
  const { school, navigation } = await renderScreen('loginSendOtp', { params: { slug: 'demo', from: 'signup' } })
  await send('Send OTP', { 'Enter your phone number': 'student' })
  await waitFor(() => expect(navigation.getCurrentRoute()?.params).toEqual({ mobile: MOBILE, from: 'signup' }))
  // The exact comparison also shows that there was one request, with nothing else in its body.
  expect(school.requests.map(({ body }) => body)).toEqual([{ username: 'student', otp_from: 1 }])
})

// Only digits turn into stars. The second number has twelve of them, so nine are masked, and its
// plus sign, spaces and hyphen stay.
test.each([
  [9825010123, '*******123'],
  ['+91 98250-10 123', '+** *****-** 123'],
])('the number %s shows as %s', (mobile, shown) => expect(maskNumber(mobile)).toBe(shown))

test('the countdown follows the clock, and starts again when the code is asked anew', async () => {
  jest.useFakeTimers({ advanceTimers: true })
  const scene = { params: { mobile: MOBILE, from: 'signup' }, school: { 'generate-otp': 401 } }
  const { school } = await renderScreen('loginVerifyOtp', scene)
  await screen.findByRole('timer')
  // The clock jumps without any timer running, as it does while a phone sleeps.
  jest.setSystemTime(Date.now() + 111_000)
  expect(await screen.findByText(/^0:0\d$/)).toBeOnTheScreen()
  jest.setSystemTime(Date.now() + 9000)
  fireEvent.press(await screen.findByText('Resend'))
  // This is read without waiting, because the countdown starts anew at the press and not at the
  // school's reply.
  expect(screen.getByText('2:00', { includeHiddenElements: true })).toBeOnTheScreen()
  expect(await screen.findByText('Not found any student')).toBeOnTheScreen()
  expect(school.requests.map(({ body }) => body)).toEqual([{ username: MOBILE }])
})

// The five digits are too short to send, and 222222 is overwritten before the first reply arrives,
// so neither reaches the school.
test.each([
  ['refused', { status: 410 }, ['111111', '333333']],
  ['right', { body: { status: true } }, ['111111']],
])('a code changed while a %s one is being checked is sent only after a refusal', async (_case, answer, confirmed) => {
  const { school, navigation } = await renderScreen('loginVerifyOtp', { params: { mobile: MOBILE } })
  // Replies are used in the order they are queued, so this one answers 111111 and the next one
  // answers 333333 if that is sent.
  school.next({ path: 'confirm-otp', ...answer })
  school.next({ path: 'confirm-otp', body: { status: true } })
  const entry = await screen.findByLabelText('Verify with OTP')
  for (const code of ['11111', '111111', '222222', '333333']) fireEvent.changeText(entry, code)
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Login Change Password'))
  expect(school.requests.map(({ body }) => body.otp)).toEqual(confirmed)
})

// The words come from a general text, from the school's message or from the bare status, in that
// order of the cases.
test.each([
  [{ body: { status: false } }, 'Something went wrong'],
  [{ status: 403, body: { message: 'Not today' } }, 'Not today'],
  [{ status: 503 }, 'Service Unavailable.'],
])('a change of password tells the refusal %j', async (answer, text) => {
  const { school } = await renderScreen('changePassword', { as: 'student' })
  school.next({ path: 'change-user-password', ...answer })
  await send('Change Password', {
    'Current Password': PASSWORD,
    'New Password': 'Better123',
    'Confirm Password': 'Better123',
  })
  expect(await screen.findByText(text)).toBeOnTheScreen()
})
