const v8 = require('node:v8')
const vm = require('node:vm')
const PhoneEnvironment = require(require('jest-expo/jest-preset').testEnvironment)

// Jest gives a worker half a second to exit, and freeing a large heap takes longer. So the heap is kept small, and the
// worker exits without tidying it. A timer left running delays `beforeExit`, so Jest still reports a real leak.
if (process.send) process.once('beforeExit', () => process.exit())
v8.setFlagsFromString('--expose-gc')
const collectGarbage = vm.runInNewContext('gc')

module.exports = class extends PhoneEnvironment {
  async teardown() {
    await super.teardown()
    collectGarbage()
  }
}
