import dayjs from 'dayjs'
import type { InquiryRecord } from '@/api/endpoints/inquiry'
import type { CustomFieldDefinition } from '@/api/endpoints/students'
import type { FormPairs } from '@/api/form'
import { calculateAge, wire, type DateValue } from '@/base/dates'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { isEmpty } from '@/ui/forms/rules'
import { asDataText, type PickedPhoto } from '@/ui/pickers/photos'

export type Values = Record<string, unknown>

type Part = {
  /** The form holds the value under this name instead of the part's own. */
  field?: string
  /** When an inquiry is admitted, the value starts from this field of the inquiry. */
  inquiry?: keyof InquiryRecord
  /** This is the value when the record or inquiry has none. */
  initial?: Id
  /** A stored 0 is a choice here, whereas elsewhere it stands for nothing. */
  keepsZero?: true
}

/**
 * The form's fields are these and the photos below. The parts stand in the order in which the server gets them, and a
 * row for any other name is a type error, because its value would be sent nowhere.
 */
const STUDENT_PARTS = {
  branch_id: {},
  academic_year: { field: 'academicYear', inquiry: 'academic_year_id' },
  class_id: { field: 'class', inquiry: 'class_id' },
  batch_id: { field: 'batch' },
  image: {},
  first_name: { field: 'firstName', inquiry: 'first_name' },
  middle_name: { field: 'middleName', inquiry: 'middle_name' },
  last_name: { field: 'lastName', inquiry: 'last_name' },
  phone_number: { field: 'phoneNumber', inquiry: 'student_mobile' },
  gender: { inquiry: 'gender', initial: 'm' },
  studentWhatsappNo: { field: 'studentWhatsapp' },
  date_of_birth: { inquiry: 'date_of_birth' },
  age: {},
  studentId: {},
  uidNo: {},
  rollno: {},
  email: { inquiry: 'student_email' },
  father_name: { inquiry: 'parent_name' },
  mother_name: { inquiry: 'mother_name' },
  parentEmail: { inquiry: 'parent_email' },
  address: { inquiry: 'address' },
  currentCity: { inquiry: 'current_city' },
  sameAddress: { inquiry: 'address_type', initial: 0 },
  permanentAddress: { inquiry: 'permanent_address' },
  permanentCity: { inquiry: 'permanent_city' },
  father_number: { field: 'fatherNumber', inquiry: 'parent_mobile' },
  mother_number: { field: 'motherNumber', inquiry: 'mother_number' },
  parentWhatsappNo: { inquiry: 'watsapp_number' },
  create_at: {},
  rightToEducation: { initial: '0' },
  old_new: { field: 'oldNew', initial: '1', keepsZero: true },
  secondary_first_name: { inquiry: 'secondary_first_name' },
  secondary_middle_name: { inquiry: 'secondary_middle_name' },
  secondary_last_name: { inquiry: 'secondary_last_name' },
  student_display_name: {},
  bloodGroup: {},
  birthPlace: {},
  birth_taluka: {},
  birth_district: {},
  religion: {},
  nationality: {},
  categories: {},
  cast: {},
  sub_cast: {},
  adhaar_number: {},
  pen_no: { field: 'pen_number' },
  weight: {},
  height: {},
  height_type: { initial: 1 },
  ews: { initial: 0 },
  transport_facility: { initial: 0 },
  father_occupation: {},
  father_education: {},
  mother_occupation: {},
  mother_education: {},
  send_sms_number: {},
  mother_email: {},
  student_fees_date: {},
  admission_date: {},
  previous_school_city_village: {},
  type_of_old_school: {},
  percentage: {},
  reference: {},
  status: { initial: '1', keepsZero: true },
  siblingInfo: {},
  remark: { inquiry: 'remark' },
  school: { inquiry: 'present_school' },
  previous_school_category: {},
  type_of_school: {},
  admission_year: {},
} as const satisfies Record<string, Part>

const PARTS: [name: string, part: Part][] = Object.entries(STUDENT_PARTS)

