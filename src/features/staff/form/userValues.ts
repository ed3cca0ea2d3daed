/*
 * Defines the values of the staff form and converts them in both directions. toValues turns a
 * stored record, or nothing for a new user, into values that controls can hold, and toBody turns
 * those values into the pairs that are sent. The names differ between record, form and body, so a
 * new field usually needs a change in the type and in both functions. Empty texts are '' and empty
 * dates are null while the form is open.
 */
import type { EmployeeRecord } from '@/api/endpoints/staff'
import type { FilePart, FormPairs } from '@/api/form'
import type { Option } from '@/api/replies'
import { readDate, wire } from '@/base/dates'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import type { Scope } from '@/session/scope'

/**
 * The texts are stored and sent as they are, and userLevels compares against them literally.
 */
export const TRANSPORT_MODES = ['two way transport', 'one way pickup', 'one way drop'] as const

type Day = Date | null
/**
 * Yes and no answers are kept as numbers to match the choice items. toBody sends sameNumber and
 * sameAddress as 0 or 1, but turns transportFacility and isSuperAdmin into booleans.
 */
type Flag = 0 | 1

export type EmployeeFile = FilePart
type EmployeeForm = FormPairs
/**
 * Dates are held as Date or null for the date picker and become text again in toBody.
 */
export type PastEmployerRow = { name: string; designation: string; startDate: Day; endDate: Day; description: string }
export type DocumentRow = { docType: string; document: EmployeeFile | null }
/** A signature is a picture that was just picked, or the stored one with its file name. */
export type Signature = EmployeeFile | { url: string; updateName: string } | null

/** These values are copied from the record unchanged. Each maps to the record's field. */
const PLAIN = {
  firstName: 'first_name',
  lastName: 'last_name',
  gender: 'gender',
  email: 'email',
  phoneNumber: 'phone_number',
  whatsappNumber: 'whatsup_number',
  alterMobileNumber: 'alternate_number',
  fatherName: 'father_name',
  motherName: 'mother_name',
  bloodGroup: 'blood_group',
  maritalStatus: 'marital_status',
  numberOfChildren: 'no_children',
  spouseName: 'spouse_name',
  qualification: 'qualification',
  facultyGovermentNo: 'faculty_goverment_number',
  facultyType: 'faculty_type',
  address: 'current_address',
  permanentAddress: 'permanent_address',
  areaId: 'area_id',
  employeeNumber: 'employee_number',
  designation: 'designation',
  userType: 'user_type',
  transport_mode: 'transport_type',
  pickup_route: 'pickup_route',
  pick_point: 'pickup_point',
  drop_route: 'drop_route',
  drop_point: 'drop_point',
} as const satisfies Record<string, keyof EmployeeRecord>

/**
 * Deriving the keys from PLAIN means that a name added there joins the form values at once. It
 * must still be added to toBody by hand, as the body is not built from PLAIN.
 */
type PlainValues = Record<keyof typeof PLAIN, Id>

export type UserFormValues = PlainValues &
  Record<'password' | 'status' | 'role', Id> &
  Record<'sameNumber' | 'sameAddress' | 'transportFacility' | 'isSuperAdmin', Flag> &
  Record<'birthDate' | 'joiningDate' | 'leavingDate', Day> &
  Record<'academicYear' | 'section' | 'class' | 'batch', Option[]> & {
    signature: Signature
    /**
     * Filled from past_employers of the record and sent under the name quantities.
     */
    employers: PastEmployerRow[]
    /**
     * Starts empty even for a stored user, so the list holds just the documents added in this
     * form.
     */
    documents: DocumentRow[]
  }

/**
 * Stored flags come as booleans, numbers or text. '0' and 0 give 0, true and '1' give 1. The text
 * 'false' needs its own test, because it would otherwise count as set and give 1.
 */
const flag = (value: unknown): Flag => (isSet(value) && value !== 'false' ? 1 : 0)
/**
 * A missing date, or one such as '0000-00-00' that cannot be read, becomes null and is later sent
 * as ''.
 */
const day = (text?: string | null) => readDate(text)?.toDate() ?? null
/**
 * Pickers work with value and label, while the record has id and name. Academic years don't go
 * through here, as their label is in year.
 */
const asOptions = (rows?: { id: Id; name: string }[]) =>
  (rows ?? []).map(({ id, name }) => ({ value: id, label: name }))
/**
 * The reverse of asOptions: { value: 1, label: 'Primary' } becomes { id: 1, name: 'Primary' }
 * again.
 */
const asRows = (options: Option[]) => options.map(({ value, label }) => ({ id: value, name: label }))

