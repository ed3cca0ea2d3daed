/*
 * Checks the rights that `accessOf` derives from a session. The helpers build a person from a
 * role, permissions and modules, and the tests then ask which menu entries show, where a route
 * leads and which role flags are set. The menus are the real ones, so a change to an entry's name,
 * module or access key can break a case here.
 */
import { MENU_CATEGORIES, TEACHER_MENU_CATEGORIES, USER_TAB_MENU } from '@/base/menus'
import type { PermissionEntry } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { accessOf, type Person } from './access'

const grant = (key: string, has_access: number | string = 1): PermissionEntry => ({ id: 1, name: key, key, has_access })
/**
 * The branch is text here but a number in the role, so the role is found only if `sameId` accepts
 * both. `rest` replaces whole fields: a given `user` drops the default role.
 */
const staff = (role: string, rest: Partial<Person> = {}): Person => ({
  user: { id: 7, user_type: '', roles: [{ id: 1, branch_id: 1, role, name: role }] },
  branchId: '1',
  attendanceType: 2,
  permissionList: [],
  userPermissionList: [],
  instituteModules: ['Administrator', 'Student', 'Finance', 'HRA', 'ExamQuestionPaper'],
  dateFormat: '',
  ...rest,
})
const student = (record: Person['user'], ...permissionList: PermissionEntry[]) =>
  staff('', { user: { studentId: 3, ...record }, permissionList })

const admin = staff('ROLE_ADMIN')
/**
 * Both rights are listed but switched off, once as a number and once as text, so being in the list
 * must not be enough.
 */
const teacher = staff('ROLE_FACULTY', {
  permissionList: [grant('student_attendance', 0), grant('finance_collect_fees', '0')],
})
/**
 * The guard holds the attendance right, which shows that the list of guard routes still hides the
 * entry.
 */
const guard = staff('ROLE_SECURITY_GUARD', { permissionList: [grant('student_attendance')] })
/**
 * This right is in the person's own list, which counts even where the role's list has the same key
 * set to 0.
 */
const granted: Partial<Person> = { userPermissionList: [grant('student_attendance')] }

/**
 * Names are looked up in both menus, and the staff menu comes first if a name is in both.
 */
const entries = [...TEACHER_MENU_CATEGORIES, ...MENU_CATEGORIES].flatMap(({ subCategories }) => subCategories)
const [menuTab, searchTab] = USER_TAB_MENU.TEACHER

test.each([
  ['an administrator', 'teacher_menu.take_attendance', true, admin],
  ['where lectures are counted he', 'teacher_menu.take_attendance', false, { ...admin, attendanceType: '1' }],
  ['without its module he', 'teacher_menu.transport', false, admin],
  ['with one module of two he', 'teacher_menu.fees_report', false, admin],
  ['an administrator', 'HRA', true, admin],
  ['a teacher', 'HRA', false, teacher],
  ['a teacher', 'teacher_menu.take_attendance', false, teacher],
  ['with a right of his own he', 'teacher_menu.take_attendance', true, { ...teacher, ...granted }],
  ['with a right of "0" he', 'teacher_menu.collect_fees', false, teacher],
  ['a teacher', 'teacher_menu.exam_papers', true, teacher],
  ['a guard', 'teacher_menu.take_attendance', false, guard],
  ['a guard', 'teacher_menu.gate_management', true, guard],
  ['a student with fees', 'student_fees', true, student({ stuFees: 1 }, grant('routine_and_fees_student_fees'))],
  ['a student without fees', 'student_fees', false, student({ stuFees: '0' }, grant('routine_and_fees_student_fees'))],
])('%s sees %s: %s', (_who, name, shown, person) => {
  expect(accessOf(person).mayShow(entries.find((item) => item.name === name)!)).toBe(shown)
})

test('a guard has the menu tab, not the search', () => {
  expect([menuTab!, searchTab!].map(accessOf(guard).mayShow)).toEqual([true, false])
})

test('a route that the person may not open leads to the menu', () => {
  expect(accessOf(teacher).facAccess(ROUTES.feesDashboard)).toBe(ROUTES.home)
  expect(accessOf(admin).facAccess(ROUTES.feesDashboard)).toBe(ROUTES.feesDashboard)
  // This student has no permissions, so an entry with an access key leads home. A route without
  // such a key, or without a menu entry, stays open.
  expect(accessOf(student({})).studAccess(ROUTES.calendar)).toBe(ROUTES.home)
  expect(accessOf(student({})).studAccess(ROUTES.schedules)).toBe(ROUTES.schedules)
})

const elsewhere = [
  { id: 1, branch_id: 1, role: 'ROLE_FACULTY', name: 'Teacher' },
  { id: 2, branch_id: 2, role: 'ROLE_ADMIN', name: 'Administrator' },
]
// With branch "1" the faculty role wins over the administrator's role in branch 2. Branch 3 has no
// role, so the administrator's role is taken.
test.each([
  ['the role of the branch counts', { user: { roles: elsewhere } }, { hasFacultyRole: true, hasAdminRole: false }],
  ['without one there an administrator is one', { user: { roles: elsewhere }, branchId: 3 }, { hasAdminRole: true }],
  ['no role is none', { user: { roles: [] } }, { hasFacultyRole: false, hasAdminRole: false, isSecurity: false }],
  ['an empty user type is none', { user: { user_type: null } }, { isAdminLike: false }],
  ['a user type can come as text', { user: { user_type: '0' } }, { isAdminLike: true }],
])('%s', (_case, rest, expected) => {
  expect(accessOf(staff('', rest))).toMatchObject(expected)
})
