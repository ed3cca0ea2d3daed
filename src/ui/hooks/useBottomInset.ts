import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs'
import { use } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** Gives the space that a screen must leave for the phone's bottom bar. In a tab, the tab bar has already left it. */
export function useBottomInset() {
  const { bottom } = useSafeAreaInsets()
  return use(BottomTabBarHeightContext) === undefined ? bottom : 0
}
