const preset = require('jest-expo/jest-preset')

const [modules, ...others] = preset.transformIgnorePatterns

const shared = {
  testEnvironment: '<rootDir>/jest/environment.js',
  resolver: 'react-native-worklets/jest/resolver.js',
  // The phone runs this library's sources. In its compiled files Babel finds only some of the worklets, and it warns.
  moduleNameMapper: {
    '^react-native-gesture-handler$': '<rootDir>/node_modules/react-native-gesture-handler/src',
    '^react-native-gesture-handler/(ReanimatedSwipeable)$':
      '<rootDir>/node_modules/react-native-gesture-handler/src/components/$1',
  },
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/jest/mocks.js'],
  setupFilesAfterEnv: ['<rootDir>/jest/tidy.js'],
  transform: { '\\.mjs$': 'babel-jest' },
  transformIgnorePatterns: [
    modules.replace(
      '(?!',
      '(?!(react-redux|@reduxjs/toolkit|immer|cookie|emoji-regex|htmlparser2|entities|dom(handler|utils|elementtype|-serializer))/|',
    ),
    ...others,
  ],
}

// Most families have Android, so every test runs as Android.
// These cover code that reads `Platform`, and run as iOS too.
const ALSO_AS_IOS = ['device/**/*', 'app/release', 'base/helpers', 'ui/pickers/SelectDocument']

// A test named `*.android.test.*` or `*.ios.test.*` runs as that system alone.
const project = (system, other, tests) => ({
  ...shared,
  preset: `jest-expo/${system}`,
  displayName: system,
  testMatch: tests.map((name) => `<rootDir>/${name}.test.ts?(x)`),
  testPathIgnorePatterns: [`\\.${other}\\.test\\.`],
})

module.exports = {
  // A file's first test also compiles its screens, which is slow without a cache and beside the other checks.
  testTimeout: 90_000,
  projects: [
    project('android', 'ios', ['{src,demo-school}/**/*']),
    project('ios', 'android', ['src/**/*.ios', ...ALSO_AS_IOS.map((name) => `src/${name}`)]),
  ],
}
