/*
 * Lays out the inquiry form as titled sections of rows. Rows for the fixed fields pass through one
 * filter that applies the school's rules, while custom fields get a section of their own, built
 * from their definitions. Some rows also write into other fields through the form object, so that
 * linked values stay in step. The pickers whose options come from the server are passed in
 * ready-made.
 */
import type { UseFormReturn } from 'react-hook-form'
import type { CustomFieldDefinition } from '@/api/endpoints/students'
import type { DateValue } from '@/base/dates'
import { num } from '@/base/format'
import { GENDER, INQUIRY_FOR, INQUIRY_STATUS, SAME_ADDRESS, TRANSPORT_REQUIRED, WHATSAPP_NUMBER } from '@/base/tables'
import { say, type Words } from '@/base/texts/words'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { customFieldRows } from '@/ui/forms/customFieldRows'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field, type FormRow } from '@/ui/forms/field'
import { PreviousSchoolField, type usePreviousSchools } from '@/ui/forms/PreviousSchoolField'
import { textRow } from '@/ui/forms/shortRows'
import { Picker } from '@/ui/pickers/Picker'
import { ageOf, asExtras, isMarked, isShown, type FieldName, type FieldRules, type Values } from './inquiryValues'

/**
 * The inquiry_for option with this value is dropped when the school lacks the transport module.
 */
const TRANSPORT = 2
const PHONE = { type: 'number' } as const
const EMAIL = { type: 'email' } as const
/**
 * Lower-casing touches just the labels; the values stay as the table has them, since those are
 * what the form stores.
 */
const GENDERS = GENDER.map(({ value, label }) => ({ value, label: label.toLowerCase() }))

type Sources = {
  /**
   * Needed for writing linked fields when a row's value changes; the rows themselves are plain
   * descriptions.
   */
  form: UseFormReturn<Values>
  rules: FieldRules
  definitions: CustomFieldDefinition[]
  schools: ReturnType<typeof usePreviousSchools>
  /** The options of these pickers come from the school: the year, the class and the staff member. */
  seat: FormRow<FieldName>[]
  staff: FormRow<FieldName>[]
  hasTransport: boolean
}

/**
 * The result is computed from its arguments, so new rules or definitions take effect on the next
 * call. Its last entry is false when there are no custom fields, and the consumer has to skip it.
 */
export function sectionsOf({ form, rules, definitions, schools, seat, staff, hasTransport }: Sources) {
  // Rows that the rules hide are removed, and the rest get their asterisk. The row's own props are
  // spread first, so showAsterisk from the rules wins. A section whose rows are all hidden is
  // still returned, with an empty list.
  const section = (title: Words, rows: FormRow<FieldName>[]) => ({
    title,
    rows: rows
      .filter(({ name }) => isShown(rules, name))
      .map((row) => ({
        ...row,
        props: { ...row.props, showAsterisk: isMarked(rules, row.name) },
      })),
  })
  // Middle name and father's name use this in both directions: typing 'Dev' in one sets the other
  // to 'Dev' and replaces what it held. The other field is written even if its row is hidden, and
  // toBody still sends it.
  const alsoSets = (name: string) => ({ onPick: (typed: string) => form.setValue(name, typed) })
  // The permanent address is asked for while address_type is 0. At 1 toBody copies the current
  // address and city into the permanent ones, so typing them would have no effect.
  const ifDifferent = { when: ({ address_type }: Values) => !num(address_type) }

  // The order here is the order of the returned sections. Seat and staff rows go through the same
  // filter as the others, so a school can hide the staff picker, while year and class are marked
  // as always shown.
  return [
    section('academic_details', [
      ...seat,
      textRow('previous_class', 'prev_class', 'enter_prev_class'),
      field('present_school', PreviousSchoolField, { label: 'present_school', schools }),
    ]),
    section('personal_details', [
      textRow('first_name', 'stud.first_name', 'stud.enter_first_name'),
      textRow('middle_name', 'stud.middle_name', 'stud.enter_middle_name', alsoSets('parent_name')),
      textRow('last_name', 'stud.last_name', 'stud.enter_last_name'),
      textRow('secondary_first_name', 'stud.first_name_sec', 'stud.enter_first_name'),
      textRow('secondary_middle_name', 'stud.middle_name_sec', 'stud.enter_middle_name'),
      textRow('secondary_last_name', 'stud.last_name_sec', 'stud.enter_last_name'),
      field('gender', ChoiceButtons, { label: 'gender', items: GENDERS }),
      field('date_of_birth', DatePickerModal, {
        label: 'stud.select_dob',
        // The age field can't be edited and gets its value here. Without this step it would keep
        // the age of the previous birth date; toValues does the same calculation for a stored row.
        onPick: (day: DateValue) => form.setValue('age', ageOf(day)),
      }),
      textRow('age', 'stud.age', 'stud.age', { editable: false }),
      textRow('parent_name', 'stud.father_name', 'stud.enter_father_name', alsoSets('middle_name')),
      textRow('mother_name', 'stud.mother_name', 'stud.enter_mother_name'),
      textRow('parent_mobile', 'stud.fathers_phone', 'stud.enter_fathers_phone', PHONE),
      textRow('mother_number', 'stud.mothers_phone', 'stud.enter_mothers_phone', PHONE),
      field('watsapp_number', Picker, { label: 'stud.whatsapp_no', items: WHATSAPP_NUMBER }),
      textRow('parent_email', 'stud.parent_email', 'enter_email', EMAIL),
      textRow('student_mobile', 'stud.studs_phone', 'stud.enter_stud_phone', PHONE),
      textRow('student_email', 'stud.stud_email', 'stud.enter_stud_email', EMAIL),
      textRow('adhaar_number', 'aadharcard_no', 'aadharcard_no', PHONE),
    ]),
    section('address_details', [
      textRow('address', 'stud.curr_address', 'stud.enter_your_address', { multiline: true }),
      textRow('current_city', 'stud.curr_city', 'stud.enter_your_city'),
      field('address_type', ChoiceButtons, { label: 'stud.both_address_same', items: SAME_ADDRESS }),
      textRow('permanent_address', 'stud.permanent_address', 'stud.enter_per_address', {
        multiline: true,
        ...ifDifferent,
      }),
      textRow('permanent_city', 'stud.permanent_city', 'stud.enter_per_city', ifDifferent),
    ]),
    section({ text: say('teacher_menu.inquiry_details').toUpperCase() }, [
      field('transportation_requirment', Picker, {
        label: 'transport_req',
        placeholder: 'select_transport',
        items: TRANSPORT_REQUIRED,
      }),
      field('inquiry_for', Picker, {
        label: 'inquiry_for',
        items: INQUIRY_FOR.filter(({ value }) => hasTransport || value !== TRANSPORT),
      }),
      field('status', Picker, { label: 'status', placeholder: 'fee.select_status', items: INQUIRY_STATUS }),
      ...staff,
      textRow('remark', 'remarks', 'remark.enter_remark'),
      textRow('inquiry_discription', 'inquiry_detail', 'enter_inquiry_detail'),
    ]),
    definitions.length > 0 && { title: 'custom_fields' as const, rows: customFieldRows(asExtras(definitions)) },
  ]
}
