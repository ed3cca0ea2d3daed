/*
 * Draws one row of the event or holiday list as a card with a colour bar, a name, its dates and
 * its audience. The `kind` prop selects the right to check and the audience label from
 * `ENTRY_KINDS`, and adds the times and the type for an event. The card changes nothing itself:
 * each action hands the row back to the callbacks of the list.
 */
import { View } from 'react-native'
import type { CalendarEntryRow } from '@/api/endpoints/calendar'
import { showDate, showTime } from '@/base/dates'
import type { IconName } from '@/base/icons'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { deleteAction, editAction, viewAction } from '@/ui/cards/actions'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'
import { colorOf } from './days'
import { audienceOf, ENTRY_KINDS, type EntryKind } from './entryKinds'

type On = { kind: EntryKind } & Record<'view' | 'edit' | 'remove', (row: CalendarEntryRow) => void>

export function CalendarMainCard({ row, kind, view, edit, remove }: CardProps<CalendarEntryRow, On>) {
  const styles = useCalendarMainCardStyle()
  const say = useSay()
  const { can, DT_FORMAT } = useAccess()
  // Editing and deleting need both a user who is not a student and the matching right, so a right
  // granted to a student does not bring the buttons up. Viewing has no condition.
  const { isStudent } = useAuthState()
  const { right, audience } = ENTRY_KINDS[kind]

  // Joins the two ends with the translated word for 'to'. Empty ends are dropped first, so a start
  // of 09:00 without an end reads '09:00' with no dangling 'to', and two empty ends give an empty
  // text.
  const drawSpan = (icon: IconName, ends: string[]) => (
    <IconLine icon={icon} text={ends.filter(Boolean).join(` ${say('to')} `)} />
  )

  return (
    <Enter duration={400}>
      <InfoCard
        lead={<View style={[styles.bar, { backgroundColor: colorOf(row) }]} />}
        title={row.event_name || row.name}
        subtitle={
          <>
            {drawSpan('calendarRegularIcon', [showDate(row.start_date, DT_FORMAT), showDate(row.end_date, DT_FORMAT)])}
            {kind === 'event' && drawSpan('clockrRegularIcon', [showTime(row.start_time), showTime(row.end_time)])}
          </>
        }
        rows={[kind === 'event' && ['form_labels.event_type', row.event_type?.name], [audience, audienceOf(row)]]}
        actions={[
          viewAction(() => view(row)),
          !isStudent && can(right, 'has_edit') && editAction(() => edit(row)),
          !isStudent && can(right, 'has_delete') && deleteAction(() => remove(row)),
        ]}
      />
    </Enter>
  )
}

/**
 * The negative margin pulls the bar left towards the card's edge, which is why its right corners
 * alone are rounded.
 */
const useCalendarMainCardStyle = makeStyle(() => ({
  bar: { width: 8, alignSelf: 'stretch', marginLeft: -14, borderTopRightRadius: 8, borderBottomRightRadius: 8 },
}))
