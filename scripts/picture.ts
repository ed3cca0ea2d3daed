import { inBrowser } from './journeys'

/** Takes the README's picture anew. */
export default async function picture() {
  const { ok, output } = await inBrowser(['app'], ['--project=picture'])
  console.log(output)
  process.exit(ok ? 0 : 1)
}
