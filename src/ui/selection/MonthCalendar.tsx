import dayjs, { type Dayjs } from 'dayjs'
import { useState } from 'react'
import { View } from 'react-native'
import { readDate, wire } from '@/base/dates'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { IconButton, Touch } from '../controls/Touch'
import type { DayMarks } from './period'

/** As a screen reader says a day. */
export const DAY_LABEL = 'D MMMM YYYY'

export const weekFrom = (first: Dayjs) => Array.from({ length: 7 }, (_, at) => first.add(at, 'day'))

// always six, so that nothing under the finger moves when the month changes
const weeksOf = (month: Dayjs) => Array.from({ length: 6 }, (_, at) => weekFrom(month.startOf('week').add(at, 'week')))

type Props = {
  marks: DayMarks
  minDate?: string | null
  maxDate?: string | null
  /** hears the day as "YYYY-MM-DD" */
  onDayPress: (day: string) => void
}

/** A month to tap days in. It opens on the first marked day, else as near to today as its bounds allow. */
export function MonthCalendar({ marks, minDate, maxDate, onDayPress }: Props) {
  const style = useMonthCalendarStyle()
  const [today, min, max] = [wire(dayjs()), wire(minDate), wire(maxDate)]
  const bounded = (day: string) => (day < min ? min : max && day > max ? max : day)
  const [month, setMonth] = useState(() => readDate(bounded(Object.keys(marks)[0] ?? today))!.startOf('month'))
  const weeks = weeksOf(month)

  function drawDay(date: Dayjs) {
    const day = wire(date)
    if (date.month() !== month.month()) return <View key={day} style={style.day} />
    const mark = marks[day]
    const isOut = bounded(day) !== day
    const color = mark ? COLORS.white : isOut ? COLORS.silverGray : day === today ? COLORS.primary : COLORS.black
    return (
      <Touch
        key={day}
        aria-label={date.format(DAY_LABEL)}
        aria-pressed={!!mark}
        accessibilityState={{ selected: !!mark }}
        disabled={isOut || mark?.isFixed}
        style={style.day}
        onPress={() => onDayPress(day)}
      >
        {mark && <View style={[style.band, mark.opens && style.opens, mark.closes && style.closes]} />}
        {mark && <View style={style.round} />}
        <AppText size={15} fontWeight={day === today ? 'semiBold' : 'regular'} color={color}>
          {date.date()}
        </AppText>
      </Touch>
    )
  }

  return (
    <View>
      <View style={style.row}>
        <IconButton
          icon="chevronLeftSolidIcon"
          label="Previous month"
          style={style.day}
          onPress={() => setMonth(month.subtract(1, 'month'))}
        />
        <AppText size={16} fontWeight="medium" color={COLORS.black} aria-live="polite" style={style.title}>
          {month.format('MMMM YYYY')}
        </AppText>
        <IconButton
          icon="chevronRightSolidIcon"
          label="Next month"
          style={style.day}
          onPress={() => setMonth(month.add(1, 'month'))}
        />
      </View>
      <View style={style.row} aria-hidden>
        {weeks[0]!.map((date) => (
          <AppText key={date.day()} size={12} color={COLORS.text} style={style.weekday}>
            {date.format('ddd')}
          </AppText>
        ))}
      </View>
      {weeks.map((week, at) => (
        <View key={at} style={style.row}>
          {week.map(drawDay)}
        </View>
      ))}
    </View>
  )
}

const MARK = 34

const useMonthCalendarStyle = makeStyle(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 5, textAlign: 'center' },
  weekday: { flex: 1, textAlign: 'center', paddingVertical: 4 },
  day: { flex: 1, height: 42, alignItems: 'center', justifyContent: 'center' },
  round: { position: 'absolute', width: MARK, height: MARK, borderRadius: MARK / 2, backgroundColor: colors.primary },
  // half a point over each edge: no hairline between two days
  band: { position: 'absolute', left: -0.5, right: -0.5, height: MARK, backgroundColor: colors.primary },
  opens: { left: '50%' },
  closes: { right: '50%' },
}))
