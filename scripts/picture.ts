/*
 * Builds the app alone and runs Playwright's `picture` project on it.
 */
import { inBrowser } from './journeys'

/** Retakes the README's picture. */
export default async function picture() {
  const { ok, output } = await inBrowser(['app'], ['--project=picture'])
  console.log(output)
  process.exit(ok ? 0 : 1)
}
