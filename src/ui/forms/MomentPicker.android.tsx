import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { useEffect, useEffectEvent } from 'react'
import type { MomentPickerProps } from './moments'

/** Android's dialog asks for either a date or a time, so it is shown twice when both are needed. */
export function MomentPicker({ mode, value, min, max, is24Hour, onDone }: MomentPickerProps) {
  const done = useEffectEvent(onDone)
  const open = useEffectEvent(() => {
    const ask = (part: 'date' | 'time', from: Date, then: (moment: Date) => void) =>
      DateTimePickerAndroid.open({
        mode: part,
        value: from,
        minimumDate: min,
        maximumDate: max,
        is24Hour,
        onValueChange: (_event, moment) => then(moment),
        onDismiss: () => done(),
        onError: () => done(),
      })
    if (mode === 'datetime') ask('date', value, (day) => ask('time', day, done))
    else ask(mode, value, done)
  })
  useEffect(() => open(), [])
  return null
}
