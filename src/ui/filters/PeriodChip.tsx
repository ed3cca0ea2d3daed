import type { StyleProp, ViewStyle } from 'react-native'
import { showDate, type DateRange } from '@/base/dates'
import { useSay, type Words } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { pickPeriod } from '../dialogs/questions'
import { Chip } from './Chip'

type Props = {
  /** The chip shows this name while there is no period. */
  name?: Words
  period?: DateRange | null
  /** Gives null when the calendar was applied with no day marked, and isn't called when nothing has changed. */
  onChange: (period: DateRange | null) => void
  style?: StyleProp<ViewStyle>
}

/** Shows a period that a screen holds itself, and asks for another. In a list's filters, a rule with `date` does this. */
export function PeriodChip({ name = 'select_date', period, onChange, style }: Props) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  const days = period && [period.startDate, period.endDate].map((day) => showDate(day, DT_FORMAT))

  // A calendar that is applied unchanged returns the same object that it was given.
  async function choose() {
    const answer = await pickPeriod({ selected: period })
    if (answer !== undefined && answer !== period) onChange(answer)
  }

  return (
    <Chip
      name={say(name)}
      text={days?.join(`  ${say('to')}  `) ?? say(name)}
      set={!!period}
      icon="calendarRegularIcon"
      style={style}
      onPress={choose}
    />
  )
}
