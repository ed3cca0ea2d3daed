import DateTimePicker from '@react-native-community/datetimepicker'
import type { MomentInputProps } from './moments'

export const MomentInput = ({ mode, value, min, max, is24Hour, label, onChange }: MomentInputProps) => (
  <DateTimePicker
    aria-label={label}
    mode={mode}
    display="spinner"
    themeVariant="light"
    // The wheel picker has no 24-hour option, so it is given a locale that uses 24 hours.
    locale={is24Hour ? 'en_GB' : undefined}
    value={value}
    minimumDate={min}
    maximumDate={max}
    onValueChange={(_event, moment) => onChange(moment)}
    style={{ alignSelf: 'center' }}
  />
)
