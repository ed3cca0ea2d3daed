import { spawn } from 'node:child_process'
import path from 'node:path'
import { serveSchool } from '../demo-school/server'
import { needPort, SCHOOL_PORT } from './ports'
import { SIGN_INS } from './signIns'

/** On Android, "localhost" is the phone itself, so the school's port is forwarded here once a device is attached. */
function leadPortHere() {
  const tools = process.env.ANDROID_HOME
  const adb = tools ? path.join(tools, 'platform-tools', 'adb') : 'adb'
  const words = ['reverse', `tcp:${SCHOOL_PORT}`, `tcp:${SCHOOL_PORT}`]
  const waiting = spawn(adb, ['wait-for-device', ...words], { stdio: 'ignore' })
  waiting.on('error', () => undefined)
  waiting.on('close', (code) => code && console.error(`To reach the demo school, run: adb ${words.join(' ')}`))
  process.on('exit', () => waiting.kill())
}

/** Builds for a phone and starts the app there; without an API_DOMAIN it talks to the demo school. */
export default async function phone() {
  const [platform, ...words] = process.argv.slice(3)
  if (!process.env.API_DOMAIN) {
    await needPort(SCHOOL_PORT, 'SCHOOL_PORT')
    await serveSchool(SCHOOL_PORT)
    console.log(SIGN_INS)
    if (platform === 'android') leadPortHere()
  }
  const env = { ...process.env, API_DOMAIN: process.env.API_DOMAIN || `localhost:${SCHOOL_PORT}` }
  // Prebuild always runs, because a native project left from other settings would start the app by another name.
  const prebuild = `npx expo prebuild --platform ${platform} --no-clean --no-install`
  const run = `npx expo run:${platform} ${words.map((word) => JSON.stringify(word)).join(' ')}`
  spawn(`${prebuild} && ${run}`, { env, shell: true, stdio: 'inherit' }).on('close', (code) => process.exit(code ?? 0))
}
