import type { ReactNode } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { KeyboardProvider } from 'react-native-keyboard-controller'

/** What gestures and the keyboard need around the whole app. */
export const TouchRoot = ({ children }: { children: ReactNode }) => (
  <GestureHandlerRootView>
    <KeyboardProvider>{children}</KeyboardProvider>
  </GestureHandlerRootView>
)
