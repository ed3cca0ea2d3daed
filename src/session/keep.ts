/*
 * Copies session changes from the store to the device. Each action first goes through the
 * reducers; then `toKeep` picks the values to store from the action and the new state, and
 * `keepSession` writes them under their storage keys. Actions marked by `restored` skip this, and
 * a sign-out clears the storage.
 */
import { type Middleware, type UnknownAction } from '@reduxjs/toolkit'
import signInApi from '@/api/endpoints/signIn'
import { USER_TYPES, type StudentUser } from '@/base/people'
import { logoutAction, removeUserDataAction, switchSudentAction, switchUserAction } from '@/base/sessionActions'
import { deleteMadeFiles } from '@/device/madeFiles'
import { ASYNC_STORE_VAR, clearAll, storeData } from '@/device/storage'
import {
  onlyAccount,
  setAcademicYear,
  setAcademicYearName,
  setBranchData,
  setLanguage,
  staffSession,
  withNames,
  type AuthState,
} from './slice'

/**
 * The names are those of `ASYNC_STORE_VAR`, which `keepSession` turns into the storage keys.
 */
type Kept = Partial<Record<keyof typeof ASYNC_STORE_VAR, unknown>>

const keptStudent = (student: StudentUser): Kept => ({
  userId: student.studentId,
  userPreference: student,
  token: student.jwt_token,
  academicYearId: student.academic_year_id,
})

/** Picks the values to store for the next start, after an action has been applied. */
function toKeep(action: UnknownAction, { studentArray }: AuthState): Kept {
  const { newStudentLogin, getUser, teacherLogin } = signInApi.endpoints

  if (setBranchData.match(action)) return { branchData: action.payload }
  if (setAcademicYear.match(action)) return { academicYearId: action.payload }
  if (setAcademicYearName.match(action)) return { academicYearName: action.payload }
  if (setLanguage.match(action)) return { language: action.payload }
  if (getUser.matchFulfilled(action)) return { userType: USER_TYPES.student }
  if (removeUserDataAction.match(action)) return { userData: '', branchData: '', tempTeacherData: action.payload }

  // A staff record may still be stored beside the student's, and then the user type decides who is
  // restored at the next start.
  if (switchSudentAction.match(action)) return { ...keptStudent(action.payload), userType: USER_TYPES.student }

  if (switchUserAction.match(action)) {
    const { user, token, branchData } = action.payload
    return {
      userId: user.id,
      token,
      userData: withNames(user),
      branchData,
      academicYearId: branchData.academicYearId,
      userType: USER_TYPES.teacher,
    }
  }

  if (newStudentLogin.matchFulfilled(action) && action.payload?.student?.length) {
    // Without an only account just the list is stored, so no student is kept as the signed-in one
    // yet.
    const only = onlyAccount(action.payload)
    return { ...(only && keptStudent(only)), students: studentArray }
  }

  if (teacherLogin.matchFulfilled(action) && action.payload?.user) {
    const { user: userData, ...session } = staffSession(action.payload.user, action.payload)
    const token = action.payload.authorisation?.token
    // The token is left out when the reply has none, so that a stored one isn't overwritten.
    return { ...session, userData, ...(token && { token }) }
  }
  return {}
}

/** Marks an action whose value was just read from the device. Writing it back would hold up the reads that follow. */
export const restored = (action: UnknownAction) => ({ ...action, isRestored: true })

/** Stores the session on the device whenever it changes, and removes it at sign-out. */
export const keepSession: Middleware<object, { auth: AuthState }> = (store) => (next) => (action) => {
  // The reducers must run first, since `toKeep` reads `studentArray` from the state they leave.
  const result = next(action)
  if ((action as UnknownAction).isRestored) return result
  if (logoutAction.match(action)) {
    void clearAll()
    deleteMadeFiles()
  }
  // The writes aren't awaited, so a dispatch returns before they are done.
  for (const [name, value] of Object.entries(toKeep(action as UnknownAction, store.getState().auth)))
    void storeData(ASYNC_STORE_VAR[name as keyof typeof ASYNC_STORE_VAR], value)
  return result
}
