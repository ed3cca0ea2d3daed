import signInApi, { type BranchListItem } from '@/api/endpoints/signIn'
import type { ApiError } from '@/api/errors'
import { startLoader, stopLoader } from '@/base/loader'
import type { Id, StaffBranchSnapshot, StudentUser } from '@/base/people'
import { logoutAction, removeUserDataAction, switchSudentAction, switchUserAction } from '@/base/sessionActions'
import { getEnvConfig } from '@/base/settings'
import { pausePush } from '@/device/push'
import { ASYNC_STORE_VAR, getData, storeData } from '@/device/storage'
import { registerPush, withdrawPush, type Owner } from '@/session/push'
import {
  setAcademicYear,
  setAcademicYearName,
  setBranchData,
  setLanguage,
  setReloadApp,
  setSchoolMembers,
  setSwitchStudent,
  setUserType,
} from '@/session/slice'
import { store, watchSession } from '@/session/store'
import { refreshUnread } from '@/session/unread'
import { accountOf, accountsOf, isLinked, keyOf, type Account } from './accounts'
import { tellQuietRefusal } from './refusals'

const { dispatch, getState } = store
const { newStudentLogin, teacherLogin, getUser } = signInApi.endpoints
const untracked = { track: false }

const SIGN_IN_PULSE = 1000
const SIGN_OUT_PULSE = 200
const WITHDRAWAL_LIMIT = 5000

/** Restarts the navigators from their first screens, at once or after a spinner of `duration` ms. */
function reload(duration = 0) {
  dispatch(setReloadApp(true))
  if (duration) setTimeout(() => dispatch(setReloadApp(false)), duration)
  else dispatch(setReloadApp(false))
}

const ownerOf = ({ kind, id }: Account): Owner => (kind === 'student' ? { student_id: id } : { user_id: id })

const tokenOf = async (account: Account) =>
  account.kind === 'student' ? account.record.jwt_token : getData<string>(ASYNC_STORE_VAR.tempTeacherToken)

/** Asks the school to stop an account's notifications, and resolves to false when that failed. */
const withdraw = async (account: Account, isSilent: boolean) =>
  withdrawPush(store, ownerOf(account), await tokenOf(account), isSilent)

/** An unreachable school holds nobody up for long. This resolves to whether all accounts were withdrawn. */
async function withdrawAll(accounts: Account[], isSilent = true) {
  let timer
  startLoader()
  const answers = await Promise.race([
    Promise.all(accounts.map((account) => withdraw(account, isSilent))),
    new Promise<boolean[]>((resolve) => (timer = setTimeout(() => resolve([false]), WITHDRAWAL_LIMIT))),
  ])
  clearTimeout(timer)
  stopLoader()
  return answers.every(Boolean)
}

/** The reply to this request completes a student's session. */
const getUserData = (studentId: Id, bearerToken?: string) =>
  dispatch(getUser.initiate({ studentId, bearerToken }, untracked))

/** Loads the profile and unread counts of the account that has just become the session, and registers it for push. */
async function settleIn(account: Account) {
  async function load() {
    // The counts belong to a branch, which for a student is known only from the profile.
    if (account.kind === 'student') await getUserData(account.id, account.record.jwt_token)
    const { isValidUser, branchId, user } = getState().auth
    if (isValidUser && (account.kind === 'student' ? user?.branch_id : branchId)) await refreshUnread(store)
  }
  await Promise.all([load(), registerPush(store, ownerOf(account))])
}

/**
 * All later requests go to this school. Another school's accounts are signed out, or their tokens would be sent here.
 */
export async function chooseSchool(slug: string) {
  const former = await getData<string>(ASYNC_STORE_VAR.apiSlug)
  const { auth } = getState()
  const { userType, language } = auth
  if (former && former.toLowerCase() !== slug.toLowerCase() && accountsOf(auth).length) {
    pausePush()
    dispatch(logoutAction())
    dispatch(setUserType(userType))
    dispatch(setLanguage(language))
    void storeData(ASYNC_STORE_VAR.userType, userType)
  }
  await storeData(ASYNC_STORE_VAR.apiSlug, slug)
}

function slugFor(name: string, testAccount: 'TEST_ACCOUNT_USERNAME' | 'TEST_ACCOUNT_EMAIL', typed: string) {
  const isTest = !!name && name.toLowerCase() === getEnvConfig(testAccount)
  return (isTest && getEnvConfig('TEST_ACCOUNT_SLUG')) || typed
}

export type Credentials = { username: string; password: string }

/** A staff member's family may still be stored after a failed restore. A stranger who signs in must not reach it. */
function leaveFamily(arrived: Account[]) {
  const { auth } = getState()
  const family = accountsOf(auth)
  const isIn = (accounts: Account[], account: Account) => accounts.map(keyOf).includes(keyOf(account))
  if (!isLinked(auth) || arrived.every((account) => isIn(family, account))) return
  for (const account of family) if (account.kind === 'student' && !isIn(arrived, account)) void withdraw(account, true)
  dispatch(setSchoolMembers({}))
  for (const name of ['schoolMembers', 'tempTeacherToken', 'tempTeacherData'] as const)
    void storeData(ASYNC_STORE_VAR[name], '')
}

