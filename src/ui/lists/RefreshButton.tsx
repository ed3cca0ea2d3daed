import { Platform } from 'react-native'
import { IconButton } from '../controls/Touch'
import { makeStyle, SHADOW } from '../theme'

/** A browser knows no pull to refresh: there this button floats over a corner of the page. */
export function RefreshButton({ onPress }: { onPress: () => void }) {
  const style = useRefreshButtonStyle()
  if (Platform.OS !== 'web') return null
  return <IconButton icon="refreshIcon" label="Refresh" size={16} style={style.button} onPress={() => onPress()} />
}

const useRefreshButtonStyle = makeStyle(({ colors }) => ({
  button: {
    position: 'absolute',
    left: 12,
    bottom: 12,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    ...SHADOW.shadow2,
  },
}))
