/*
 * Builds the rules of the forms about students, inquiries, users, documents and remarks. The
 * student and inquiry forms start from fixed rules and spread in entries made from data: custom
 * fields for both, and visibility settings for inquiries. Some conditions are settled when a
 * schema is built, such as `mode`, and others are functions that read the form's values, such as
 * `address_type`.
 */
import type { KeyOrText } from '@/base/texts/words'
import {
  areAll,
  bytes,
  digits,
  each,
  email,
  type Files,
  filled,
  isNumber,
  must,
  noEmoji,
  number,
  req,
  ruleSet,
  some,
  when,
} from '../rules'

type Flag = boolean | number
type CustomField = { field_name: string; required?: Flag }
type FieldSettings = Record<string, { is_visible?: Flag; required?: Flag }>

/**
 * Accepts a flag as a boolean or a number: true and 1 give 1, while false, 0 and a missing flag
 * don't. Another number, such as 2, counts as not set.
 */
const isSet = (flag?: Flag) => Number(flag) === 1

const phone = digits(10, 'validations.number_must_10_digit')
const mobile = digits(10, 'validations.pls_enter_10_digits')
const aadhaar = digits(12, 'validations.aadhar_number_must_12_digit')

/**
 * Each field's rule is stored under its `field_name`, so of two fields with the same name only the
 * last one's rule remains. Without custom fields the result is an empty object, which is harmless
 * to spread.
 */
const customRules = (fields: CustomField[] = []) =>
  Object.fromEntries(
    fields.map((field) => [field.field_name, when(isSet(field.required), req('validations.custom_field_req'))]),
  )

/**
 * The custom rules are spread last, so a custom field that shares a name with a fixed one replaces
 * its rules. Of the phone numbers, only the father's is also required.
 */
export const studentFormSchema = (customFields?: CustomField[]) =>
  ruleSet({
    academicYear: req('validations.pls_select_year'),
    class: req('validations.pls_select_class'),
    batch: req('validations.pls_select_batch'),
    firstName: req('validations.first_name_req'),
    lastName: req('validations.last_name_req'),
    phoneNumber: phone,
    studentWhatsapp: phone,
    adhaar_number: aadhaar,
    email,
    fatherNumber: [req('validations.father_number_req'), phone],
    motherNumber: phone,
    parentEmail: email,
    mother_email: email,
    rightToEducation: req('validations.pls_select_right_edu'),
    oldNew: req('validations.select_stud_old_new'),
    ...customRules(customFields),
  })

/** A field that the school's settings hide is never required. */
const settingRules = (settings: FieldSettings = {}) =>
  Object.fromEntries(
    Object.entries(settings).map(([name, { is_visible, required }]) => {
      // A set `address_type` lifts the requirement from these two fields alone. With
      // `address_type` 1, a required `permanent_city` may stay empty, but another required field
      // may not.
      const isPermanent = name === 'permanent_address' || name === 'permanent_city'
      const ask = (key: KeyOrText) =>
        when(({ address_type }) => isSet(required) && !(isPermanent && isSet(address_type)), req(key))
      // The twelve-digit check stands outside of `ask`, so it also applies where the number is
      // optional.
      const rules = name === 'adhaar_number' ? [ask('validations.aadhar_req'), aadhaar] : [ask('validations.input-req')]
      // Visibility wraps the whole list, so hiding the field drops its digit check as well.
      return [name, when(isSet(is_visible), ...rules)]
    }),
  )

/**
 * Later spreads win where names meet: a setting replaces a custom field's rule, and either one
 * replaces the fixed rule, including its digit check.
 */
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

export const sendInquiryMessage = ruleSet({ description: req('Please Enter Message') })

export const userFormSchema = (mode?: string) => {
  // The comparison is strict, so only the number 1 lifts the requirement; true or '1' would not.
  const unlessSuperAdmin = (key: KeyOrText) => when(({ isSuperAdmin }) => isSuperAdmin !== 1, req(key))
  // Editing asks for neither a password nor a WhatsApp number. A WhatsApp number is still checked
  // for ten digits then, unless `sameNumber` is 1, which drops both of its rules.
  return ruleSet({
    firstName: req('validations.first_name_req'),
    lastName: req('validations.last_name_req'),
    gender: req('validations.gender_is_req'),
    email: [email, req()],
    password: when(mode !== 'edit', req('password_req')),
    phoneNumber: [phone, req()],
    whatsappNumber: when(({ sameNumber }) => sameNumber !== 1, phone, when(mode !== 'edit', req())),
    alterMobileNumber: phone,
    userType: unlessSuperAdmin('validations.user_type_is_req'),
    role: unlessSuperAdmin('validations.role_is_req'),
    documents: each(
      ruleSet({ docType: filled('validations.doc_type_is_req'), document: req('validations.doc_file_is_req') }),
    ),
  })
}

/**
 * The size limit is exclusive: 999,999 bytes pass and 1,000,000 fail.
 */
export const uploadStudentDocumentSchema = (files: Files = []) =>
  ruleSet({
    name: [noEmoji, req('validations.pls-enter-doc-name')],
    file: [
      must(() => files.length > 0, 'validations.pls-select-file'),
      must(() => areAll(files, 'jpg', 'png', 'jpeg', 'pdf'), 'validations.select-only-img-pdf'),
      must(() => bytes(files) < 1_000_000, 'validations.file-size-1mb'),
    ],
  })

const CUSTOM_REMARK = 2

export const sendRemarksSchema = (mode?: string, remarkType?: number | string) => {
  // The type may arrive as text, so '2' and 2 both ask for `remark` instead of `remarkTitle`. A
  // missing type becomes NaN and asks for the title.
  const isCustom = Number(remarkType) === CUSTOM_REMARK
  return ruleSet({
    students: when(mode !== 'edit', some('validations.pls_select_atleast_one_stud')),
    remarkType: req('validations.pls_select_Remark_type'),
    remarkTitle: when(!isCustom, req('validations.pls_select_remark')),
    remark: when(isCustom, req('validations.pls_enter_custom_remark')),
  })
}

export const addRemarkSchema = ruleSet({ remark: req('pls_enter_remark_title') })
