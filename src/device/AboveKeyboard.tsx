import type { ViewProps } from 'react-native'
import { KeyboardAvoidingView, useKeyboardState } from 'react-native-keyboard-controller'

/** The page shrinks for the keyboard, so that the input at its bottom stays visible. */
export const AboveKeyboard = (props: ViewProps) => (
  <KeyboardAvoidingView behavior="padding" automaticOffset {...props} />
)

/** An open keyboard covers the phone's bottom bar, so what stands on it needs no space for the bar. */
export const useIsKeyboardOpen = () => useKeyboardState(({ isVisible }) => isVisible)
