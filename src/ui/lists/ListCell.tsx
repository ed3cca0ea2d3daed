import { Platform, View, type ViewProps } from 'react-native'
import { useHandlers } from '../hooks/useHandlers'

/**
 * A browser measures a view a moment after it has read `onLayout`. If the cell is recycled meanwhile, the former callback
 * would ask FlashList for a position that may no longer exist, which throws.
 */
function BrowserCell({ onLayout, ...props }: ViewProps) {
  return <View {...props} {...useHandlers({ onLayout })} />
}

/** This is the `CellRendererComponent` of every FlashList. A phone keeps the list's own. */
export const listCell = () => (Platform.OS === 'web' ? BrowserCell : undefined)