/** Each of the form's photo fields maps to the request part that carries it. */
const PHOTO_PARTS = { studentPhoto: 'image', fatherPhoto: 'fatherImage', motherPhoto: 'motherImage' }

type FieldOf<Parts> = { [Name in keyof Parts]: Parts[Name] extends { field: infer Field } ? Field : Name }[keyof Parts]
export type FieldName = FieldOf<typeof STUDENT_PARTS> | keyof typeof PHOTO_PARTS

/** Renames the school's custom fields for the form, so that none overwrites a fixed field. */
export const asExtras = (fields?: CustomFieldDefinition[] | null) =>
  (fields ?? []).map((one) => ({ ...one, field_name: `extra_${one.field_name}`, required: isSet(one.required) }))

type Sources = {
  academicYearId?: Id
  extras: CustomFieldDefinition[]
  stored?: { student_data?: Values; batch?: { batch_id?: Id } | null }
  inquiry?: Values
}

/** Reads each part's value from the record or the inquiry. */
function candidates({ stored, inquiry }: Sources): Values {
  if (inquiry) {
    const given = PARTS.map(([name, part]) => [name, part.inquiry && inquiry[part.inquiry]])
    // An inquiry stores "0" for no class, for no school, and for an address that differs.
    const [class_id, school] = [inquiry.class_id, inquiry.present_school].map((value) => (isSet(value) ? value : ''))
    return { ...Object.fromEntries(given), class_id, school, sameAddress: Number(isSet(inquiry.address_type)) }
  }
  const record = stored?.student_data ?? {}
  const studentId = record.studentId || record.gr_number
  return { ...record, academic_year: record.academic_year_id, batch_id: stored?.batch?.batch_id, studentId }
}

export function firstValues(sources: Sources): Values {
  const given = candidates(sources)
  given.parentWhatsappNo = Number(given.parentWhatsappNo)
  const now = dayjs()
  const defaults: Values = {
    academic_year: sources.academicYearId,
    create_at: wire(now),
    admission_date: wire(now),
    admission_year: now.year(),
  }

  function getFormValue(name: string, { initial, keepsZero }: Part) {
    const value = typeof given[name] === 'boolean' ? Number(given[name]) : given[name]
    return (keepsZero ? !isEmpty(value) : value) ? value : (defaults[name] ?? initial ?? '')
  }

  const custom = (sources.stored?.student_data?.custom_field_data ?? {}) as Values
  return Object.fromEntries([
    ...PARTS.map(([name, part]) => [part.field ?? name, getFormValue(name, part)]),
    ...sources.extras.map(({ field_name }) => [field_name, custom[field_name] ?? '']),
  ])
}

type Beside = { branch_id?: Id; extras: CustomFieldDefinition[]; sendMessage?: Id; inquiry_id?: Id }

/**
 * The body is a list of pairs, because the server expects every fixed part, and a photo as a second part named "image".
 */
export function toBody(values: Values, { branch_id, extras, sendMessage, inquiry_id }: Beside): FormPairs {
  const day = (name: string) => wire(values[name] as DateValue)
  const worked: Values = {
    branch_id,
    image: '',
    date_of_birth: day('date_of_birth'),
    age: calculateAge(day('date_of_birth')) ?? '',
    create_at: day('create_at'),
    admission_date: day('admission_date'),
    student_fees_date: day('student_fees_date') || values.student_fees_date || wire(new Date()),
    ...(isSet(values.sameAddress) && { permanentAddress: values.address, permanentCity: values.currentCity }),
  }
  const photos = Object.entries(PHOTO_PARTS).filter(([name]) => values[name])
  const pairs: FormPairs = [
    ...extras.map(({ field_name }) => [`custom_field_data[${field_name}]`, values[field_name] ?? ''] as const),
    ...PARTS.map(([name, { field = name }]) => [name, worked[name] ?? values[field] ?? ''] as const),
    ...photos.map(([name, part]) => [part, asDataText(values[name] as PickedPhoto)] as const),
    ['sendMessage', sendMessage],
    ['inquiry_id', inquiry_id],
  ]
  return pairs.filter(([, value]) => value !== undefined && value !== null)
}
