afterAll(() => {
  // Fake timers that advance by themselves run on a real interval, which would keep the worker from exiting.
  jest.useRealTimers()
  // The store notes its last subscriptions after 500 ms, which is just as long as Jest waits for a worker to exit.
  return new Promise((resolve) => setTimeout(resolve, 600))
})