/** Gives the accounts that the credentials open, or none when the school didn't reply with "success". */
async function openAccounts({ username, password }: Credentials) {
  const { data, error } = await dispatch(newStudentLogin.initiate({ username, password }, untracked))
  const students: StudentUser[] | undefined = data?.status === 'success' ? (data.student ?? []) : undefined
  if (!students && !error) tellQuietRefusal(data)
  leaveFamily(students?.map(accountOf) ?? [])
  return { students, error: error as ApiError | undefined }
}

/** A single account becomes the session at once. With several, the user chooses. */
export async function signInStudent({ slug, ...credentials }: Credentials & { slug: string }) {
  await chooseSchool(slugFor(credentials.username, 'TEST_ACCOUNT_USERNAME', slug))
  const outcome = await openAccounts(credentials)
  const [first, second] = outcome.students ?? []
  if (first) reload(SIGN_IN_PULSE)
  if (first && !second) await settleIn(accountOf(first))
  return outcome
}

export async function signInStaff({ slug, email, password }: { slug: string; email: string; password: string }) {
  await chooseSchool(slugFor(email, 'TEST_ACCOUNT_EMAIL', slug))
  const { data, error } = await dispatch(teacherLogin.initiate({ email, password }, untracked))
  const token = data?.authorisation?.token
  // A failed sign-in must leave the token that a teacher needs to switch back from her child.
  if (token) void storeData(ASYNC_STORE_VAR.tempTeacherToken, token)
  else if (!error) tellQuietRefusal(data)
  if (data?.user?.id) await registerPush(store, { user_id: data.user.id })
}

/** A family wants the notifications of all its children, so only a staff member's stop when the account is left. */
async function leave(user = getState().auth.user) {
  const account = user && accountOf(user)
  if (account?.kind === 'staff') await withdrawAll([account], false)
}

/** A single account becomes the session at once. Several are only added to the list. */
export async function addStudent(credentials: Credentials) {
  const former = getState().auth.user
  const outcome = await openAccounts(credentials)
  const [first, second] = outcome.students ?? []
  if (first && !second) {
    await leave(former)
    reload()
    await settleIn(accountOf(first))
  }
  return outcome
}

/** Resolves to false, with nothing changed, when the account's token is gone. */
export async function switchTo(account: Account) {
  const isOver = watchSession()
  const token = await tokenOf(account)
  if (!token) return false
  const branchData = (await getData<StaffBranchSnapshot>(ASYNC_STORE_VAR.tempTeacherData)) || {}
  await leave()
  // A sign-out or another switch has happened meanwhile.
  if (isOver()) return true

  if (account.kind === 'staff') {
    dispatch(switchUserAction({ user: account.record, token, branchData }))
  } else {
    const { auth } = getState()
    const { branchId, branchName, attendanceType, totalBranch, academicYearId } = auth
    if (isLinked(auth) && branchId) {
      dispatch(removeUserDataAction({ branchId, branchName, attendanceType, totalBranch, academicYearId }))
    }
    dispatch(switchSudentAction(account.record))
  }
  reload()
  await settleIn(account)
  return true
}

/** Signs out every account on the device, and leaves nothing there. */
export async function signOutAll() {
  const { auth } = getState()
  const held = [...accountsOf(auth), ...auth.studentArray.map(accountOf), ...(auth.user ? [accountOf(auth.user)] : [])]
  if (!(await withdrawAll([...new Map(held.map((account) => [keyOf(account), account])).values()]))) pausePush()
  dispatch(logoutAction())
  reload(SIGN_OUT_PULSE)
}

/** Signs out one student. If that was the current account, the first of the others takes over. */
export async function signOut(account: Account) {
  const others = getState().auth.studentArray.filter((record) => keyOf(accountOf(record)) !== keyOf(account))
  if (!others[0]) return signOutAll()
  const isOver = watchSession()
  await withdrawAll([account])
  if (isOver()) return
  dispatch(setSwitchStudent(others))
  void storeData(ASYNC_STORE_VAR.students, others)
  // The stored session is checked, because the next start would bring it back even if it couldn't be restored now.
  if (String(await getData(ASYNC_STORE_VAR.userId)) === String(account.id)) await switchTo(accountOf(others[0]))
}

/** Choosing a branch also selects its current year. */
export function chooseBranch(branch: BranchListItem, totalBranch: number) {
  const { branchId, attendanceType, branchName, currentYearId, currentYear } = branch
  dispatch(setBranchData({ branchId, attendanceType, branchName, totalBranch }))
  dispatch(setAcademicYear(currentYearId))
  dispatch(setAcademicYearName(currentYear))
}
