/*
 * Shows a month calendar that edits the `date` entry of the filter page's values, as one day or as
 * a period, depending on the tab's `type`.
 */
import { ScrollView } from 'react-native'
import { makeStyle } from '@/base/theme'
import { MonthCalendar } from '../../selection/MonthCalendar'
import { dayMarks, periodMarks, tapPeriod, type Days } from '../../selection/period'
import type { PanelProps } from './values'

export function DateFilter({ filters, setFilters, type }: PanelProps) {
  const style = useStyle()
  const isPeriod = type === 'period'
  // The updater reads the former days, so a second quick tap builds on the first.
  const tap = (day: string) =>
    setFilters((former) => ({ ...former, date: isPeriod ? tapPeriod(former.date as Days, day) : day }))

  return (
    <ScrollView contentContainerStyle={style.panel}>
      <MonthCalendar marks={(isPeriod ? periodMarks : dayMarks)(filters.date as Days)} onDayPress={tap} />
    </ScrollView>
  )
}

const useStyle = makeStyle(() => ({
  panel: { padding: 8 },
}))
