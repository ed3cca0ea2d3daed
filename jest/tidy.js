// the store tells its last changes on the next frame
afterAll(() => new Promise((resolve) => setTimeout(resolve, 50)))
