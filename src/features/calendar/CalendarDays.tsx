/*
 * Draws a month calendar with dots on the days that have entries, and below it the entries of the
 * chosen day. The loaded entries are first turned into spans, from which both the dots and the
 * day's list are derived. A tap changes only the day held here: the calendar marks it at once, and
 * the list follows in a deferred render. A change of month goes to the parent.
 */
import { memo, useDeferredValue, useMemo } from 'react'
import { ActivityIndicator } from 'react-native'
import type { CalendarItem } from '@/api/endpoints/calendar'
import { showDate } from '@/base/dates'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { Enter } from '@/ui/controls/Enter'
import { useHandlers } from '@/ui/hooks/useHandlers'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { TryAgain } from '@/ui/lists/TryAgain'
import { MonthCalendar } from '@/ui/selection/MonthCalendar'
import { DayItem } from './DayItem'
import { dotsOf, itemsOn, spansOf } from './days'
import type { Calendar } from './useCalendar'

type Props = {
  calendar: Calendar
  /** The month opens with this day chosen. */
  firstDay: string
  /** The entry with this id gets a bell. */
  eventId?: Id
  onMonthChange: (firstDay: string) => void
  onOpen: (item: CalendarItem) => void
}

/** Shows the month and the chosen day's entries. The day is held here, so that a tap doesn't render the screen. */
export function CalendarDays({ calendar: { load, isBusy }, firstDay, eventId, onMonthChange, onOpen }: Props) {
  const styles = useCalendarDaysStyle()
  const say = useSay()
  // Tied to firstDay, so a new month from the parent replaces the day tapped in the former one.
  const [day, setDay] = useStateFor([firstDay], firstDay)
  // The day is a text that starts with year and month: 2025-03-05 gives 2025-03.
  const month = day.slice(0, 7)
  // Memoised for more than speed: the spans are a prop of DayEntries, and a new array on each
  // render would defeat its memo.
  const spans = useMemo(() => spansOf(load.data?.data ?? []), [load.data])
  // Depends on the month rather than the day, so a tap within the same month reuses the dots.
  const dots = useMemo(() => dotsOf(spans, month), [spans, month])
  // The entries fade in anyway, so the tapped day's mark doesn't wait for them.
  const listedDay = useDeferredValue(day)
  // DayEntries is memoised, and a handler that is new on every render would make it render each
  // time.
  const on = useHandlers({ onOpen })
  // Data kept from an earlier load doesn't count once the load has failed; TryAgain is shown then,
  // along with any entries still held.
  const hasReply = load.data !== undefined && !load.failed

  // While busy, the spinner replaces the calendar too. The hooks above have already run, so their
  // order stays the same.
  if (isBusy)
    return <ActivityIndicator size="large" color={COLORS.primary} aria-label={say('loading')} style={styles.spinner} />
  return (
    <>
      <Enter duration={1000} delay={100} style={styles.month}>
        <MonthCalendar
          current={day}
          marks={{ [day]: {} }}
          dots={dots}
          onDayPress={setDay}
          onMonthChange={onMonthChange}
        />
      </Enter>
      <DayEntries day={listedDay} spans={spans} hasReply={hasReply} eventId={eventId} onOpen={on.onOpen} />
      {!hasReply && <TryAgain load={load} />}
    </>
  )
}

type EntriesProps = Pick<Props, 'eventId' | 'onOpen'> & {
  day: string
  spans: ReturnType<typeof spansOf>
  hasReply: boolean
}

/**
 * On a tap the first render still passes the former listedDay, so memo skips this part and the
 * calendar's mark appears without waiting for the list.
 */
const DayEntries = memo(function DayEntries({ day, spans, hasReply, eventId, onOpen }: EntriesProps) {
  const styles = useCalendarDaysStyle()
  const { DT_FORMAT } = useAccess()
  // The day is part of each entry's key below, so another day mounts new entries and they fade in
  // again instead of changing in place.
  const items = itemsOn(spans, day)
  // Without a reply nothing is drawn here, as an empty list doesn't yet prove that the day has no
  // events.
  if (!items.length) return hasReply && <EmptyView actionName="events" style={styles.empty} />
  return (
    <>
      <AppText fontWeight="semiBold" color={COLORS.black} style={styles.date}>
        {showDate(day, DT_FORMAT)}
      </AppText>
      {items.map((item, index) => (
        <Enter key={`${day} ${index}`} by="top" index={index}>
          <DayItem item={item} hasBell={sameId(item.id, eventId)} onPress={() => onOpen(item)} />
        </Enter>
      ))}
    </>
  )
})

const useCalendarDaysStyle = makeStyle(({ colors, hp }) => ({
  spinner: { height: hp(300) },
  month: { paddingHorizontal: 8, paddingBottom: 8 },
  date: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: colors.mainBg },
  empty: { height: 'auto' },
}))
