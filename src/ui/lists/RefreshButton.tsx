/*
 * Draws a refresh button in a browser and nothing on other platforms, with a spinner in place of
 * its icon while the caller reports that it is busy.
 */
import { ActivityIndicator, Platform } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { Touch } from '../controls/Touch'

/** A browser has no pull to refresh, so it gets this button above the rows instead. */
export function RefreshButton({ onPress, isBusy }: { onPress: () => void; isBusy?: boolean }) {
  const styles = useRefreshButtonStyle()
  const say = useSay()
  if (Platform.OS !== 'web') return null
  // Being busy changes only the icon and `aria-busy`, so a press still calls `onPress`. The
  // wrapper keeps the press event from reaching the caller.
  return (
    <Touch aria-label={say('refresh')} aria-busy={isBusy} style={styles.button} onPress={() => onPress()}>
      {isBusy ? (
        <ActivityIndicator size={16} color={COLORS.primary} />
      ) : (
        <AppIcon name="refreshIcon" size={16} color={COLORS.primary} />
      )}
    </Touch>
  )
}

const useRefreshButtonStyle = makeStyle(() => ({
  button: { width: 44, height: 32, alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
}))
