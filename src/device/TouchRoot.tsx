import type { ReactNode } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { KeyboardProvider } from 'react-native-keyboard-controller'

/** Gestures and keyboard handling need these providers around the whole app. */
export const TouchRoot = ({ children }: { children: ReactNode }) => (
  <GestureHandlerRootView>
    <KeyboardProvider>{children}</KeyboardProvider>
  </GestureHandlerRootView>
)
