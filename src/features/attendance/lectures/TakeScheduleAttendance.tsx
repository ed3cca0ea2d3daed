/*
 * Takes or corrects the attendance of one lecture. The students are loaded into a list, the roll
 * call collects the marks made on their rows, and saving sends everybody's mark in one request,
 * not just the changed ones. After a success the opening screen is told, so that its card can show
 * the lecture as taken.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetScheduleStudListMutation, useSaveAttenScheduleWiseMutation } from '@/api/endpoints/attendance'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { useAuthState } from '@/session/useAuthState'
import { askSmsTarget } from '@/ui/dialogs/questions'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { SaveBar } from '@/ui/lists/SaveBar'
import { useWholeList } from '@/ui/lists/useWholeList'
import { MarkRow } from '../roll/MarkRow'
import { attendeesBody, attendeesOf } from '../roll/marks'
import { useRollCall } from '../roll/useRollCall'

type Props = StaticScreenProps<{
  scheduleId: Id
  subjectName: string
  hasAttendance?: Id | boolean | null
  onEditSchedule?: () => void
}>

export default function TakeScheduleAttendance({ route }: Props) {
  const { scheduleId, subjectName, hasAttendance, onEditSchedule } = route.params
  const { branchId } = useAuthState()
  const isTaken = isSet(hasAttendance)
  // The same body requests the students and is given to the roll call along with them.
  const body = { branchId, scheduleId, hasAttendance }
  const list = useWholeList({ call: useGetScheduleStudListMutation(), body, read: attendeesOf })
  const { changes, everybody } = useRollCall(list.all, body)
  const [send, isSending] = useAction(useSaveAttenScheduleWiseMutation(), {
    ok: isTaken ? 'attendance_update_success' : 'attendance_save_success',
    onDone: () => onEditSchedule?.(),
    back: true,
  })

  // The question about messages comes first, and without an answer nothing is sent and the screen
  // stays as it was. `everybody()` is called only after the answer, so it gives the marks as they
  // stand at that moment.
  async function save() {
    const category = await askSmsTarget()
    if (category) await send({ scheduleId, category, branchId, studentDetails: attendeesBody(everybody()) })
  }

  // The button appears only once there are rows, so an empty roll can't be saved while the list
  // loads or after it failed.
  return (
    <>
      <ListScreen
        title={{ text: subjectName ?? '' }}
        list={list}
        card={MarkRow}
        on={{ changes }}
        holdsInput
        empty="records"
      />
      <SaveBar
        buttons={[list.rows.length > 0 && { label: isTaken ? 'edit' : 'save', isLoading: isSending, onPress: save }]}
      />
    </>
  )
}
