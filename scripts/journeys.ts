import { serveSchool } from '../demo-school/server'
import { findChromium } from './chromium'
import { needPort } from './ports'
import { buildWeb, run, serveWeb, type Site } from './web'

// ports of their own: the app may be running meanwhile
const FIRST_PORT = Number(process.env.TEST_PORT ?? 8180)
const PORTS = { app: FIRST_PORT, kit: FIRST_PORT + 1, school: FIRST_PORT + 2 }

/** Goes through the app and the kit's page in a real browser; `only` is handed on to Playwright. */
export async function runJourneys(only: string[] = []) {
  const CHROMIUM = findChromium()
  for (const port of Object.values(PORTS)) await needPort(port, 'TEST_PORT')
  const sites: Site[] = only.length ? [only[0]!.includes('kit') ? 'kit' : 'app'] : ['app', 'kit']
  for (const site of sites) {
    const built = await buildWeb(site, PORTS.school)
    if (!built.ok) return built
  }
  const servers = await Promise.all([
    serveSchool(PORTS.school),
    ...sites.map((site) => serveWeb(site, PORTS[site], PORTS.school)),
  ])
  const result = await run(`npx playwright test ${only.map((word) => JSON.stringify(word)).join(' ')}`, {
    APP_URL: `http://localhost:${PORTS.app}`,
    KIT_URL: `http://localhost:${PORTS.kit}`,
    SCHOOL_URL: `http://127.0.0.1:${PORTS.school}`,
    CHROMIUM,
  })
  await Promise.all(servers.map((server) => server.close()))
  return result
}

export default async function journeys() {
  const { ok, output } = await runJourneys(process.argv.slice(3))
  console.log(output)
  process.exit(ok ? 0 : 1)
}
