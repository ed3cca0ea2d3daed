/*
 * Lists the family's leave requests and leads to adding, viewing, editing and cancelling them.
 * useLeaves wraps the list hook around a flag that is set just before a load and read when the
 * request is built. The screen gives the loud reload to the add form and to the cancel action, so
 * the list is fetched anew after a change.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { useLazyGetLeavesQuery, useStudentLeaveCancelMutation, type LeaveRecord } from '@/api/endpoints/leave'
import { ROUTES } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { askReasonFor } from '@/ui/dialogs/questions'
import { useAction, useOneAtATime } from '@/ui/hooks/useAction'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { useHeaderLink } from '@/ui/hooks/useHeaderLink'
import { useReturn } from '@/ui/hooks/useReturn'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { LeaveCard } from './LeaveCard'
import { CANCELLED } from './leaveRules'

/** Loads the family's leave requests. Only the loads on returning to the screen hide the loader and the error toast. */
function useLeaves() {
  const [getLeaves, state] = useLazyGetLeavesQuery()
  // Starts as true, so the first load is silent, before any handler has set the flag. A ref is
  // needed because the request reads the new value at once, without waiting for a render.
  const isSilent = useRef(true)
  // The flag is read when the call is made, so this function can stay the same object while the
  // flag changes.
  const ask = useCallback(() => getLeaves(isSilent.current ? { isSilent: true } : {}), [getLeaves])
  const list = useWholeList({ call: [ask, state], body: {}, read: (reply) => reply.data })
  const load = (silently: boolean, how: () => void = list.refresh) => {
    // The flag must be set before the load starts, and it keeps its value until the next load sets
    // it again.
    isSilent.current = silently
    how()
  }
  useReturn(() => load(true))
  const loud = useHandlers({
    reload: () => load(false, list.reload),
    refresh: () => load(false),
    more: () => load(false, list.more),
  })
  // The loud handlers are spread last, so they replace the list's own reload, refresh and more.
  return { ...list, ...loud }
}

export default function Leaves() {
  const { academic_year_id, branch_id } = usePlace()
  const { navigate } = useNavigation()
  const list = useLeaves()
  const onRefresh = list.reload
  useHeaderLink('leaves', 'add', () => navigate(ROUTES.addLeave, { onRefresh }))

  const [sendCancel] = useAction(useStudentLeaveCancelMutation(), { onDone: onRefresh })
  const [cancel] = useOneAtATime(async ({ id }: LeaveRecord) => {
    const cancel_reason = await askReasonFor('fee.cancellation', 'reason')
    if (cancel_reason)
      await sendCancel({ academic_year_id, branch_id, activity_log: 1, id, status: CANCELLED, cancel_reason })
  })
  const view = (leaveDetails: LeaveRecord) => navigate(ROUTES.leaveDetails, { leaveDetails })
  // The form gets its starting values from the row, renamed to its own field names, so no record
  // is loaded here.
  const edit = ({ id, leave_type, detail, start_date, end_date }: LeaveRecord) =>
    navigate(ROUTES.addLeave, {
      onRefresh,
      leaveId: id,
      editData: { leaveType: leave_type, details: detail, startDate: start_date, endDate: end_date },
    })

  return <ListScreen list={list} card={LeaveCard} on={{ view, cancel, edit }} empty="leaves" />
}
