import type { Ref } from 'react'
import { ScrollView, StyleSheet, type ScrollViewProps, type ViewStyle } from 'react-native'

/** A browser keeps the focused field in sight by itself. */
export const KeyboardScroll = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView
    {...props}
    style={[styles.page, props.style]}
    contentContainerStyle={[styles.content, props.contentContainerStyle]}
  />
)

/** A browser shrinks its window for the keyboard. */
export const useKeyboardTop = () => Infinity

const styles = StyleSheet.create({
  // As a flex container, the page would have the browser lay out every field again at each key press.
  page: { display: 'block' as ViewStyle['display'] },
  content: { minHeight: '100%' },
})
