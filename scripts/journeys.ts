import { serveSchool } from '../demo-school/server'
import { findChromium } from './chromium'
import { needPort } from './ports'
import { buildWeb, run, serveWeb } from './web'

const APP = 8180
const SCHOOL = 8182

/** Goes through the app in a real browser, on ports of its own. */
export default async function journeys() {
  await needPort(APP, 'another time')
  await needPort(SCHOOL, 'another time')
  const built = await buildWeb(SCHOOL)
  if (!built.ok) return built
  const servers = await Promise.all([serveWeb(APP, SCHOOL), serveSchool(SCHOOL)])
  const result = await run(`npx playwright test ${process.argv.slice(3).join(' ')}`, {
    APP_URL: `http://localhost:${APP}`,
    SCHOOL_URL: `http://127.0.0.1:${SCHOOL}`,
    CHROMIUM: findChromium(),
  })
  await Promise.all(servers.map((server) => server.close()))
  return result
}
