/*
 * Holds the validation rule sets of the two leave forms and the user form. The last two are built
 * by functions, because what they require depends on whom the leave is for or on the form's mode.
 * Conditions known at build time are plain booleans, while those on other fields are functions
 * that read the form's values.
 */
import type { KeyOrText } from '@/base/texts/words'
import { each, email, filled, onOrAfter, phone, req, ruleSet, when } from '@/ui/forms/rules'

export const addLeaveFormSchema = ruleSet({
  startDate: req('please_select_startdate'),
  endDate: [req('please_select_enddate'), onOrAfter('startDate', 'enddate_greater_or_equal_startdate')],
  leaveType: req('leave_type_req'),
  details: req('details_req'),
})

const STUDENT = 1
const EMPLOYEE = 2
const OWN = 3
/**
 * This equals EMPLOYEE in value but is compared with the leave status, not with `leaveFor`.
 */
const REJECTED = 2

/**
 * A reject reason is required only for status 2 on somebody else's leave. `Number` lets a status
 * held as the text "2" match too.
 */
export const addFacultyLeaveFormSchema = (leaveFor: number) =>
  ruleSet({
    leaveType: req('validations.pls-select-leave-type'),
    startDate: req('validations.pls-select-start-date'),
    endDate: [
      req('validations.pls-select-end-date'),
      onOrAfter('startDate', 'validations.start-date-greater-end-date'),
    ],
    reason: req('validations.pls-enter-reason'),
    student: when(leaveFor === STUDENT, req('validations.pls-select-student')),
    faculty: when(leaveFor === EMPLOYEE, req('validations.pls_select_employee')),
    rejectReason: when(
      ({ leaveStatus }) => Number(leaveStatus) === REJECTED && leaveFor !== OWN,
      req('validations.pls-enter-reason'),
    ),
  })

/**
 * A missing mode counts as not editing, so the password is required. The WhatsApp number is
 * checked only while `sameNumber` is not 1, and outside edit mode it must then also be filled.
 */
export const userFormSchema = (mode?: string) => {
  // The comparison is with the number 1, so `true` or "1" would still demand the field.
  const unlessSuperAdmin = (key: KeyOrText) => when(({ isSuperAdmin }) => isSuperAdmin !== 1, req(key))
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
