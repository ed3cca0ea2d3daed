import {
  USER_TYPES,
  type BranchData,
  type Id,
  type SchoolMembers,
  type StaffUser,
  type StudentUser,
} from '@/base/people'
import { i18n } from '@/base/texts/i18n'
import { ASYNC_STORE_VAR, getData, storeData } from '@/device/storage'
import { restored } from './keep'
import { loadMissingProfile } from './own'
import type { AppStore } from './store'
import {
  setAcademicYear,
  setAcademicYearName,
  setBranchData,
  setisValidUser,
  setLanguage,
  setSchoolMembers,
  setSwitchStudent,
  setUser,
  setUserType,
} from './slice'

const { userId, token, userType, userData, userPreference, students, branchData } = ASYNC_STORE_VAR
const { academicYearId, academicYearName, language, schoolMembers } = ASYNC_STORE_VAR

/** Restores the stored settings, such as the branch, year and language, but not the signed-in user. */
export async function restoreSurroundings(dispatch: AppStore['dispatch']) {
  const [accounts, branch, year, yearName, spoken, members, kind] = await Promise.all([
    getData<StudentUser[]>(students),
    getData<BranchData>(branchData),
    getData<Id>(academicYearId),
    getData<string>(academicYearName),
    getData<string>(language),
    getData<SchoolMembers>(schoolMembers),
    getData(userType),
  ])
  // Restoring the user type keeps a reloaded sign-in page on the same form.
  if (kind === USER_TYPES.teacher) dispatch(setUserType(USER_TYPES.teacher))
  if (accounts?.length) dispatch(setSwitchStudent(accounts))
  if (branch) dispatch(restored(setBranchData(branch)))
  if (year) dispatch(restored(setAcademicYear(year)))
  if (yearName) dispatch(restored(setAcademicYearName(yearName)))
  if (members) dispatch(setSchoolMembers(members))
  if (spoken) {
    dispatch(restored(setLanguage(spoken)))
    await i18n.changeLanguage(spoken)
  }
}

/** Restores the last signed-in user. A student's profile is requested again. */
export async function restorePerson(store: AppStore) {
  const { dispatch } = store
  const [id, staff, student, kind] = await Promise.all([
    getData<Id>(userId),
    getData<StaffUser>(userData),
    getData<StudentUser>(userPreference),
    getData<string>(userType),
  ])
  if (!id && !(await getData(token))) return
  // The stored user type matters only when both a staff record and a student record are stored.
  const isStaff = staff && student ? kind !== USER_TYPES.student : !!staff
  if (!isStaff && !student && kind !== USER_TYPES.student) return

  const found = isStaff ? USER_TYPES.teacher : USER_TYPES.student
  dispatch(setUserType(found))
  if (found !== kind) void storeData(userType, found)
  if (isStaff) {
    dispatch(setUser(staff!))
    dispatch(setisValidUser(true))
    return
  }
  dispatch(setUser({ ...student, studentId: id || student?.studentId }))
  await loadMissingProfile(store)
}
