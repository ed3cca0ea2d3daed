/*
 * Draws one calendar entry as a card with its name, dates and a few labelled rows. The `shows`
 * value selects the variant, and the checks below turn it into rows, actions and a body. A part
 * that does not apply evaluates to a falsy value in its place, so the arrays keep a fixed order.
 * The edit and delete callbacks come from the list and receive the whole row.
 */
import { View } from 'react-native'
import type { CalendarEntryRow } from '@/api/endpoints/calendar'
import { showDate } from '@/base/dates'
import { num } from '@/base/format'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { InfoCard } from '@/ui/cards/InfoCard'
import { LabelBox } from '@/ui/cards/LabelBox'
import { AppText } from '@/ui/controls/AppText'
import type { CardProps } from '@/ui/lists/PagedList'
import { colorOf } from './days'

/**
 * `assignTo` counts from 1, so 1 gives 'Batch' and 3 gives 'All'. A number outside 1 to 3 finds no
 * entry and the row's value is undefined.
 */
const AUDIENCES = ['Batch', 'Faculty', 'All']

type On = {
  /** The card of a holiday or a single event is read-only, and shows the description. */
  shows: 'listed' | 'event' | 'holiday'
  /**
   * Optional because the actions that call these are built for 'listed' alone.
   */
  editEvent?: (row: CalendarEntryRow) => void
  deleteEvent?: (row: CalendarEntryRow) => void
}

export function CalendarEventCard({ row, shows, editEvent, deleteEvent }: CardProps<CalendarEntryRow, On>) {
  const styles = useCalendarEventCardStyle()
  const { can, DT_FORMAT } = useAccess()
  const { isStudent } = useAuthState()
  const isHoliday = shows === 'holiday'
  // False for a holiday and undefined when the row has no type, so the title tests it before
  // adding the brackets.
  const type = !isHoliday && row.event_type?.name

  return (
    <InfoCard
      title={
        <AppText size={16} fontWeight="semiBold" color={COLORS.primary} textTransform="capitalize">
          {row.event_name}
          {!!type && <AppText size={12} color={COLORS.black}>{`  (${type})`}</AppText>}
        </AppText>
      }
      badge={shows === 'event' && <View style={[styles.dot, { backgroundColor: colorOf(row) }]} />}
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
        <LabelBox label="description">
          <AppText color={COLORS.label} textTransform={isHoliday ? 'capitalize' : 'none'}>
            {row.description}
          </AppText>
        </LabelBox>
      )}
    </InfoCard>
  )
}

/**
 * The radius is half of the 16 point side, which makes the square a circle.
 */
const useCalendarEventCardStyle = makeStyle(() => ({
  dot: { width: 16, height: 16, borderRadius: 8 },
}))
