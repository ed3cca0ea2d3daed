import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'

/** Gives whose papers both lists request, and whether the user may upload and delete them. */
export function usePapers() {
  const { branch_id, academic_year_id } = usePlace()
  const { user } = useAuthState()
  const { hasAdminRole, hasFacultyRole } = useAccess()
  return {
    place: { branch_id, academic_year_id: academic_year_id || user?.academic_year_id },
    mayManage: hasAdminRole || hasFacultyRole,
  }
}
