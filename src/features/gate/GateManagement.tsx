/*
 * Lists the visitor entries of the current place and lets staff approve, decline, edit or delete
 * them. `useWholeList` loads the rows with the place as the request body, and `ListScreen` draws
 * each through `VisitorCard`. The role decides whether an entry can be added or swiped here, while
 * the card itself decides who may answer one, and hands the answer back through `onApprove`.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { isNotRefused } from '@/api/call'
import {
  useApproveVisitorMutation,
  useDeleteVisitorDetailMutation,
  useLazyGetVisitorListQuery,
  type VisitorEntry,
} from '@/api/endpoints/gate'
import type { FromNotification } from '@/base/notificationRoutes'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { VisitorCard } from './VisitorCard'
import { stateOf } from './visitors'

type Props = StaticScreenProps<{ metaData?: FromNotification } | undefined>

// A success shows no toast: the list reloads through its cache tag after each change.
const QUIETLY = { ok: false, accept: isNotRefused } as const

export default function GateManagement(_props: Props) {
  const place = usePlace()
  const { userId } = useAuthState()
  const { isSecurity, hasAdminRole } = useAccess()
  const { navigate } = useNavigation()
  const canManage = isSecurity || hasAdminRole

  const list = useWholeList({ call: useLazyGetVisitorListQuery(), body: place, read: (reply) => reply.data })
  const [approve] = useAction(useApproveVisitorMutation(), QUIETLY)
  const [remove] = useAction(useDeleteVisitorDetailMutation(), {
    ...QUIETLY,
    confirm: 'gate_manage.are_you_sure_delete_visitors',
  })

  // Status 1 approves and 2 declines, the same codes that `stateOf` later reads from `is_approve`.
  // The body names the answering user as well as the entry.
  const onApprove = (id: Id, status: 1 | 2) => approve({ user_id: userId!, id, status, branch_id: place.branch_id })
  // An entry can be edited only while it is requested: `is_approve` 0 enables the edit action, but
  // 1, 2 or an unknown value disables it. Deleting has no such limit, but asks for confirmation
  // first.
  const swipe = (result: VisitorEntry) => [
    deleteAction(() => remove({ id: result.id })),
    {
      ...editAction(() => navigate(ROUTES.gateVisitorForm, { mode: 'edit', result })),
      disabled: !stateOf(result).isEditable,
    },
  ]

  return (
    <ListScreen
      title="teacher_menu.gate_management"
      add={canManage && (() => navigate(ROUTES.gateVisitorForm, { mode: 'create' }))}
      list={list}
      card={VisitorCard}
      on={{ onApprove }}
      swipe={canManage ? swipe : undefined}
      empty="gate_manage.entry_req_on_gate"
      reloadsRights
    />
  )
}
