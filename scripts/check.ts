import { findChromium } from './chromium'
import { runJourneys } from './journeys'
import { checkNames } from './names'
import { run } from './web'

type Result = { ok: boolean; output: string }

const bundle = (platform: string) => () =>
  run(`npx expo export --platform ${platform} --output-dir dist/${platform} --max-workers 3`)

const prebuild = () => run('npx expo prebuild --no-install --clean')

type Row = Record<string, () => Promise<Result>>

/**
 * All of this has to hold before a change lands. The rows of a stage run side by side, and the checks of a row in turn.
 * The two kinds of tests get a stage each, because together they overload the machine and miss their time limits.
 */
const STAGES: Row[][] = [
  [
    {
      'file names': checkNames,
      format: () => run('npx prettier --check .'),
      lint: () => run('npm run lint'),
      types: () => run('npm run types'),
    },
    { 'unit tests': () => run('npx jest --ci --silent --maxWorkers=4') },
  ],
  [
    { journeys: runJourneys },
    {
      'Android bundle': bundle('android'),
      'iOS bundle': bundle('ios'),
      'native projects': prebuild,
      'phone routes': () => run('npm run test:phone'),
    },
  ],
]

export default async function check() {
  findChromium()
  const results: Result[] = []
  async function checkRow(row: Row) {
    for (const [name, test] of Object.entries(row)) {
      const started = Date.now()
      const result = await test()
      const seconds = Math.round((Date.now() - started) / 1000)
      console.log(`${result.ok ? 'passed' : 'FAILED'}  ${name}  (${seconds} s)`)
      if (!result.ok || /test/.test(name) || name === 'journeys') console.log(result.output)
      results.push(result)
    }
  }
  for (const rows of STAGES) await Promise.all(rows.map(checkRow))

  const failed = results.filter(({ ok }) => !ok).length
  console.log(`\nchecks: ${results.length - failed} passed, ${failed} failed`)
  process.exit(failed ? 1 : 0)
}
