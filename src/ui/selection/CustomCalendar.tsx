/*
 * Lets the user choose one day on a full screen. A tap on the calendar only changes local state,
 * which moves the mark, and the caller hears nothing until Apply passes the day held at that
 * moment to `onDateSelect` by way of `leave`.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { COLORS, makeStyle } from '@/base/theme'
import { AppButton } from '../controls/AppButton'
import { MonthCalendar } from './MonthCalendar'
import { dayMarks } from './period'
import { useChoiceScreen } from './useChoiceScreen'

/** Days are "YYYY-MM-DD". */
export type CustomCalendarRouteParams = {
  date?: string
  /** When no day was tapped, this receives the `date` that was passed in. */
  onDateSelect?: (day: string | undefined) => void
  /**
   * Both bounds are inclusive, since `MonthCalendar` rules out only the days before `minDate` and
   * after `maxDate`.
   */
  minDate?: string
  maxDate?: string
}

export default function CustomCalendar({ route }: StaticScreenProps<CustomCalendarRouteParams | undefined>) {
  const { date, onDateSelect, minDate, maxDate } = route.params ?? {}
  const styles = useCustomCalendarStyle()
  const { bottom } = useSafeAreaInsets()
  const leave = useChoiceScreen('select_date')
  // The passed `date` only seeds the state, so a later change of the route's params doesn't move
  // the mark.
  const [day, setDay] = useState(date)

  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, { paddingBottom: bottom }]}>
      <MonthCalendar marks={dayMarks(day)} minDate={minDate} maxDate={maxDate} onDayPress={setDay} />
      <AppButton label="apply_btn" labelColor={COLORS.white} onPress={() => leave(() => onDateSelect?.(day))} />
    </ScrollView>
  )
}

const useCustomCalendarStyle = makeStyle(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, justifyContent: 'space-between', paddingHorizontal: 16, paddingTop: 8 },
}))
