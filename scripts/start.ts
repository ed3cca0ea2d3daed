import { serveSchool } from '../demo-school/server'
import { APP_PORT, needPort, SCHOOL_PORT } from './ports'
import { SIGN_INS } from './signIns'
import { buildWeb, serveWeb } from './web'

export default async function start() {
  await needPort(APP_PORT, 'APP_PORT')
  await needPort(SCHOOL_PORT, 'SCHOOL_PORT')
  console.log('Building the app for the browser …')
  const built = await buildWeb(SCHOOL_PORT)
  if (!built.ok) {
    console.error(built.output)
    process.exit(1)
  }
  await Promise.all([serveWeb(APP_PORT, SCHOOL_PORT), serveSchool(SCHOOL_PORT)])
  console.log(`\nThe app is at http://localhost:${APP_PORT}\n\n${SIGN_INS}\n\nStop with Ctrl-C.`)
}
