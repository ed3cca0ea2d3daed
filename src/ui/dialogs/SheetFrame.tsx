import { useEffect, useRef, type ReactNode } from 'react'
import { KeyboardAvoidingView, Platform, Pressable, View } from 'react-native'
import { useTranslation } from 'react-i18next'
import { AppText } from '../controls/AppText'
import { IconButton } from '../controls/Touch'
import { COLORS, makeStyle } from '../theme'

type Props = {
  title?: string
  /** of the screen's height; without it the sheet is as tall as what it holds */
  height?: number
  closeButton?: boolean
  /** a press beside the sheet or on its cross */
  onOutside?: () => void
  /** where the cross does something else */
  onCross?: () => void
  footer?: ReactNode
  children: ReactNode
}

/** What slides up from the foot of the screen. */
export function SheetFrame({ title, height, closeButton = true, onOutside, onCross, footer, children }: Props) {
  const style = useSheetFrameStyle()
  const { t } = useTranslation()
  const sheet = useRef<View>(null)
  const outside = useRef(onOutside)
  useEffect(() => {
    outside.current = onOutside
  })

  useEffect(() => {
    if (Platform.OS !== 'web') return
    sheet.current?.focus()
    const escape = (event: KeyboardEvent) => event.key === 'Escape' && outside.current?.()
    document.addEventListener('keydown', escape)
    return () => document.removeEventListener('keydown', escape)
  }, [])

  return (
    <KeyboardAvoidingView behavior={Platform.OS === 'ios' ? 'padding' : undefined} style={style.screen}>
      <Pressable style={style.outside} onPress={onOutside} tabIndex={-1} aria-hidden />
      {closeButton && (
        <IconButton
          icon="xmark"
          label={t('cancel')}
          color={COLORS.white}
          style={style.close}
          onPress={onCross ?? onOutside}
        />
      )}
      <View
        ref={sheet}
        role="dialog"
        aria-label={title}
        tabIndex={-1}
        style={[style.sheet, height ? { height: `${height * 100}%` } : undefined]}
      >
        {!!title && (
          <AppText fontWeight="semiBold" size={16} color={COLORS.black} style={style.title}>
            {title}
          </AppText>
        )}
        {children}
        {footer}
      </View>
    </KeyboardAvoidingView>
  )
}

const useSheetFrameStyle = makeStyle(({ colors, width }) => ({
  screen: { flex: 1, justifyContent: 'flex-end', alignSelf: 'center', width },
  outside: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 },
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
    maxHeight: '90%',
    backgroundColor: colors.white,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
    outlineStyle: 'none' as 'solid',
  },
  title: { textAlign: 'center', padding: 16, paddingBottom: 8 },
}))
