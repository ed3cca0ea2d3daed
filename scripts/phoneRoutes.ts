/*
 * Exports the kit for both phone systems in one run, then hands each bundle and the list of routes
 * to `openRoutes`, whose result lists the failures.
 */
import fs from 'node:fs'
import path from 'node:path'
import { openRoutes } from '../e2e/phone/routes'
import { ROUTES } from '../src/base/routes'
import { run } from './web'

/** Opens the kit's routes, or those named, in the bundles for Android and iOS. */
export default async function phoneRoutes() {
  const named = process.argv.slice(3)
  // The route `app` is left out unless it is named.
  const routes = named.length ? named : Object.keys(ROUTES).filter((route) => route !== 'app')
  const options = '--platform android --platform ios --no-bytecode --no-minify --max-workers 3'
  const built = await run(`npx expo export ${options} --output-dir dist/kit-phone`, { ENTRY: 'e2e/kit/index.tsx' })
  if (!built.ok) console.log(built.output)
  let isFine = built.ok
  // After a failed build there are no bundles to open, so the loop runs over nothing.
  for (const system of built.ok ? ['android', 'ios'] : []) {
    const folder = path.resolve(__dirname, '../dist/kit-phone/_expo/static/js', system)
    const failed = await openRoutes(path.join(folder, fs.readdirSync(folder)[0]!), routes)
    console.log([`${system}: ${routes.length} routes, ${failed.length} failed`, ...failed].join('\n\n'))
    // One failure settles the exit code, yet the other system is still tried.
    isFine &&= !failed.length
  }
  process.exit(isFine ? 0 : 1)
}
