import { spawnSync } from 'node:child_process'

// The headless shell comes first: it draws no window of its own around each journey, which halves their time.
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** The browser for the journeys, named by CHROMIUM or found on the path. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  for (const name of NAMES) {
    const { status, stdout } = spawnSync('which', [name], { encoding: 'utf8' })
    if (status === 0) return stdout.trim()
  }
  console.error('No Chromium or Chrome was found: install one, or name it with CHROMIUM=/path/to/it.')
  process.exit(1)
}
