/*
 * Takes a press on a found student to one of three screens. If the student belongs to another
 * branch or year, the user must first agree to switch; declining leaves both the session and the
 * screen as they are.
 */
import { useNavigation } from '@react-navigation/native'
import type { StudentSearchRow } from '@/api/endpoints/students'
import { sameId } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { setTempBranchYear } from '@/session/slice'
import { useAppStore } from '@/session/store'
import { confirm } from '@/ui/dialogs/questions'

export type Visit = 'notice' | 'student' | 'fees'

/** Opens a found student's screens in the student's own branch and year, until a tab is in front again. */
export function useVisit() {
  const store = useAppStore()
  const { navigate } = useNavigation()

  return async function onPressAction(kind: Visit, row: StudentSearchRow): Promise<void> {
    const { id, branch_id, academic_year_id, academic_year } = row
    // Read from the store at the press, so the comparison uses the session of that moment and not
    // of the last render.
    const { branchId, academicYearId } = store.getState().auth
    const isSameBranch = sameId(branch_id, branchId)
    if (!isSameBranch || !sameId(academic_year_id, academicYearId)) {
      // When both branch and year differ, the question names the branch.
      const question = isSameBranch
        ? 'student_from_another_year_want_to_switch'
        : 'student_from_another_branch_want_to_switch'
      if (!(await confirm({ message: question, no: 'cancel' }))) return
      // Comes before navigate, so that the opened screen starts with the new branch and year.
      store.dispatch(
        setTempBranchYear({ branch_id, branch_name: row.branch?.branchName ?? '', academic_year_id, academic_year }),
      )
    }
    if (kind === 'student') navigate(ROUTES.studentDetails, { id, status: row.status, uniqueId: row.unique_id })
    else if (kind === 'fees') navigate(ROUTES.studentFeesHistory, { item: row })
    else navigate(ROUTES.studentNoticeHistory, { stuId: id })
  }
}
