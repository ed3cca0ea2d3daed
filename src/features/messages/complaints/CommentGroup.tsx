import { View } from 'react-native'
import { COLORS, makeStyle, SHADOW } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Initials } from '@/ui/cards/Initials'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { clockTime, dayLabel } from '../moments'
import type { CommentDay } from './complaints'

export function CommentGroup({ day, comments }: CommentDay) {
  const style = useCommentGroupStyle()
  const { DT_FORMAT } = useAccess()
  return (
    <View style={style.group}>
      <View style={style.day}>
        <View style={style.rule} />
        <AppIcon name="calendarRegularIcon" size={12} color={COLORS.muted} />
        <AppText size={12} color={COLORS.muted}>
          {dayLabel(day, DT_FORMAT)}
        </AppText>
        <View style={style.rule} />
      </View>
      {comments.map(({ id, name, text, at, isOwn, isOwnSide }) => (
        <View key={id} style={[style.row, isOwn && style.mirrored]}>
          <Initials names={name.split(' ')} color={isOwnSide ? COLORS.primary : COLORS.text} />
          <View style={[style.column, isOwn && style.right]}>
            <AppText size={12} fontWeight="medium" color={COLORS.label}>
              {name}
            </AppText>
            <View style={style.bubble}>
              <AppText color={COLORS.black}>{text}</AppText>
              <AppText size={11} color={COLORS.muted} style={style.time}>
                {clockTime(at)}
              </AppText>
            </View>
          </View>
        </View>
      ))}
    </View>
  )
}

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
