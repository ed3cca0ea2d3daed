import { inBrowser } from './journeys'

export default async function bench() {
  console.log(
    'Measuring the production build in Chromium, the processor slowed four times. This takes a few minutes …\n',
  )
  const { ok, output } = await inBrowser(['app', 'kit', 'empty'], [...process.argv.slice(3), '--project=bench'])
  console.log(ok ? output.match(/(?<=^» ).*/gm)?.join('\n') : output)
  process.exit(ok ? 0 : 1)
}
