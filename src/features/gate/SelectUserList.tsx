/*
 * Lets the user pick a single employee of the current branch and passes the choice to the
 * `onSelect` callback from the route's params. The form that opened the page keeps the selection.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useLazyUserListQuery } from '@/api/endpoints/lookups'
import { useLoad } from '@/api/useLoad'
import { usePlace } from '@/session/scope'
import { SelectionPage } from '@/ui/selection/SelectionPage'
import type { Employee } from './visitors'

type Params = { onSelect?: (choice: Employee) => void; selectedItems?: Employee; type?: 'single' }

export default function SelectUserList({ route }: StaticScreenProps<Params | undefined>) {
  // Without params the page still opens, with nothing selected, and a choice then has no effect.
  const { onSelect, selectedItems } = route.params ?? {}
  const { branch_id: branchId } = usePlace()
  const load = useLoad(useLazyUserListQuery(), { branchId })
  return (
    <SelectionPage<Employee>
      title="gate_manage.select_employee"
      search="gate_manage.search_employee"
      selectionType="single"
      items={load.data}
      selected={selectedItems}
      load={load}
      onApply={(choice) => onSelect?.(choice as Employee)}
    />
  )
}
