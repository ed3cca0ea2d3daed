/*
 * Keeps the visitors who call at the gate, from their arrival to the answer of the employee they
 * came for. Staff in one of two roles add, change and delete visitors through `asKeeper`, and
 * adding one notifies the employee. That employee alone can answer, which sets `is_approve`. While
 * it is 0 the details can be changed; with another value the update route refuses.
 */
import { dropFile, keepFile } from './files'
import { VISITORS } from './lookups'
import { roles } from './people'
import { byId, DENIED, done, escaped, narrow, nextId, NOT_FOUND, refused, remove } from './routes'
import type { Call, Routes, School } from './routes'

const KEEPERS = roles.filter(({ role }) => role === 'ROLE_ADMIN' || role === 'ROLE_SECURITY_GUARD').map(({ id }) => id)

function makeVisitors(school: School) {
  // The samples depend on the order of `school.staff`: the first two entries become the hosts of
  // these visitors.
  const [admin, teacher] = school.staff.map(({ id }) => id) as [number, number]
  const samples: [name: string, is_approve: number, user_id: number, hasPhoto?: false][] = [
    ["Maria D'Souza", 0, teacher],
    ['Ramesh Thakkar', 1, teacher],
    ['Salim Sheikh', 2, teacher],
    ['Geeta Nair', 0, admin, false],
    ['Vikram Bhatt', 7, admin],
  ]
  return samples.map(([name, is_approve, user_id, hasPhoto = true], i) => ({
    id: i + 1,
    branch_id: 1,
    name,
    contact_no: `987650010${i}`,
    visiting_date: school.day(-i),
    category: 1 + (i % 3),
    purpose: 1 + (i % 4),
    image: hasPhoto ? `${school.origin}/slides/portrait` : null,
    is_approve,
    user_id,
  }))
}

export function gate(school: School): Routes {
  const visitors = school.book(makeVisitors)
  const labelIn = (group: Record<number, string>, id: number) => escaped(group[id])

  const asKeeper = (answer: (call: Call) => unknown) => (call: Call) => {
    // A person without a `role_id` is denied before the roles are compared.
    const person = school.caller(call)
    return 'role_id' in person && KEEPERS.includes(person.role_id) ? answer(call) : DENIED
  }

  // Naming each field keeps a request from setting `id`, `image` or `is_approve` along with the
  // details. `user_id` has to become a number, because the answering route compares it strictly
  // with the id of the person.
  const fieldsOf = ({ body }: Call) => ({
    name: String(body.name),
    contact_no: String(body.contact_no),
    visiting_date: String(body.visiting_date),
    category: Number(body.category),
    purpose: Number(body.purpose),
    user_id: Number(body.user_id),
  })

  return {
    'GET v1/api/gate-management/list-visitors-details/:branch/:year': ({ params, person }) => {
      if (person!.kind !== 'staff') return DENIED
      // Names are stored as they were sent and escaped only in these copies, so saving a visitor
      // again doesn't escape the name twice.
      const data = narrow(visitors, { branch_id: params.branch }).map((row) => {
        const user = byId(school.staff, row.user_id)
        return {
          ...row,
          name: escaped(row.name),
          category_name: labelIn(VISITORS.category, row.category),
          purpose_name: labelIn(VISITORS.purpose, row.purpose),
          user: user ? { id: user.id, first_name: user.first, last_name: user.last } : null,
        }
      })
      return { status: true, data }
    },
    'POST v1/api/gate-management/store-visitors-details': asKeeper((call) => {
      const employee = byId(school.staff, call.body.user_id)
      if (!employee) return refused('There is no such employee')
      // `attachment` has to be a list, if only an empty one. Without a usable picture `keepFile`
      // gives undefined, which is stored as null.
      const image = keepFile(school, call.body.attachment[0]) ?? null
      visitors.unshift({
        ...fieldsOf(call),
        id: nextId(visitors),
        branch_id: school.branchOf(call),
        image,
        is_approve: 0,
      })
      school.notify(employee, 'Visitor Details', {}, 'A visitor is waiting for you at the gate')
      return done('Visitor added')
    }),
    'POST v1/api/gate-management/update-visitors-details/:id': asKeeper((call) => {
      const row = byId(visitors, call.params.id)
      if (!row) return NOT_FOUND
      if (row.is_approve) return refused('This visitor has been answered already')
      // An update without a new picture keeps the one the visitor had.
      Object.assign(row, fieldsOf(call), { image: keepFile(school, call.body.attachment[0]) ?? row.image })
      return done('Visitor updated')
    }),
    'DELETE v1/api/gate-management/delete-visitors-details/:id': asKeeper(({ params }) => {
      const row = byId(visitors, params.id)
      if (!row) return NOT_FOUND
      remove(visitors, row)
      dropFile(school, row.image)
      return done('Visitor deleted')
    }),
    'POST v1/api/gate-management/role-user-approve-visitor-details/:user/:id': ({ params, person, body }) => {
      const row = byId(visitors, params.id)
      if (!row) return NOT_FOUND
      // Being a keeper isn't enough here: the caller must be the very employee named in the row.
      if (person!.kind !== 'staff' || person!.id !== row.user_id) return DENIED
      // As text, "0" would be truthy, and the update route would take the visitor for answered.
      row.is_approve = Number(body.status)
      return done('Visitor answered')
    },
  }
}
