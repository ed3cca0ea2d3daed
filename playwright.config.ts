import { defineConfig } from '@playwright/test'

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.test.ts',
  timeout: 60_000,
  expect: { timeout: 10_000 },
  fullyParallel: true,
  workers: 4,
  reporter: 'list',
  use: {
    baseURL: process.env.APP_URL,
    viewport: { width: 414, height: 896 },
    launchOptions: { executablePath: process.env.CHROMIUM },
    reducedMotion: 'reduce',
    screenshot: 'only-on-failure',
  },
})
