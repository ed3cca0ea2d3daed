/*
 * Sets up a `MomentField` for a date, or for a date with a time, and passes the limits and the
 * change handler through untouched. The text follows the `DT_FORMAT` from `useAccess`, with a time
 * pattern appended in "datetime" mode.
 */
import { DATE_FORMAT, type DateValue } from '@/base/dates'
import { useAccess } from '@/session/rights/useAccess'
import { MomentField, type MomentFieldProps } from './MomentField'

type Props = MomentFieldProps & {
  /** Undefined shows today, and null shows no date. */
  selectedDate?: DateValue
  mode?: 'date' | 'datetime'
  minimumDate?: DateValue
  maximumDate?: DateValue
}

export function DatePickerModal({ selectedDate = new Date(), mode = 'date', ...field }: Props) {
  const { DT_FORMAT } = useAccess()
  return (
    <MomentField
      {...field}
      mode={mode}
      value={selectedDate}
      pattern={mode === 'date' ? DT_FORMAT : `${DT_FORMAT}, ${DATE_FORMAT.HH_MM_A}`}
      placeholder="select_date"
      icon="calendarDaysSolidIcon"
    />
  )
}
