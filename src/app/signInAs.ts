/*
 * Signs an account in to the app's shared store through the real endpoints, telling staff from
 * families by the `@` in their name. Either way the store learns who is signed in before the
 * rights are loaded. A refused sign-in throws, so a test stops here and not later on a half-filled
 * screen.
 */
import signInApi from '@/api/endpoints/signIn'
import { sameId } from '@/base/format'
import { switchSudentAction } from '@/base/sessionActions'
import { loadRights } from '@/session/rights/load'
import { setAcademicYear, setAcademicYearName, setBranchData, setUserType } from '@/session/slice'
import { store } from '@/session/store'
import { PASSWORD } from '../../demo-school/people'

const { teacherLogin, newStudentLogin, getUser } = signInApi.endpoints
const untracked = { track: false }

/** Signs in for a test or the kit. Staff enter `branch` or else their first one, and a family gets its first child. */
export async function signInAs(who: string, branch?: number) {
  const { dispatch } = store
  if (who.includes('@')) {
    dispatch(setUserType('TEACHER'))
    const { data } = await dispatch(teacherLogin.initiate({ email: who, password: PASSWORD }, untracked))
    const branches = data?.branch_list ?? []
    // Without `branch` the first row matches at once. With 2, only a row whose id is 2 does, and
    // none leads to the error below.
    const chosen = branches.find(({ id }) => !branch || sameId(id, branch))
    if (!chosen) throw new Error(`${who} can't sign in to branch ${branch ?? 1}.`)
    const { id, attendance_type_id: attendanceType, branchName, current_year } = chosen
    dispatch(setBranchData({ branchId: id, attendanceType, branchName, totalBranch: branches.length }))
    // The chosen branch must have a current year: `!` only quiets the compiler, and a missing one
    // would throw here.
    dispatch(setAcademicYear(current_year!.id))
    dispatch(setAcademicYearName(current_year!.year))
  } else {
    const { data } = await dispatch(newStudentLogin.initiate({ username: who, password: PASSWORD }, untracked))
    const [first] = data?.student ?? []
    if (!first) throw new Error(`${who} can't sign in.`)
    dispatch(switchSudentAction(first))
    await dispatch(getUser.initiate({ studentId: first.studentId }, untracked))
  }
  // This comes last because rights belong to the branch and year in the store, and those loaded
  // for a year since left are dropped.
  await loadRights(store)
}
