// A worker that ends by itself first frees its heap, which takes longer than the half second that Jest waits for it.
// A timer left running keeps this event from coming, so Jest still reports a real leak.
if (process.send) process.once('beforeExit', () => process.exit())

module.exports = require(require('jest-expo/jest-preset').testEnvironment)
