import { View, type StyleProp, type ViewStyle } from 'react-native'
import { makeStyle } from '@/base/theme'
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

const useUnreadBadgeStyle = makeStyle(({ colors, fs }) => ({
  disc: {
    position: 'absolute',
    top: -fs(5),
    right: -fs(5),
    minWidth: fs(17),
    height: fs(17),
    paddingHorizontal: fs(3),
    borderRadius: fs(9),
    backgroundColor: colors.red,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { color: colors.white, fontSize: fs(12), lineHeight: fs(17) },
}))
