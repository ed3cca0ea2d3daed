/*
 * Runs `loadRights` against the demo school with a fresh store for each test, so no rights carry
 * over. One test makes a later load fail, and the other changes the year while a load is under
 * way.
 */
import signInApi from '@/api/endpoints/signIn'
import { makeStore } from '../store'
import { setAcademicYear, setRoleWiseAccess, setUserType } from '../session/slice'
import { callDemoSchool } from '../testing'
import { loadRights } from './load'

async function signedIn() {
  const school = await callDemoSchool()
  const store = makeStore()
  store.dispatch(setUserType('TEACHER'))
  const account = { email: 'admin@demo.school', password: 'School123' }
  await store.dispatch(signInApi.endpoints.teacherLogin.initiate(account, { track: false }))
  return { school, store }
}

test('the rights of the branch and year are loaded, and kept when they cannot be had again', async () => {
  const { school, store } = await signedIn()
  await loadRights(store)
  const { permissionList, userPermissionList, instituteModules } = store.getState().auth
  expect(permissionList).toContainEqual(expect.objectContaining({ key: 'student_attendance', has_access: 1 }))
  expect(userPermissionList).not.toEqual([])
  expect(instituteModules).toContain('Student')

  // The first load has filled the list, so the refused second one shows that a failure leaves the
  // earlier rights in place.
  school.next({ path: 'modules/role-access-list', status: 500 })
  await loadRights(store)
  expect(store.getState().auth.permissionList).toEqual(permissionList)
})

test('rights of a year that has been left are dropped', async () => {
  const { store } = await signedIn()
  // The list starts with an entry, so finding it empty at the end proves that it was cleared and
  // not merely never filled.
  store.dispatch(setRoleWiseAccess([{ id: 1, name: 'Exam', key: 'student_exam' }]))
  // The load is not awaited yet, so the year changes while it is still running.
  const loading = loadRights(store)
  store.dispatch(setAcademicYear(99))
  await loading
  expect(store.getState().auth).toMatchObject({ permissionList: [], userPermissionList: [], instituteModules: [] })
})
