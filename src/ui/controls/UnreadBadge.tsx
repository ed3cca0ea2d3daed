import { View, type StyleProp, type ViewStyle } from 'react-native'
import { makeStyle } from '../theme'
import { AppText } from './AppText'

/** The number of unread notifications on a corner of what it stands in; nothing when all are read. */
export function UnreadBadge({ count, style: place }: { count: number; style?: StyleProp<ViewStyle> }) {
  const style = useUnreadBadgeStyle()
  if (count <= 0) return null
  return (
    <View style={[style.disc, place]}>
      <AppText fontWeight="medium" style={style.count}>
        {count > 9 ? '9+' : count}
      </AppText>
    </View>
  )
}

const useUnreadBadgeStyle = makeStyle(({ colors, hp }) => ({
  disc: {
    position: 'absolute',
    top: -hp(5),
    right: -hp(5),
    minWidth: hp(17),
    height: hp(17),
    paddingHorizontal: hp(3),
    borderRadius: hp(9),
    backgroundColor: colors.red,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { color: colors.white, fontSize: hp(12), lineHeight: hp(17) },
}))
