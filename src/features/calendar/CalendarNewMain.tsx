import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { ActivityIndicator, View } from 'react-native'
import { isRefusal } from '@/api/call'
import type { CalendarItem } from '@/api/endpoints/calendar'
import { convertDate, showDate, wire, type DateValue } from '@/base/dates'
import { closeModal, openModal } from '@/base/dialogStack'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { MODALS, ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { usePermissionAccess } from '@/session/rights/load'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { Enter } from '@/ui/controls/Enter'
import { useHeader } from '@/ui/hooks/useHeader'
import { PullPage } from '@/ui/lists/PullPage'
import { TryAgain } from '@/ui/lists/TryAgain'
import { MonthCalendar } from '@/ui/selection/MonthCalendar'
import { DayItem } from './DayItem'
import { dotsOf, itemsOn, spansOf } from './days'
import { kindOf } from './entryKinds'
import { StaffButtons, StaffFilters } from './StaffControls'
import { useCalendar } from './useCalendar'
import { useMonthlyReport } from './useMonthlyReport'

type Params = { from?: string; date?: DateValue; eventId?: Id; assignFor?: Id; onRefreshNotification?: () => void }

export default function CalendarNewMain({ route }: StaticScreenProps<Params | undefined>) {
  const { date, eventId, assignFor } = route.params ?? {}
  // A notification may lead to a calendar that is already open, so the key makes it load the new entry.
  return <CalendarPage key={[wire(date), eventId, assignFor].join()} {...route.params} />
}

function CalendarPage({ date, eventId, assignFor }: Params) {
  const style = useCalendarNewStyle()
  const say = useSay()
  const { isStudent } = useAuthState()
  const { DT_FORMAT } = useAccess()
  const { getPermissionAccess } = usePermissionAccess()
  const { navigate } = useNavigation()

  const [day, setDay] = useState(() => convertDate(wire(date)))
  const calendar = useCalendar(assignFor)
  const { load, isBusy, getEventList } = calendar
  const pdf = useMonthlyReport(calendar.body, day)
  useHeader('calendar', [isStudent && pdf])

  const month = day.slice(0, 7)
  const spans = useMemo(() => spansOf(load.data?.data ?? []), [load.data])
  const dots = useMemo(() => dotsOf(spans, month), [spans, month])
  const items = itemsOn(spans, day)
  const hasReply = load.data !== undefined && !isRefusal(load.data)

  function openDetailsModal(data: CalendarItem) {
    const gotoEdit = () => {
      navigate(ROUTES.addCalendarEvent, { data, eventId: data.id, from: kindOf(data), updatePage: getEventList })
      setTimeout(() => closeModal(MODALS.eventDetails), 0)
    }
    openModal(MODALS.eventDetails, { data, gotoEdit })
  }

  function onRefreshList() {
    void getPermissionAccess()
    calendar.resetAllFilters()
  }

  return (
    <View style={style.screen}>
      {!isStudent && <StaffButtons pdf={pdf} onChange={getEventList} />}
      <PullPage onPull={onRefreshList}>
        {!isStudent && <StaffFilters {...calendar} />}
        {isBusy ? (
          <ActivityIndicator size="large" color={COLORS.primary} aria-label={say('loading')} style={style.spinner} />
        ) : (
          <>
            <Enter duration={1000} delay={100} style={style.month}>
              <MonthCalendar
                current={day}
                marks={{ [day]: {} }}
                dots={dots}
                onDayPress={setDay}
                onMonthChange={setDay}
              />
            </Enter>
            {items.length > 0 && (
              <AppText fontWeight="semiBold" color={COLORS.black} style={style.date}>
                {showDate(day, DT_FORMAT)}
              </AppText>
            )}
            {items.map((item, index) => (
              <Enter key={`${day} ${index}`} by="top" index={index}>
                <DayItem item={item} hasBell={sameId(item.id, eventId)} onPress={() => openDetailsModal(item)} />
              </Enter>
            ))}
            {hasReply && !items.length && <EmptyView actionName={say('events')} style={style.empty} />}
            {!hasReply && <TryAgain onPress={load.reload} />}
          </>
        )}
      </PullPage>
    </View>
  )
}

const useCalendarNewStyle = makeStyle(({ colors, hp }) => ({
  screen: { flex: 1, backgroundColor: colors.white },
  spinner: { height: hp(300) },
  month: { paddingHorizontal: 8 },
  date: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: colors.mainBg },
  empty: { height: 'auto' },
}))
