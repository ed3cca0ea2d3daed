/*
 * Lays out a text input and its buttons in a row, and leaves the text itself to the caller. The
 * caller's props come after the default label and placeholder colour, so they can replace both,
 * but before the style, which they can't change.
 */
import type { ReactNode } from 'react'
import { TextInput, View, type TextInputProps } from 'react-native'
import { COLORS, fieldText, FONTS, makeStyle, NO_OUTLINE } from '@/base/theme'
import { useIsKeyboardOpen } from '@/device/AboveKeyboard'
import { useBottomInset } from '@/ui/hooks/useBottomInset'

/** This is the input at the bottom of a conversation. Its children are its buttons. */
export function MessageBox({ children, ...input }: Omit<TextInputProps, 'children'> & { children: ReactNode }) {
  const styles = useMessageBoxStyle()
  const inset = useBottomInset()
  const isKeyboardOpen = useIsKeyboardOpen()
  // The bottom inset counts only while the keyboard is closed. With an inset of 34 the padding is
  // 42 then, and 8 once the keyboard is open.
  return (
    <View style={[styles.bar, { paddingBottom: 8 + (isKeyboardOpen ? 0 : inset) }]}>
      <TextInput
        allowFontScaling={false}
        aria-label={input.placeholder}
        placeholderTextColor={COLORS.text}
        {...input}
        style={styles.input}
      />
      {children}
    </View>
  )
}

/**
 * The input takes the width that the buttons leave, and minWidth 0 lets it shrink. Its height
 * stays between 44 and 120.
 */
const useMessageBoxStyle = makeStyle(({ colors }) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingTop: 8,
    borderTopWidth: 1,
    borderColor: colors.brightGray,
    backgroundColor: colors.white,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    maxHeight: 120,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 16,
    fontFamily: FONTS.regular,
    fontSize: fieldText(15),
    color: colors.black,
    backgroundColor: colors.inputBg,
    ...NO_OUTLINE,
  },
}))
