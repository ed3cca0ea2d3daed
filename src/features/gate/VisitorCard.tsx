/*
 * Shows one visitor entry as a card, with a call button and the answers that the current user may
 * give. `stateOf` turns the entry's status into a label, a tint and a list of offers, and the card
 * then narrows those offers by user. It changes nothing itself: a tap on approve or decline goes
 * up through `onApprove`, and the card shows the new state once its row changes.
 */
import { View } from 'react-native'
import type { VisitorEntry } from '@/api/endpoints/gate'
import { showDate } from '@/base/dates'
import { decoded } from '@/base/decoded'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { actOn, useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { openPhone } from '@/device/links'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { Badge } from '@/ui/cards/Badge'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { TintedButtons } from '@/ui/cards/TintedButtons'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import { viewImages } from '@/ui/dialogs/questions'
import type { CardProps } from '@/ui/lists/PagedList'
import { stateOf, TINTS } from './visitors'

export function VisitorCard({
  row,
  onApprove,
}: CardProps<VisitorEntry, { onApprove: (id: Id, status: 1 | 2) => void }>) {
  const styles = useVisitorCardStyle()
  const say = useSay()
  const { userId, language } = useAuthState()
  const { DT_FORMAT } = useAccess()
  // Both of these may be missing. Without an image the avatar can't be tapped, and without a
  // contact number the call button gets no handler.
  const { id, image, contact_no } = row
  const { label, tint, offers } = stateOf(row)
  // Only the employee whom the visitor came to see gets the offers. For a row with `is_approve` 0
  // and `user.id` 12, user 12 gets approve and decline, while a guard with another id gets an
  // empty list and sees just the call button.
  const offered = sameId(userId, row.user?.id) ? offers : []
  // The name is decoded once, because both the subtitle and the spoken label of the avatar need
  // the plain text.
  const name = decoded(row.name)
  // The wording is chosen here, not by a text key: every language other than English gets the
  // Gujarati text.
  const wrongEntry = { text: language === 'english' ? 'Wrong Entry' : 'ખોટી એન્ટ્રી' }

  return (
    <InfoCard
      lead={
        <Touch aria-label={say(actOn('view', name))} disabled={!image} onPress={() => viewImages([image])}>
          <UserAvatar uri={image} height={50} width={50} />
        </Touch>
      }
      title={decoded(row.category_name)}
      subtitle={<IconLine icon="userSolidIcon" text={name} />}
      badge={<Badge label={label} tint={tint} />}
    >
      <View style={styles.line}>
        <AppText color={COLORS.label} style={styles.text}>
          <AppText fontWeight="semiBold" color={COLORS.black}>{`${say('purpose')} : `}</AppText>
          {decoded(row.purpose_name)}
        </AppText>
        <IconLine icon="calendarRegularIcon" text={showDate(row.visiting_date, DT_FORMAT)} />
      </View>
      <TintedButtons
        buttons={[
          {
            label: 'call',
            icon: 'phoneSolidIcon',
            iconOnly: true,
            tint: COLORS.toastSuccess,
            onPress: contact_no ? () => openPhone(contact_no) : undefined,
          },
          offered.includes('approve') && { label: 'approve', tint: TINTS.good, onPress: () => onApprove(id, 1) },
          offered.includes('decline') && { label: 'decline', tint: TINTS.bad, onPress: () => onApprove(id, 2) },
          offered.includes('wrongEntry') && { label: wrongEntry, icon: 'circleMinusSolidIcon', tint: TINTS.open },
        ]}
      />
    </InfoCard>
  )
}

const useVisitorCardStyle = makeStyle(() => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flex: 1 },
}))
