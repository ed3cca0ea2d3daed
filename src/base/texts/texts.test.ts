import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { englishStrings } from './english'
import { gujaratiStrings } from './gujarati'
import { hindiStrings } from './hindi'

type Texts = { [name: string]: string | Texts }

/** Flattens the texts, so that each is found under its full key, such as "fee.due_on". */
const flat = (texts: Texts, path = ''): Record<string, string> =>
  Object.assign(
    {},
    ...Object.entries(texts).map(([name, text]) =>
      typeof text === 'string' ? { [path + name]: text } : flat(text, `${path}${name}.`),
    ),
  )
const placeholders = (text: string) => String(text.match(/{{\w+}}/g)?.sort())
const english = flat(englishStrings)

test.each([
  ['Gujarati', gujaratiStrings, ['holidays', 'validations.change-pass.confirm-pass'], []],
  [
    'Hindi',
    hindiStrings,
    [
      'year',
      'branch_name',
      'save_and_print',
      'menu',
      'validations.invalid_amount',
      'validations.change-pass.confirm-pass',
    ],
    ['stud.student_form', 'wallet.cr_db_wallet', 'wallet.wallet_create_success'],
  ],
])('%s has the keys and placeholders of English', (_language, strings, missing, own) => {
  const texts = flat(strings)
  expect(Object.keys(english).filter((key) => !texts[key])).toEqual(missing)
  expect(Object.keys(texts).filter((key) => !english[key])).toEqual(own)
  const differing = Object.entries(texts).filter(
    ([key, text]) => placeholders(text) !== placeholders(english[key] ?? text),
  )
  expect(differing).toEqual([])
})

// `t` is untyped, because the server's texts pass through it too. These literals have no key and show as they are.
const WITHOUT_KEY = ['close', 'Select Session']
// This finds `t('key')` and both keys of `t(isOn ? 'one' : 'other')`.
const LITERAL_KEYS = /\bt\(\s*(?:[^(),?]+\?\s*'([^']+)'\s*:\s*)?'([^']+)'\s*[,)]/g

test('every literal key that the code translates has an English text', () => {
  const root = join(__dirname, '../..')
  const files = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!\.test)\.tsx?$/.test(file),
  )
  const used = files.flatMap((file) =>
    [...readFileSync(join(root, file), 'utf8').matchAll(LITERAL_KEYS)]
      .flatMap(([, ...keys]) => keys.filter(Boolean))
      .map((key) => ({ file, key })),
  )
  expect(used.map(({ key }) => key)).toContain('cancel')
  expect(used.filter(({ key }) => !(key in english) && !WITHOUT_KEY.includes(key))).toEqual([])
})
