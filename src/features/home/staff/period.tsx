import dayjs from 'dayjs'
import { DATE_FORMAT, showDate, wire, type DateRange } from '@/app/dates'
import { useAccess } from '@/app/rights/useAccess'
import { pickPeriod } from '@/ui/dialogs/questions'
import { FilterField } from './pieces'

export const WEEK = 7

export const fromToday = (days = 0): DateRange => ({
  startDate: wire(dayjs()),
  endDate: wire(dayjs().add(days, 'day')),
})

/** A period as the lists ask for it, `beyond` days longer. */
export const periodQuery = ({ startDate, endDate }: DateRange, beyond = 0) => ({
  start_date: wire(startDate, DATE_FORMAT.DD_MM_YYYY),
  end_date: wire(dayjs(endDate).add(beyond, 'day'), DATE_FORMAT.DD_MM_YYYY),
})

type Props = {
  period: DateRange
  /** tells the last day too */
  isWhole?: boolean
  onChoose: (period: DateRange) => void
  /** follows each choice, also that of the same period */
  then: () => void
}

/** A section's period; one that is reset is today. */
export function PeriodField({ period, isWhole, onChoose, then }: Props) {
  const { DT_FORMAT } = useAccess()

  async function openDatePicker() {
    const chosen = await pickPeriod({ selected: period })
    if (chosen === undefined) return
    onChoose(chosen ?? fromToday())
    then()
  }

  const rest = isWhole ? ` to ${showDate(period.endDate, DT_FORMAT)}` : '...'
  return <FilterField text={showDate(period.startDate, DT_FORMAT) + rest} onPress={openDatePicker} />
}
