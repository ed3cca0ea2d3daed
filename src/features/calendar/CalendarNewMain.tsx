/*
 * Puts together the main calendar screen: the controls, the days of a month and the opening of an
 * entry's details. `useCalendar` holds the entries and filters, and its `body` together with the
 * shown month feeds the monthly report. Students get the report action in the header, while other
 * users get their own buttons and a filter panel. Saving an entry anywhere below this screen comes
 * back through `getEventList`.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import type { CalendarItem } from '@/api/endpoints/calendar'
import { convertDate, wire, type DateValue } from '@/base/dates'
import { closeModal, openModal } from '@/base/dialogStack'
import type { Id } from '@/base/people'
import { MODALS, ROUTES } from '@/base/routes'
import { makeStyle } from '@/base/theme'
import { usePermissionAccess } from '@/session/rights/load'
import { useAuthState } from '@/session/useAuthState'
import { useHeader } from '@/ui/hooks/useHeader'
import { PullPage } from '@/ui/lists/PullPage'
import { CalendarDays } from './CalendarDays'
import { kindOf } from './entryKinds'
import { StaffButtons, StaffFilters } from './StaffControls'
import { useCalendar } from './useCalendar'
import { useMonthlyReport } from './useMonthlyReport'

type Params = { from?: string; date?: DateValue; eventId?: Id; assignFor?: Id; onRefreshNotification?: () => void }

/**
 * The key joins the date, the entry and the audience, so a change in one of them mounts a fresh
 * CalendarPage and drops the old month and filter state.
 */
export default function CalendarNewMain({ route }: StaticScreenProps<Params | undefined>) {
  const { date, eventId, assignFor } = route.params ?? {}
  // A notification may lead to a calendar that is already open, so the key makes it load the new entry.
  return <CalendarPage key={[wire(date), eventId, assignFor].join()} {...route.params} />
}

function CalendarPage({ date, eventId, assignFor }: Params) {
  const styles = useCalendarNewStyle()
  const { isStudent } = useAuthState()
  const { getPermissionAccess } = usePermissionAccess()
  const { navigate } = useNavigation()

  // The date from the route is read on the first render only; afterwards the month follows
  // `setFirstDay`. A new date takes effect through the key, which remounts the page.
  const [firstDay, setFirstDay] = useState(() => convertDate(wire(date)))
  const calendar = useCalendar(assignFor)
  const { getEventList } = calendar
  const pdf = useMonthlyReport(calendar.body, firstDay)
  useHeader('calendar', [isStudent && pdf])

  // The dialog receives editing as a closure, so it needs to know neither the route nor how this
  // calendar reloads.
  function openDetailsModal(data: CalendarItem) {
    const gotoEdit = () => {
      navigate(ROUTES.addCalendarEvent, { data, eventId: data.id, from: kindOf(data), updatePage: getEventList })
      // The zero timeout puts the closing off until the current call has finished, so the
      // navigation is requested before the dialog goes away.
      setTimeout(() => closeModal(MODALS.eventDetails), 0)
    }
    openModal(MODALS.eventDetails, { data, gotoEdit })
  }

  function onRefreshList() {
    // The rights are requested without waiting for them, so the filters are reset at once.
    void getPermissionAccess()
    calendar.resetAllFilters()
  }

  return (
    <View style={styles.screen}>
      {!isStudent && <StaffButtons pdf={pdf} onChange={getEventList} />}
      <PullPage onPull={onRefreshList}>
        {!isStudent && <StaffFilters {...calendar} />}
        <CalendarDays {...{ calendar, firstDay, eventId }} onMonthChange={setFirstDay} onOpen={openDetailsModal} />
      </PullPage>
    </View>
  )
}

const useCalendarNewStyle = makeStyle(({ colors }) => ({ screen: { flex: 1, backgroundColor: colors.white } }))
