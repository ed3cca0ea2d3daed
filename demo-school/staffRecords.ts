/*
 * Shows, adds and changes staff records with their documents, and answers the lists of areas, bus
 * routes and stops that go with them. A record is split: the shared fields live on the member in
 * school.staff, the rest in the staff book, and changed passwords in a book of their own. Adding
 * and updating both check the right and the e-mail address first, and then let store write all
 * three places. Documents have their own routes, which also let staff handle their own.
 */
import { dropFile, keepBase64, keepFile } from './files'
import { Upload } from './forms'
import { named, numbered, roles, type Staff } from './people'
import { byId, DENIED, done, nextId, NOT_FOUND, Refusal, remove } from './routes'
import type { Call, Flag, Routes, School } from './routes'
import { DOCUMENT_TABLES, makePasswords, makeStaffBook } from './staffBook'

const RIGHT = 'faculty_faculty'
/**
 * These fields have the same name in the request and in the record. Fields that are renamed or
 * converted are set one by one in store.
 */
const SAME_NAME = [
  'whatsapp_no_same_as_phone_no alternate_number whatsup_number father_name mother_name no_children qualification',
  'spouse_name faculty_goverment_number current_address current_address_same_permanent permanent_address',
  'employee_number designation user_type blood_group marital_status faculty_type area_id joining_date',
  'transport_type pickup_route drop_route',
].flatMap((names) => names.split(' '))
const BUS_ROUTES = numbered(['River Road', 'Market Square', 'Railway Colony'])

