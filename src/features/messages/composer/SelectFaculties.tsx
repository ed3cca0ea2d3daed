/*
 * Lets the user tick several colleagues of the branch and hands the ticked rows to
 * `onFacultySelect`. The list is loaded here, while the earlier selection and the callback come
 * with the route. The route may also be opened without params, in which case nothing is ticked and
 * there is no callback.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetFacultyListMutation, type FacultyContact } from '@/api/endpoints/messages'
import { useLoad } from '@/api/useLoad'
import { useAuthState } from '@/session/useAuthState'
import { SelectionPage } from '@/ui/selection/SelectionPage'

type Params = { selectedItems?: FacultyContact[]; onFacultySelect?(rows: FacultyContact[]): void }

export default function SelectFaculties({ route }: StaticScreenProps<Params | undefined>) {
  const { selectedItems = [], onFacultySelect } = route.params ?? {}
  const { branchId } = useAuthState()
  const load = useLoad(useGetFacultyListMutation(), { branchId })
  return (
    <SelectionPage<FacultyContact>
      title="form_labels.select-faculty"
      selectionType="multi"
      fromScreen="faculty"
      items={load.data?.facultyDetails}
      load={load}
      onRefresh={load.reload}
      selected={selectedItems}
      onApply={onFacultySelect}
    />
  )
}
