/*
 * Lets the user pick several batches of one subject and returns them to the screen that opened it.
 * The subject and the place decide what is loaded, and applying the choice calls the callback from
 * the route params.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useLazyGetBatchBySubjectsQuery } from '@/api/endpoints/lookups'
import type { Named } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { SelectionPage } from '@/ui/selection/SelectionPage'

/**
 * The earlier choice comes in as selectedItems, and the new one leaves through onSelect, which may
 * be absent.
 */
export type SelectBatchBySubjectRouteParams = { subjectId: Id; selectedItems?: Named[]; onSelect?(rows: Named[]): void }

export default function SelectBatchBySubject({ route }: StaticScreenProps<SelectBatchBySubjectRouteParams>) {
  const { subjectId, selectedItems, onSelect } = route.params
  const { branch_id: branchId, academic_year_id: academicYear } = usePlace()
  const load = useLoad(useLazyGetBatchBySubjectsQuery(), { branchId, subjectId, academicYear })

  // Until an array has been loaded the list is empty. Wrapping and flattening gives onSelect an
  // array whether the page applies one row or several.
  return (
    <SelectionPage<Named>
      title={{ text: ROUTES.selectBatchBySubject }}
      selectionType="multi"
      items={Array.isArray(load.data) ? load.data : []}
      load={load}
      onRefresh={load.reload}
      selected={selectedItems}
      onApply={(rows) => onSelect?.([rows].flat())}
    />
  )
}
