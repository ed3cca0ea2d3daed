import fs from 'node:fs'
import path from 'node:path'
import { serveSchool } from '../demo-school/server'
import { findChromium } from './chromium'
import { needPort } from './ports'
import { buildWeb, run, serveWeb, type Site } from './web'

// The journeys have ports of their own, because the app may be running at the same time.
const FIRST_PORT = Number(process.env.TEST_PORT ?? 8180)
const PORTS = { app: FIRST_PORT, kit: FIRST_PORT + 1, school: FIRST_PORT + 2, empty: FIRST_PORT + 3 }

/** Builds and serves the sites and a demo school, and runs Playwright on them. */
export async function inBrowser(sites: Site[], words: string[]) {
  const CHROMIUM = findChromium()
  for (const port of Object.values(PORTS)) await needPort(port, 'TEST_PORT')
  for (const site of sites) {
    const built = await buildWeb(site, PORTS.school)
    if (!built.ok) return built
  }
  const servers = await Promise.all([
    serveSchool(PORTS.school),
    ...sites.map((site) => serveWeb(site, PORTS[site], PORTS.school)),
  ])
  const result = await run(`npx playwright test ${words.map((word) => JSON.stringify(word)).join(' ')}`, {
    APP_URL: `http://localhost:${PORTS.app}`,
    KIT_URL: `http://localhost:${PORTS.kit}`,
    EMPTY_URL: `http://localhost:${PORTS.empty}`,
    SCHOOL_URL: `http://127.0.0.1:${PORTS.school}`,
    CHROMIUM,
  })
  await Promise.all(servers.map((server) => server.close()))
  return result
}

const JOURNEYS = path.resolve(__dirname, '../e2e')

/** A build takes long, so only the sites that the named files open are built. */
function sitesFor(words: string[]): Site[] {
  const names = words.filter((word) => !word.startsWith('-')).map((word) => word.replace(/^\.\/|:[\d:]+$/g, ''))
  const texts = fs
    .readdirSync(JOURNEYS, { recursive: true, encoding: 'utf8' })
    .map((file) => path.join(JOURNEYS, file))
    .filter((file) => file.endsWith('.test.ts') && names.some((name) => file.includes(path.normalize(name))))
    .map((file) => fs.readFileSync(file, 'utf8'))
  if (!texts.length) return ['app', 'kit']
  const opensKit = (text: string) => /openKit|openRoute|KIT_URL/.test(text)
  const opensApp = (text: string) => !opensKit(text) || /openAs|goto\(\s*['`]\//.test(text)
  return (['app', 'kit'] as const).filter((site) => texts.some(site === 'app' ? opensApp : opensKit))
}

/** Runs the journeys of the app and the kit. `only` limits them to the named files. */
export const runJourneys = (only: string[] = []) => inBrowser(sitesFor(only), [...only, '--project=journeys'])

export default async function journeys() {
  const { ok, output } = await runJourneys(process.argv.slice(3))
  console.log(output)
  process.exit(ok ? 0 : 1)
}
