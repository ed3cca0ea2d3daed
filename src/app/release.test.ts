/*
 * Tests two things against mocked settings: the demand for an update, and what a crash report
 * holds. `check` fakes a build and the store's reply, then runs the real comparison, so a test
 * only counts alerts or presses their button. `Alert.alert` is spied on once for the file, and its
 * calls are cleared before each test because they are counted.
 */
import { init, setContext } from '@sentry/react-native'
import { Alert, BackHandler, Linking, Platform } from 'react-native'
import { noteScreen, startCrashReports } from '@/device/crashes'
import { checkUpdateNeeded } from './update'

/**
 * Jest hoists `jest.mock` above this declaration and lets its factory use an outer variable only
 * if the name starts with `mock`. The factory looks it up on each call, so a test may assign a new
 * object.
 */
let mockSettings: Record<string, string> = {}
jest.mock('@/base/settings', () => ({ getEnvConfig: (key: string) => mockSettings[key] }))
jest.mock('expo-constants', () => ({
  expoConfig: { ios: { bundleIdentifier: 'school.app' }, android: { package: 'school.app' } },
}))

const alert = jest.spyOn(Alert, 'alert')
beforeEach(() => jest.clearAllMocks())

async function check(ENV_NAME: string, version?: string) {
  mockSettings = { ENV_NAME, APP_VERSION: '1.9.0' }
  const results = version ? [{ version, trackViewUrl: 'itms-apps://store.example/app' }] : []
  const page = `<script>[null,[[["${version ?? 'Varies with device'}"]],[[[34]]]]]</script>`
  global.fetch = jest.fn().mockResolvedValue({ json: async () => ({ results }), text: async () => page })
  await checkUpdateNeeded()
}

// 1.10 differs from 1.9.0 first in its second number, 10 - 9 = 1, so it is newer. 1.9 has no
// difference, 1.8.7 gives -1, and a staging build returns before it compares.
test.each([
  ['production', '1.10', 1],
  ['production', '1.9', 0],
  ['production', '1.8.7', 0],
  ['production', undefined, 0],
  ['staging', '2.0.0', 0],
])('a %s build of 1.9.0, with %s in the store, shows %i alerts', async (env, version, alerts) => {
  await check(env, version)
  expect(alert).toHaveBeenCalledTimes(alerts)
})

test('"Update" opens the store and closes the app, which asks again should it live on', async () => {
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true)
  jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  // `exitApp` resolves this promise inside the timer's callback, which then raises the second
  // alert before the awaiting test goes on. That is why two alerts can be expected without a
  // further wait.
  const closed = new Promise((resolve) => jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => resolve(true)))
  await check('production', '2.0.0')
  const [title, , buttons, options] = alert.mock.lastCall!
  expect([title, options]).toEqual(['New version available', { cancelable: false }])
  buttons![0]!.onPress!()
  await closed
  expect(Linking.openURL).toHaveBeenCalledWith(
    Platform.select({
      ios: 'https://store.example/app',
      android: 'https://play.google.com/store/apps/details?id=school.app',
    }),
  )
  expect(alert).toHaveBeenCalledTimes(2)
})

test('a crash is reported with its screen and without anything of the calls, and only with a key', () => {
  mockSettings = { CRASH_REPORT_KEY: '' }
  startCrashReports()
  expect(init).not.toHaveBeenCalled()

  mockSettings = { CRASH_REPORT_KEY: 'https://key@reports.example/1', APP_NAME: 'Talvera School' }
  startCrashReports()
  noteScreen('Gallery')
  // Each recorded call is a name and its value, so the calls serve as entries of one object. Where
  // a name was set twice, the later value wins.
  const contexts = Object.fromEntries(jest.mocked(setContext).mock.calls) as Record<string, Record<string, unknown>>
  const { beforeSend } = jest.mocked(init).mock.lastCall![0]
  const error = new Error('No album')
  const secrets = { request: { headers: { Authorization: 'Bearer 1' } }, extra: { password: 'School123' } }
  const send = (level: 'fatal' | 'error') =>
    beforeSend!({ type: undefined, level, contexts, ...secrets }, { originalException: error })

  // Only the level differs between these two events: an error that is not fatal is dropped, while
  // a fatal one is sent without its `request` and `extra`.
  expect(send('error')).toBeNull()
  expect(send('fatal')).toEqual({
    level: 'fatal',
    contexts: {
      company: { name: 'Talvera School', screen: 'Gallery' },
      context: { screen: 'Gallery', stack: error.stack, errorMessage: 'No album' },
    },
  })
})
