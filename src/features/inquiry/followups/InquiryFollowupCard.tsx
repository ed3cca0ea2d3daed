/*
 * Draws one follow-up of an inquiry as a card with its kind, day, message and author. The card
 * keeps no state: whether it is ticked comes in as a prop, and presses go out through the handlers
 * with the item's id or the whole record. Rights decide which actions it offers.
 */
import { memo } from 'react'
import { View } from 'react-native'
import type { InquiryFollowupRecord } from '@/api/endpoints/inquiry'
import { showDate } from '@/base/dates'
import { num, withCapitals } from '@/base/format'
import type { IconName } from '@/base/icons'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { deleteAction, editAction } from '@/ui/cards/actions'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { TickBox } from '@/ui/controls/CheckBox'

/**
 * The position is the follow-up type minus one, so the order must not change: type 1 takes
 * 'envelope' and type 5 takes 'userSolidIcon'. A type outside 1 to 5 finds nothing here, and the
 * card falls back to 'circleExclamationSolidIcon'.
 */
const PICTURES: IconName[] = ['envelope', 'phoneSolidIcon', 'whatsappIcon', 'sms', 'userSolidIcon']

/**
 * The handlers take the id or the record as an argument, so a list can hand the same functions to
 * its cards instead of binding new ones per row.
 */
export type FollowupHandlers = {
  onSelect: (id: Id) => void
  gotoEdit: (item: InquiryFollowupRecord) => void
  onDelete: (id: Id) => void
}
type Props = FollowupHandlers & { item: InquiryFollowupRecord; isSelected: boolean }

/**
 * The memo compares props by reference. Handlers created anew on each render of the parent would
 * make it redraw every time, and an item changed in place would not redraw it.
 */
export const InquiryFollowupCard = memo(function InquiryFollowupCard({
  item,
  isSelected,
  onSelect,
  gotoEdit,
  onDelete,
}: Props) {
  const styles = useInquiryFollowupCardStyle()
  const say = useSay()
  const { can, DT_FORMAT } = useAccess()
  // Kind and day are both reused in the tick box's label, which tells one card's box from
  // another's.
  const kind = withCapitals(item.follow_up_type)
  const day = showDate(item.date, DT_FORMAT)
  return (
    <InfoCard
      lead={
        <AppIcon name={PICTURES[num(item.type) - 1] ?? 'circleExclamationSolidIcon'} size={22} color={COLORS.primary} />
      }
      title={
        <AppText size={15} fontWeight="semiBold" color={COLORS.black}>
          {kind} <AppText size={12} color={COLORS.muted}>{`(${say('inquiry.followup')})`}</AppText>
        </AppText>
      }
      subtitle={<IconLine icon="calendarRegularIcon" text={day} />}
      badge={<TickBox label={{ text: `${kind} ${day}` }} on={isSelected} onPress={() => onSelect(item.id)} />}
      foot={
        <View style={styles.by}>
          <AppText size={12} color={COLORS.muted}>
            {say('inquiry.followup-by')}
          </AppText>
          <AppText size={13} fontWeight="medium" color={COLORS.label} numberOfLines={1}>
            {withCapitals(item.user_name) || '-'}
          </AppText>
        </View>
      }
      actions={[
        can('inquiryFollowup', 'has_edit') && editAction(() => gotoEdit(item)),
        can('inquiryFollowup', 'has_delete') && deleteAction(() => onDelete(item.id)),
      ]}
    >
      <View style={styles.box}>
        <AppText size={12} color={COLORS.muted}>
          {say('inquiry.button_message')}
        </AppText>
        <AppText color={COLORS.label}>{withCapitals(item.message)}</AppText>
      </View>
    </InfoCard>
  )
})

const useInquiryFollowupCardStyle = makeStyle(({ colors }) => ({
  by: { paddingVertical: 4 },
  box: { padding: 10, borderWidth: 1, borderRadius: 8, borderColor: colors.platinumGray },
}))
