/*
 * Builds the rows of the staff form, section by section, as data for the form renderer. Each row
 * ties a key of UserFormValues to a control, its texts and, where needed, a condition on the
 * current values. Sections that depend on outside data are functions, and the others are
 * constants. Hiding a row does not clear its value, so toBody in userValues decides what is sent
 * for it.
 */
import { capitalised } from '@/base/format'
import {
  BLOOD_GROUP,
  FACULTY_TYPE,
  GENDER_TYPES,
  MARITAL_STATUS,
  SAME_ADDRESS,
  STUDENT_STATUS,
  USER_TYPE_2,
} from '@/base/tables'
import type { TextKey } from '@/base/texts/words'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import type { Rows } from '@/ui/forms/form'
import { pickerRow, textRow } from '@/ui/forms/shortRows'
import { AreaField, type Areas } from './AreaField'
import { DocumentField, SignatureField } from './fileFields'
import { hasRoleScope } from './userLevels'
import { TRANSPORT_MODES, type UserFormValues } from './userValues'

type Name = keyof UserFormValues
type UserRows = Rows<UserFormValues>

/**
 * The answer is one of the SAME_ADDRESS items, whatever the question is. The fields used with it
 * hold 0 or 1, which is why the conditions below can test them by truthiness.
 */
const yesNo = (name: Name, label: TextKey, isDisabled?: boolean) =>
  field(name, ChoiceButtons, { label, items: SAME_ADDRESS, isDisabled })

/**
 * A constant of this name lets the rows write the shorthand { showAsterisk }. Rows whose mark
 * depends on the case set the property themselves.
 */
const showAsterisk = true
const BLOOD_GROUPS = BLOOD_GROUP.map((value) => ({ value, label: value }))
/**
 * Only the label is capitalised. The value must keep its exact text, because the conditions in
 * userLevels compare it with strings such as 'one way drop'.
 */
const MODES = TRANSPORT_MODES.map((value) => ({ value, label: capitalised(value) }))

/**
 * isNew affects just the marks on password and WhatsApp number: both are marked for a new user and
 * unmarked when an existing one is edited. toValues never fills the password from the record, so
 * it starts empty in an edit too.
 */
export const personalRows = (isNew: boolean): UserRows => [
  textRow('firstName', 'first_name', 'stud.enter_first_name', { showAsterisk }),
  textRow('lastName', 'last_name', 'stud.enter_last_name', { showAsterisk }),
  field('gender', ChoiceButtons, { label: 'gender', items: GENDER_TYPES, showAsterisk }),
  field('birthDate', DatePickerModal, { label: 'birthdate' }),
  // A browser must not fill in the administrator's own saved sign-in.
  textRow('email', 'email', 'enter_email', { type: 'email', autoComplete: 'off', showAsterisk }),
  textRow('password', 'password', 'enter_password', {
    type: 'password',
    autoComplete: 'new-password',
    showAsterisk: isNew,
  }),
  textRow('phoneNumber', 'send_message.mobile_number', 'users.enter_mobile_number', { type: 'phone', showAsterisk }),
  yesNo('sameNumber', 'users.whatsapp_number_same_as_mobile'),
  textRow('whatsappNumber', 'stud.whatsapp_no', 'users.enter_whatsapp_number', {
    type: 'phone',
    showAsterisk: isNew,
    // While the numbers are the same this row is hidden, and toBody sends the mobile number in its
    // place. The number typed here stays in the values and is used again when the answer goes back
    // to no.
    when: ({ sameNumber }: UserFormValues) => !sameNumber,
  }),
  textRow('alterMobileNumber', 'users.alternate_mobile_number', 'users.enter_alternate_mobile_number', {
    type: 'phone',
  }),
  textRow('fatherName', 'stud.father_name', 'stud.enter_father_name'),
  textRow('motherName', 'stud.mother_name', 'stud.enter_mother_name'),
  pickerRow('bloodGroup', 'stud.blood_group', 'stud.select_blood_group', BLOOD_GROUPS),
  pickerRow('maritalStatus', 'users.marital_status', 'users.select_marital_status', MARITAL_STATUS),
  textRow('numberOfChildren', 'users.no_of_children', 'users.enter_no_of_children'),
  textRow('spouseName', 'users.spouse_name', 'users.enter_spouse_name'),
  textRow('qualification', 'users.qualification', 'users.enter_qualification'),
  textRow('facultyGovermentNo', 'users.faculty_government_number', 'users.enter_faculty_government_number'),
  pickerRow('facultyType', 'users.faculty_type', 'users.select_faculty_type', FACULTY_TYPE),
  field('signature', SignatureField, { label: 'users.signature' }),
]

