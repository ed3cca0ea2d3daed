/*
 * Takes stores through sign-in, restart, sign-out and a switch of child, to check that late
 * replies don't leak into the session that follows. `family` prepares the common start: cleared
 * storage, a demo school and a store in which the first of two children is chosen. Storage
 * outlives a store, so a second `makeStore` plays the part of a restart.
 */
import signInApi from '@/api/endpoints/signIn'
import { callDemoSchool } from '@/app/testing'
import { logoutAction, switchSudentAction } from '@/base/sessionActions'
import { ASYNC_STORE_VAR, clearAll, getData, storeData } from '@/device/storage'
import { loadRights } from './rights/load'
import { makeStore } from './store'
import { refreshUnread } from './unread'
import { restorePerson } from './restore'

const { newStudentLogin, getUser } = signInApi.endpoints
/**
 * The store keeps no entry for a mutation sent this way, but the matchers in `auth` still see its
 * actions.
 */
const untracked = { track: false }

async function family() {
  await clearAll()
  const school = await callDemoSchool()
  const store = makeStore()
  const account = { username: 'family', password: 'School123' }
  const { data } = await store.dispatch(newStudentLogin.initiate(account, untracked))
  // `selectScope` falls back to the user's own `branch_id`, and without a branch `loadRights`
  // would ask for no rights.
  const [first, second] = data!.student!.map((record) => ({ ...record, branch_id: 1 }))
  store.dispatch(switchSudentAction(first!))
  return { school, store, first: first!, second: second! }
}

const staff = { id: 11, first_name: 'Ira', last_name: 'Shah' }

test.each([
  ['a student, whatever kind was tapped since', { userType: 'TEACHER' }, 'STUDENT'],
  ['staff, without a stored kind', { userType: '', userPreference: '', userData: staff }, 'TEACHER'],
  ['the stored kind, between two records', { userType: 'TEACHER', userData: staff }, 'TEACHER'],
  ['nobody, without a record', { userType: 'TEACHER', userPreference: '' }, undefined],
])('a restart brings back %s', async (_case, kept, kind) => {
  await family()
  // Only the keys named by the case are overwritten, so the rest of what `family` stored still
  // counts.
  for (const [name, value] of Object.entries(kept)) await storeData(ASYNC_STORE_VAR[name as 'userType'], value)
  const store = makeStore()
  await restorePerson(store)
  const { isValidUser, userType } = store.getState().auth
  // `userType` alone proves nothing, since a fresh store already says student. With nobody
  // restored, `isValidUser` is undefined and so is the whole expression.
  expect(isValidUser && userType).toBe(kind)
  if (kind) expect(await getData(ASYNC_STORE_VAR.userType)).toBe(kind)
})

test('a profile that comes after the sign-out lets nobody in', async () => {
  const { store, first } = await family()
  const asking = store.dispatch(getUser.initiate({ studentId: first.studentId }, untracked))
  await getData(ASYNC_STORE_VAR.token)
  store.dispatch(logoutAction())
  await asking
  // A sign-out resets `auth` to its initial state, so a late profile that got through would show
  // up as a difference from a fresh store.
  expect(store.getState().auth).toEqual(makeStore().getState().auth)
  expect(await getData(ASYNC_STORE_VAR.students)).toBeUndefined()
})

test('after a switch the next child gets answers of its own, and none of those still on their way', async () => {
  const { school, store, second } = await family()
  school.next({ path: 'get-institute-modules', delay: 100, body: { data: ['Of the first'] } })
  school.next({ path: 'count', delay: 100, body: { data: [{ name: 'Of the first', unReadNotifications: 3 }] } })
  school.requests.length = 0
  const former = Promise.all([loadRights(store), refreshUnread(store)])
  // The three requests are the role's rights, the modules and the counts; a student has no
  // `user_id`, so no user-wise rights are requested. After an earlier switch, `refreshUnread`
  // could return without sending anything, and no late reply would be tested.
  while (school.requests.length < 3) await new Promise(setImmediate)

  store.dispatch(switchSudentAction(second))
  await Promise.all([loadRights(store), former])
  const { instituteModules, notificationCount, areRightsKnown } = store.getState().auth
  // Nobody refreshes the counts for the second child, so they must still be the empty list that
  // the switch left.
  expect({ notificationCount, areRightsKnown }).toEqual({ notificationCount: [], areRightsKnown: true })
  expect(instituteModules).toContain('Student')
})
