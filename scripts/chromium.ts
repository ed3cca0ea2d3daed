import { spawnSync } from 'node:child_process'
import fs from 'node:fs'
import path from 'node:path'

// The headless shell is preferred: it draws no window around each journey, which halves their time.
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** Lists where a browser may be: on the path, and where a Mac and Windows keep their programs. */
function places() {
  const { env } = process
  const folders: string[] = (env.PATH ?? '').split(path.delimiter)
  const onPath = NAMES.flatMap((name) => folders.map((folder) => path.join(folder, name)))
  const onMac = ['Google Chrome', 'Chromium'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`)
  const onWindows = [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA].map((folder) =>
    path.join(folder ?? '', 'Google/Chrome/Application/chrome.exe'),
  )
  return [...onPath, ...onMac, ...onWindows]
}

let found: string | undefined

/** Finds the browser for the journeys: the one named by CHROMIUM, an installed one, or else Playwright's own (''). */
export function findChromium(): string {
  return (found ??= process.env.CHROMIUM || places().find((place) => fs.existsSync(place)) || fetchChromium())
}

/** Playwright downloads its browser only when it isn't there yet. */
function fetchChromium() {
  console.log("No Chrome or Chromium was found, so Playwright's own is used. It is downloaded once.")
  const { status } = spawnSync('npx playwright install --only-shell chromium', { shell: true, stdio: 'inherit' })
  if (status === 0) return ''
  console.error(
    '\nThe download failed. Try again with a network, install Chrome, or name a browser with CHROMIUM=/path/to/it.',
  )
  process.exit(1)
}
