/*
 * Builds the validation rules for the inquiry form and for its follow-up form. The inquiry rules
 * are spread into one object in three layers: fixed fields, custom fields and the school's
 * settings. If two layers name the same field, the later one replaces the earlier one's rules.
 */
import type { KeyOrText } from '@/base/texts/words'
import {
  aadhaar,
  type CustomField,
  customRules,
  digits,
  email,
  isNumber,
  number,
  req,
  ruleSet,
  when,
} from '@/ui/forms/rules'

type Flag = boolean | number

type FieldSettings = Record<string, { is_visible?: Flag; required?: Flag }>

/**
 * Both true and 1 count as set. A missing flag becomes NaN and so counts as not set.
 */
const isSet = (flag?: Flag) => Number(flag) === 1

const mobile = digits(10, 'validations.pls_enter_10_digits')

/** A field that the school's settings hide is never required. */
const settingRules = (settings: FieldSettings = {}) =>
  Object.fromEntries(
    Object.entries(settings).map(([name, { is_visible, required }]) => {
      // The permanent address and city aren't demanded while address_type is set, even if the
      // settings require them. The form's values are read at validation, so this follows the
      // user's choice.
      const isPermanent = name === 'permanent_address' || name === 'permanent_city'
      const ask = (key: KeyOrText) =>
        when(({ address_type }) => isSet(required) && !(isPermanent && isSet(address_type)), req(key))
      const rules = name === 'adhaar_number' ? [ask('validations.aadhar_req'), aadhaar] : [ask('validations.input-req')]
      return [name, when(isSet(is_visible), ...rules)]
    }),
  )

export const createInquiryFormSchema = (
  _inquiryFor: unknown,
  customFields?: CustomField[],
  fieldSettings?: FieldSettings,
) =>
  ruleSet({
    mother_number: mobile,
    student_mobile: mobile,
    student_email: email,
    parent_email: email,
    parent_mobile: number(
      isNumber('validations.pls_enter_proper_number'),
      req('validations.pls_enter_proper_number'),
      digits(10, 'validations.pls_enter_10_digits'),
    ),
    ...customRules(customFields),
    ...settingRules(fieldSettings),
  })

export const inquiryFollowupFormSchema = () =>
  ruleSet({ date: req('validations.follow_up_date_req'), message: req('inquiry.enter-message') })
