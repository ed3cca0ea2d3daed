/*
 * Draws a field that is pressed instead of typed in, by placing a `FieldBox` inside a
 * `FieldFrame`. The frame hands the id of its error message back through the render callback, and
 * the box receives it as `errorId`.
 */
import type { ReactElement } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { FieldBox } from './FieldBox'
import { FieldFrame, type FieldProps } from './FieldFrame'

export type SelectPickerProps = FieldProps & {
  /**
   * Null and an empty text both count as no choice, so the placeholder and its colour appear.
   */
  value?: string | null
  placeholder?: Words
  onPickerPress?: () => void
  isDisabled?: boolean
  /** This element replaces the chevron. */
  right?: ReactElement
  textStyle?: StyleProp<TextStyle>
}

/** The parent holds the value and opens its own picker on a press. */
export function SelectPicker(props: SelectPickerProps) {
  // `frame` keeps what isn't named here, so a new prop that is meant for the box must be added to
  // this list.
  const { value, placeholder, onPickerPress, isDisabled, right, textStyle, ...frame } = props
  const say = useSay()
  return (
    <FieldFrame {...frame}>
      {(errorId) => (
        <FieldBox
          label={frame.label}
          text={value || (placeholder && say(placeholder))}
          color={value ? COLORS.black : COLORS.text}
          right={isDisabled ? undefined : (right ?? 'chevronRightSolidIcon')}
          disabled={isDisabled}
          errorId={errorId}
          textStyle={textStyle}
          onPress={() => onPickerPress?.()}
        />
      )}
    </FieldFrame>
  )
}
