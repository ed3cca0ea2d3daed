/*
 * Draws a small red badge with a count, placed absolutely so that it takes no room in its parent's
 * layout. A count of 9 shows as it is, and 10 becomes `9+`.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { makeStyle } from '@/base/theme'
import { AppText } from './AppText'

/** The badge sits on its parent's corner, and is hidden when the count is 0. */
export function UnreadBadge({ count, style: place }: { count: number; style?: StyleProp<ViewStyle> }) {
  const styles = useUnreadBadgeStyle()
  if (count <= 0) return null
  return (
    <View style={[styles.disc, place]}>
      <AppText fontWeight="medium" style={styles.count}>
        {count > 9 ? '9+' : count}
      </AppText>
    </View>
  )
}

/**
 * `minWidth` equals the height, which makes a short count round, while a wider text can still
 * stretch the badge.
 */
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
