/*
 * Draws the comments of one day under a line with the date. The day and its comments arrive ready
 * made and are drawn in the order given. Two flags shape each comment: `isOwn` decides the side it
 * stands on, and `isOwnSide` the colour of its initials.
 */
import { View } from 'react-native'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Initials } from '@/ui/cards/Initials'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { clockTime, dayLabel } from '../moments'
import type { CommentDay } from './complaints'

export function CommentGroup({ day, comments }: CommentDay) {
  const styles = useCommentGroupStyle()
  const { DT_FORMAT } = useAccess()
  // The flags are independent in the markup: a comment with `isOwnSide` but not `isOwn` stays on
  // the left, with its initials in the primary colour. A name such as "Ira Noor" reaches
  // `Initials` as two words.
  return (
    <View style={styles.group}>
      <View style={styles.day}>
        <View style={styles.rule} />
        <AppIcon name="calendarRegularIcon" size={12} color={COLORS.muted} />
        <AppText size={12} color={COLORS.muted}>
          {dayLabel(day, DT_FORMAT)}
        </AppText>
        <View style={styles.rule} />
      </View>
      {comments.map(({ id, name, text, at, isOwn, isOwnSide }) => (
        <View key={id} style={[styles.row, isOwn && styles.mirrored]}>
          <Initials names={name.split(' ')} color={isOwnSide ? COLORS.primary : COLORS.text} />
          <View style={[styles.column, isOwn && styles.right]}>
            <AppText size={12} fontWeight="medium" color={COLORS.label}>
              {name}
            </AppText>
            <View style={styles.bubble}>
              <AppText color={COLORS.black}>{text}</AppText>
              <AppText size={11} color={COLORS.muted} style={styles.time}>
                {clockTime(at)}
              </AppText>
            </View>
          </View>
        </View>
      ))}
    </View>
  )
}

/**
 * An own comment needs two styles: `mirrored` moves the initials to the right, and `right` moves
 * the name and bubble towards them. The `alignItems` of `column` also lets a bubble be as narrow
 * as its text instead of stretching. The two `rule` lines share the free width equally, which
 * keeps the date centred.
 */
const useCommentGroupStyle = makeStyle(({ colors }) => ({
  group: { gap: 10, paddingHorizontal: 16, paddingVertical: 8 },
  day: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rule: { flex: 1, height: 1, backgroundColor: colors.platinumGray },
  row: { flexDirection: 'row', gap: 8 },
  mirrored: { flexDirection: 'row-reverse' },
  column: { flex: 1, gap: 2, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  bubble: {
    maxWidth: '90%',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: colors.white,
    ...SHADOW.shadow1,
  },
  time: { alignSelf: 'flex-end' },
}))
