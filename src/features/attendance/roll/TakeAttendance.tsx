/*
 * Takes or updates the roll call of one batch for a day and session. The reply passes through
 * `pupilsOf` to become people, `MarkRow` writes the user's changes to the store of `useRollCall`,
 * and `everybody` joins the two for `save`. After a successful save the caller's `getBatchData`
 * runs, if it was given, and the screen goes back.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { useGetAttendanceStudListNewMutation, useSaveAttendanceNewMutation } from '@/api/endpoints/attendance'
import { wire } from '@/base/dates'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { ATTENDANCE_SORT_OPTIONS } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { askRecipients } from '@/ui/dialogs/questions'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { SaveBar } from '@/ui/lists/SaveBar'
import { useWholeList } from '@/ui/lists/useWholeList'
import { SortButton } from '@/ui/pickers/SortButton'
import { MarkRow } from './MarkRow'
import { isComplete, pupilsBody, pupilsOf, searchKey, type SortKey } from './marks'
import { MoveDatePicker, useWorkingDate } from './MoveDatePicker'
import { useRollCall } from './useRollCall'

type Props = StaticScreenProps<{
  batchId: Id
  sessionId: Id
  date: Date | string
  batchName?: string
  getBatchData?: () => void
}>

/**
 * Stands in for the answer about recipients when an existing roll call is updated, so the update
 * is sent with the three SMS flags false.
 */
const NOBODY = { father: false, mother: false, student: false }

export default function TakeAttendance({ route }: Props) {
  const { batchId, sessionId: session, date, getBatchData } = route.params
  const say = useSay()
  const { can } = useAccess()
  const bar = useWorkingDate(date)
  const [sortKey, setSortKey] = useState<SortKey>('student_rollno')

  // Shared by the list request and the save, so marks go out under the place, day and session they
  // were loaded for. The batch is added apart because the two requests name it differently,
  // `batch` and `batch_id`.
  const sitting = { ...usePlace(), date: wire(bar.selectedDate), session }
  const body = { ...sitting, batch: batchId, class: '' }
  const list = useWholeList({
    call: useGetAttendanceStudListNewMutation(),
    body,
    read: (reply) => pupilsOf(reply, sortKey),
    find: { by: ({ title }) => searchKey(title), trim: false, dropOnLoad: true },
  })
  // The changes are tied to `body`, which does not hold the sort key. A new sort order therefore
  // keeps the marks, while another day drops them.
  const { changes, everybody } = useRollCall(list.all, body)
  // Decides the right that is needed, the wording of the button and messages, and whether `save`
  // asks about SMS recipients.
  const isTaken = isSet(list.reply?.is_taken)
  const maySave = can('takeAttendance', isTaken ? 'has_update' : 'has_create')
  const [send, isSending] = useAction(useSaveAttendanceNewMutation(), {
    ok: isTaken ? 'attendance_update_success' : 'attendance_save_success',
    refused: 'attendance_not_saved',
    onDone: () => getBatchData?.(),
    back: true,
  })

  async function save() {
    // The question comes before the check for blank marks, and a falsy answer ends the save with
    // nothing sent and no message.
    const sms = isTaken ? NOBODY : await askRecipients({ title: 'send_broadcast_sms' })
    if (!sms) return
    // Matters mainly for a roll already taken, where `pupilsOf` leaves a missing mark blank. On a
    // first save it has filled such marks with 'p'.
    if (!isComplete(everybody())) return showToaster(say('pls_take_attendance_for_all_stud'), 'E')
    await send({
      ...sitting,
      batch_id: batchId,
      send_sms_father: sms.father,
      send_sms_mother: sms.mother,
      send_sms_student: sms.student,
      student: pupilsBody(everybody()),
    })
  }

  return (
    <>
      <ListScreen
        title="take_attendance"
        placeholder="search_student_here"
        filters={
          <>
            <MoveDatePicker {...bar} />
            <View style={{ paddingHorizontal: 16, alignItems: 'flex-end' }}>
              <SortButton
                label="sort_by_name_roll_no"
                items={ATTENDANCE_SORT_OPTIONS}
                value={sortKey}
                onSort={({ value }) => setSortKey(value)}
              />
            </View>
          </>
        }
        list={list}
        card={MarkRow}
        on={{ changes }}
        holdsInput
        empty="records"
      />
      {list.rows.length > 0 && (
        <SaveBar
          buttons={[{ label: isTaken ? 'update' : 'save', disabled: !maySave, isLoading: isSending, onPress: save }]}
        />
      )}
    </>
  )
}
