/*
 * Lists the staff for the office and the teachers for a student's branch, and deletes staff. Both
 * lists get their lessons from lessonsOf, which works them out from the member's id, so they agree
 * without being stored. Deleting a member also ends that member's sign-ins.
 */
import { batches, make, sections, subjects, type Staff, type Student } from './people'
import { byId, DENIED, done, narrow, NOT_FOUND, page, refused, remove, type Routes, type School } from './routes'

/** These are the ids of the staff whose rows are unusual. None of them is a sign-in. */
const ODD = { tenLessons: 16, nothingToUnfold: 17, noRole: 35 }
const TEACHER = 2

/** Gives the batches and subjects that a member of staff teaches. */
function lessonsOf({ id, role_id }: Staff) {
  // Only teachers have lessons: ten for one of them, none for another, and one for the rest.
  const count = role_id !== TEACHER || id === ODD.nothingToUnfold ? 0 : id === ODD.tenLessons ? 10 : 1
  // The remainders keep the indexes within 16 batches and 7 subjects. Teacher 16 gets batches 0 to
  // 9, while the subjects start at 2 and repeat after seven lessons.
  return make(count, (i) => ({ batch: batches[(id + i) % 16]!, subject: subjects[(id + i) % 7]! }))
}

export function staffList(school: School): Routes {
  return {
    'POST v1/api/user/user-list': (call) => {
      if (!school.may(call, 'faculty_faculty')) return DENIED
      const { role, batch, subject } = call.body
      const rows = narrow(school.staff, { branch_ids: school.branchOf(call), role_id: role }).map((member) => ({
        id: member.id,
        full_name: member.full_name,
        email: member.email,
        phone_number: member.phone,
        roles: member.id === ODD.noRole ? null : member.role,
        user_subject: lessonsOf(member),
      }))
      // The subject counts only together with a batch; without a batch all rows stay.
      const found = rows.filter((row) => !batch || narrow(row.user_subject, { batch, subject }).length)
      return page(found, call, ['full_name', 'email'])
    },
    'POST v1/api/delete-user/:id': (call) => {
      if (!school.may(call, 'faculty_faculty', 'delete')) return DENIED
      const member = byId(school.staff, call.params.id)
      if (!member) return NOT_FOUND
      // This compares objects, not ids, so school.caller has to return the very object that is in
      // school.staff.
      if (member === school.caller(call)) return refused("You can't delete your own account")
      remove(school.staff, member)
      // A student can have the same id, so the kind must match too. A Map allows deleting entries
      // during the loop.
      for (const [token, { kind, id }] of school.tokens)
        if (kind === 'staff' && id === member.id) school.tokens.delete(token)
      return done('User deleted')
    },
    'GET v1/api/get-faculty-details': (call) => {
      // The cast fits because this route reads a single branch_id, which students have.
      const { branch_id } = school.caller(call) as Student
      // One teacher gets only the basic fields and an empty lesson list, because spreading false
      // adds nothing.
      const data = narrow(school.staff, { branch_ids: branch_id, role_id: TEACHER }).map((teacher) => ({
        ...{ id: teacher.id, full_name: teacher.full_name, gender: teacher.gender, profile: teacher.image },
        user_subject: lessonsOf(teacher),
        ...(teacher.id !== ODD.nothingToUnfold && {
          qualification: ['B.Ed.', 'M.Sc., B.Ed.'][teacher.id % 2],
          section: sections[teacher.id % 2],
          whatsup_number: teacher.phone,
          email: teacher.email,
          batch: batches[teacher.id % 16],
        }),
      }))
      return { status: true, data }
    },
  }
}
