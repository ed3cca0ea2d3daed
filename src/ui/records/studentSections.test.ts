/*
 * These tests build the sections for small records, flatten them to rows and compare labels and
 * values. The expected labels are the English texts, so a changed translation fails here too.
 */
import type { StudentProfile } from '@/api/endpoints/students'
import { i18n } from '@/base/texts/i18n'
import { studentSections } from './studentSections'

/**
 * No reader is passed, so the rows are those for the family.
 */
const rowsOf = (student: StudentProfile) => studentSections(student, i18n.t, 'DD/MM/YYYY').flatMap(({ rows }) => rows)
const homes = { address: 'Here', currentCity: 'Anand', permanentAddress: 'There', permanentCity: 'Surat' }

// Only the listed labels are compared, so each case names just the rows that its fields affect. A
// phone element is matched by its `number` prop.
test.each<[StudentProfile, object]>([
  [{}, { 'Right to Education': 'No', 'Student is Old or New ?': 'Old', status: 'In-Active', EWS: 'No', Phone: null }],
  [
    { rightToEducation: '1', old_new: 1, status: '1', ews: true },
    { 'Right to Education': 'Yes', 'Student is Old or New ?': 'New', status: 'Active', EWS: 'Yes' },
  ],
  [
    { ews: '0', rollno: 0, age: 0, gender: 'x' },
    { EWS: 'No', 'Roll No.': null, Age: 0, Gender: undefined },
  ],
  [
    { ...homes, sameAddress: '1' },
    { 'Permanent Address': 'Here', 'Permanent City': 'Anand' },
  ],
  [
    { ...homes, sameAddress: 0 },
    { 'Permanent Address': 'There', 'Permanent City': 'Surat' },
  ],
  [
    { gender: 'F', studentWhatsappNo: '98250' },
    { Gender: 'Female', Phone: { props: { number: '98250' } } },
  ],
  [
    { date_of_birth: '2015-03-05', admission_date: '0000-00-00' },
    { Birthdate: '05/03/2015', 'Admission Date': '' },
  ],
])('a record with %j shows the expected rows', (student, expected) => {
  expect(Object.fromEntries(rowsOf(student))).toMatchObject(expected)
})

// A custom field with a null value still has its row. The capital after the hyphen in "Bus-No 2"
// comes from the word boundary there.
test("a parent without a number has no row for it, and the school's own fields come last", () => {
  const student = { mother_number: '98250', custom_field_data: { extra_house_name: 'Ganga', 'extra_bus-no_2': null } }
  const labels = rowsOf(student).map(([label]) => label)
  expect(labels.filter((label) => label.endsWith('Phone No.'))).toEqual(["Mother's Phone No."])
  expect(labels.slice(-3)).toEqual(['EWS', 'House Name', 'Bus-No 2'])
})
