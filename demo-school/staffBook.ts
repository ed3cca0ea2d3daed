/*
 * Keeps the staff details and documents that several areas of the school read and change. Details
 * are stored only for members whose record differs from the usual one; for the others the record
 * is worked out anew at each request. The book starts with five unusual records and one member's
 * documents. Other areas reach it through school.book, so a change made by one shows in the
 * others.
 */
import { sampleFile } from './files'
import { batches, classes, roles, sections, type Staff } from './people'
import { byId, type School } from './routes'

/** The school keeps its staff's documents in these tables. */
export const DOCUMENT_TABLES = ['employee_documents', 'faculty_documents'] as const

type StaffDocument = {
  id: number
  user_id: number
  document_name: string
  document: string
  document_url: string
  table_name: (typeof DOCUMENT_TABLES)[number]
}

/**
 * Month and day are zero, so this is no calendar date. One of the awkward records uses it for
 * three of its dates.
 */
const NO_DATE = '0000-00-00'

/** This book holds each staff user's details beyond the name, phone and role that all areas share. */
export function makeStaffBook(school: School) {
  // The key is the staff id. A member without an entry has the usual details.
  const details = new Map<number, Record<string, unknown>>()
  const documents: StaffDocument[] = []

  // The values follow the member's current phone, role and names until a record is stored in
  // details. Role 1 gives the user type 0, and any other role gives 1.
  const usual = ({ id, last, middle, phone, role_id, role }: Staff) => ({
    whatsapp_no_same_as_phone_no: 1,
    whatsup_number: phone,
    father_name: `${middle} ${last}`,
    blood_group: 'B+',
    marital_status: 'single',
    no_children: 0,
    qualification: 'B.Ed',
    faculty_type: 2,
    current_address: `${id} Station Road, Anand`,
    current_address_same_permanent: 1,
    permanent_address: `${id} Station Road, Anand`,
    transport_facility: 0,
    employee_number: `E${id}`,
    designation: role,
    status: 1,
    joining_date: '2019-06-10',
    is_super_admin: 0,
    user_type: role_id === 1 ? 0 : 1,
    user_roles: [
      { academic_year: [school.years[0]], section: [sections[0]], class: [classes[0]], batch: batches.slice(0, 2) },
    ],
    past_employers: [],
  })

  // A start in 2012 gives 2012-06-01 to 2015-04-30, so a next job from 2015 follows on without
  // overlapping.
  const employer = (employer_name: string, from: number) => ({
    employer_name,
    designation: 'Teacher',
    start_date: `${from}-06-01`,
    end_date: `${from + 3}-04-30`,
    description: 'Taught the primary classes.',
  })

  // The last five of the usual twenty-five have the awkward records; none of them is a sign-in.
  const AWKWARD = [
    { status: 0, user_type: 0 },
    { is_super_admin: 1 },
    {
      ...{ status: '1', user_type: '1', faculty_type: '3', is_super_admin: '0', transport_facility: '0' },
      whatsapp_no_same_as_phone_no: '0',
      whatsup_number: '9898055555',
      current_address_same_permanent: '0',
      ...{ birth_date: NO_DATE, joining_date: NO_DATE, expire_date: NO_DATE, permanent_address: 'Temple Lane, Nadiad' },
      user_roles: [
        { academic_year: [{ id: '3', year: school.years[0]!.year }], section: [{ id: '1', name: 'Primary' }] },
      ],
    },
    { user_roles: [] },
    {
      signature: 'signature.png',
      signature_url: sampleFile(school, 'signature.png'),
      transport_facility: 1,
      area_id: 1,
      transport_type: 'two way transport',
      ...{ pickup_route: 1, pickup_point: 11, drop_route: 2, drop_point: 22 },
      past_employers: [employer('Sunrise School', 2012), employer('Green Valley School', 2015)],
    },
  ]
  // Positions 20 to 24 of the staff take the awkward records in the same order, so moving either
  // list changes who gets which. The awkward values are spread last to win over the usual ones.
  school.staff.slice(20, 25).forEach((member, at) => details.set(member.id, { ...usual(member), ...AWKWARD[at] }))
  // Only the member at position 24 has documents. Their names cover a small extension, a capital
  // one and none at all, and the part before the dot becomes the document's name.
  for (const member of school.staff.slice(24, 25))
    for (const [at, document] of ['photo.png', 'degree.PDF', 'licence'].entries())
      documents.push({
        id: at + 1,
        user_id: member.id,
        document_name: document.split('.')[0]!,
        document,
        document_url: sampleFile(school, document, 1),
        table_name: 'employee_documents',
      })

  // Usual details are a fresh object each time, so changing the result is lost unless it is put
  // into details.
  const detailsOf = (member: Staff): Record<string, unknown> => details.get(member.id) ?? usual(member)
  // The id may come from a request as text, hence the Number. The rows are copies, so setting a
  // field on one leaves the book as it was.
  const documentsOf = (id: unknown) =>
    documents.filter(({ user_id }) => user_id === Number(id)).map((row) => ({ ...row }))

  return {
    details,
    documents,
    detailsOf,
    documentsOf,
    // A stored status can be the text '1' as well as a number, so it is converted before the
    // comparison. Only a status equal to zero makes a member inactive.
    isActive: (member: Staff) => Number(detailsOf(member).status) !== 0,
    // The details come last and win over the shared fields: a birth_date among them replaces the
    // member's own. A role id that isn't found gives an empty list of roles.
    recordOf: (member: Staff) => ({
      id: member.id,
      first_name: member.first,
      last_name: member.last,
      full_name: member.full_name,
      profile: member.image,
      gender: member.gender,
      birth_date: member.birth_date,
      email: member.email,
      phone_number: member.phone,
      roles: [byId(roles, member.role_id) ?? []].flat(),
      address: detailsOf(member).current_address,
      ...detailsOf(member),
    }),
  }
}

/** This book holds the passwords that have been changed, by user name or e-mail address. */
export const makePasswords = () => new Map<string, string>()
