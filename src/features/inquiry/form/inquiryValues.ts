import type { InquiryFieldRule, InquiryForm, InquiryRecord } from '@/api/endpoints/inquiry'
import type { CustomFieldDefinition } from '@/api/endpoints/students'
import { calculateAge, wire, type DateValue } from '@/base/dates'
import { decoded } from '@/base/decoded'
import { isSet, num } from '@/base/format'
import type { Id } from '@/base/people'
import { createInquiryFormSchema } from '../rules'

export type Values = Record<string, unknown>
export type FieldRules = Partial<Record<string, InquiryFieldRule>>

/**
 * The form's fields are these, and a field shows where the school's settings name it, unless it is `always` there. An
 * `unmarked` field gets no asterisk, and the server wants `isText` as a text without any setting, too.
 */
const FIELDS = {
  academic_year_id: { always: true },
  address: { unmarked: true },
  address_type: { unmarked: true, isText: true },
  age: {},
  class_id: { always: true },
  current_city: {},
  date_of_birth: { always: true },
  discussion_with: {},
  first_name: { always: true },
  gender: { always: true, unmarked: true },
  inquiry_discription: {},
  inquiry_for: { unmarked: true },
  last_name: { always: true },
  middle_name: {},
  mother_name: {},
  mother_number: { isText: true },
  parent_email: {},
  parent_mobile: { always: true },
  parent_name: {},
  permanent_address: {},
  permanent_city: {},
  present_school: {},
  previous_class: {},
  remark: {},
  secondary_first_name: {},
  secondary_last_name: {},
  secondary_middle_name: {},
  status: { always: true },
  student_email: {},
  student_mobile: { isText: true },
  transportation_requirment: {},
  watsapp_number: {},
  adhaar_number: { isText: true },
} satisfies Partial<Record<keyof InquiryForm, FieldKind>>

type FieldKind = { always?: true; unmarked?: true; isText?: true }
export type FieldName = keyof typeof FIELDS

const NAMES = Object.keys(FIELDS) as FieldName[]
const kindOf = (name: FieldName): FieldKind => FIELDS[name]

const isOne = (flag: unknown) => Number(flag) === 1
export const isShown = (rules: FieldRules, name: FieldName) => kindOf(name).always || isOne(rules[name]?.is_visible)
export const isMarked = (rules: FieldRules, name: FieldName) =>
  !kindOf(name).unmarked && (kindOf(name).always || isOne(rules[name]?.required))

/** The form holds a custom answer under this name, so that it can't overwrite a fixed field. */
const extra = (name: string) => `extra_${name}`

export const asExtras = (definitions: CustomFieldDefinition[]) =>
  definitions.map((one) => ({ ...one, field_name: extra(one.field_name), required: isOne(one.required) }))

/** A field that isn't on the screen is never required, and a rule for a key without a field is ignored. */
export function schemaOf(rules: FieldRules, definitions: CustomFieldDefinition[]) {
  const setting = (name: string, is_visible: boolean) => ({ is_visible, required: isOne(rules[name]?.required) })
  const ofFields = NAMES.filter((name) => rules[name] || !isShown(rules, name)).map((name) => [
    name,
    setting(name, !!isShown(rules, name)),
  ])
  const ofCustom = definitions
    .filter(({ field_name }) => Object.hasOwn(rules, field_name))
    .map(({ field_name }) => [extra(field_name), setting(field_name, true)])
  return createInquiryFormSchema(undefined, asExtras(definitions), Object.fromEntries([...ofFields, ...ofCustom]))
}

export const ageOf = (birth: DateValue) => calculateAge(birth)?.toString()

export const emptyValues = (academic_year_id?: Id): Values => ({
  ...Object.fromEntries(NAMES.map((name) => [name, ''])),
  ...{ academic_year_id, age: undefined, date_of_birth: null, gender: 'm' },
  ...{ status: 0, transportation_requirment: 0, inquiry_for: 1, watsapp_number: 1, address_type: 0 },
})

/** A null counts as a field that the row lacks, which a save leaves out. */
export function toValues(row: InquiryRecord): Values {
  const { discussion_with } = row
  return {
    ...Object.fromEntries(NAMES.map((name) => [name, (row as Values)[name] ?? undefined])),
    present_school: isSet(row.present_school) ? row.present_school : '',
    discussion_with: discussion_with == null ? undefined : num(discussion_with) || '',
    watsapp_number: num(row.watsapp_number) || 1,
    address_type: num(row.address_type),
    gender: row.gender?.toLowerCase() || 'm',
    adhaar_number: row.adhaar_number ?? '',
    date_of_birth: wire(row.date_of_birth) || null,
    age: ageOf(row.date_of_birth),
  }
}

/** Reads the stored answers, keyed by field name. It gives undefined when they can't be parsed. */
export function readAnswers(text: string | null | undefined) {
  try {
    const answers: unknown = text ? JSON.parse(decoded(text)) : {}
    if (!answers || typeof answers !== 'object' || Array.isArray(answers)) return undefined
    return new Map(Object.entries(answers).map(([key, answer]) => [key.replace('extra_', ''), answer as unknown]))
  } catch {
    return undefined
  }
}

export const answerValues = (answers: Map<string, unknown> | undefined, definitions: CustomFieldDefinition[]): Values =>
  Object.fromEntries(definitions.map(({ field_name }) => [extra(field_name), asText(answers?.get(field_name))]))

const asText = (value: unknown) => (value == null ? undefined : String(value))

type Beside = {
  branch_id?: Id
  rules: FieldRules
  definitions: CustomFieldDefinition[]
  /** The stored answers could not be read, so a save without answers must leave them alone. */
  keepsAnswers?: boolean
}

export function toBody(values: Values, { branch_id, rules, definitions, keepsAnswers }: Beside) {
  const all: Values = {
    ...values,
    date_of_birth: wire(values.date_of_birth as DateValue),
    adhaar_number: values.adhaar_number || undefined,
    ...(isOne(values.address_type) && { permanent_address: values.address, permanent_city: values.current_city }),
  }
  const isText = (name: FieldName) => kindOf(name).isText || !!rules[name]
  const fixed = [['branch_id', branch_id], ...NAMES.map((name) => [name, isText(name) ? asText(all[name]) : all[name]])]

  const answers = definitions.map(({ field_name }) => [field_name, asText(values[extra(field_name)])] as const)
  if (keepsAnswers ? !answers.some(([, answer]) => answer) : !answers.length)
    return Object.fromEntries(fixed) as InquiryForm
  const custom_field_data = Object.fromEntries(answers.map(([name, answer]) => [extra(name), answer]))
  const given = answers.filter(([, answer]) => answer !== undefined)
  return { ...Object.fromEntries([...fixed, ...given]), custom_field_data } as InquiryForm
}
