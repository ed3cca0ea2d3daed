import { defineConfig } from '@playwright/test'

export default defineConfig({
  testDir: 'e2e',
  timeout: 60_000,
  expect: { timeout: 10_000 },
  fullyParallel: true,
  workers: 4,
  reporter: 'list',
  projects: [
    // A busy machine can miss a two-second toast, so a journey gets one retry. One that needs it is listed as flaky.
    { name: 'journeys', testMatch: '**/*.test.ts', retries: 1, use: { reducedMotion: 'reduce' } },
    { name: 'bench', testMatch: '**/*.bench.ts', timeout: 600_000, workers: 1 },
    { name: 'picture', testMatch: '**/*.picture.ts', timeout: 120_000, use: { reducedMotion: 'reduce' } },
  ],
  use: {
    baseURL: process.env.APP_URL,
    viewport: { width: 414, height: 896 },
    launchOptions: { executablePath: process.env.CHROMIUM || undefined },
    screenshot: 'only-on-failure',
  },
})
