/*
 * Feeds seven `auth` fields to `accessOf` and gives components the memoised result.
 */
import { createSelector } from '@reduxjs/toolkit'
import { useAppSelector, type RootState } from '../store'
import { accessOf } from './access'

/**
 * Inputs are compared by reference, one field at a time. A new `unreadNotifications` replaces
 * `auth` but none of these inputs, so `accessOf` doesn't run again. A field that `accessOf` comes
 * to need must be added here too.
 */
const selectAccess = createSelector(
  [
    ({ auth }: RootState) => auth.user,
    ({ auth }: RootState) => auth.branchId,
    ({ auth }: RootState) => auth.attendanceType,
    ({ auth }: RootState) => auth.permissionList,
    ({ auth }: RootState) => auth.userPermissionList,
    ({ auth }: RootState) => auth.instituteModules,
    ({ auth }: RootState) => auth.dateFormat,
  ],
  (user, branchId, attendanceType, permissionList, userPermissionList, instituteModules, dateFormat) =>
    accessOf({ user, branchId, attendanceType, permissionList, userPermissionList, instituteModules, dateFormat }),
)

/** The returned object keeps its identity until the user's rights change. */
export const useAccess = () => useAppSelector(selectAccess)
