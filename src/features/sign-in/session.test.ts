/*
 * Runs the session functions against the app's own store and the device storage, with a demo
 * school answering and push notifications mocked. The tests compare three things: the auth state,
 * the requests that the school received, and what a second store restores from storage, as at the
 * next start. A reply queued with `school.next` goes to a coming request on that path, which puts
 * a failure or a delay at a chosen step. All tests share one store, so each begins by logging out.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { callDemoSchool } from '@/app/testing'
import { logoutAction } from '@/base/sessionActions'
import * as settings from '@/base/settings'
import { toasts } from '@/base/toaster'
import { getDeviceId, pausePush, resumePush } from '@/device/push'
import { ASYNC_STORE_VAR, getData, storeData } from '@/device/storage'
import { settlePush } from '@/session/push'
import { restorePerson, restoreSurroundings } from '@/session/restore'
import { loadRights } from '@/session/rights/load'
import { setSchoolMembers, setUser, setUserType } from '@/session/slice'
import { makeStore, store } from '@/session/store'
import { PASSWORD as password } from '../../../demo-school/people'
import type { DemoSchool } from '../../../demo-school/school'
import { accountOf, accountsOf, isCurrent } from './accounts'
import { addStudent, chooseBranch, signInStaff, signInStudent, signOut, signOutAll, switchTo } from './session'

// With this module mocked, a test can choose the phone's id and count how often push is paused and
// resumed.
jest.mock('@/device/push')

/**
 * 'family' signs in `OLDER` and `YOUNGER`, and `LINKED` is the child that comes with the teacher's
 * sign-in.
 */
const [AARAV, OLDER, YOUNGER, LINKED, TEACHER] = [1001, 1002, 1013, 1017, 12]
/**
 * Its year 2 differs from the linked child's year 3, so a year left over from the other account
 * would show.
 */
const HILLTOP = { branchId: 2, branchName: 'Hilltop Campus', attendanceType: 1, currentYearId: 2, currentYear: 'last' }

let school: DemoSchool
const auth = () => store.getState().auth
/**
 * This reads the state at each call, so the record carries the token held at that moment. The
 * account must exist, and the search goes by number alone.
 */
const account = (id: number) => accountsOf(auth()).find((held) => held.id === id)!
const calls = (path: string) => school.requests.filter((call) => call.path.includes(path))
const sent = (path: string) => calls(path).map(({ body }) => body)
/**
 * This is the body that both registering and withdrawing a phone are expected to send.
 */
const device = (owner: object) => ({ ...owner, device_token: 'phone' })

const student = (username: string, slug = 'demo') => signInStudent({ slug, username, password })
/**
 * Signing in alone makes neither child current, so the older one is chosen here.
 */
async function family() {
  await student('family')
  await switchTo(account(OLDER))
}
/**
 * The teacher ends up with a branch, a total of three branches and year 2, which the tests expect
 * back after a visit to her child.
 */
async function teacher() {
  store.dispatch(setUserType('TEACHER'))
  await signInStaff({ slug: 'demo', email: 'faculty@demo.school', password })
  chooseBranch(HILLTOP, 3)
}
/**
 * A second store is filled from the device's storage alone, so a value that is right in `auth()`
 * but missing here was never stored.
 */
async function nextStart() {
  const next = makeStore()
  await restoreSurroundings(next.dispatch)
  await restorePerson(next)
  return next.getState().auth
}

/** Restarts the app while the stored student's profile can't be loaded. */
async function startOffline() {
  // The entries are copied first, because the logout clears them.
  const kept = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys())
  store.dispatch(logoutAction())
  // Reading a value lets the clearing that the logout set off finish first. It could otherwise
  // wipe the entries that are put back next.
  await getData(ASYNC_STORE_VAR.token)
  await AsyncStorage.multiSet(kept as [string, string][])
  // The person isn't restored here, which leaves the store as it is when the profile can't be
  // reached.
  await restoreSurroundings(store.dispatch)
}
/**
 * The clock moves in steps of a millisecond until the request has arrived, so the test can act
 * while a delayed reply is still on its way.
 */
async function arrival(path: string) {
  while (!calls(path).length) await jest.advanceTimersByTimeAsync(1)
}

beforeEach(async () => {
  jest.clearAllMocks()
  jest.mocked(getDeviceId).mockResolvedValue('phone')
  jest.useFakeTimers({ advanceTimers: true })
  store.dispatch(logoutAction())
  // The list of those whose notifications may still need stopping outlasts a logout, so it is
  // removed separately.
  void storeData(ASYNC_STORE_VAR.pushOwners, undefined)
  school = await callDemoSchool()
})
afterEach(() => {
  // This drops replies and other timers that are still waiting, such as the one delayed by a
  // minute, before the next test.
  jest.clearAllTimers()
  jest.restoreAllMocks()
})

