import { serveSchool } from '../demo-school/server'
import { findChromium } from './chromium'
import { needPort } from './ports'
import { buildWeb, run, serveWeb, type Site } from './web'

// ports of their own: the app may be running meanwhile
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

/** Goes through the app and the kit's page; `only` begins with the file wanted. */
export function runJourneys(only: string[] = []) {
  const sites: Site[] = only[0] ? [only[0].includes('kit') ? 'kit' : 'app'] : ['app', 'kit']
  return inBrowser(sites, [...only, '--project=journeys'])
}

export default async function journeys() {
  const { ok, output } = await runJourneys(process.argv.slice(3))
  console.log(output)
  process.exit(ok ? 0 : 1)
}
