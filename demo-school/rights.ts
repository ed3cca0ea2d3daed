/*
 * Decides what each person may do in the demo school, and serves the screens that list and change
 * these rights. Word lists of modules become keys such as `finance_fees`, and each key is granted
 * a list of flags. `may` answers a permission question from the fixed student grants, or from the
 * book that `makeRights` builds, where saved grants replace the sample grants of a role. The
 * routes read and write that same book through `school.book`, so a save takes effect on the next
 * check.
 */
import { roles } from './people'
import { asked, byId, DENIED, done, type Call, type Flag, type Routes, type School } from './routes'

/** These are all the rights that the school knows. A right's key is its group's name followed by its own. */
const STAFF = {
  administrator:
    'timetable assignment homework classwork syllabus notes videolink notice school_notice notice_for_employee notice_for_class assignment_status_and_remarks poll_management event_gallary calender event holiday teacher_achivement',
  student:
    'student attendance quick_attendance take_attendance_previous student_contact_number student_remark student_remark_title student_rank_list exam exam_attendance exam_marks exam_publish declare_result marks_publish marks_visiblity',
  faculty: 'faculty staff_attendance attendance_report lesson_planning teachers_diary',
  finance: 'fees collect_fees expense wallets',
  fees_report: 'dashboard_fees',
  student_report: 'student_gender_report',
  report: 'published_marksheet batchwise_monthly_report birthday_report',
  leave: 'student_leave faculty_leave',
  inquiry: 'inquiry inquiry_status follow_up',
  concern: 'concern concern_status concern_replies',
  online_exam: 'exam',
  lecture: 'lecture',
  transport: 'route',
  hra: 'access_list',
}
const STUDENT = {
  activity_resources:
    'homework assignment classwork syllabus notes video_link notice student_poll remarks assignment_status_and_remarks',
  academics: 'attendance timetable leaves',
  exam_and_report: 'exam online_exam exam_papers monthly_report marksheet student_of_the_month student_rank_list',
  routine_and_fees: 'transport_tracker meal_menu student_fees wallet',
  others: 'gallery faculty_details calendar general_notice class_overview',
  message_and_concern: 'concern',
}
/**
 * The order is also the order of the `has_` fields in a listed module, and `save` accepts no flag
 * outside this list.
 */
const FLAGS: Flag[] = ['access', 'create', 'edit', 'update', 'delete', 'download', 'import']

/** The granted flags are keyed by the right's key. */
type Grants = Record<string, Flag[]>
/**
 * The property name is part of the storage key, so role 3 and user 3 never share an entry.
 */
type Holder = { role: number } | { user: number }

/**
 * The order of keys matters: `accessList` numbers the modules in it, and `save` turns a position
 * back into a key. `{ finance: 'fees collect_fees' }` gives `finance_fees` and
 * `finance_collect_fees`.
 */
const keysOf = (rights: Record<string, string>) =>
  Object.entries(rights).flatMap(([group, names]) => names.split(' ').map((name) => `${group}_${name}`))
/**
 * All keys of one grant share the same array of flags, so replace a list rather than change it in
 * place.
 */
const grant = (rights: Record<string, string>, flags = FLAGS): Grants =>
  Object.fromEntries(keysOf(rights).map((key) => [key, flags]))

const TEACHER = {
  administrator:
    'timetable homework assignment classwork notes assignment_status_and_remarks notice notice_for_class calender',
  student: 'attendance quick_attendance student_remark exam exam_marks',
  faculty: 'lesson_planning teachers_diary',
  lecture: 'lecture',
  leave: 'student_leave',
  concern: STAFF.concern,
  transport: 'route',
}
const NO_DELETING = FLAGS.filter((flag) => flag !== 'delete')

const OF_STUDENTS = grant(STUDENT)
/**
 * A role that is not named here starts with no rights at all.
 */
const OF_ROLES: Record<string, Grants> = {
  ROLE_ADMIN: grant(STAFF),
  ROLE_FACULTY: { ...grant(TEACHER, NO_DELETING), inquiry_inquiry: ['access', 'create'] },
  ROLE_ACCOUNTANT: grant({ finance: STAFF.finance }),
}

