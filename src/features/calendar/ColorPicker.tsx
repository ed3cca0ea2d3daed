/*
 * A form field that shows the chosen colour as a filled bar and opens a colour dialog when
 * pressed. It keeps no colour of its own: `value` comes from the form and a choice goes back
 * through `onChangeText`. Its one piece of state is the focus, which stays on while the dialog is
 * open.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { FieldBox } from '@/ui/controls/FieldBox'
import { FieldFrame, type FieldProps } from '@/ui/controls/FieldFrame'
import { pickColor } from '@/ui/dialogs/questions'

type Props = FieldProps & { value?: string | null; placeholder?: Words; onChangeText: (color: string) => void }

// A non-breaking space gives the bar the height of a line.
const BLANK = '\u00a0'

export function ColorPicker({ value, placeholder, onChangeText, label, showAsterisk, error, style }: Props) {
  const say = useSay()
  const [isFocused, setFocused] = useState(false)

  // A dialog closed without a choice gives no colour, and the field then keeps its value. Null and
  // an empty string are passed to the dialog as undefined.
  async function open() {
    setFocused(true)
    const color = await pickColor(value || undefined)
    setFocused(false)
    if (color) onChangeText(color)
  }

  // With a value the text is just a blank on the colour, so the label names it instead, as in
  // 'Color, #ff0000'.
  return (
    <FieldFrame label={label} showAsterisk={showAsterisk} error={error} style={style} focused={isFocused}>
      {(errorId) => (
        <FieldBox
          label={value ? { text: `${label ? say(label) : ''}, ${value}` } : label}
          text={value ? BLANK : placeholder && say(placeholder)}
          color={COLORS.text}
          right="chevronRightSolidIcon"
          isFocused={isFocused}
          errorId={errorId}
          textStyle={!!value && [styles.bar, { backgroundColor: value }]}
          onPress={open}
        />
      )}
    </FieldFrame>
  )
}

const styles = StyleSheet.create({ bar: { marginLeft: 14, borderRadius: 8, overflow: 'hidden' } })
