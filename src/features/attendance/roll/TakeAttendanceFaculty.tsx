/*
 * Takes or updates the attendance of the staff of one role on one day. The roles load first and
 * supply the default role, which together with the day forms the list request. `colleaguesOf`
 * turns the reply into people, `MarkRow` records changes to them, and the save sends both joined.
 * The reply also tells a first save from an update, which decides the right, the button and the
 * messages.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import dayjs from 'dayjs'
import { StyleSheet, View } from 'react-native'
import { useFacultyAttendanceUserListMutation, useSaveFacultyAttendanceMutation } from '@/api/endpoints/attendance'
import { useLazyRoleListQuery } from '@/api/endpoints/lookups'
import { useLoad } from '@/api/useLoad'
import { DATE_FORMAT, wire } from '@/base/dates'
import { isSet, sameId } from '@/base/format'
import type { FromNotification } from '@/base/notificationRoutes'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { roleOf } from '@/session/rights/access'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { useAction } from '@/ui/hooks/useAction'
import { useDay } from '@/ui/hooks/useDay'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { ListScreen } from '@/ui/lists/ListScreen'
import { SaveBar } from '@/ui/lists/SaveBar'
import { useWholeList } from '@/ui/lists/useWholeList'
import { Picker } from '@/ui/pickers/Picker'
import { afterOptions } from '../afterOptions'
import { MarkRow } from './MarkRow'
import { colleaguesBody, colleaguesOf, isComplete } from './marks'
import { useRollCall } from './useRollCall'

type Props = StaticScreenProps<({ date?: string } & FromNotification) | undefined>

export default function TakeAttendanceFaculty({ route }: Props) {
  const asked = route.params?.date
  const say = useSay()
  const place = usePlace()
  const session = useAuthState()
  const { can } = useAccess()
  const [date, setDate] = useDay(asked)
  // The picked role is tied to the date the screen was opened with, so another such date brings
  // back the default role.
  const [picked, setPicked] = useStateFor<Id | undefined>([asked], undefined)

  const roles = useLoad(useLazyRoleListQuery(), place)
  const first = roles.data?.data[0]?.role_id
  // A picked role wins. Without one the first loaded role is used, unless the route brought a
  // date: then the role that `roleOf` finds in the session is taken, with the first one as
  // fallback. If the first role is 2 and the session's is 1, the result is '1' with a date and 2
  // without. Until the roles have loaded, the result stays undefined.
  const role_id = picked ?? (first && asked ? String(roleOf(session)?.id ?? first) : first)
  const day = { ...place, start_date: wire(date, DATE_FORMAT.DD_MM_YYYY) }
  const body = role_id ? { ...day, role_id, user_id: session.user?.id } : undefined
  const list = useWholeList({ call: useFacultyAttendanceUserListMutation(), body, read: colleaguesOf })
  const { changes, everybody } = useRollCall(list.all, body)

  const { reply } = list
  // Tells a field that is there but not set from one that is absent. An `attendance` of false
  // makes this a first save, while '1' or a missing field makes it an update.
  const isNew = reply?.attendance != null && !isSet(reply.attendance)
  const label = isNew ? 'save' : 'update'
  const [send, isSending] = useAction(useSaveFacultyAttendanceMutation(), {
    confirm: ['pls_confirm_to_save_attendance', { action: say(label) }],
    ok: isNew ? 'attendance_save_success' : 'attendance_update_success',
    back: true,
  })

  // Setting the same role again would change nothing, so choosing the current one reloads the list
  // instead. `sameId` does the comparison because `role_id` may be text where the option's id is a
  // number.
  const handleSelectedRole = (id: Id) => (sameId(id, role_id) ? list.reload() : setPicked(id))
  const onSaveAttendance = () =>
    isComplete(everybody())
      ? send({ ...day, user: colleaguesBody(everybody()) })
      : showToaster(say('pls_take_attendance_for_all_users'), 'E')

  // The save bar waits for a reply. Before that there are no people, and `isComplete` accepts an
  // empty list, so a press could send a roll call without users.
  return (
    <>
      <ListScreen
        title="take_faculty_attendance"
        filters={
          <View style={styles.fields}>
            <Picker
              label="select_faculty_role"
              placeholder="select_role"
              items={roles.data?.data}
              from={roles}
              value={role_id}
              onChangeText={handleSelectedRole}
            />
            <DatePickerModal label="select_date" selectedDate={date} onChangeDate={setDate} />
          </View>
        }
        list={afterOptions(roles, list)}
        card={MarkRow}
        on={{ changes }}
        holdsInput
        empty="pls_select_another_role"
        emptyMessage={dayjs().day() === 0 ? 'sorry_attendance_not_taken_sunday' : undefined}
      />
      {reply && can('teacherAttendance', isNew ? 'has_create' : 'has_update') && (
        <SaveBar buttons={[{ label, isLoading: isSending, onPress: onSaveAttendance }]} />
      )}
    </>
  )
}

const styles = StyleSheet.create({ fields: { paddingHorizontal: 16, paddingTop: 12 } })
