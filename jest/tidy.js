afterAll(() => {
  // Fake timers that advance by themselves run on a real interval, which would keep the worker from exiting.
  jest.useRealTimers()
  // The store tells its last changes on the next frame.
  return new Promise((resolve) => setTimeout(resolve, 50))
})
