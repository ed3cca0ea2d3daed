/*
 * Opens a picker for a homework status or remark, then sends the choice through one shared update
 * call. Both returned functions take an optional row. With a row, the change covers that student.
 * Without one, `chosen` is called once the picker has returned an option, so it gives the rows
 * chosen at that moment. `entriesOf` merges the change into those rows to form the entries sent.
 */
import { useUpdateNewResourceUploadedStatusMutation, type StudentNoteStatus } from '@/api/endpoints/resources'
import type { Id } from '@/base/people'
import { HOMEWORK_REMARKS, HOMEWORK_STATUS } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { pickOne } from '@/ui/dialogs/questions'
import { useAction } from '@/ui/hooks/useAction'
import type { TaskKind } from '../kinds'
import { entriesOf, isSubmitted, type Change } from './viewRules'

/**
 * These are option values of the picker, not the values sent: picking 2 sends status 1, and
 * picking 1 sends status 0.
 */
const [PENDING, SUBMITTED] = [1, 2]

/** Asks for a status or a remark and sends it: for one student when given a row, else for the `chosen` ones. */
export function useStatusChange(
  id: Id | undefined,
  kind: TaskKind,
  chosen: () => StudentNoteStatus[],
  onDone: () => void,
) {
  const say = useSay()
  const place = usePlace()
  const type = say(kind)
  const [update] = useAction(useUpdateNewResourceUploadedStatusMutation(), {
    confirm: ['resources.sure_to_update', { type: kind }],
    ok: ['resources.student_resource_status_updated', { type: kind }],
    onDone,
  })
  // Without a resource id this returns early and no request is made.
  const send = (row: StudentNoteStatus | undefined, change: Change) =>
    id &&
    update({ note_id: id, student_assignment: entriesOf(row ? [row] : chosen(), change), ...place, activity_log: 1 })

  async function changeStatus(row?: StudentNoteStatus) {
    const key = row ? 'resources.update-resource-status' : 'resources.update-resource-status-for-selected'
    // Stays undefined for a group, so no option is passed as the current one.
    const selected = row && (isSubmitted(row) ? SUBMITTED : PENDING)
    const option = await pickOne({ title: [key, { type }], items: HOMEWORK_STATUS, selected })
    if (option) await send(row, { status: option.value === SUBMITTED ? 1 : 0 })
  }

  async function changeRemark(row?: StudentNoteStatus) {
    // A row that is still pending gets an error toast with the student's name instead of the
    // picker.
    if (row && !isSubmitted(row)) return showToaster(say(['resources.is-pending', { type, name: row.full_name }]), 'E')
    const title = row ? 'resources.select-remark' : 'resources.select-remark-for-selected'
    const option = await pickOne({ title, items: HOMEWORK_REMARKS, selected: row?.pivot?.homework_remark })
    if (option) await send(row, { remark: option.value })
  }

  return { changeStatus, changeRemark }
}
