/*
 * Lays out the student form as titled folding sections, each with its list of field rows.
 * `sectionsOf` joins the rows written here with what the caller passes in: the seat pickers, the
 * admission options, the custom fields, and the flags for the contact rows and the status buttons.
 * The values stay in the form instance, which is needed here only to copy one name into another
 * and to draw the height unit. Row names are checked against `FieldName`, which ties them to the
 * parts that `toBody` sends.
 */
import type { ComponentProps } from 'react'
import type { UseFormReturn } from 'react-hook-form'
import type { AdmissionOptions, CustomFieldDefinition } from '@/api/endpoints/students'
import type { Named } from '@/api/replies'
import { isSet } from '@/base/format'
import type { Maybe } from '@/base/present'
import {
  BLOOD_GROUP,
  EWS,
  GENDER_TYPES,
  HEIGHT,
  OLD_NEW,
  RIGHT_TO_EDUCATION,
  SAME_ADDRESS,
  STUDENT_CATEGORIES,
  STUDENT_STATUS,
  WHATSAPP_NO_TYPE,
} from '@/base/tables'
import type { Words } from '@/base/texts/words'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { customFieldRows } from '@/ui/forms/customFieldRows'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field, type FormRow } from '@/ui/forms/field'
import type { FoldingForm } from '@/ui/forms/FoldingForm'
import { FormRows } from '@/ui/forms/form'
import { PreviousSchoolField, type usePreviousSchools } from '@/ui/forms/PreviousSchoolField'
import { pickerRow, textRow } from '@/ui/forms/shortRows'
import type { PickerOption } from '@/ui/pickers/options'
import { Picker } from '@/ui/pickers/Picker'
import { BirthDate, Measure, PhotoField } from './controls'
import type { FieldName, Values } from './studentRecord'

/**
 * The buttons are enabled unless the caller says otherwise, which only the status row does.
 */
const buttons = (name: FieldName, label: Words, items: PickerOption[], isDisabled = false) =>
  field(name, ChoiceButtons, { label, items, isDisabled })
/**
 * Turns server rows into picker options, so `{ id: 3, name: 'Public' }` becomes `{ value: 3,
 * label: 'Public' }`. A missing list gives an empty picker instead of an error, which matters
 * because `StudentForm` may pass empty options.
 */
const named = (rows?: Named[]) => (rows ?? []).map(({ id, name }) => ({ value: id, label: name }))

/**
 * These small objects are the extra props of the text rows below. Without `as const`, `type` would
 * widen to `string`.
 */
const phone = { type: 'phone' } as const
const email = { type: 'email' } as const
const number = { type: 'number' } as const
const lines = { multiline: true }
/**
 * This sets only the asterisk. Whether an empty value is refused is up to `studentFormSchema`, so
 * a change to one usually calls for a change to the other.
 */
const required = { showAsterisk: true }
/**
 * The permanent address rows depend on this. While `sameAddress` is set, `toBody` sends the
 * current address and city in their place, so text left in the two permanent fields is passed
 * over.
 */
const when = ({ sameAddress }: Values) => !isSet(sameAddress)
/**
 * A group serves as its own value and label, so the text on screen is also what gets sent.
 */
const BLOOD_GROUPS = BLOOD_GROUP.map((group) => ({ value: group, label: group }))
// A blank label keeps a unit's box level with the number beside it.
const BLANK = ' '

type Given = {
  form: UseFormReturn<Values>
  /** These are the pickers of year, class and batch. */
  seat: FormRow<FieldName>[]
  /**
   * Only the admission years, the previous school categories and the school types are read from
   * here. The custom fields come separately, as `extras`.
   */
  options: AdmissionOptions
  /**
   * The names already have the prefix from `asExtras`: a custom `religion` arrives as
   * `extra_religion` and gets its own row beside the fixed one.
   */
  extras: CustomFieldDefinition[]
  schools: ReturnType<typeof usePreviousSchools>
  /**
   * This governs the student's own phone and WhatsApp rows; the parents' numbers are shown
   * regardless.
   */
  showsContact: boolean
  hasLeft: boolean
}

/**
 * The return type is taken from the `sections` prop of `FoldingForm`, so a change to that prop
 * shows up here as a type error.
 */
