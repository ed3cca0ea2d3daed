import emojiRegex from 'emoji-regex'
import { type AnyObjectSchema, array, mixed, object, Schema, type ValidationError } from 'yup'
import { wire } from '@/base/dates'
import { AMOUNT } from '@/base/format'
import type { KeyOrText } from '@/base/texts/words'

/** One rule serves the fields of many forms, and yup hands it their values untyped, hence the `any`. */
type Value = any
type Form = Record<string, Value>
/** A rule returns its message for an invalid value, and false for a valid one. */
type Rule = (value: Value, form: Form) => KeyOrText | false
type Rules = Rule | Rule[] | Schema

const firstMessage = (rules: Rule[], value: unknown, form: Form) => {
  for (const rule of rules) {
    const message = rule(value, form)
    if (message) return message
  }
  return false
}

export const RULE = 'rule'

const check = (rules: Rule[]) =>
  mixed()
    .nullable()
    .test(RULE, (value, { parent, createError }) => {
      const message = firstMessage(rules, value, parent)
      return message ? createError({ message }) : true
    })

const field = (rules: Rules) => (rules instanceof Schema ? rules : check([rules].flat()))

/** Builds a form's schema. A field shows the message of the first of its rules that fails. */
export const ruleSet = (fields: Record<string, Rules>): AnyObjectSchema =>
  object(Object.fromEntries(Object.entries(fields).map(([name, rules]) => [fieldKey(name), field(rules)])))

/** Gives the message of each invalid field, keyed by its path. */
export function messagesOf(rules: AnyObjectSchema, values: Form): Record<string, string> {
  try {
    rules.validateSync(values, { abortEarly: false, disableStackTrace: true })
    return {}
  } catch (failure) {
    return Object.fromEntries((failure as ValidationError).inner.map(({ path, message }) => [path, message]))
  }
}

export const each = (rules: Rules) => array().of(field(rules))

export const must =
  (isFine: (value: Value, form: Form) => boolean, key: KeyOrText): Rule =>
  (value, form) =>
    !isFine(value, form) && key

export const when =
  (applies: boolean | ((form: Form) => boolean), ...rules: Rule[]): Rule =>
  (value, form) =>
    (typeof applies === 'boolean' ? applies : applies(form)) && firstMessage(rules, value, form)

export const isEmpty = (value: unknown) => value === undefined || value === null || value === ''

export const req = (key: KeyOrText = 'validations.this_field_req') => must((value) => !isEmpty(value), key)

/** A text of only white space counts as empty. */
export const filled = (key: KeyOrText) => must((text) => String(text ?? '').trim() !== '', key)

export const some = (key: KeyOrText) => must((rows) => rows?.length > 0, key)

/** An empty value passes, so combine this with `req` for a required field. */
export const matches = (pattern: RegExp, key: KeyOrText) => must((value) => isEmpty(value) || pattern.test(value), key)

export const digits = (count: number, key: KeyOrText) => matches(new RegExp(`^\\d{${count}}$`), key)

export const phone = digits(10, 'validations.number_must_10_digit')

export const aadhaar = digits(12, 'validations.aadhar_number_must_12_digit')

export const email = matches(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'validations.pls_enter_valid_email')

export const link = matches(/^https?:\/\/[^\s./?#]+(\.[^\s./?#]+)+([/?#]\S*)?$/i, 'validations.valid-link')

const validateEmoji = (text: string) => emojiRegex().test(text)

export const noEmoji = must((text) => !validateEmoji(text ?? ''), 'validations.emoji_not_allow')

/** JavaScript would also read "+5", "1e3" and "0x1F". */
const readNumber = (value: unknown) => {
  const text = String(value ?? '').replace(/\s/g, '')
  return text && (/^-?[\d.]+$/.test(text) ? Number(text) : NaN)
}

/** The field is typed as text and submitted as a number. */
export const number = (...rules: Rule[]) => check(rules).transform(readNumber)

/** An emptied field fails here, while one that was never filled is left to `req`. */
export const isNumber = (key: KeyOrText) => must((value) => value === undefined || Number.isFinite(value), key)

export const amount = (key: KeyOrText) => matches(AMOUNT, key)

/** The day may equal the one in the field `first`. While that field is empty, the rule fails. */
export const onOrAfter = (first: string, key: KeyOrText) =>
  must((day, form) => wire(form[first]) !== '' && wire(day) >= wire(form[first]), key)

export const newPassword = (key: KeyOrText) => [
  req(key),
  matches(/[A-Za-z]/, 'validations.pass-must-one-char'),
  matches(/\d/, 'validations.pass-must-one-num'),
  matches(/^[A-Za-z\d@#$]*$/, 'validations.pass-not-include-spec-char'),
  matches(/^.{8}/, 'min-password-length'),
  matches(/^.{0,15}$/, 'max-password-length'),
]

/** An untouched confirmation is reported as missing, and an emptied one as not matching the password. */
export const repeats = (password: string) => [
  must((text, form) => text === undefined || text === form[password], 'validations.password-not-match'),
  req('validations.confirm-password-req'),
]

export type CustomField = { field_name: string; required?: boolean | number }

/** The school's custom fields are checked only for an answer where one is required. */
export const customRules = (fields: CustomField[] = []) =>
  Object.fromEntries(
    fields.map(({ field_name, required }) => [
      field_name,
      when(Number(required) === 1, req('validations.custom_field_req')),
    ]),
  )

/** Picked files are kept outside the form. Their errors show on a form field that itself holds no value. */
export type Files = { size: number; ext: string }[]

export const bytes = (files: Files) => files.reduce((sum, { size }) => sum + size, 0)

export const areAll = (files: Files, ...kinds: string[]) => files.every(({ ext }) => kinds.includes(ext.toLowerCase()))

/** Escapes the name of a school's custom field, because the form would read a "." in it as a nested path. */
export function fieldKey(name: string) {
  return name.replace(/[%.[\]'"]/g, (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`)
}

export const renamed = <Values extends object>(values: Values, rename: (name: string) => string) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [rename(name), value])) as Values

export const NO_RULES = ruleSet({})
