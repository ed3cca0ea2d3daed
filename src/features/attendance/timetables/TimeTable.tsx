/*
 * Lists the signed-in student's lectures for one day, which can be preset by the route. A tap on
 * the calendar strip changes the date in the request body, and legacySlot turns the reply into the
 * slots that SlotRow draws.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetTimeTableMutation } from '@/api/endpoints/attendance'
import { wire } from '@/base/dates'
import type { FromNotification } from '@/base/notificationRoutes'
import { useAuthState } from '@/session/useAuthState'
import { useDay } from '@/ui/hooks/useDay'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { StripCalendar } from '@/ui/selection/StripCalendar'
import { legacySlot } from './slots'
import { SlotRow } from './TimeTableSlotCard'

type Props = StaticScreenProps<({ date?: string } & FromNotification) | undefined>

export default function TimeTable({ route }: Props) {
  const { userId } = useAuthState()
  const [date, setDate] = useDay(route.params?.date)
  // The date is sent in its wire form, so the server picks the day and the rows need no filtering
  // here.
  const list = useWholeList({
    call: useGetTimeTableMutation(),
    body: { student_id: userId, date: wire(date) },
    read: ({ timetables }) => timetables.map(legacySlot),
  })

  return (
    <ListScreen
      title="timetable"
      filters={<StripCalendar selectedDate={date} onDatePress={setDate} />}
      list={list}
      card={SlotRow}
      empty="timetable"
      reloadsRights
    />
  )
}
