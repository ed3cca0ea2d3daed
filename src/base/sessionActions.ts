import { createAction } from '@reduxjs/toolkit'
import type { StaffBranchSnapshot, StaffUser, StudentUser } from './people'

export const LOGOUT = 'auth/logout'

export const logoutAction = createAction(LOGOUT)
/** This action ends a staff session in order to switch to one of the family's student accounts. */
export const removeUserDataAction = createAction<StaffBranchSnapshot>('auth/removeUserData')
export const switchSudentAction = createAction<StudentUser>('auth/switchStudent')
export const switchUserAction = createAction<{ user: StaffUser; token: string; branchData: StaffBranchSnapshot }>(
  'auth/switchUser',
)