describe('signing in', () => {
  test('one student becomes the session and is registered, also for the next start', async () => {
    await student('student')
    expect(auth()).toMatchObject({ isValidUser: true, userId: AARAV, user: { unique_id: 'S1001' }, reloadApp: true })
    expect(sent('register-token')).toEqual([device({ student_id: AARAV })])
    // `reloadApp` is a passing signal, which is true right after the sign-in and gone within a
    // second.
    jest.advanceTimersByTime(1000)
    expect(auth().reloadApp).toBe(false)
    expect(await nextStart()).toMatchObject({ isValidUser: true, userId: AARAV })
  })

  test('of two children nobody is the session or registered yet', async () => {
    await student('family')
    expect(accountsOf(auth()).map(({ id }) => id)).toEqual([OLDER, YOUNGER])
    expect(auth().user).toBeUndefined()
    // The one request is the sign-in itself, so no profile was loaded and no phone was registered.
    expect(school.requests).toHaveLength(1)
  })

  // A token goes only to the school it came from. 'Demo' counts as the same school as 'demo',
  // while signing in elsewhere also drops the held account.
  test.each([
    ['elsewhere', false],
    ['Demo', true],
  ])('a sign-in at "%s" goes with the token held for "demo": %s', async (slug, isSent) => {
    // The failed profile leaves a student who is held with a token but isn't a valid session.
    school.next({ path: 'profileDetails', status: 500 })
    await student('student')
    await signInStaff({ slug, email: 'admin@demo.school', password: 'wrong' })
    expect(!!calls('userlogin')[0]!.headers.authorization).toBe(isSent)
    expect(accountsOf(auth())).toHaveLength(Number(isSent))
  })

  test.each([
    ['staff', 'userlogin', () => signInStaff({ slug: 'demo', email: 'admin@demo.school', password })],
    ['student', 'student/signin', () => student('student')],
  ])('a %s sign-in that is refused under status 200 says why', async (_kind, path, signIn) => {
    // The toaster is shared by the tests, so an older message must not pass for this one.
    toasts.set(undefined)
    school.next({ path, body: { status: false, message: 'Your account is locked' } })
    await signIn()
    expect(toasts.get()).toMatchObject({ message: 'Your account is locked', type: 'E' })
  })

  // The way back is the staff token that was put aside when she switched to her child. A refused
  // sign-in must not discard it, even while the child's profile is missing.
  test('a failed staff sign-in leaves the teacher her way back from her child', async () => {
    await teacher()
    await switchTo(account(LINKED))
    await startOffline()
    await signInStaff({ slug: 'demo', email: 'faculty@demo.school', password: 'wrong' })
    expect(await switchTo(account(TEACHER))).toBe(true)
  })

  // The list of accounts disables the switch button of the current account, so counting this one
  // as current would leave no way to try it again.
  test('an account whose profile never came can still be chosen', async () => {
    school.next({ path: 'profileDetails', status: 500 })
    await student('student')
    expect(isCurrent(account(AARAV), auth())).toBe(false)
  })

  // The type is changed both in the state and in storage while the profile is loading, so the
  // sign-in has to set both when it finishes.
  test('a student stays a student, whatever is tapped on the welcome screen while the profile is on its way', async () => {
    school.next({ path: 'profileDetails', delay: 50 })
    const signingIn = student('student')
    await arrival('profileDetails')
    store.dispatch(setUserType('TEACHER'))
    await storeData(ASYNC_STORE_VAR.userType, 'TEACHER')
    await signingIn
    expect(auth()).toMatchObject({ isValidUser: true, userType: 'STUDENT' })
    expect(await getData(ASYNC_STORE_VAR.userType)).toBe('STUDENT')
  })

  // The former family has to go from the state, from storage and from the school, which is asked
  // to stop the notifications of the child.
  test("a stranger gets no way into the family of a staff member's child that couldn't be restored", async () => {
    await teacher()
    await switchTo(account(LINKED))
    await startOffline()
    await student('student')
    expect(accountsOf(await nextStart()).map(({ id }) => id)).toEqual([AARAV])
    expect(accountsOf(auth()).map(({ id }) => id)).toEqual([AARAV])
    expect(await getData(ASYNC_STORE_VAR.tempTeacherToken)).toBeFalsy()
    expect(sent('destroy-token').at(-1)).toEqual(device({ student_id: LINKED }))
  })

  // Only the user name and the slug set together send a student to the test school. Case doesn't
  // count in the name, and the e-mail setting has no effect on a student.
  test.each([
    [{ TEST_ACCOUNT_USERNAME: 'student', TEST_ACCOUNT_SLUG: 'trial' }, 'trial'],
    [{ TEST_ACCOUNT_EMAIL: 'student', TEST_ACCOUNT_SLUG: 'trial' }, 'typed'],
    [{ TEST_ACCOUNT_USERNAME: 'student' }, 'typed'],
  ])('with the settings %j a student goes to the school "%s"', async (build: Record<string, string>, slug) => {
    const { getEnvConfig } = settings
    jest.spyOn(settings, 'getEnvConfig').mockImplementation((key) => build[key] ?? getEnvConfig(key))
    await student('STUDENT', 'typed')
    expect(await getData(ASYNC_STORE_VAR.apiSlug)).toBe(slug)
  })
})

