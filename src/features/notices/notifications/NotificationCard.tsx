/*
 * Draws one notification as a card that can be pressed: an icon for its title, a dot while it is
 * unread, then title, message and age. The wording comes from the caption helpers, and the press
 * hands the whole record back to the list's screen, which decides where it leads.
 */
import { View } from 'react-native'
import type { NotificationRecord } from '@/api/endpoints/notices'
import { decoded } from '@/base/decoded'
import { notificationRoute } from '@/base/notificationRoutes'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Card } from '@/ui/cards/Card'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'
import { ageOf, titleOf } from './captions'

type Props = CardProps<NotificationRecord, { onPressNotifcation: (record: NotificationRecord) => void }>

/**
 * The status is compared as text, so both `0` and `'0'` show the dot, and a missing status shows
 * none. The icon is looked up by the raw title, not by the caption, so a reworded title such as
 * "Concern" keeps the icon of "Complain".
 */
export function NotificationCard({ row, onPressNotifcation }: Props) {
  const styles = useNotificationStyle()
  const say = useSay()
  // This pattern shows only on older notifications, since `ageOf` words the recent ones relative
  // to now.
  const { DT_FORMAT } = useAccess()
  return (
    <Touch onPress={() => onPressNotifcation(row)}>
      <Card style={styles.card}>
        <View style={styles.circle}>
          <AppIcon name={notificationRoute(row.title ?? '').icon} size={24} color={COLORS.primary} />
          {String(row.status) === '0' && <View role="img" aria-label={say('not_read')} style={styles.dot} />}
        </View>
        <View style={styles.texts}>
          <AppText size={15} fontWeight="semiBold" color={COLORS.black}>
            {titleOf(row.title)}
          </AppText>
          <AppText size={13} color={COLORS.muted}>
            {decoded(row.msg)}
          </AppText>
          <AppText size={12} color={COLORS.muted} style={styles.age}>
            {ageOf(row.created_at, DT_FORMAT)}
          </AppText>
        </View>
      </Card>
    </Touch>
  )
}

/**
 * Each radius is half the width, which makes both shapes round. The dot is placed absolutely, so
 * it lies over the circle without moving the icon.
 */
const useNotificationStyle = makeStyle(({ colors }) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  circle: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 25,
    backgroundColor: addAlphaToHex(colors.primary, 0.14),
  },
  dot: {
    position: 'absolute',
    top: 2,
    right: 2,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.editBlue,
  },
  texts: { flex: 1 },
  age: { textAlign: 'right' },
}))
