import { useLayoutEffect, useRef, type ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle, useFrame } from '@/base/theme'
import { useIsKeyboardOpen } from '@/device/AboveKeyboard'
import { watchEscape } from '@/device/dialogKeys'
import { AppText } from '../controls/AppText'
import { IconButton } from '../controls/Touch'
import { MODAL } from './modal'

type Props = {
  title?: Words
  /** The height is a share of the screen's. Without it the sheet fits its content, up to `maxHeight`. */
  height?: number
  maxHeight?: number
  closeButton?: boolean
  /** This is called for a press outside the sheet or on its close button. */
  onOutside?: () => void
  /** This replaces `onOutside` for the close button. */
  onCross?: () => void
  footer?: ReactNode
  children: ReactNode
}

/** This bottom sheet keeps clear of the system bars and shrinks for the keyboard. */
export function SheetFrame({
  title,
  height,
  maxHeight = 0.9,
  closeButton = true,
  onOutside,
  onCross,
  ...content
}: Props) {
  const styles = useSheetFrameStyle()
  const say = useSay()
  const { top, bottom } = useSafeAreaInsets()
  const isKeyboardOpen = useIsKeyboardOpen()
  const screen = useFrame().height
  const sheet = useRef<View>(null)
  const dismiss = () => (onCross ?? onOutside)?.()
  // A passive effect can run after the paint, and would miss an Escape pressed as soon as the sheet shows.
  useLayoutEffect(() => watchEscape(sheet.current, dismiss))

  const size = height ? { height: screen * height } : { maxHeight: screen * maxHeight }
  return (
    <View style={[styles.screen, { paddingTop: top + 8 }]}>
      <Pressable
        testID="backdrop"
        style={StyleSheet.absoluteFill}
        onPress={() => onOutside?.()}
        tabIndex={-1}
        aria-hidden
      />
      {closeButton && (
        <IconButton icon="xmark" label={say('cancel')} color={COLORS.white} style={styles.close} onPress={dismiss} />
      )}
      <View
        ref={sheet}
        role="dialog"
        {...MODAL}
        aria-label={title && say(title)}
        style={[styles.sheet, size, { paddingBottom: isKeyboardOpen ? 0 : bottom }]}
      >
        {!!title && (
          <AppText role="heading" fontWeight="semiBold" size={16} color={COLORS.black} style={styles.title}>
            {say(title)}
          </AppText>
        )}
        {content.children}
        {content.footer}
      </View>
    </View>
  )
}

const useSheetFrameStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, alignSelf: 'stretch', justifyContent: 'flex-end' },
  close: {
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    marginBottom: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.modalClose,
  },
  sheet: {
    flexShrink: 1,
    backgroundColor: colors.white,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
  },
  title: { textAlign: 'center', padding: 16, paddingBottom: 8 },
}))
