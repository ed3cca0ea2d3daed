/*
 * Loads the batches of a branch or of one class and offers them on a `SelectionPage`. The route's
 * `mode` decides which request gets a query, and the chosen batch or batches go back through
 * `onBatchSelect`.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useFetchBatchListByBranchMutation, useLazyFilterBatchListQuery } from '@/api/endpoints/lookups'
import type { Named } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useAuthState } from '@/session/useAuthState'
import type { SelectionType } from './ListSelect'
import { SelectionPage, type Selected } from './SelectionPage'

export type SelectBatchRouteParams = {
  selectedItems?: Selected<Named>
  onBatchSelect?(choice: Named | Named[]): void
  /** Mode 0 lists all batches of the branch, and mode 1 those of one class. */
  mode?: 0 | 1
  classId?: Id
  academicYearId?: Id
  type?: SelectionType
}

export default function SelectBatchList({ route }: StaticScreenProps<SelectBatchRouteParams | undefined>) {
  const { selectedItems, onBatchSelect, mode, classId, academicYearId, type = 'single' } = route.params ?? {}
  const session = useAuthState()

  // The route's values come first and the session's fill the gaps, with the user's first class
  // standing in for a missing `classId`.
  const classQuery = {
    branch_id: session.branchId,
    academic_year_id: academicYearId || session.academicYearId,
    class_id: classId || session.user?.class_id?.[0],
    user_id: session.user?.id,
  }
  const branchQuery = { branchId: session.branchId, academicYear: session.academicYearId }
  // Both hooks are called in either mode, because React needs the same hooks on every render. The
  // one not in use gets undefined in place of a query.
  const ofClass = useLoad(useLazyFilterBatchListQuery(), mode === 1 ? classQuery : undefined)
  const ofBranch = useLoad(useFetchBatchListByBranchMutation(), mode === 1 ? undefined : branchQuery)
  const load = mode === 1 ? ofClass : ofBranch
  // The two replies keep their rows under different fields.
  const batches = ofClass.data?.data ?? ofBranch.data?.batchListEntity

  // A reply that isn't an array becomes an empty list, since the page filters `items` as an array.
  return (
    <SelectionPage<Named>
      title="select_batch"
      selectionType={type}
      items={Array.isArray(batches) ? batches : []}
      load={load}
      selected={selectedItems}
      onApply={onBatchSelect}
    />
  )
}
