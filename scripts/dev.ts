/*
 * Serves the demo school from this process and runs Expo's development server as a child on the
 * app's port. Both ports are checked before anything starts.
 */
import { spawn } from 'node:child_process'
import { serveSchool } from '../demo-school/server'
import { APP_PORT, needPort, SCHOOL_PORT } from './ports'
import { SIGN_INS } from './signIns'
import { DEMO_PAGES } from './web'

/** Works like `start`, except that a saved change shows at once. */
export default async function dev() {
  await needPort(APP_PORT, 'APP_PORT')
  await needPort(SCHOOL_PORT, 'SCHOOL_PORT')
  await serveSchool(SCHOOL_PORT)
  console.log(SIGN_INS)
  const env = { ...process.env, ...DEMO_PAGES, EXPO_OFFLINE: '1', API_DOMAIN: `localhost:${SCHOOL_PORT}` }
  const metro = spawn('npx', ['expo', 'start', '--web', '--port', String(APP_PORT)], { env, stdio: 'inherit' })
  // The school lives in this process, so it stops together with Metro.
  metro.on('close', (code) => process.exit(code ?? 0))
}
