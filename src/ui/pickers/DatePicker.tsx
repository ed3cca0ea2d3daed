/*
 * A form field shows a day as text and opens the calendar screen on a press. It holds no state:
 * `value` supplies both the text and the calendar's starting day, and the calendar gets
 * `onChangeDate` itself as its callback. A new day therefore shows only once the caller has passed
 * it back as `value`.
 */
import { useNavigation } from '@react-navigation/native'
import { showDate, wire, type DateValue } from '@/base/dates'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { FieldBox } from '../controls/FieldBox'
import { FieldFrame, type FieldProps } from '../controls/FieldFrame'

type Props = FieldProps & {
  value?: DateValue
  /** This receives the day as "YYYY-MM-DD", or undefined when the field was left empty. */
  onChangeDate: (day?: string) => void
  minDate?: string
  maxDate?: string
}

/** The day is chosen on the calendar screen. */
export function DatePicker({ label, showAsterisk, error, style, value, onChangeDate, minDate, maxDate }: Props) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  const { navigate } = useNavigation()
  const text = showDate(value, DT_FORMAT)
  // An empty result of `wire` becomes undefined, so without a value the calendar gets no date
  // instead of an empty one.
  const open = () =>
    navigate(ROUTES.customCalendar, { date: wire(value) || undefined, onDateSelect: onChangeDate, minDate, maxDate })

  return (
    <FieldFrame label={label} showAsterisk={showAsterisk} error={error} style={style}>
      {(errorId) => (
        <FieldBox
          label={label}
          text={text || say('select_date')}
          color={COLORS.text}
          left="calendarDaysSolidIcon"
          errorId={errorId}
          onPress={open}
        />
      )}
    </FieldFrame>
  )
}
