import emojiRegex from 'emoji-regex'
import { array, mixed, object, type ObjectSchema, Schema, type ValidationError } from 'yup'
import { wire } from '@/base/dates'

/** The current values of a form. */
type Form = Record<string, any>
/** Gives the message, a translation key, of a value that breaks it. */
type Rule = (value: any, form: Form) => string | false
type Rules = Rule | Rule[] | Schema

const firstMessage = (rules: Rule[], value: unknown, form: Form) => {
  for (const rule of rules) {
    const message = rule(value, form)
    if (message) return message
  }
  return false
}

/** The kind of the errors that rules give. */
export const RULE = 'rule'

const check = (rules: Rule[]) =>
  mixed()
    .nullable()
    .test(RULE, (value, { parent, createError }) => {
      const message = firstMessage(rules, value, parent)
      return message ? createError({ message }) : true
    })

const field = (rules: Rules) => (rules instanceof Schema ? rules : check([rules].flat()))

/** What a form must hold to be saved. A field shows the message of the first of its rules that fails. */
export const ruleSet = (fields: Record<string, Rules>): ObjectSchema<any> =>
  object(Object.fromEntries(Object.entries(fields).map(([name, rules]) => [fieldKey(name), field(rules)])))

/** The message of each field that fails. */
export function messagesOf(rules: ObjectSchema<any>, values: Form): Record<string, string> {
  try {
    rules.validateSync(values, { abortEarly: false, disableStackTrace: true })
    return {}
  } catch (failure) {
    return Object.fromEntries((failure as ValidationError).inner.map(({ path, message }) => [path, message]))
  }
}

export const each = (rules: Rules) => array().of(field(rules))

export const must =
  (isFine: (value: any, form: Form) => boolean, key: string): Rule =>
  (value, form) =>
    !isFine(value, form) && key

export const when =
  (applies: boolean | ((form: Form) => boolean), ...rules: Rule[]): Rule =>
  (value, form) =>
    (typeof applies === 'boolean' ? applies : applies(form)) && firstMessage(rules, value, form)

export const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

export const req = (key = 'validations.this_field_req') => must((value) => !isEmpty(value), key)

/** Blanks alone don't count. */
export const filled = (key: string) => must((text) => String(text ?? '').trim() !== '', key)

export const some = (key: string) => must((rows) => rows?.length > 0, key)

/** An empty value matches too. */
export const matches = (pattern: RegExp, key: string) => must((value) => isEmpty(value) || pattern.test(value), key)

export const digits = (count: number, key: string) => matches(new RegExp(`^\\d{${count}}$`), key)

export const email = matches(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'validations.pls_enter_valid_email')

export const link = matches(/^https?:\/\/[^\s./?#]+(\.[^\s./?#]+)+([/?#]\S*)?$/i, 'validations.valid-link')

const validateEmoji = (text: string) => emojiRegex().test(text)

export const noEmoji = must((text) => !validateEmoji(text ?? ''), 'validations.emoji_not_allow')

const readNumber = (value: unknown) => {
  const text = String(value ?? '').replace(/\s/g, '')
  return text && Number(text)
}

/** A field typed as text and saved as a number. */
export const number = (...rules: Rule[]) => check(rules).transform(readNumber)

/** An emptied field is no number; one never filled is left to `req`. */
export const isNumber = (key: string) => must((value) => value === undefined || Number.isFinite(value), key)

/** The first day itself is late enough; without a first day nothing is. */
export const onOrAfter = (first: string, key: string) =>
  must((day, form) => wire(form[first]) !== '' && wire(day) >= wire(form[first]), key)

export const newPassword = (key: string) => [
  req(key),
  matches(/[A-Za-z]/, 'validations.pass-must-one-char'),
  matches(/\d/, 'validations.pass-must-one-num'),
  matches(/^[A-Za-z\d@#$]*$/, 'validations.pass-not-include-spec-char'),
  matches(/^.{8}/, 'min-password-length'),
  matches(/^.{0,15}$/, 'max-password-length'),
]

/** One never typed in is missing, an emptied one beside a password differs. */
export const repeats = (password: string) => [
  must((text, form) => text === undefined || text === form[password], 'validations.password-not-match'),
  req('validations.confirm-password-req'),
]

/** Files are kept beside the form; a field that is never filled shows what is wrong with them. */
export type Files = { size: number; ext: string }[]

export const bytes = (files: Files) => files.reduce((sum, { size }) => sum + size, 0)

export const areAll = (files: Files, ...kinds: string[]) => files.every(({ ext }) => kinds.includes(ext.toLowerCase()))

/** The name under which a form holds a field that the school named: a "." in it would nest the value. */
export function fieldKey(name: string) {
  return name.replace(/[%.[\]'"]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)
}

export const renamed = <Values extends object>(values: Values, rename: (name: string) => string) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [rename(name), value])) as Values
