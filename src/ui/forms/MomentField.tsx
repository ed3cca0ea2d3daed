/*
 * Shows a date or time as text in a pressable box, and mounts a `MomentPicker` while the user is
 * choosing. The value belongs to the caller: `open` only sets a local flag, and `done` closes the
 * picker and reports the result through `onChangeDate`. The limits apply twice, to the moment the
 * picker starts from and to the one it hands back.
 */
import { useState } from 'react'
import { Keyboard, type StyleProp, type TextStyle } from 'react-native'
import { readDate, showDate, type DateValue } from '@/base/dates'
import type { IconName } from '@/base/icons'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { MomentPicker } from './MomentPicker'
import type { MomentMode } from './moments'
import { FieldBox } from '../controls/FieldBox'
import { FieldFrame, type FieldProps } from '../controls/FieldFrame'

export type MomentFieldProps = FieldProps & {
  onChangeDate: (date: Date) => void
  isDisabled?: boolean
  textStyle?: StyleProp<TextStyle>
}

type Props = MomentFieldProps & {
  mode: MomentMode
  value: DateValue
  pattern: string
  placeholder: Words
  icon: IconName
  minimumDate?: DateValue
  maximumDate?: DateValue
  is24Hour?: boolean
}

/** The field's date or time is chosen in the system's picker. */
export function MomentField({ label, showAsterisk, error, style, value, mode, placeholder, ...rest }: Props) {
  const { pattern, icon, minimumDate, maximumDate, is24Hour, isDisabled, textStyle, onChangeDate } = rest
  const say = useSay()
  const [isOpen, setOpen] = useState(false)
  const text = showDate(value, pattern)
  const min = readDate(minimumDate)?.toDate()
  const last = readDate(maximumDate)?.toDate()
  // A maximum before the minimum would crash the picker.
  const max = min && last && last < min ? min : last
  // With a minimum of 10 January and a maximum of 20 January, 25 January becomes the 20th and 3
  // January the 10th. The result is a new `Date`, so the caller never receives the `min` or `max`
  // object itself.
  const within = (moment: Date) => new Date(min && moment < min ? min : max && moment > max ? max : moment)

  const open = () => {
    Keyboard.dismiss()
    setOpen(true)
  }
  // A cancelled picker calls this without a moment, which closes it and leaves the value alone.
  const done = (moment?: Date) => {
    setOpen(false)
    if (moment) onChangeDate(within(moment))
  }

  return (
    <>
      <FieldFrame label={label} showAsterisk={showAsterisk} error={error} style={style}>
        {(errorId) => (
          <FieldBox
            label={label}
            text={text || say(placeholder)}
            color={COLORS.text}
            left={icon}
            looksOff={isDisabled}
            disabled={isDisabled}
            errorId={errorId}
            textStyle={textStyle}
            onPress={open}
          />
        )}
      </FieldFrame>
      {isOpen && (
        <MomentPicker
          title={say(label ?? placeholder)}
          mode={mode}
          value={within(readDate(value)?.toDate() ?? new Date())}
          min={min}
          max={max}
          is24Hour={is24Hour}
          onDone={done}
        />
      )}
    </>
  )
}
