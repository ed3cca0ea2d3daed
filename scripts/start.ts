/*
 * Builds one site for production, then serves it beside the demo school until the process is
 * stopped.
 */
import { serveSchool } from '../demo-school/server'
import { APP_PORT, needPort, SCHOOL_PORT } from './ports'
import { SIGN_INS } from './signIns'
import { buildWeb, serveWeb } from './web'

export default async function start() {
  // Any word other than `kit`, or none, gives the app.
  const site = process.argv[3] === 'kit' ? 'kit' : 'app'
  await needPort(APP_PORT, 'APP_PORT')
  await needPort(SCHOOL_PORT, 'SCHOOL_PORT')
  console.log(`Building the ${site} for the browser …`)
  // The school's port is built into the site, so it must be the one served below.
  const built = await buildWeb(site, SCHOOL_PORT)
  if (!built.ok) {
    console.error(built.output)
    process.exit(1)
  }
  await Promise.all([serveWeb(site, APP_PORT, SCHOOL_PORT), serveSchool(SCHOOL_PORT)])
  console.log(`\nThe ${site} is at http://localhost:${APP_PORT}\n\n${SIGN_INS}\n\nStop with Ctrl-C.`)
}
