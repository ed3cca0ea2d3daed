/*
 * Checks the way from a stored staff record to form values and back to the request body, with no
 * edits in between. One test sends a full record and compares the whole body, and a table covers
 * single fields whose stored form varies or is empty.
 */
import type { EmployeeRecord } from '@/api/endpoints/staff'
import { toBody, toValues } from './userValues'

/**
 * toBody returns name and value pairs, so they are turned into an object here to compare by name.
 * The scope is fixed at branch 1 and year 3.
 */
const sent = (record: EmployeeRecord) =>
  Object.fromEntries(toBody(toValues(record), { branch_id: 1, academic_year_id: 3 }))

test('a full record goes back as it came', () => {
  // These fields have the same name in the record and in the body. The zeros matter: a fallback
  // written with || would turn no_children: 0 into ''.
  const sameName = {
    ...{ first_name: 'Ira', last_name: 'Vyas', gender: 'f', email: 'ira@school.in', phone_number: '9000000001' },
    whatsapp_no_same_as_phone_no: 0,
    whatsup_number: '9000000002',
    alternate_number: '9000000003',
    ...{ father_name: 'Jay', mother_name: 'Avni', spouse_name: 'Neel', no_children: 0, marital_status: 'married' },
    ...{ qualification: 'M.Sc', faculty_goverment_number: 'G7', faculty_type: 2, blood_group: 'O-', area_id: 4 },
    ...{ current_address: 'Here', current_address_same_permanent: 0, permanent_address: 'There', user_type: 0 },
    ...{ employee_number: 'E9', designation: 'Head', birth_date: '1980-03-05', joining_date: '2010-06-01' },
    ...{ transport_type: 'one way drop', pickup_route: 1, drop_route: '2', signature: 'sign.png' },
  }
  // Ids are strings in some lists and numbers in others, which shows that the way through picker
  // options keeps their type.
  const scope = {
    academic_year: [{ id: '3', year: '2025-2026' }],
    section: [{ id: 1, name: 'Primary' }],
    class: [{ id: 2, name: 'Class 2' }],
    batch: [{ id: '4', name: '2-B' }],
  }
  const past_employers = [
    { employer_name: 'A', designation: 'B', start_date: '2005-06-01', end_date: '2009-04-30', description: 'C' },
  ]
  // These fields come back under another name, or in another type: status 0 returns as is_active
  // 0, and transport_facility 1 as true.
  const renamed = { status: 0, expire_date: '2030-05-31', pickup_point: 11, drop_point: 22, transport_facility: 1 }

  // user_roles is compared as text, so the key order of the assignment counts too: branch, role,
  // user_type, then the scope lists.
  expect(
    sent({ ...sameName, ...renamed, past_employers, roles: [{ id: 2, name: 'Teacher' }], user_roles: [scope] }),
  ).toEqual({
    ...sameName,
    ...{ is_active: 0, leaving_date: '2030-05-31', transport_pick_up_point: 11, transport_drop_point: 22 },
    ...{ branch_id: 1, academic_year_id: 3, role: 2, user_batch: '[]', password: '' },
    ...{ is_super_admin: false, transport_facility: true, quantities: past_employers, documents: [] },
    user_roles: JSON.stringify([{ branch: 1, role: 2, user_type: 0, ...scope }]),
  })
})

test.each<[EmployeeRecord, object]>([
  [{ is_super_admin: '0' }, { is_super_admin: false }],
  [{ is_super_admin: 'false' }, { is_super_admin: false }],
  [{ is_super_admin: true }, { is_super_admin: true }],
  [{ whatsapp_no_same_as_phone_no: '0', phone_number: '1', whatsup_number: '2' }, { whatsup_number: '2' }],
  [{ whatsapp_no_same_as_phone_no: '1', phone_number: '1', whatsup_number: '2' }, { whatsup_number: '1' }],
  [{ current_address_same_permanent: 1, current_address: 'Here' }, { permanent_address: 'Here' }],
  [
    { birth_date: '0000-00-00', father_name: null },
    { birth_date: '', father_name: '', signature: '', is_active: 1 },
  ],
  [{ user_type: '1' }, { user_roles: expect.stringContaining('"user_type":1,"academic_year":[]') }],
])('%j is saved with %j', (record, fields) => {
  // toMatchObject looks at just the listed fields, so each table row can leave the rest of the
  // body out.
  expect(sent(record)).toMatchObject(fields)
})
