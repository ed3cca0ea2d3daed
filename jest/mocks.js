jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'))
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('react-native-maps', () => ({}))
jest.mock('react-native-onesignal', () => ({}))
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn() }))
// `doMock` stays where it is written, while Babel lifts `jest.mock` above the loop, where `name`
// doesn't exist yet. The promise of `open` never settles, so an opened picker never reports a
// choice.
for (const name of ['DatePicker', 'TimePicker', 'MaterialDatePicker', 'MaterialTimePicker'])
  jest.doMock(`@react-native-community/datetimepicker/src/specs/NativeModule${name}`, () => ({
    __esModule: true,
    default: { open: () => new Promise(() => {}), dismiss: async () => true },
  }))
jest.mock('expo-constants', () => {
  const constants = jest.requireActual('expo-constants')
  // `API_DOMAIN` comes last, so it wins over a value that settings.js takes from the environment.
  const expoConfig = { extra: { settings: { ...require('../settings').settings, API_DOMAIN: 'school.test' } } }
  return { ...constants, __esModule: true, default: { ...constants.default, expoConfig } }
})
jest.mock('@sentry/react-native', () => ({ init: jest.fn(), setContext: jest.fn(), captureException: jest.fn() }))
jest.mock('expo-crypto/build/aes/ExpoCryptoAES', () => jest.requireActual('expo-crypto/build/aes/ExpoCryptoAES.web'))
// Jest lays nothing out, so the list is told its sizes: a window 900 high and rows of 100, of
// which nine fill it.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (height) => () => ({ x: 0, y: 0, width: 400, height })
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(900),
    measureFirstChildLayout: box(900),
    measureItemLayout: box(100),
  }
})

// Tests use the phone's `FormData`, in which a file is given by its URI.
global.FormData = require('react-native/Libraries/Network/FormData').default

// The store's last frame may fire after the test file has ended, so the callback must not depend on Jest.
global.requestAnimationFrame = (callback) => setTimeout(() => callback(Date.now()), 16)
