const preset = require('jest-expo/jest-preset')

const [modules, ...others] = preset.transformIgnorePatterns

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{src,demo-school}/**/*.test.ts?(x)'],
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/jest/mocks.js'],
  setupFilesAfterEnv: ['<rootDir>/jest/tidy.js'],
  testTimeout: 30_000,
  transform: { '\\.mjs$': 'babel-jest' },
  transformIgnorePatterns: [
    modules.replace(
      '(?!',
      '(?!(react-redux|@reduxjs/toolkit|immer|cookie|emoji-regex|htmlparser2|entities|dom(handler|utils|elementtype|-serializer))/|',
    ),
    ...others,
  ],
}
