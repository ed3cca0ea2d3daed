/*
 * Lists the polls that the signed-in user may manage and lets them open a new poll, switch one on
 * or off, or delete one. The numbered list loads its pages for the current scope, and PollCard
 * draws the rows and calls back through the on handlers. Both changes go through useAction, and
 * they take branch_id from the same scope that fills the list.
 */
import { useNavigation } from '@react-navigation/native'
import { isNotRefused } from '@/api/call'
import {
  useDeletePollMutation,
  useLazyGetPollListQuery,
  useUpdatePollStatusMutation,
  type PollRecord,
} from '@/api/endpoints/messages'
import { num } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { useScope } from '@/session/scope'
import { confirm } from '@/ui/dialogs/questions'
import { useAction, useOneAtATime } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useNumberedList } from '@/ui/lists/useNumberedList'
import { PollCard } from './PollCard'

export default function ManagePoll() {
  const scope = useScope()
  const { branch_id } = scope
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const list = useNumberedList({
    call: useLazyGetPollListQuery(),
    body: scope,
    read: (reply) => ({ rows: reply?.data ?? [], total: reply?.recordsTotal }),
  })
  // No single success text fits here, because the message depends on the direction of the change,
  // so togglePollStatus shows it.
  const [setStatus] = useAction(useUpdatePollStatusMutation(), { ok: false })
  const [deletePoll] = useAction(useDeletePollMutation(), { ok: 'poll.poll_delete_success', accept: isNotRefused })

  async function togglePollStatus({ id, status }: PollRecord) {
    // This is the state before the change: a poll with status 1 is sent 0 and reported as
    // deactivated.
    const isActive = num(status) === 1
    if (await setStatus({ poll_id: id, status: isActive ? 0 : 1, branch_id }))
      showToaster(say(isActive ? 'poll.poll_deactivated' : 'poll.poll_activated'), 'S')
  }

  const [deletePollById] = useOneAtATime(async ({ id, title }: PollRecord) => {
    // A poll with a null or empty title is named by a general phrase, so that the question still
    // reads well.
    const poll = title || say('poll.this_poll')
    if (await confirm({ message: ['poll.are_you_sure_to_delete', { poll }], yes: 'delete', no: 'cancel' }))
      await deletePoll({ id, branch_id })
  })

  return (
    <ListScreen
      title="stud_poll"
      add={can('managePoll', 'has_create') && (() => navigate(ROUTES.pollForm, { mode: 'create' }))}
      list={list}
      card={PollCard}
      on={{ toggle: togglePollStatus, remove: deletePollById }}
      empty="stud_poll"
    />
  )
}
