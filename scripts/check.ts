import { findChromium } from './chromium'
import { runJourneys } from './journeys'
import { checkNames } from './names'
import { run } from './web'

type Result = { ok: boolean; output: string }

const bundle = (platform: string) => () =>
  run(`npx expo export --platform ${platform} --output-dir dist/${platform} --max-workers 3`)

const prebuild = () => run('npx expo prebuild --no-install --clean')

/** These checks must pass before a change lands. The checks of one row run one after another. */
const ROWS: Record<string, () => Promise<Result>>[] = [
  { journeys: runJourneys },
  {
    'file names': checkNames,
    format: () => run('npx prettier --check .'),
    lint: () => run('npm run lint'),
    types: () => run('npm run types'),
  },
  { 'unit tests': () => run('npx jest --ci --silent --maxWorkers=4') },
  { 'Android bundle': bundle('android'), 'iOS bundle': bundle('ios'), 'native projects': prebuild },
]

export default async function check() {
  findChromium()
  const results = await Promise.all(
    ROWS.map(async (row) => {
      const done: Result[] = []
      for (const [name, test] of Object.entries(row)) {
        const started = Date.now()
        const result = await test()
        const seconds = Math.round((Date.now() - started) / 1000)
        console.log(`${result.ok ? 'passed' : 'FAILED'}  ${name}  (${seconds} s)`)
        if (!result.ok || /test/.test(name) || name === 'journeys') console.log(result.output)
        done.push(result)
      }
      return done
    }),
  )
  const failed = results.flat().filter(({ ok }) => !ok).length
  console.log(`\nchecks: ${results.flat().length - failed} passed, ${failed} failed`)
  process.exit(failed ? 1 : 0)
}
