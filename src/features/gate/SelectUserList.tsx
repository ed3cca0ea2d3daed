import type { StaticScreenProps } from '@react-navigation/native'
import { useLazyUserListQuery } from '@/api/endpoints/lookups'
import { useLoad } from '@/api/useLoad'
import { usePlace } from '@/session/scope'
import { SelectionPage } from '@/ui/selection/SelectionPage'
import type { Employee } from './visitors'

type Params = { onSelect?: (choice: Employee) => void; selectedItems?: Employee; type?: 'single' }

export default function SelectUserList({ route }: StaticScreenProps<Params | undefined>) {
  const { onSelect, selectedItems } = route.params ?? {}
  const { branch_id: branchId } = usePlace()
  const { data, isLoading, failed, reload } = useLoad(useLazyUserListQuery(), { branchId })
  return (
    <SelectionPage<Employee>
      title="gate_manage.select_employee"
      search="gate_manage.search_employee"
      selectionType="single"
      items={data}
      selected={selectedItems}
      isLoading={isLoading}
      onRetry={failed && reload}
      onApply={(choice) => onSelect?.(choice as Employee)}
    />
  )
}
