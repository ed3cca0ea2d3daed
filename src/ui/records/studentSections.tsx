/*
 * A student's record becomes three lists of label and value pairs, in the order in which the
 * screen shows them. Most values pass straight through, while dates, flags, phones and addresses
 * go through small helpers first. The `reader` changes the phone rows and decides whether the two
 * ID rows appear. Whether an empty value keeps its row depends on `ifSet`: rows passed through it
 * vanish, and the others stay without a value.
 */
import type { TFunction } from 'i18next'
import { View } from 'react-native'
import type { StudentProfile } from '@/api/endpoints/students'
import { showDate } from '@/base/dates'
import { isSet, num } from '@/base/format'
import { GENDER } from '@/base/tables'
import { AppText } from '../controls/AppText'
import { PhoneLine } from './PhoneLine'
import type { RecordRow, RecordSection } from './RecordSections'

/**
 * The letter is lowercased before the search, so "F" finds "Female". An unknown letter gives
 * undefined, and the row stays empty.
 */
const genderName = (letter?: string | null) => GENDER.find(({ value }) => value === letter?.toLowerCase())?.label

/** The key "extra_bus_route" gives the label "Bus Route". */
const customLabel = (key: string) =>
  key
    .replace(/^extra_/, '')
    .replaceAll('_', ' ')
    .replace(/\b\w/g, (first) => first.toUpperCase())

/**
 * The result is a list, so that a spread adds either one row or none at all.
 */
const ifSet = (row: RecordRow) => (row[1] ? [row] : [])

const LINES = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 20 } as const

/** Shows the number to call beside the one for WhatsApp, and nothing when there is neither. */
const phoneLines = (call?: string | null, whatsapp?: string | null) =>
  call || whatsapp ? (
    <View style={LINES}>
      {call ? <PhoneLine number={call} /> : <AppText>-</AppText>}
      {!!whatsapp && <PhoneLine number={whatsapp} whatsapp />}
    </View>
  ) : null

/**
 * These are the codes of `parentWhatsappNo`, which tells whose number is on WhatsApp. With 3, both
 * parents' numbers are.
 */
const WHATSAPP_OF = { father: 1, mother: 2, both: 3 }

