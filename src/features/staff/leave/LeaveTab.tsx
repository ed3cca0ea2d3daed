/*
 * Shows a tab with a paged leave list for each kind the user may see. LeaveList reads the kind's
 * codes from LEAVE_KINDS, picks the endpoint and gives the cards their callbacks. Approving,
 * rejecting and deleting reload the list when done, and the form receives the same reload as
 * updatePage, so a saved request shows up in the list it was opened from.
 */
import { useNavigation } from '@react-navigation/native'
import {
  useApproveRejectLeaveMutation,
  useDeleteStudentLeaveMutation,
  useGetAdminLeaveListMutation,
  useGetTeacherLeavesMutation,
  type LeaveRecord,
} from '@/api/endpoints/leave'
import type { DataTablesColumn } from '@/api/paged'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { TabPages } from '@/ui/controls/TabPages'
import { askReason } from '@/ui/dialogs/questions'
import { useAction, useOneAtATime } from '@/ui/hooks/useAction'
import { useHeaderLink } from '@/ui/hooks/useHeaderLink'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { FacultyLeaveCard } from './FacultyLeaveCard'
import { APPROVED, kindsWith, LEAVE_KINDS, OWN, REJECTED, type LeaveKind } from './leaveRules'

export default function LeaveTab() {
  // The user's own leave needs no right, so there is at least one tab.
  const tabs = kindsWith('has_access', useAccess()).map((kind) => ({
    title: LEAVE_KINDS[kind].title,
    page: <LeaveList key={kind} kind={kind} />,
  }))
  return <TabPages tabs={tabs} fresh followsFirst />
}

const nameColumn = (value: string): DataTablesColumn => ({
  data: 'name',
  name: 'name',
  searchable: true,
  orderable: true,
  search: { value, regex: false },
})

function LeaveList({ kind }: { kind: LeaveKind }) {
  const { listCode, person, search } = LEAVE_KINDS[kind]
  const place = usePlace()
  const { branch_id } = place
  const { navigate } = useNavigation()
  const ofOthers = useGetAdminLeaveListMutation()
  const own = useGetTeacherLeavesMutation()
  // OWN has no listCode, so the spread adds nothing and its body has no type key; students send
  // type 2 and employees type 1.
  const list = usePagedList({
    call: kind === OWN ? own : ofOthers,
    body: { ...place, ...(listCode && { type: listCode }) },
    draw: true,
    // The search text travels inside the column definition, so a list without a search still sends
    // the name column, with an empty value.
    page: ({ start, length, text }) => ({ start, length, columns: [nameColumn(text)] }),
    search: search && { wait: 500 },
    // A row whose student_leave or user_leave list is missing or empty is left out.
    keep: (row: LeaveRecord) => !!row[person]?.length,
  })

  const onDone = list.reload
  const decide = useApproveRejectLeaveMutation()
  // Approval and rejection share one mutation, and the status in the body tells them apart: 1
  // approves and 2 rejects.
  const [approve] = useAction(decide, { ok: 'leave-module.leave-approved', onDone })
  const [sendRejection] = useAction(decide, { ok: 'leave-module.leave-rejected', onDone })
  const [reject] = useOneAtATime(async (id: Id) => {
    const question = 'leave-module.enter-rejection-reason'
    const reject_reason = await askReason({ title: question, placeholder: question })
    // An empty answer sends nothing, so a rejection does not go out without a reason.
    if (reject_reason) await sendRejection({ branch_id, id, status: REJECTED, reject_reason })
  })
  const [remove] = useAction(useDeleteStudentLeaveMutation(), {
    confirm: 'delete_confirmation',
    ok: 'leave-module.delete-success-message',
    denied: false,
    onDone,
  })
  const openForm = (id?: Id) => navigate(ROUTES.leaveForm, { updatePage: list.reload, id, selectedTab: kind })
  // The arrow drops whatever the link may pass, which openForm would otherwise take for the id of
  // a leave to edit.
  useHeaderLink('leave', 'add', () => openForm())

  return (
    <ListScreen
      placeholder={search}
      list={list}
      card={FacultyLeaveCard}
      on={{
        kind,
        approve: (id: Id) => void approve({ branch_id, id, status: APPROVED }),
        reject: (id: Id) => void reject(id),
        edit: openForm,
        remove: (id: Id) => void remove({ id, branch_id }),
      }}
      empty="leave_data"
      reloadsRights
    />
  )
}
