/*
 * Takes a numeric code and shows it digit by digit in a row of cells. Typing goes to one text
 * field, `onChangeText` reduces it to digits and stores them, and the cells are drawn from that
 * state. The parent hears of each change through `onChange` but can't set the code.
 */
import { useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { CODE_LENGTH } from './otp'

/** The cells only display the text of one invisible field above them, so a code can be pasted or taken from the SMS. */
export function CodeEntry({ label, onChange }: { label: string; onChange: (code: string) => void }) {
  const styles = useCodeEntryStyle()
  const [code, setCode] = useState('')
  const [isFocused, setFocused] = useState(false)
  // This is the cell to highlight. A full code keeps the last cell lit: with a length of 6, min(6,
  // 5) gives index 5. Without focus it is undefined and matches no cell.
  const next = isFocused ? Math.min(code.length, CODE_LENGTH - 1) : undefined

  function onChangeText(text: string) {
    // Digits are picked out before the cut, so separators in a pasted code use up no places. With
    // a length of 6, '12 34-5678' becomes '123456'.
    const digits = text.replace(/\D/g, '').slice(0, CODE_LENGTH)
    // A letter or a surplus digit changes nothing, so the parent isn't told the same code twice.
    if (digits === code) return
    setCode(digits)
    onChange(digits)
  }

  // `selection` pins the hidden caret to the end, since the user couldn't see a digit going in
  // elsewhere.
  return (
    <View style={styles.entry}>
      {Array.from({ length: CODE_LENGTH }, (_, at) => (
        <View key={at} style={[styles.cell, at === next && styles.next]} aria-hidden>
          <AppText size={20} fontWeight="medium" color={COLORS.black}>
            {code[at]}
          </AppText>
        </View>
      ))}
      <TextInput
        aria-label={label}
        value={code}
        selection={{ start: code.length, end: code.length }}
        autoFocus
        caretHidden
        inputMode="numeric"
        autoComplete="one-time-code"
        style={[StyleSheet.absoluteFill, styles.field]}
        onChangeText={onChangeText}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
      />
    </View>
  )
}

const useCodeEntryStyle = makeStyle(({ colors, wp }) => ({
  entry: { flexDirection: 'row', alignSelf: 'center', gap: wp(10), marginTop: 14 },
  cell: {
    width: wp(48),
    height: wp(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
    borderColor: colors.lightGray,
    backgroundColor: colors.white,
  },
  next: { borderColor: colors.primary },
  // iOS sends no touches to a view that is any more transparent.
  field: { opacity: 0.02, color: colors.transparent, fontSize: 16 },
}))
