/*
 * Draws the list of concerns for both the student screen and the wider one, which differ in the
 * list, filters and optional handlers they pass in. It adds what they share: opening a thread from
 * a card or from a link, and changing a status. The handlers for a card travel through ListScreen
 * to StudComplainCard, and a successful status change reloads the list.
 */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useUpdateComplainStatusMutation, type ComplainRecord } from '@/api/endpoints/messages'
import type { DataTablesReply } from '@/api/paged'
import type { FromNotification } from '@/base/notificationRoutes'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { COMPLAIN_STATUS } from '@/base/tables'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { pickOne } from '@/ui/dialogs/questions'
import type { Filters } from '@/ui/filters/useFilters'
import { useAction } from '@/ui/hooks/useAction'
import type { List } from '@/ui/lists/list'
import { ListScreen } from '@/ui/lists/ListScreen'
import { STUDENT_STATUSES } from './complaints'
import { StudComplainCard, type OwnActions } from './StudComplainCard'

export type ComplainListParams = ({ complainId?: Id } & FromNotification) | undefined

type Props = OwnActions & {
  list: List<ComplainRecord, DataTablesReply<ComplainRecord>>
  filters: Filters
  params: ComplainListParams
  /** This says whether the thread named in the parameters may open, and is undefined while that isn't known. */
  opensThread: boolean | undefined
  add?: () => void
}

export function ComplainList({ list, filters, params, opensThread, add, ...own }: Props) {
  const { navigate } = useNavigation()
  const { branch_id } = usePlace()
  const { isStudent } = useAuthState()
  const [setStatus] = useAction(useUpdateComplainStatusMutation(), {
    ok: 'complain.status_update_success',
    onDone: list.reload,
  })

  // Every link brings new parameters, so a second notification about the same concern opens its thread again.
  const decided = useRef<ComplainListParams>(undefined)
  // While opensThread is undefined, the effect leaves without marking the parameters, so it can
  // decide when the answer comes. They are marked before opensThread is tested, so a refused link
  // is settled too and doesn't open later if the rights change. Other renders with the same
  // parameters don't navigate again, for instance after the user has come back from the thread.
  useEffect(() => {
    if (!params?.complainId || opensThread === undefined || decided.current === params) return
    decided.current = params
    if (opensThread) navigate(ROUTES.complainThread, { complainId: params.complainId })
  }, [params, opensThread, navigate])

  const moveToThread = (complainId: Id) => navigate(ROUTES.complainThread, { complainId })

  async function updateStatus({ id, status }: ComplainRecord) {
    const items = isStudent ? STUDENT_STATUSES : COMPLAIN_STATUS
    const picked = await pickOne({ title: 'fee.select_status', items, selected: status })
    // Nothing is sent when the question closes without a choice.
    if (picked) await setStatus({ id, status: picked.value, branch_id })
  }

  return (
    <ListScreen
      title="complain.title"
      add={add}
      filters={filters}
      list={list}
      card={StudComplainCard}
      on={{ moveToThread, updateStatus, ...own }}
      empty="complain.title"
      showsEnd={list.rows.length === Number(list.reply?.recordsTotal)}
      reloadsRights
    />
  )
}
