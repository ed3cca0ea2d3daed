/*
 * Checks that `resumePush` opts in only after a pause, with the push service mocked and the app's
 * own storage in use.
 */
import { OneSignal } from 'react-native-onesignal'
import { pausePush, resumePush, startPush } from './push'
import { clearAll } from './storage'

// Without an app id `startPush` would return early, and pausing and resuming would do nothing.
jest.mock('@/base/settings', () => ({ getEnvConfig: () => 'app-id' }))
jest.mock('react-native-onesignal', () => {
  const listeners = { addEventListener: jest.fn(), removeEventListener: jest.fn() }
  const Notifications = { ...listeners, requestPermission: jest.fn().mockResolvedValue(false) }
  const pushSubscription = { ...listeners, optIn: jest.fn(), optOut: jest.fn() }
  return { OneSignal: { initialize: jest.fn(), Notifications, User: { pushSubscription } } }
})

test('opting in, which asks for the permission again, only ends a pause, even one before a sign-out', async () => {
  const { optIn } = OneSignal.User.pushSubscription
  startPush({ onArrive() {}, onTap() {}, onChange() {} })
  await resumePush()
  expect(optIn).not.toHaveBeenCalled()
  pausePush()
  // The pause mark must survive this clearing, or the next call wouldn't opt in.
  await clearAll()
  await resumePush()
  // The mark is gone by now, so the count stays at one.
  await resumePush()
  expect(optIn).toHaveBeenCalledTimes(1)
})