export function sectionsOf(given: Given): ComponentProps<typeof FoldingForm<Values>>['sections'] {
  const { form, seat, options, extras, schools, showsContact, hasLeft } = given
  // Passes a row's new value on to another field. The middle name and the father's name point at
  // each other, so `Ravi` entered in either one is written to both and replaces what the other
  // held.
  const alsoInto = (name: FieldName) => ({ onPick: (value: string) => form.setValue(name, value) })
  // The value is made a number, so `'2024'` becomes 2024, the same type as the current year that
  // `firstValues` fills in by default. The label has to be text.
  const years = (options.admission_year ?? []).map(({ year }) => ({ value: Number(year), label: String(year) }))
  // This row stands apart because it is drawn inside the height row, through a `FormRows` of its
  // own on the same form. The unit is therefore a field in its own right, starting at 1, and is
  // sent as its own part. The annotation checks its name against `FieldName`.
  const heightUnit: FormRow<FieldName> = field('height_type', Picker, { label: { text: BLANK }, items: HEIGHT })

  // `Maybe` leaves room for the `false` that `showsContact && ...` yields when the contact rows
  // are withheld. A name that is not in `FieldName` fails to compile, which prevents a row whose
  // value would never be sent.
  const fixed: { title: Words; rows: Maybe<FormRow<FieldName>>[] }[] = [
    {
      title: 'academic_details',
      rows: [
        ...seat,
        textRow('studentId', 'stud_id_gr', 'enter_studid_gr'),
        textRow('uidNo', 'uid_no', 'enter_uid_no'),
        textRow('rollno', 'roll_no', 'enter_roll_no'),
      ],
    },
    {
      title: 'personal_details',
      rows: [
        textRow('firstName', 'stud.first_name', 'stud.enter_first_name', required),
        textRow('middleName', 'stud.middle_name', 'stud.enter_middle_name', alsoInto('father_name')),
        textRow('lastName', 'stud.last_name', 'stud.enter_last_name', required),
        textRow('secondary_first_name', 'stud.first_name_sec', 'stud.enter_first_name'),
        textRow('secondary_middle_name', 'stud.middle_name_sec', 'stud.enter_middle_name'),
        textRow('secondary_last_name', 'stud.last_name_sec', 'stud.enter_last_name'),
        textRow('student_display_name', 'stud.stud_display_name', 'stud.stud_display_name'),
        buttons('gender', 'gender', GENDER_TYPES),
        showsContact && textRow('phoneNumber', 'stud.studs_phone', 'stud.enter_stud_phone', phone),
        showsContact && textRow('studentWhatsapp', 'stud.studs_whatsapp', 'stud.enter_studs_wp', phone),
        textRow('email', 'stud.stud_email', 'stud.enter_stud_email', email),
        field('date_of_birth', BirthDate, { label: 'stud.select_dob' }),
        pickerRow('bloodGroup', 'stud.blood_group', 'stud.select_blood_group', BLOOD_GROUPS),
        textRow('birthPlace', 'stud.bith_place', 'stud.enter_birth_place'),
        textRow('birth_taluka', 'stud.birth_place_taluka', 'stud.enter_birth_place_taluka'),
        textRow('birth_district', 'stud.birth_place_dist', 'stud.enter_birth_place_dist'),
        textRow('religion', 'stud.religion', 'stud.enter_religion'),
        textRow('nationality', 'stud.nationality', 'stud.enter_nationality'),
        pickerRow('categories', 'stud.categories', 'stud.select_category', STUDENT_CATEGORIES),
        textRow('cast', 'stud.cast', 'stud.enter_cast'),
        textRow('sub_cast', 'stud.sub_cast', 'stud.enter_sub_cast'),
        textRow('adhaar_number', 'stud.adhar_number', 'stud.enter_adhar_number', number),
        textRow('pen_number', 'stud.pen_number', 'stud.enter_pen_no', number),
        field('weight', Measure, {
          label: 'stud.weight',
          placeholder: 'stud.enter_weight',
          unit: <AppTextInput label={{ text: BLANK }} aria-label="KG" value="KG" editable={false} />,
        }),
        field('height', Measure, {
          label: 'stud.height',
          placeholder: 'stud.enter_height',
          unit: <FormRows form={form} rows={[heightUnit]} />,
        }),
        buttons('ews', { text: 'EWS' }, EWS),
      ],
    },
    {
      title: 'guardian_details',
      rows: [
        textRow('father_name', 'stud.father_name', 'stud.enter_father_name', alsoInto('middleName')),
        textRow('fatherNumber', 'stud.fathers_phone', 'stud.enter_fathers_phone', { ...phone, ...required }),
        textRow('father_occupation', 'stud.fathers_occupation', 'stud.enter_fathers_occupation'),
        textRow('father_education', 'stud.fathers_education', 'stud.enter_fathers_edu'),
        textRow('mother_name', 'stud.mother_name', 'stud.enter_mother_name'),
        textRow('motherNumber', 'stud.mothers_phone', 'stud.enter_mothers_phone', phone),
        textRow('mother_occupation', 'stud.mothers_occupation', 'stud.enter_mothers_occupation'),
        textRow('mother_education', 'stud.mothers_edu', 'stud.enter_mothers_edu'),
        pickerRow('send_sms_number', 'stud.send_sms_notification', 'stud.select_for_sms', WHATSAPP_NO_TYPE),
        pickerRow('parentWhatsappNo', 'stud.whatsapp_no', 'stud.select_wp', WHATSAPP_NO_TYPE),
        textRow('parentEmail', 'stud.fathers_email', 'enter_email', email),
        textRow('mother_email', 'stud.mothers_email', 'enter_email', email),
      ],
    },
    {
      title: 'address_details',
      rows: [
        textRow('address', 'stud.curr_address', 'stud.enter_your_address', lines),
        textRow('currentCity', 'stud.curr_city', 'stud.enter_your_city'),
        buttons('sameAddress', 'stud.both_address_same', SAME_ADDRESS),
        textRow('permanentAddress', 'stud.permanent_address', 'stud.enter_per_address', { ...lines, when }),
        textRow('permanentCity', 'stud.permanent_city', 'stud.enter_per_city', { when }),
        buttons('transport_facility', 'stud.transport_facility', SAME_ADDRESS),
      ],
    },
    {
      title: 'stud.profile_picture',
      rows: [
        field('studentPhoto', PhotoField, { label: 'stud.students_profile', placeholder: 'stud.upload_stud_profile' }),
        field('fatherPhoto', PhotoField, { label: 'stud.fathers_profile', placeholder: 'stud.upload_fathers_profile' }),
        field('motherPhoto', PhotoField, { label: 'stud.mothers_profile', placeholder: 'stud.upload_mothers_profile' }),
      ],
    },
    {
      title: 'admission_details',
      rows: [
        buttons('rightToEducation', 'stud.right_education', RIGHT_TO_EDUCATION),
        buttons('oldNew', 'stud.student_old_new', OLD_NEW),
        field('student_fees_date', DatePickerModal, {
          label: 'stud.stud_fees_date',
          // The row depends on `oldNew` being set: the default `'1'` shows it, and a stored 0 or
          // `'0'` hides it. The date is sent either way, because `toBody` falls back to today when
          // it is empty.
          when: ({ oldNew }: Values) => isSet(oldNew),
        }),
        field('create_at', DatePickerModal, { label: 'stud.created_date', ...required }),
        field('admission_date', DatePickerModal, { label: 'stud.admission_date' }),
        pickerRow('admission_year', 'stud.admission_year', 'stud.select_year', years, required),
        field('school', PreviousSchoolField, { schools }),
        pickerRow(
          'previous_school_category',
          'stud.pre_school_category',
          'stud.select_category',
          named(options.previous_school_category),
        ),
        textRow('previous_school_city_village', 'stud.pre_city_or_village', 'stud.enter_city_or_village'),
        textRow('type_of_old_school', 'stud.type_of_last_school', 'stud.type_of_last_school'),
        pickerRow('type_of_school', 'stud.pre_school_type', 'select_type', named(options.type_of_school)),
        textRow('percentage', 'stud.last_year_per', 'stud.enter_your_per', number),
        buttons('status', 'status', STUDENT_STATUS, hasLeft),
        textRow('reference', 'stud.ref_or_source', 'stud.enter_ref'),
        textRow('siblingInfo', 'stud.sibiling_info', 'stud.enter_sibiling_info', lines),
        textRow('remark', 'remark.sub_remark', 'remark.enter_remark', lines),
      ],
    },
  ]
  // Without custom fields the last entry is `false`, so no empty section appears. The comparison
  // matters, since a bare `extras.length` would put the number 0 in the list.
  return [...fixed, extras.length > 0 && { title: 'custom_fields', rows: customFieldRows(extras) }]
}