describe('switching', () => {
  test("to the other child leaves nothing of the first, but the first's notifications go on", async () => {
    await family()
    // The rights are loaded first, so that the empty list after the switch shows they were
    // removed.
    await loadRights(store)
    // An `id` that came with the profile doesn't turn a student into a staff member.
    store.dispatch(setUser({ ...auth().user, id: 77 }))
    school.next({ path: 'wise-count', body: { data: [{ name: 'Fees', unReadNotifications: 4 }] } })
    // The changed year makes this record differ from the held one, so the test can see that the
    // given record is used and stored.
    const record = { ...account(YOUNGER).record, academic_year_id: 2 }
    await switchTo(accountOf(record))

    expect(auth()).toMatchObject({ userId: YOUNGER, user: { ...record, unique_id: 'S1013' }, permissionList: [] })
    expect(auth().user?.id).toBeUndefined()
    expect(auth().notificationCount).toEqual([{ name: 'Fees', count: 4 }])
    expect(calls('wise-count').at(-1)?.headers.authorization).toContain(`student-${YOUNGER}`)
    expect(sent('destroy-token')).toEqual([])
    expect(await nextStart()).toMatchObject({ userId: YOUNGER, academicYearId: 2 })
  })

  // The teacher's phone is withdrawn when she goes to her child, but the child's isn't when she
  // comes back, which is why one withdrawal is expected in all.
  test('to a linked child and back restores branch, year and token', async () => {
    await teacher()
    const token = await getData(ASYNC_STORE_VAR.token)
    // An expired staff token doesn't stop the switch.
    school.next({ path: 'destroy-token', status: 401 })
    await switchTo(account(LINKED))
    // The repeated switch must leave the staff token that was put aside alone. If the child's
    // token took its place, the comparison with `token` below would fail.
    await switchTo(account(LINKED))
    expect(await nextStart()).toMatchObject({ userType: 'STUDENT', userId: LINKED, academicYearId: 3 })

    await switchTo(account(TEACHER))
    const restored = { userType: 'TEACHER', userId: TEACHER, branchId: 2, totalBranch: 3, academicYearId: 2 }
    expect(auth()).toMatchObject(restored)
    expect(await nextStart()).toMatchObject(restored)
    expect(await getData(ASYNC_STORE_VAR.token)).toBe(token)
    expect(sent('destroy-token')).toEqual([device({ user_id: TEACHER })])
    expect(sent('register-token').slice(-2)).toEqual([device({ student_id: LINKED }), device({ user_id: TEACHER })])
  })

  // The child is given the teacher's number 12, so only the kind tells `staff 12` from `student
  // 12`.
  test('a staff member and a child with the same number are two accounts', async () => {
    await teacher()
    const twin = accountOf({ ...account(LINKED).record, studentId: TEACHER })
    store.dispatch(setSchoolMembers({ ...auth().schoolMembers, student: twin.kind === 'student' ? [twin.record] : [] }))
    const marks = () => accountsOf(auth()).map((held) => isCurrent(held, auth()))
    expect(marks()).toEqual([true, false])
    await switchTo(twin)
    expect(marks()).toEqual([false, true])
    // Emptying the list leaves only the requests of the sign-out to compare.
    school.requests.length = 0
    await signOutAll()
    expect(sent('destroy-token')).toEqual(
      expect.arrayContaining([{ user_id: TEACHER }, { student_id: TEACHER }].map(device)),
    )
  })

  // Without her stored data the teacher still gets back, though with no branch. Without her token
  // there is no way back, and the child stays the session.
  test.each([
    ['tempTeacherData', true, { userId: TEACHER, branchId: undefined }],
    ['tempTeacherToken', false, { userId: LINKED, userType: 'STUDENT' }],
  ] as const)('back to the staff member without %s', async (lost, isDone, session) => {
    await teacher()
    await switchTo(account(LINKED))
    await storeData(ASYNC_STORE_VAR[lost], undefined)
    expect(await switchTo(account(TEACHER))).toBe(isDone)
    expect(auth()).toMatchObject(session)
  })
})

