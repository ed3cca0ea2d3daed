/*
 * Builds the validation rules for the student form, the document upload and the remark forms.
 * Rules that depend on more than the form's own values take it as an argument, so such a schema
 * has to be built again when that argument changes.
 */
import {
  aadhaar,
  areAll,
  bytes,
  type CustomField,
  customRules,
  email,
  type Files,
  must,
  noEmoji,
  phone,
  req,
  ruleSet,
  some,
  when,
} from '@/ui/forms/rules'

/**
 * The custom rules are spread last, so one with the key of a fixed field would replace that
 * field's rule.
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

/**
 * The file rules look at the argument and not at the form's value. The limit is exclusive: 999,999
 * bytes pass and 1,000,000 do not.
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

/**
 * Must equal CUSTOM in remarkTypes, by which toBody decides whether text or title is sent.
 */
const CUSTOM_REMARK = 2

export const sendRemarksSchema = (mode?: string, remarkType?: number | string) => {
  // Number lets '2' count as custom too. A missing type becomes NaN, which is not custom.
  const isCustom = Number(remarkType) === CUSTOM_REMARK
  return ruleSet({
    students: when(mode !== 'edit', some('validations.pls_select_atleast_one_stud')),
    remarkType: req('validations.pls_select_Remark_type'),
    remarkTitle: when(!isCustom, req('validations.pls_select_remark')),
    remark: when(isCustom, req('validations.pls_enter_custom_remark')),
  })
}

export const addRemarkSchema = ruleSet({ remark: req('pls_enter_remark_title') })
