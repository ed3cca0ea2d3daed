/*
 * Lists a teacher's lectures for the chosen day and leads to the screens that edit a lecture or
 * take its attendance. Changing the day changes the request's body. Both screens receive this
 * list's `reload` as a callback, so a change saved there shows up here on return.
 */
import { useNavigation } from '@react-navigation/native'
import { useGetScheduleListMutation, type FacultyScheduleRow } from '@/api/endpoints/attendance'
import { wire } from '@/base/dates'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { useDay } from '@/ui/hooks/useDay'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StripCalendar } from '@/ui/selection/StripCalendar'
import { ScheduleSlotCard } from './ScheduleSlotCard'

export default function TeacherSchedules() {
  const { user, userId, branchId, academicYearId: academicYear } = useAuthState()
  const { can } = useAccess()
  const { navigate } = useNavigation()
  const [date, setDate] = useDay()
  // An empty or zero `userId` falls back to the id in the user's own record.
  const list = useWholeList({
    call: useGetScheduleListMutation(),
    body: { facultyId: userId || user?.id, branchId, date: wire(date, 'MM-DD-YYYY'), academicYear },
    read: (reply) => reply.schedule,
  })
  const onEditSchedule = list.reload

  // The row's times are objects, and only their `date` is passed on. A missing topic becomes an
  // empty text, since the edit screen requires a string.
  function edit({ id, facultyId, startTime, endTime, scheduleTopic }: FacultyScheduleRow) {
    navigate(ROUTES.editSchedule, {
      scheduleId: id,
      facultyId,
      selectedDate: wire(date),
      startTime: startTime?.date,
      endTime: endTime?.date,
      scheduleTopic: scheduleTopic ?? '',
      onEditSchedule,
    })
  }

  // `hasAttendance` goes along because the next screen picks its labels by it and sends it in its
  // request for students.
  function take({ id, subjectName, hasAttendance }: FacultyScheduleRow) {
    navigate(ROUTES.takeScheduleAttendance, { subjectName, hasAttendance, scheduleId: id, onEditSchedule })
  }

  return (
    <ListScreen
      title="schedules"
      filters={<StripCalendar selectedDate={date} onDatePress={setDate} />}
      list={list}
      card={ScheduleSlotCard}
      on={{ mayEdit: can('schedules', 'has_edit'), edit, take }}
      empty="schedules"
    />
  )
}
