import { spawnSync } from 'node:child_process'

// The headless shell is preferred: it draws no window around each journey, which halves their time.
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** The journeys use the browser named by CHROMIUM, or else one found on the path. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  for (const name of NAMES) {
    const { status, stdout } = spawnSync('which', [name], { encoding: 'utf8' })
    if (status === 0) return stdout.trim()
  }
  console.error('No Chromium or Chrome was found: install one, or name it with CHROMIUM=/path/to/it.')
  process.exit(1)
}