/** Builds the sections of a student's record. An empty record gives the rows without their values. */
export function studentSections(
  student: StudentProfile,
  t: TFunction,
  datePattern: string,
  reader: 'family' | 'staff' = 'family',
): RecordSection[] {
  // A date such as "0000-00-00" comes out as an empty string.
  const day = (value?: string | null) => showDate(value, datePattern)
  // Only a flag equal to 1 as a number counts as set, so "1" and 1 do, and a missing flag gives
  // the `unset` text.
  const either = (flag: unknown, set: string, unset: string) => t(num(flag) === 1 ? set : unset)
  // With `||`, an empty phone number also falls back to the WhatsApp number. Only the family's row
  // uses this; staff see the two numbers side by side.
  const phone = student.phone_number || student.studentWhatsappNo
  const hasOneAddress = num(student.sameAddress) === 1
  const forStaff = reader === 'staff'

  // For staff the whole row disappears without contact access or without a number. The family's
  // row stays, with null as its value.
  const phoneRows: RecordRow[] = forStaff
    ? ifSet([
        t('stud.phone'),
        isSet(student.user_has_contact_access) ? phoneLines(student.phone_number, student.studentWhatsappNo) : null,
      ])
    : [[t('stud.phone'), phone ? <PhoneLine key="phone" number={phone} /> : null]]
  const ownIds: RecordRow[] = [
    [t('stud.apaar_id'), student.apaar_id],
    [t('stud.pen_number'), student.pen_no],
  ]
  // For staff the parent's one number fills both places when the code covers that parent: with "2"
  // the mother's number gets a WhatsApp link and the father's doesn't. The family gets the bare
  // value, so `ifSet` can drop the row in both cases.
  function parentPhone(parent: 'father' | 'mother') {
    const number = student[`${parent}_number`]
    const hasWhatsapp = [WHATSAPP_OF[parent], WHATSAPP_OF.both].includes(num(student.parentWhatsappNo))
    return forStaff ? phoneLines(number, hasWhatsapp ? number : null) : number
  }

  // When `sameAddress` is 1, the permanent rows repeat the current address and city, even if the
  // record holds other permanent values.
  const personal: RecordRow[] = [
    [t('first_name'), student.first_name],
    [t('middle_name'), student.middle_name],
    [t('last_name'), student.last_name],
    [t('name'), student.full_name],
    ...phoneRows,
    [t('email'), student.email],
    [t('gender'), genderName(student.gender)],
    [t('birthdate'), day(student.date_of_birth)],
    [t('stud.age'), student.age],
    [t('stud.blood_group'), student.bloodGroup],
    [t('stud.bith_place'), student.birthPlace],
    [t('stud.birth_place_taluka'), student.birth_taluka],
    [t('stud.birth_place_dist'), student.birth_district],
    [t('stud.religion'), student.religion],
    [t('stud.nationality'), student.nationality],
    [t('category'), student.category?.category],
    [t('stud.cast'), student.cast],
    [t('stud.sub_cast'), student.sub_cast],
    [t('aadharcard_no'), student.adhaar_number],
    ...(forStaff ? [] : ownIds),
    [t('address'), student.address],
    [t('stud.curr_city'), student.currentCity],
    [t('stud.permanent_address'), hasOneAddress ? student.address : student.permanentAddress],
    [t('stud.permanent_city'), hasOneAddress ? student.currentCity : student.permanentCity],
  ]
  // Only the two phone rows depend on having a value; a missing name or occupation keeps its row.
  const guardians: RecordRow[] = [
    [t('stud.father_name'), student.father_name],
    ...ifSet([t('stud.fathers_phone'), parentPhone('father')]),
    [t('stud.fathers_occupation'), student.father_occupation],
    [t('stud.fathers_education'), student.father_education],
    [t('stud.parent_email'), student.parentEmail],
    [t('stud.mother_name'), student.mother_name],
    ...ifSet([t('stud.mothers_phone'), parentPhone('mother')]),
    [t('stud.mothers_occupation'), student.mother_occupation],
    [t('stud.mothers_edu'), student.mother_education],
    [t('stud.mothers_email'), student.mother_email],
  ]
  // A roll number of 0 counts as unset and is replaced by null. The school's custom fields are
  // spread in last, so new fixed rows belong above them.
  const academic: RecordRow[] = [
    [t('academic_year'), student.academic_year?.year],
    [t('stud.admission_year'), student.admission_year],
    [t('created_at'), day(student.create_at)],
    [t('admission_date'), day(student.admission_date)],
    [t('class'), student.batch_detail?.class?.name],
    [t('batch'), student.batch_detail?.name],
    [t('stud_id_gr'), student.studentId],
    ['UID', student.uidNo],
    ['UUID', student.unique_id],
    [t('roll_no'), isSet(student.rollno) ? student.rollno : null],
    [t('stud.stud_fees_date'), day(student.student_fees_date)],
    [t('stud.pre_school'), student.school],
    [t('stud.pre_school_category'), student.types_of_school?.name],
    [t('stud.pre_city_or_village'), student.previous_school_city_village],
    [t('stud.pre_school_type'), student.type_of_old_school],
    [t('stud.last_year_per'), student.percentage],
    [t('stud.ref_or_source'), student.reference],
    [t('stud.sibiling_info'), student.siblingInfo],
    [t('remarks'), student.remark],
    [t('stud.right_education'), either(student.rightToEducation, 'yes', 'no')],
    [t('stud.student_old_new'), either(student.old_new, 'new', 'old')],
    ['status', either(student.status, 'active', 'in_active')],
    // The server may send the flag as the string "0".
    ['EWS', t(student.ews && student.ews !== '0' ? 'yes' : 'no')],
    ...Object.entries(student.custom_field_data ?? {}).map(([key, value]): RecordRow => [customLabel(key), value]),
  ]
  // `RecordSections` picks its first open section by position, so a new order here changes which
  // one a given `first` opens.
  return [
    { title: t('personal_details'), rows: personal },
    { title: t('guardian_details'), rows: guardians },
    { title: t('academic_details'), rows: academic },
  ]
}
