import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { use } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** The room that a screen's foot leaves for the phone's lower bar. In a tab, the tab bar has already left it. */
export function useBottomInset() {
  const { bottom } = useSafeAreaInsets()
  return use(BottomTabBarHeightContext) === undefined ? bottom : 0
}
