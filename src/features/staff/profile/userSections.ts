/*
 * Turns one employee record into three titled blocks of label and value rows for a profile:
 * personal, guardian and user details. The rows are written as text keys with raw values, and one
 * helper resolves the keys and swaps a falsy value for an empty string. A field that the record
 * lacks therefore keeps its row.
 */
import type { EmployeeRecord } from '@/api/endpoints/staff'
import { showDate } from '@/base/dates'
import type { Id } from '@/base/people'
import { FACULTY_TYPE, GENDER_TYPES, rowOf } from '@/base/tables'
import { say, type Words } from '@/base/texts/words'
import type { RecordSection } from '@/ui/records/RecordSections'

/** The number 0 counts as empty here, and so shows as a dash. */
const section = (title: Words, rows: [Words, Id | null | undefined][]): RecordSection => ({
  title: say(title),
  rows: rows.map(([label, value]) => [say(label), value || '']),
})

/**
 * The gender is lowercased before the lookup, so "Male" and "male" find the same row. Role names
 * are joined, so Admin and Teacher give "Admin, Teacher". The label is read straight off what
 * `rowOf` returns, so that lookup must give a row even for an undefined gender.
 */
export const userSections = (user: EmployeeRecord, dateFormat: string) => [
  section('personal_details', [
    ['name', user.full_name],
    ['email', user.email],
    ['send_message.mobile_number', user.phone_number],
    ['users.alternate_mobile_number', user.alternate_number],
    ['stud.whatsapp_no', user.whatsup_number],
    ['gender', rowOf(GENDER_TYPES, user.gender?.toLowerCase()).label],
    [{ text: 'DOB' }, showDate(user.birth_date, dateFormat)],
    ['stud.blood_group', user.blood_group],
    ['address', user.address],
  ]),
  section('guardian_details', [
    ['stud.father_name', user.father_name],
    ['stud.mother_name', user.mother_name],
    ['users.marital_status', user.marital_status],
    ['users.spouse_name', user.spouse_name],
    ['users.no_of_children', user.no_children],
  ]),
  section('users.user_details', [
    ['role', user.roles?.map(({ name }) => name).join(', ')],
    ['users.qualification', user.qualification],
    ['users.employee_number', user.employee_number],
    ['users.designation', user.designation],
    ['joining_date', showDate(user.joining_date, dateFormat)],
    ['leaving-date', showDate(user.expire_date, dateFormat)],
    ['users.faculty_type', rowOf(FACULTY_TYPE, user.faculty_type).label],
  ]),
]
