import dayjs from 'dayjs'
import { DATE_FORMAT, type DateValue } from '@/base/dates'
import { MomentField, type MomentFieldProps } from './MomentField'

type Props = MomentFieldProps & {
  value?: DateValue
  /** This affects only the picker; the field always shows 12-hour time. */
  is24Hour?: boolean
}

/** The time is chosen in whole minutes. */
export function TimePicker({ value, onChangeDate, ...field }: Props) {
  return (
    <MomentField
      {...field}
      mode="time"
      value={value}
      pattern={DATE_FORMAT.HH_MM_A}
      placeholder="select_time"
      icon="clockrRegularIcon"
      onChangeDate={(time) => onChangeDate(dayjs(time).startOf('minute').toDate())}
    />
  )
}
