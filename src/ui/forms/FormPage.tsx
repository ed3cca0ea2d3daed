import { createContext, useCallback, useRef, type ReactNode } from 'react'
import { View, type ScrollView, type StyleProp, type ViewStyle } from 'react-native'
import { makeStyle } from '@/base/theme'
import { KeyboardScroll } from '@/device/KeyboardScroll'
import { FootBar } from '../controls/FootBar'
import { useBottomInset } from '../hooks/useBottomInset'

export const PAGE_PADDING = 16

/** A line of text lies between these heights in its field. The page is covered from `limit` on, a height in the window. */
export type Line = { top: number; bottom: number; limit: number }

/** Scrolls the page to one of its fields, or only as far as a line in that field needs to be seen. */
export const Reveal = createContext((_field: View, _line?: Line) => {})

const LINE_GAP = 32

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
  // The page can be measured like any view, though its type leaves that out.
  const page = useRef<ScrollView & Pick<View, 'measureInWindow'>>(null)
  const start = useRef<View>(null)
  const reveal = useCallback((field: View, line?: Line) => {
    start.current?.measureInWindow((_x, top) =>
      field.measureInWindow((_x, y) => {
        if (!line) return page.current?.scrollTo({ y: y - top - PAGE_PADDING })
        page.current?.measureInWindow((_x, pageTop, _width, height) => {
          const above = pageTop + PAGE_PADDING - (y + line.top)
          const below = y + line.bottom + LINE_GAP - Math.min(pageTop + height, line.limit)
          if (above > 0 || below > 0) page.current?.scrollTo({ y: pageTop - top + (above > 0 ? -above : below) })
        })
      }),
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
      {!!footer && <FootBar>{footer}</FootBar>}
    </>
  )
}

const useFormPageStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.mainBg },
  content: { flexGrow: 1, padding: PAGE_PADDING },
  start: { position: 'absolute', top: 0 },
}))