describe('adding', () => {
  test("one account takes over, without the former one's rights", async () => {
    await family()
    await loadRights(store)
    await addStudent({ username: 'student', password })
    expect(auth()).toMatchObject({ userId: AARAV, user: { unique_id: 'S1001' }, permissionList: [] })
    expect(sent('register-token').at(-1)).toEqual(device({ student_id: AARAV }))
  })

  // The sign-in brings the same two children again. They are matched by number, so the order and
  // the current child stay while the tokens are replaced.
  test('accounts held already keep their place and take the new token', async () => {
    await family()
    const before = auth().studentArray
    await addStudent({ username: 'family', password })
    expect(auth().userId).toBe(OLDER)
    expect(auth().studentArray.map(({ studentId }) => studentId)).toEqual([OLDER, YOUNGER])
    expect(auth().studentArray[1]?.jwt_token).not.toBe(before[1]?.jwt_token)
  })
})

describe('signing out', () => {
  test.each([
    ['the current child', OLDER, YOUNGER],
    ['the other child', YOUNGER, OLDER],
  ])('%s withdraws it with its own token, and the other stays', async (_case, gone, stays) => {
    await family()
    await signOut(account(gone))
    expect(sent('destroy-token')).toEqual([device({ student_id: gone })])
    // The withdrawal carries the token of the child who leaves, even when the other child is the
    // current one.
    expect(calls('destroy-token')[0]?.headers.authorization).toContain(`student-${gone}`)
    expect(await nextStart()).toMatchObject({ userId: stays, studentArray: [{ studentId: stays }] })
  })

  test.each([
    ['a family', family, [{ student_id: OLDER }, { student_id: YOUNGER }]],
    ['a staff member with a child', teacher, [{ user_id: TEACHER }, { student_id: LINKED }]],
  ])('%s withdraws every account and leaves nothing', async (_case, signIn, owners) => {
    await signIn()
    await signOutAll()
    // `arrayContaining` ignores the order and would let extra requests pass, so the number is
    // checked separately.
    expect(sent('destroy-token')).toHaveLength(2)
    expect(sent('destroy-token')).toEqual(expect.arrayContaining(owners.map(device)))
    expect(await nextStart()).toMatchObject({ studentArray: [], schoolMembers: {} })
    // Even the list of notification owners is gone, because the school confirmed each withdrawal.
    expect(await AsyncStorage.getAllKeys()).toEqual([])
  })

  // The profile is missing from the state here, so the sign-out has to remove the child from
  // storage as well.
  test("a stored child that couldn't be restored doesn't come back at the next start", async () => {
    await family()
    await startOffline()
    await signOut(account(OLDER))
    expect(await nextStart()).toMatchObject({ userId: YOUNGER, studentArray: [{ studentId: YOUNGER }] })
  })

  // The school ends the session while a step is waiting for its reply. The step must not write
  // anything when it goes on, so both the state and the next start have to equal those of an
  // untouched store.
  test.each([
    ['a sign-in', async () => {}, () => student('student'), 'student/signin'],
    ["a sign-in's profile", async () => {}, () => student('student'), 'profileDetails'],
    ['a switch', teacher, () => switchTo(account(LINKED)), 'destroy-token'],
    ["one child's sign-out", family, () => signOut(account(OLDER)), 'destroy-token'],
  ])('by the school, during %s, leaves no half session', async (_case, before, step, path) => {
    await before()
    school.next({ path, delay: 50 })
    const going = step()
    await arrival(path)
    store.dispatch(logoutAction())
    await going
    expect(auth()).toEqual(makeStore().getState().auth)
    expect(await nextStart()).toEqual(auth())
  })

  // After four seconds the old user is still there, and at five the step goes on without the
  // reply. Only the sign-out pauses push, because the switch leaves someone signed in.
  test.each([
    ['a sign-out', () => student('student'), () => signOut(account(AARAV)), [AARAV, undefined], 1],
    ['a switch to her child', teacher, () => switchTo(account(LINKED)), [TEACHER, LINKED], 0],
  ])('%s waits five seconds for a silent school, no longer', async (_case, signIn, step, users, pauses) => {
    await signIn()
    school.next({ path: 'destroy-token', delay: 60_000 })
    // The step isn't awaited, so that the test can move the clock while the step waits.
    void step()
    await jest.advanceTimersByTimeAsync(4000)
    expect(auth()).toMatchObject({ isValidUser: true, userId: users[0] })
    await jest.advanceTimersByTimeAsync(1000)
    // This gives undefined when there is no user, whatever number the state may hold.
    expect(auth().user && auth().userId).toBe(users[1])
    expect(pausePush).toHaveBeenCalledTimes(pauses)
  })
})