/** This book holds the rights of roles and of single users, separately for each branch and year. */
export function makeRights(school: School) {
  const saved = new Map<string, Grants>()
  // A request that names no year counts for the first year in the school's list, so reads and
  // writes without a year meet in one entry.
  const shelf = (holder: Holder, call: Call) =>
    JSON.stringify([holder, school.branchOf(call), Number(asked(call).academic_year_id) || school.years[0]!.id])
  // Only roles have sample grants. A user, or an unknown role, yields an empty record.
  const sample = (holder: Holder) => ('role' in holder && OF_ROLES[byId(roles, holder.role)?.role ?? '']) || {}

  return {
    // A saved record wins even when it is empty, so saving no flags for a role takes away its
    // sample rights, whereas `reset` brings them back.
    of: (holder: Holder, call: Call): Grants => saved.get(shelf(holder, call)) ?? sample(holder),
    save: (holder: Holder, call: Call, grants: Grants) => void saved.set(shelf(holder, call), grants),
    reset: (holder: Holder, call: Call) => void saved.delete(shelf(holder, call)),
  }
}

const KNOWN = new Set([...keysOf(STAFF), ...keysOf(STUDENT)])

export function may(school: School, call: Call, key: string, flag: Flag) {
  // A misspelt key throws instead of quietly looking like a refusal.
  if (!KNOWN.has(key)) throw new Error(`The demo school knows no right ${key}`)
  const person = call.person && school.caller(call)
  if (!person) return false
  // Students hold every flag of their rights, so the flag needs no look here.
  if (!('role_id' in person)) return key in OF_STUDENTS
  // This comes before the administrator's shortcut, so even an administrator is refused in a
  // branch that is not their own.
  if (!person.branch_ids.includes(school.branchOf(call))) return false
  if (isAdmin(school, call)) return true
  // Either holder suffices, so a personal grant can add to a role's rights but cannot take any
  // away.
  const holders = [{ role: person.role_id }, { user: person.id }]
  return holders.some((holder) => school.book(makeRights).of(holder, call)[key]?.includes(flag))
}

export const isAdmin = (school: School, call: Call) =>
  call.person?.kind === 'staff' && byId(roles, byId(school.staff, call.person.id)?.role_id)?.role === 'ROLE_ADMIN'

const titled = (name: string) => name[0]!.toUpperCase() + name.slice(1).replaceAll('_', ' ')

function accessList(rights: Record<string, string>, grants: Grants) {
  // The count runs on across groups: `administrator` has 18 modules, so `student_student` gets id
  // 19.
  let id = 0
  return {
    data: Object.entries(rights).map(([group, names]) => ({
      main_module: titled(group),
      modules: names.split(' ').map((name) => {
        const key = `${group}_${name}`
        const flags = FLAGS.map((flag) => [`has_${flag}`, grants[key]?.includes(flag) ? 1 : 0])
        return { id: ++id, name: titled(name), key, main_module: titled(group), ...Object.fromEntries(flags) }
      }),
    })),
  }
}

export function rights(school: School): Routes {
  const book = school.book(makeRights)

  /** A save names the modules by their ids, and replaces all that the holder had. */
  function save(call: Call, right: string, holder: Holder) {
    // The right is checked with the same call that picks the entry to write, hence in the same
    // branch and year.
    if (!school.may(call, right, 'update')) return DENIED
    const granted = (id: number) => FLAGS.filter((flag) => call.body.permission?.[id]?.[`has_${flag}`])
    // Ids start at 1 and positions at 0. A module that the request leaves out is stored with an
    // empty list.
    book.save(holder, call, Object.fromEntries(keysOf(STAFF).map((key, i) => [key, granted(i + 1)])))
    return done('Permissions saved')
  }

  return {
    'POST v1/api/modules/save-role-access-permission': (call) =>
      save(call, 'hra_access_list', { role: Number(call.body.role) }),
    'POST v1/api/modules/user-role-access-store': (call) =>
      save(call, 'faculty_faculty', { user: Number(call.body.user_id) }),
    'POST v1/api/modules/user-role-access-reset': (call) => {
      if (!school.may(call, 'faculty_faculty', 'update')) return DENIED
      book.reset({ user: Number(call.body.user_id) }, call)
      return done('Permissions reset')
    },
    'POST v1/api/modules/role-access-list': (call) =>
      call.person!.kind === 'student'
        ? accessList(STUDENT, OF_STUDENTS)
        : accessList(STAFF, book.of({ role: Number(asked(call).role) }, call)),
    'POST v1/api/modules/user-role-access-list': (call) =>
      accessList(STAFF, book.of({ user: Number(asked(call).user_id) }, call)),
  }
}