export function staffRecords(school: School): Routes {
  const book = school.book(makeStaffBook)
  const passwords = school.book(makePasswords)
  // Areas are made for each school, because requests add to them. The bus routes are never changed
  // here, so all schools share one list.
  const areas = numbered(['Old Town', 'University Quarter'])

  // Staff may act on their own record without the right. The kind is tested first because a
  // student can have the same id, and the id from a path is text, hence the Number.
  const mayChange = (call: Call, userId: unknown, flag: Flag) =>
    call.person?.kind === 'staff' && (call.person.id === Number(userId) || school.may(call, RIGHT, flag))

  function refuseTaken({ body }: Call, member?: Staff) {
    // The member being changed is left out, so saving a record with its address unchanged is no
    // clash. For a new user no member is given, and all staff count.
    const isTaken = school.staff.some((other) => other !== member && other.email === body.email.toLowerCase())
    const errors = { email: ['The email has already been taken.'] }
    return isTaken ? new Refusal(422, { message: 'The given data was invalid.', errors }) : undefined
  }

  function store(member: Staff, { body }: Call) {
    const email = body.email.toLowerCase()
    // The password is keyed by e-mail address, so it has to move when the address changes. It is
    // read under the old address, which must happen before the member is overwritten below.
    // Without a new or a changed password nothing is stored, and the common one stays valid.
    const password = body.password || passwords.get(member.email)
    passwords.delete(member.email)
    if (password) passwords.set(email, password)

    // Taken before the details are replaced, because the old signature_url is needed when the
    // signature stays the same.
    const before = book.detailsOf(member)
    // There are three cases: an upload is stored and gets a new address, a file name sent back as
    // text keeps the old address, and an empty value leaves no address.
    const isNewSignature = body.signature instanceof Upload
    const role = byId(roles, body.role)
    // The member is changed in place, so everything that holds this object sees the new values. An
    // unknown role adds nothing, and the former role stays.
    Object.assign(member, named(body.first_name, member.middle, body.last_name), {
      full_name: [body.first_name, member.middle, body.last_name].filter(Boolean).join(' '),
      ...{ email, gender: body.gender, phone: body.phone_number, birth_date: body.birth_date },
      ...(role && { role_id: role.id, role: role.name }),
    })
    // This replaces the whole record, so a field that the request leaves out doesn't keep its old
    // value. Form values are text: 'true' becomes 1 and anything else 0, while is_active has to be
    // a numeral such as '0'.
    book.details.set(member.id, {
      ...Object.fromEntries(SAME_NAME.map((name) => [name, body[name]])),
      status: Number(body.is_active),
      is_super_admin: Number(body.is_super_admin === 'true'),
      transport_facility: Number(body.transport_facility === 'true'),
      expire_date: body.leaving_date,
      pickup_point: body.transport_pick_up_point,
      drop_point: body.transport_drop_point,
      signature: isNewSignature ? body.signature.name : body.signature,
      signature_url: isNewSignature ? keepFile(school, body.signature) : body.signature && before.signature_url,
      past_employers: body.quantities ?? [],
      user_roles: JSON.parse(body.user_roles),
    })
    // The documents are added to those already there; saving a record removes none. Each id is
    // taken after the previous row was pushed, so two uploads in one request don't get the same
    // one.
    for (const { document_name, document } of body.documents ?? [])
      book.documents.push({
        id: nextId(book.documents),
        user_id: member.id,
        table_name: 'employee_documents',
        document_name,
        document: document.name,
        document_url: keepFile(school, document)!,
      })
  }

  function deleteDocument(call: Call, id: unknown, table?: string) {
    const row = byId(book.documents, id)
    // Both tables share one list, so a row found by id but belonging to the other table counts as
    // not found. The route without a table name skips this test.
    if (!row || (table && row.table_name !== table)) return NOT_FOUND
    // The right depends on the row's owner, so it can be checked only once the row is found.
    if (!mayChange(call, row.user_id, 'delete')) return DENIED
    dropFile(school, row.document_url)
    remove(book.documents, row)
    return done('Document deleted')
  }

  return {
    'POST v1/api/user/:id': (call) => {
      const member = byId(school.staff, call.params.id)
      // Without the right the answer is DENIED even for an id that doesn't exist; only those who
      // may look get NOT_FOUND.
      if (!mayChange(call, call.params.id, 'access')) return DENIED
      return member
        ? done('', { ...book.recordOf(member), employee_documents: book.documentsOf(member.id) })
        : NOT_FOUND
    },
    'POST v1/api/add-user': (call) => {
      // The right comes first, so a caller without it gets DENIED whether or not the address is
      // taken.
      const refusal = school.may(call, RIGHT, 'create') ? refuseTaken(call) : DENIED
      if (refusal) return refusal
      const own = { id: nextId(school.staff), branch_ids: [school.branchOf(call)], child_ids: [] as number[] }
      // The form has no middle name, but store reads it from the member, so it must be set here.
      const member = { ...own, middle: '', image: null } as Staff
      store(member, call)
      // The member joins the list only after store has succeeded. If user_roles isn't valid JSON,
      // store throws and the list stays as it was.
      school.staff.push(member)
      return done('User added')
    },
    'POST v1/api/update-user/:id': (call) => {
      const member = byId(school.staff, call.params.id)
      if (!member) return NOT_FOUND
      // Here the right is needed even for one's own record, unlike in the document routes.
      const refusal = school.may(call, RIGHT, 'update') ? refuseTaken(call, member) : DENIED
      if (refusal) return refusal
      store(member, call)
      return done('User updated')
    },

    'POST v1/api/view-user-document': (call) =>
      mayChange(call, call.body.faculty_id, 'access') ? done('', book.documentsOf(call.body.faculty_id)) : DENIED,
    'POST v1/api/faculty-details/document/upload': (call) => {
      const { faculty_id, fileName, imagebase64 } = call.body
      if (!mayChange(call, faculty_id, 'create')) return DENIED
      // The request names no type, so the content's first bytes tell it.
      const document = `document.${{ JVB: 'pdf', iVB: 'png' }[imagebase64.slice(0, 3) as string] ?? 'jpg'}`
      // The id becomes a number because documentsOf compares it with one. The table name differs
      // from that of documents saved with the record, and a deletion has to name the right one.
      book.documents.push({
        id: nextId(book.documents),
        user_id: Number(faculty_id),
        table_name: 'faculty_documents',
        document_name: fileName,
        document,
        document_url: keepBase64(school, document, imagebase64),
      })
      return done('Document uploaded')
    },
    'POST v1/api/delete-user-document': (call) =>
      DOCUMENT_TABLES.includes(call.body.table_name)
        ? deleteDocument(call, call.body.id, call.body.table_name)
        : new Refusal(422, { message: 'The table name is invalid.' }),
    'DELETE v1/api/user-document/:id': (call) => deleteDocument(call, call.params.id),

    'POST v1/api/area/list': () => done('', { transportAreaList: [...areas] }),
    'POST v1/api/area/store': ({ body }) => {
      areas.push({ id: nextId(areas), name: body.name })
      return done('Area added')
    },
    'POST v1/api/route-list': () => done('', BUS_ROUTES),
    'POST v1/api/stop-list-by-route-id': ({ body }) => {
      const route = byId(BUS_ROUTES, body.route_id)
      // An unknown route has no stops, so the code below never reads a missing route.
      const stops = route ? ['north end', 'middle', 'south end'] : []
      // A stop's id is ten times the route's id plus its place: the middle stop of route 2 is 22.
      // The sample record in the staff book relies on this with its pickup point 11 and drop point
      // 22.
      return done(
        '',
        stops.map((stop, i) => ({ item_id: route!.id * 10 + i + 1, item_text: `${route!.name}, ${stop}` })),
      )
    },
  }
}