// The start gives up after ten seconds: at nine the profile is still 'restoring', and at ten it
// has 'failed'. The stored student is kept meanwhile, so the reply after fifteen seconds can
// complete the session.
test('a school that keeps silent at a start counts as out of reach, and its late reply still lets the student in', async () => {
  await student('student')
  await startOffline()
  school.requests.length = 0
  school.next({ path: 'profileDetails', delay: 15_000 })
  void restorePerson(store)
  await arrival('profileDetails')
  await jest.advanceTimersByTimeAsync(9000)
  expect(auth().profile).toBe('restoring')
  await jest.advanceTimersByTimeAsync(1000)
  expect(auth()).toMatchObject({ profile: 'failed', user: { studentId: AARAV } })
  await jest.advanceTimersByTimeAsync(5000)
  // How many turns the reply takes from here on depends on the machine.
  while (!auth().isValidUser) await jest.advanceTimersByTimeAsync(1)
})

describe("a former person's notifications", () => {
  // `asked` is the number of withdrawals sent in all. A refusal with 401 counts as final, while a
  // 503 leaves the withdrawal to be repeated by `settlePush`.
  test.each([
    ['the school stops them', undefined, 1],
    ['the school refuses', 401, 1],
    ['the school fails again', 503, 2],
  ])('are stopped before the phone shows any to the next one: %s', async (_case, status, asked) => {
    await student('student')
    // A session that the school ends can no longer withdraw anything.
    store.dispatch(logoutAction())
    // This resets the counts only, and the mocked phone id stays in force.
    jest.clearAllMocks()
    if (status) school.next({ path: 'destroy-token', status })
    await student('nofees')
    // The former student's session is over, so the request goes with the token of the student who
    // has just signed in.
    expect(calls('destroy-token')[0]?.headers.authorization).toContain('student-1005')
    // After a 503 push stays paused, so that the new student's phone doesn't show the former one's
    // notifications, and it resumes once the second try succeeds.
    expect(resumePush).toHaveBeenCalledTimes(asked === 1 ? 1 : 0)

    await settlePush(store)
    expect(sent('destroy-token')).toEqual(Array(asked).fill(device({ student_id: AARAV })))
    expect(resumePush).toHaveBeenCalledTimes(1)
  })

  // The first try goes with the token of the child who leaves, and the second with that of the
  // child who stays.
  test('are stopped later, when one child of several was signed out in vain', async () => {
    await family()
    school.next({ path: 'destroy-token', status: 503 })
    await signOut(account(OLDER))
    expect(sent('destroy-token')).toEqual([device({ student_id: OLDER }), device({ student_id: OLDER })])
    expect(calls('destroy-token')[1]?.headers.authorization).toContain(`student-${YOUNGER}`)
  })
})

describe("the phone's id for notifications", () => {
  // Each body is paired with the number from its token, so `student-1013` gives 1013 and shows
  // whose token was used.
  const registered = () =>
    calls('register-token').map(({ body, headers }) => [body, headers.authorization?.replace(/\D*-(\d+).*/, '$1')])

  test('registers whoever signed in before it came, once', async () => {
    jest.mocked(getDeviceId).mockResolvedValue(undefined)
    await student('student')
    await settlePush(store)
    expect(registered()).toEqual([])
    jest.mocked(getDeviceId).mockResolvedValue('phone')
    // The first call registers the student, and the second must find nothing left to do.
    await settlePush(store)
    await settlePush(store)
    expect(sent('register-token')).toEqual([device({ student_id: AARAV })])
  })

  // The current child is registered first, so the 401 meets the older one's token. It must neither
  // end the session nor remove that child from the list.
  test('registers every child again with its own token when it changes, and an expired one signs nobody out', async () => {
    await family()
    await switchTo(account(YOUNGER))
    school.requests.length = 0
    school.next({ path: 'register-token', body: {} })
    school.next({ path: 'register-token', status: 401 })
    jest.mocked(getDeviceId).mockResolvedValue('other')
    await settlePush(store)
    expect(registered()).toEqual([YOUNGER, OLDER].map((id) => [{ student_id: id, device_token: 'other' }, String(id)]))
    expect(auth()).toMatchObject({ userId: YOUNGER, studentArray: [{ studentId: OLDER }, { studentId: YOUNGER }] })
  })
})
