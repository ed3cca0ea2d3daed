import { createContext, useCallback, useRef, type ReactNode } from 'react'
import { View, type ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { makeStyle } from '@/base/theme'
import { KeyboardScroll } from '@/device/KeyboardScroll'

/** Scrolls the page to one of its fields. */
export const Reveal = createContext((_field: View) => {})

/** A screen to type on: the keyboard never hides the field, and controls answer while it is up. */
export function FormPage({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const look = useFormPageStyle()
  const { bottom } = useSafeAreaInsets()
  const page = useRef<ScrollView>(null)
  const start = useRef<View>(null)
  const reveal = useCallback((field: View) => {
    start.current?.measureInWindow((_x, top) =>
      field.measureInWindow((_x, y) => page.current?.scrollTo({ y: y - top - 16 })),
    )
  }, [])

  return (
    <KeyboardScroll
      ref={page}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      bounces={false}
      style={look.page}
      contentContainerStyle={[look.content, { paddingBottom: 16 + bottom }, style]}
    >
      <View ref={start} collapsable={false} style={look.start} />
      <Reveal value={reveal}>{children}</Reveal>
    </KeyboardScroll>
  )
}

const useFormPageStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, padding: 16 },
  start: { position: 'absolute', top: 0 },
}))
