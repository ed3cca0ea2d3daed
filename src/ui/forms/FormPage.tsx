import { createContext, useCallback, useRef, type ReactNode } from 'react'
import { View, type ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import { makeStyle } from '@/base/theme'
import { KeyboardScroll } from '@/device/KeyboardScroll'
import { useBottomInset } from '../hooks/useBottomInset'

export const PAGE_PADDING = 16

/** Scrolls the page to one of its fields. */
export const Reveal = createContext((_field: View) => {})

type Props = {
  children: ReactNode
  /** The footer stays visible below the scrolling page, as a long form's button should. */
  footer?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** On this page the keyboard never covers the focused field, and controls can be pressed while it is open. */
export function FormPage({ children, footer, style }: Props) {
  const styles = useFormPageStyle()
  const bottom = useBottomInset()
  const page = useRef<ScrollView>(null)
  const start = useRef<View>(null)
  const reveal = useCallback((field: View) => {
    start.current?.measureInWindow((_x, top) =>
      field.measureInWindow((_x, y) => page.current?.scrollTo({ y: y - top - 16 })),
    )
  }, [])

  return (
    <>
      <KeyboardScroll
        ref={page}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        bounces={false}
        style={styles.page}
        contentContainerStyle={[styles.content, { paddingBottom: PAGE_PADDING + (footer ? 0 : bottom) }, style]}
      >
        <View ref={start} collapsable={false} style={styles.start} />
        <Reveal value={reveal}>{children}</Reveal>
      </KeyboardScroll>
      {!!footer && <View style={[styles.footer, { paddingBottom: bottom }]}>{footer}</View>}
    </>
  )
}

const useFormPageStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  content: { flexGrow: 1, padding: PAGE_PADDING },
  footer: { paddingHorizontal: PAGE_PADDING, backgroundColor: colors.mainBg },
  start: { position: 'absolute', top: 0 },
}))
