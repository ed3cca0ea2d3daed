import type { ViewProps } from 'react-native'
import { KeyboardAvoidingView } from 'react-native-keyboard-controller'

/** A page that shrinks for the keyboard, so that the box at its foot stays in sight. */
export const AboveKeyboard = (props: ViewProps) => (
  <KeyboardAvoidingView behavior="padding" automaticOffset {...props} />
)
