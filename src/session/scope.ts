import { createSelector } from '@reduxjs/toolkit'
import { USER_TYPES, type Id } from '@/base/people'
import { useAppSelector, type RootState } from './store'

export type Scope = { branch_id?: Id; academic_year_id?: Id; student_id?: Id; user_id?: Id }

/** Nearly every request carries these ids. The object keeps its identity until one of them changes. */
export const selectScope = createSelector(
  [
    // A student's branch comes from their own user record.
    ({ auth }: RootState) => auth.branchId || auth.user?.branch_id,
    ({ auth }: RootState) => auth.academicYearId,
    ({ auth }: RootState) => auth.userType,
    ({ auth }: RootState) => auth.userId,
  ],
  (branch_id, academic_year_id, userType, id): Scope => ({
    branch_id,
    academic_year_id,
    ...(userType === USER_TYPES.student ? { student_id: id } : { user_id: id }),
  }),
)

const selectPlace = createSelector(selectScope, ({ branch_id, academic_year_id }) => ({ branch_id, academic_year_id }))

/** Staff have no branch and year until they have chosen a branch. */
export const selectHasPlace = ({ auth }: RootState) => auth.userType === USER_TYPES.student || !!auth.branchId

export const useScope = () => useAppSelector(selectScope)
export const usePlace = () => useAppSelector(selectPlace)
