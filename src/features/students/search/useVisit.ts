import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import type { StudentSearchRow } from '@/api/endpoints/students'
import { sameId } from '@/base/format'
import type { BranchData, Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { setTempBranchYear } from '@/session/slice'
import { useAppStore, type AppStore } from '@/session/store'
import { confirm } from '@/ui/dialogs/questions'

export type Visit = 'notice' | 'student' | 'fees'

/** Brings the session back to the branch and year that the device has stored. */
async function restore(store: AppStore, isWanted: () => boolean) {
  const [branch, academic_year_id, yearName] = await Promise.all([
    getData<BranchData>(ASYNC_STORE_VAR.branchData),
    getData<Id>(ASYNC_STORE_VAR.academicYearId),
    getData<string>(ASYNC_STORE_VAR.academicYearName),
  ])
  // The device's storage gives nothing on any failure, which must not leave the session without a branch and year.
  if (!isWanted() || !branch?.branchId || !academic_year_id) return
  const { branchId, academicYearId } = store.getState().auth
  if (sameId(branchId, branch.branchId) && sameId(academicYearId, academic_year_id)) return
  store.dispatch(
    setTempBranchYear({
      branch_id: branch.branchId,
      branch_name: branch.branchName ?? '',
      academic_year_id,
      academic_year: yearName ?? '',
    }),
  )
}

/** Opens a found student's screens in the student's own branch and year, until the search is in front again. */
export function useVisit() {
  const store = useAppStore()
  const { navigate } = useNavigation()
  useFocusEffect(
    useCallback(() => {
      let isInFront = true
      void restore(store, () => isInFront)
      return () => void (isInFront = false)
    }, [store]),
  )

  return async function onPressAction(kind: Visit, row: StudentSearchRow): Promise<void> {
    const { id, branch_id, academic_year_id, academic_year } = row
    const { branchId, academicYearId } = store.getState().auth
    const isSameBranch = sameId(branch_id, branchId)
    if (!isSameBranch || !sameId(academic_year_id, academicYearId)) {
      const question = isSameBranch
        ? 'student_from_another_year_want_to_switch'
        : 'student_from_another_branch_want_to_switch'
      if (!(await confirm({ message: question, no: 'cancel' }))) return
      store.dispatch(
        setTempBranchYear({ branch_id, branch_name: row.branch?.branchName ?? '', academic_year_id, academic_year }),
      )
    }
    if (kind === 'student') navigate(ROUTES.studentDetails, { id, status: row.status, uniqueId: row.unique_id })
    else if (kind === 'fees') navigate(ROUTES.studentFeesHistory, { item: row })
    else navigate(ROUTES.studentNoticeHistory, { stuId: id })
  }
}
