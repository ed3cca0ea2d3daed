/*
 * Reads the `auth` part of the store into one flat object, with `isStudent` worked out from the
 * user type.
 */
import { shallowEqual } from 'react-redux'
import { USER_TYPES } from '@/base/people'
import { useAppSelector } from './store'

/**
 * The selector builds a new object at each run, so without `shallowEqual` a store change elsewhere
 * would render the caller again.
 */
export const useAuthState = () =>
  useAppSelector(
    ({ auth }) => ({
      user: auth.user,
      userId: auth.userId,
      userType: auth.userType,
      isStudent: auth.userType === USER_TYPES.student,
      branchId: auth.branchId,
      branchName: auth.branchName,
      attendanceType: auth.attendanceType,
      studentArray: auth.studentArray,
      isValidUser: auth.isValidUser,
      academicYearId: auth.academicYearId,
      academicYearName: auth.academicYearName,
      totalBranch: auth.totalBranch,
      language: auth.language,
      schoolMembers: auth.schoolMembers,
    }),
    shallowEqual,
  )
