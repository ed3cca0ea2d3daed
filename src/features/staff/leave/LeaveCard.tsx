/*
 * Draws one leave in a list with its type, dates, duration, reason and a status badge. Viewing is
 * offered for every leave, while cancel and edit depend on canStillChange. A press passes the
 * whole record to the list's callback.
 */
import { StyleSheet } from 'react-native'
import type { LeaveRecord } from '@/api/endpoints/leave'
import { wire } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { COLORS, darken } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { editAction, viewAction } from '@/ui/cards/actions'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { Enter } from '@/ui/controls/Enter'
import type { CardProps } from '@/ui/lists/PagedList'
import { canStillChange, daysOf, durationOf, statusOf } from './leaveRules'

/**
 * The callbacks receive the full record, not just the id, so the receiver can open or edit the
 * leave without loading it first.
 */
type On = Record<'view' | 'cancel' | 'edit', (leave: LeaveRecord) => void>

export function LeaveCard({ row, index, view, cancel, edit }: CardProps<LeaveRecord, On>) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  // Can be empty, and the badge is then left out. Otherwise it supplies the label and both
  // colours.
  const status = statusOf(row)
  const duration = durationOf(row)
  // Today is passed in as text in the default format of wire, which leaves the rule itself free of
  // the clock. It is worked out again on each render, so a card drawn yesterday changes only when
  // it renders again.
  const isOpen = canStillChange(row, wire(new Date()))
  return (
    <Enter by="right" index={index}>
      <InfoCard
        title={<CapitalisedTitle>{row.leave_type}</CapitalisedTitle>}
        badge={
          status && (
            <AppText
              size={12}
              fontWeight="medium"
              color={darken(status.labelColor)}
              style={[styles.badge, { backgroundColor: status.bgColor }]}
            >
              {say(status.label)}
            </AppText>
          )
        }
        rows={[
          ['date', daysOf(row, DT_FORMAT)],
          ['duration', duration && say(duration)],
        ]}
        actions={[
          viewAction(() => view(row)),
          isOpen && { icon: 'xmark', label: 'cancel', color: COLORS.toastError, onPress: () => cancel(row) },
          isOpen && editAction(() => edit(row)),
        ]}
      >
        <IconLine icon="noteStickySolidIcon" text={row.detail} />
      </InfoCard>
    </Enter>
  )
}

/**
 * Without overflow: 'hidden' the background of a text can show square corners on iOS despite the
 * border radius.
 */
const styles = StyleSheet.create({
  badge: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12, overflow: 'hidden' },
})