/** Without a record these are the values of a new user. A stored 0 is a value like any other. */
export function toValues(record: EmployeeRecord = {}): UserFormValues {
  // Just the first entry of user_roles is read, and toBody writes exactly one back. The entry is
  // undefined for a new user, hence the optional access below.
  const [scope] = record.user_roles ?? []
  const { signature, signature_url, status } = record
  // Missing and null fields become '', so inputs start with a defined value. Status is the
  // exception: missing, null or '' gives 1, while a stored 0 stays 0. A signature object is made
  // when either the file name or the URL is there.
  return {
    ...(Object.fromEntries(Object.entries(PLAIN).map(([name, field]) => [name, record[field] ?? ''])) as PlainValues),
    password: '',
    status: status === '' ? 1 : (status ?? 1),
    role: record.roles?.[0]?.id ?? '',
    sameNumber: flag(record.whatsapp_no_same_as_phone_no),
    sameAddress: flag(record.current_address_same_permanent),
    transportFacility: flag(record.transport_facility),
    isSuperAdmin: flag(record.is_super_admin),
    birthDate: day(record.birth_date),
    joiningDate: day(record.joining_date),
    leavingDate: day(record.expire_date),
    academicYear: (scope?.academic_year ?? []).map(({ id, year }) => ({ value: id, label: year })),
    section: asOptions(scope?.section),
    class: asOptions(scope?.class),
    batch: asOptions(scope?.batch),
    signature: signature || signature_url ? { url: signature_url ?? '', updateName: signature ?? '' } : null,
    employers: (record.past_employers ?? []).map((row) => ({
      name: row.employer_name ?? '',
      designation: row.designation ?? '',
      startDate: day(row.start_date),
      endDate: day(row.end_date),
      description: row.description ?? '',
    })),
    documents: [],
  }
}

/** The body holds the whole user, in the order that the server reads, including the values of hidden controls. */
export function toBody(values: UserFormValues, { branch_id, academic_year_id }: Scope): EmployeeForm {
  // Three cases follow for the signature: a stored one is sent as its file name, a newly picked
  // one as the file itself, and none as ''. The key updateName tells the first two apart.
  const { signature } = values
  // The role and user type are repeated in here next to the same fields of the body. The user type
  // becomes a number, so '1' is sent as 1, but '' is kept apart because Number('') is 0 and 0 is a
  // user type that a record can hold.
  const assignment = {
    branch: branch_id,
    role: values.role,
    user_type: values.userType === '' ? '' : Number(values.userType),
    academic_year: values.academicYear.map(({ value, label }) => ({ id: value, year: label })),
    section: asRows(values.section),
    class: asRows(values.class),
    batch: asRows(values.batch),
  }
  // Object.entries keeps the order in which these keys are written, so moving a line moves the
  // pair in the body. When sameNumber or sameAddress is 1, the mobile number or current address is
  // sent in place of the separate value: phone '1' and WhatsApp '2' give whatsup_number '1'.
  return Object.entries({
    academic_year_id,
    branch_id,
    first_name: values.firstName,
    last_name: values.lastName,
    gender: values.gender,
    email: values.email,
    phone_number: values.phoneNumber,
    whatsapp_no_same_as_phone_no: values.sameNumber,
    alternate_number: values.alterMobileNumber,
    whatsup_number: values.sameNumber ? values.phoneNumber : values.whatsappNumber,
    father_name: values.fatherName,
    mother_name: values.motherName,
    no_children: values.numberOfChildren,
    qualification: values.qualification,
    spouse_name: values.spouseName,
    faculty_goverment_number: values.facultyGovermentNo,
    current_address: values.address,
    current_address_same_permanent: values.sameAddress,
    permanent_address: values.sameAddress ? values.address : values.permanentAddress,
    employee_number: values.employeeNumber,
    designation: values.designation,
    is_active: values.status,
    user_type: values.userType,
    role: values.role,
    user_batch: '[]',
    password: values.password,
    blood_group: values.bloodGroup,
    marital_status: values.maritalStatus,
    faculty_type: values.facultyType,
    is_super_admin: !!values.isSuperAdmin,
    signature: signature && 'updateName' in signature ? signature.updateName : (signature ?? ''),
    transport_facility: !!values.transportFacility,
    area_id: values.areaId,
    joining_date: wire(values.joiningDate),
    leaving_date: wire(values.leavingDate),
    birth_date: wire(values.birthDate),
    transport_type: values.transport_mode,
    pickup_route: values.pickup_route,
    transport_pick_up_point: values.pick_point,
    drop_route: values.drop_route,
    transport_drop_point: values.drop_point,
    quantities: values.employers.map((row) => ({
      employer_name: row.name,
      designation: row.designation,
      start_date: wire(row.startDate),
      end_date: wire(row.endDate),
      description: row.description,
    })),
    documents: values.documents.map((row) => ({ document_name: row.docType, document: row.document })),
    user_roles: JSON.stringify([assignment]),
  })
}
