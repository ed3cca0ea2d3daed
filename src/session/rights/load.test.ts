/*
 * Runs `loadRights` for a signed-in admin against a scripted school and reads the outcome from
 * `auth`. A reply set with `school.next` has to be in place before the load that should receive
 * it.
 */
import { adminSession } from '@/app/testing'
import { setAcademicYear, setRoleWiseAccess } from '../slice'
import { loadRights } from './load'

test('the rights of the branch and year are loaded, and kept when they cannot be had again', async () => {
  const { school, store } = await adminSession()
  await loadRights(store)
  const { permissionList, userPermissionList, instituteModules } = store.getState().auth
  expect(permissionList).toContainEqual(expect.objectContaining({ key: 'student_attendance', has_access: 1 }))
  expect(userPermissionList).not.toEqual([])
  expect(instituteModules).toContain('Student')

  // The failed reply holds no `data` array, so `keep` returns false before it dispatches and the
  // earlier list stays.
  school.next({ path: 'modules/role-access-list', status: 500 })
  await loadRights(store)
  expect(store.getState().auth.permissionList).toEqual(permissionList)
})

test('rights of a year that has been left are dropped', async () => {
  const { store } = await adminSession()
  store.dispatch(setRoleWiseAccess([{ id: 1, name: 'Exam', key: 'student_exam' }]))
  // This isn't awaited yet, because the year must change while the replies are pending. `moveTo`
  // then clears the seeded entry, and the changed scope makes `keep` refuse the late replies.
  const loading = loadRights(store)
  store.dispatch(setAcademicYear(99))
  await loading
  expect(store.getState().auth).toMatchObject({ permissionList: [], userPermissionList: [], instituteModules: [] })
})

test('null rows of a rights list are dropped', async () => {
  const { school, store } = await adminSession()
  const exam = { id: 1, name: 'Exam', key: 'student_exam' }
  // The null group becomes `[]` and the null entry is filtered out, which leaves `[exam]`.
  school.next({ path: 'modules/role-access-list', body: { data: [null, { modules: [null, exam] }] } })
  await loadRights(store)
  expect(store.getState().auth).toMatchObject({ permissionList: [exam], areRightsKnown: true })
})
