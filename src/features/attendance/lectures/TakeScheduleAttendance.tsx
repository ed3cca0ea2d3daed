import type { StaticScreenProps } from '@react-navigation/native'
import { useGetScheduleStudListMutation, useSaveAttenScheduleWiseMutation } from '@/api/endpoints/attendance'
import { isSet } from '@/base/format'
import type { Id } from '@/base/people'
import { SEND_BROADCAST_SMS_LIST } from '@/base/tables'
import { say } from '@/base/texts/words'
import { useAuthState } from '@/session/useAuthState'
import { pickOne } from '@/ui/dialogs/questions'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { useAction } from '@/ui/useAction'
import { MarkRow } from '../roll/MarkRow'
import { attendeesBody, attendeesOf } from '../roll/marks'
import { useRollCall } from '../roll/useRollCall'
import { SaveFoot } from '../SaveFoot'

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
  const body = { branchId, scheduleId, hasAttendance }
  const attendees = useWholeList({ call: useGetScheduleStudListMutation(), body, read: attendeesOf })
  const { list, everybody, on } = useRollCall(attendees, body)
  const [send, isSending] = useAction(useSaveAttenScheduleWiseMutation(), {
    ok: isTaken ? 'attendance_update_success' : 'attendance_save_success',
    then: () => onEditSchedule?.(),
    back: true,
  })

  async function save() {
    const items = SEND_BROADCAST_SMS_LIST.map(({ value, label }) => ({ value, label: label.toLowerCase() }))
    const sms = await pickOne({ title: say('send_broadcast_sms'), items })
    if (sms) await send({ scheduleId, category: sms.value, branchId, studentDetails: attendeesBody(everybody) })
  }

  return (
    <>
      <ListScreen title={{ text: subjectName ?? '' }} list={list} card={MarkRow} on={on} empty="records" />
      {everybody.length > 0 && <SaveFoot label={isTaken ? 'edit' : 'save'} isLoading={isSending} onPress={save} />}
    </>
  )
}
