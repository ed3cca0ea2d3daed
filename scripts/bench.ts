import fs from 'node:fs'
import { inBrowser } from './journeys'
import type { Site } from './web'

/** A build is slow, so for one file the kit and the empty app are built only if it opens them. */
function sitesFor(file?: string): Site[] {
  if (!file?.endsWith('.bench.ts')) return ['app', 'kit', 'empty']
  const code = fs.readFileSync(file, 'utf8')
  const sites: Site[] = ['app']
  if (/openKit|openRoute|KIT_URL/.test(code)) sites.push('kit')
  if (code.includes('EMPTY_URL')) sites.push('empty')
  return sites
}

export default async function bench() {
  console.log(
    'Measuring the production build in Chromium, the processor slowed four times. This takes a few minutes …\n',
  )
  const words = process.argv.slice(3)
  const { ok, output } = await inBrowser(sitesFor(words[0]), [...words, '--project=bench'])
  console.log(ok ? output.match(/(?<=^» ).*/gm)?.join('\n') : output)
  process.exit(ok ? 0 : 1)
}
