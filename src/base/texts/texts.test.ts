import { englishStrings } from './english'
import { gujaratiStrings } from './gujarati'
import { hindiStrings } from './hindi'

type Texts = { [name: string]: string | Texts }

/** Every text under its full key ("fee.due_on"). */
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
