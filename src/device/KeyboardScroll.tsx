import type { ScrollViewProps } from 'react-native'
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller'

/** Scrolls so that the field being typed in stays above the keyboard. */
export const KeyboardScroll = (props: ScrollViewProps) => <KeyboardAwareScrollView bottomOffset={32} {...props} />