/**
 * The areas come from the caller, so these rows are built anew from whatever the caller holds at
 * the time.
 */
export const addressRows = (areas: Areas): UserRows => [
  textRow('address', 'stud.curr_address', 'stud.enter_your_address', { multiline: true }),
  yesNo('sameAddress', 'stud.both_address_same'),
  textRow('permanentAddress', 'stud.permanent_address', 'stud.enter_per_address', {
    multiline: true,
    // Works like the WhatsApp row: with sameAddress at 1, toBody sends the current address as the
    // permanent one and ignores this text.
    when: ({ sameAddress }: UserFormValues) => !sameAddress,
  }),
  yesNo('transportFacility', 'users.transport_facility'),
  field('areaId', AreaField, {
    label: 'users.transport_area',
    areas,
    // Unlike the permanent address, the area has no substitute. toBody sends areaId as it stands
    // even while this row is hidden.
    when: ({ transportFacility }: UserFormValues) => !!transportFacility,
  }),
]

/**
 * The super admin answer is shown but disabled here, and it still steers the form: at 1 it hides
 * the user type row, through the same hasRoleScope test that the role levels use.
 */
export const EMPLOYMENT_ROWS: UserRows = [
  textRow('employeeNumber', 'users.employee_number', 'users.enter_employee_number'),
  textRow('designation', 'users.designation', 'users.enter_designation'),
  field('status', ChoiceButtons, { label: 'status', items: STUDENT_STATUS, showAsterisk }),
  field('joiningDate', DatePickerModal, { label: 'joining_date' }),
  field('leavingDate', DatePickerModal, { label: 'leaving-date' }),
  yesNo('isSuperAdmin', 'users.is_super_admin', true),
  pickerRow('userType', 'users.user_type', 'users.select_user_type', USER_TYPE_2, { showAsterisk, when: hasRoleScope }),
]

/**
 * Kept apart from the other rows as a single row. Its value drives the conditions of
 * TRANSPORT_LEVELS, so changing it switches the pickup and drop pickers.
 */
export const TRANSPORT_MODE_ROW = pickerRow(
  'transport_mode',
  'users.transport_mode',
  'users.select_transport_mode',
  MODES,
)

/**
 * Rows for one past employer. All five share the field name 'employers' and differ by the path
 * inside the list: for at = 1 the first path is '1.name'. The path ends must match the keys of
 * PastEmployerRow.
 */
export const employerRows = (at: number): UserRows => [
  field('employers', AppTextInput, { at: `${at}.name`, label: 'users.employer_name' }),
  field('employers', AppTextInput, { at: `${at}.designation`, label: 'users.designation' }),
  field('employers', DatePickerModal, { at: `${at}.startDate`, label: 'start_date' }),
  field('employers', DatePickerModal, { at: `${at}.endDate`, label: 'end_date' }),
  field('employers', AppTextInput, { at: `${at}.description`, label: 'users.job_desciption', multiline: true }),
]

/**
 * Rows for one document, addressed by index in the same way as the employer rows. The path ends
 * must match the keys of DocumentRow.
 */
export const documentRows = (at: number): UserRows => [
  field('documents', AppTextInput, { at: `${at}.docType`, label: 'users.document_type', showAsterisk }),
  field('documents', DocumentField, { at: `${at}.document`, label: 'users.document' }),
]
