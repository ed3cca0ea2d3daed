/*
 * Lists the concerns of the student in scope and lets them be added, edited and deleted. The
 * filters and the scope form the request body, and ComplainList draws the rows with the handlers
 * made here. Saving in the form and deleting both end in a reload of this list.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useDeleteComplainMutation, useGetStudentComplainListMutation } from '@/api/endpoints/messages'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useScope } from '@/session/scope'
import { PERIOD } from '@/ui/filters/commonChips'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import { usePagedList } from '@/ui/lists/usePagedList'
import { idsOf } from '@/ui/selection/useOptions'
import { ComplainList, type ComplainListParams } from './ComplainList'
import { complainQuery, PRIORITY_CHIP, STATUS_CHIP } from './complaints'
import { employees } from './employees'

const USER_CHIP = {
  id: 'user',
  name: 'user',
  title: 'complain.select_user',
  load: employees,
} as const satisfies FilterRule

export default function StudentComplain({ route }: StaticScreenProps<ComplainListParams>) {
  const { branch_id, academic_year_id, student_id } = useScope()
  const { navigate } = useNavigation()
  const filters = useFilters([PRIORITY_CHIP, USER_CHIP, STATUS_CHIP, PERIOD])
  // The users chosen in the filter go out as ids, while studentIds ties the list to the student in
  // scope.
  const body = {
    branch_id,
    academic_year_id,
    ...complainQuery(filters.values),
    ids: idsOf(filters.values.user),
    studentIds: idsOf(student_id),
  }
  const list = usePagedList({ call: useGetStudentComplainListMutation(), body, search: { wait: 500 } })
  const [remove] = useAction(useDeleteComplainMutation(), {
    confirm: 'complain.are_you_sure_to_delete_complain',
    ok: 'complain.complain_delete_success',
    onDone: list.reload,
  })
  // Without an id the form adds a concern, and with one it edits it. The add handler calls this
  // through a function of its own, so that nothing a press passes along can be taken for an id.
  const openForm = (complainId?: Id) => navigate(ROUTES.complainForm, { complainId, updatePage: list.reload })

  return (
    <ComplainList
      list={list}
      filters={filters}
      params={route.params}
      opensThread
      add={() => openForm()}
      edit={openForm}
      remove={(id) => remove({ id })}
    />
  )
}
