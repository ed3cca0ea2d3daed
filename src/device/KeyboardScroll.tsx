import type { Ref } from 'react'
import type { ScrollView, ScrollViewProps } from 'react-native'
import {
  KeyboardAwareScrollView,
  useKeyboardState,
  useWindowDimensions,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller'

/** Scrolls so that the field being typed in stays above the keyboard. */
export const KeyboardScroll = ({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <KeyboardAwareScrollView ref={ref as Ref<KeyboardAwareScrollViewRef>} bottomOffset={32} {...props} />
)

/** Everything in the window below this height is covered by the keyboard. */
export function useKeyboardTop() {
  const { height } = useWindowDimensions()
  return height - useKeyboardState((keyboard) => (keyboard.isVisible ? keyboard.height : 0))
}
