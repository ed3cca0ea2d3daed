import { View } from 'react-native'
import type { CalendarEntryRow } from '@/api/endpoints/calendar'
import { showDate } from '@/base/dates'
import { num } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import type { CardProps } from '@/ui/lists/PagedList'
import { deleteAction, editAction } from '@/ui/lists/SwipeRow'
import { colorOf } from './days'

const AUDIENCES = ['Batch', 'Faculty', 'All']

type On = {
  /** A holiday and a single event are only read, and show their description. */
  shows: 'listed' | 'event' | 'holiday'
  editEvent?: (row: CalendarEntryRow) => void
  deleteEvent?: (row: CalendarEntryRow) => void
}

export function CalendarEventCard({ row, shows, editEvent, deleteEvent }: CardProps<CalendarEntryRow, On>) {
  const style = useCalendarEventCardStyle()
  const say = useSay()
  const { can, DT_FORMAT } = useAccess()
  const { isStudent } = useAuthState()
  const isHoliday = shows === 'holiday'
  const type = !isHoliday && row.event_type?.name

  return (
    <InfoCard
      title={
        <AppText size={16} fontWeight="semiBold" color={COLORS.primary} textTransform="capitalize">
          {row.event_name}
          {!!type && <AppText size={12} color={COLORS.black}>{`  (${type})`}</AppText>}
        </AppText>
      }
      badge={shows === 'event' && <View style={[style.dot, { backgroundColor: colorOf(row) }]} />}
      rows={[
        ['start_date', showDate(row.start_date, DT_FORMAT)],
        ['end_date', showDate(row.end_date, DT_FORMAT)],
        !isHoliday && ['color', row.color],
        !(isHoliday && isStudent) && ['assign_to', AUDIENCES[num(row.assignTo) - 1]],
      ]}
      actions={[
        shows === 'listed' && can('calendar', 'has_edit') && editAction(() => editEvent?.(row)),
        shows === 'listed' && can('calendar', 'has_delete') && deleteAction(() => deleteEvent?.(row)),
      ]}
    >
      {shows !== 'listed' && (
        <View style={style.box}>
          <AppText size={12} fontWeight="medium" color={COLORS.primary} style={style.legend}>
            {say('description')}
          </AppText>
          <AppText color={COLORS.label} textTransform={isHoliday ? 'capitalize' : 'none'}>
            {row.description}
          </AppText>
        </View>
      )}
    </InfoCard>
  )
}

const useCalendarEventCardStyle = makeStyle(({ colors }) => ({
  dot: { width: 16, height: 16, borderRadius: 8 },
  box: { minHeight: 44, marginTop: 8, padding: 12, borderWidth: 1, borderRadius: 8, borderColor: colors.lightGray },
  legend: { position: 'absolute', top: -10, left: 8, paddingHorizontal: 4, backgroundColor: colors.white },
}))
