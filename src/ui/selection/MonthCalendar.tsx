import dayjs, { type Dayjs } from 'dayjs'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View, type GestureResponderEvent } from 'react-native'
import type { WEEK_DAY_COLORS } from '@/base/constants'
import { readDate, wire, type DateValue } from '@/base/dates'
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
  /** The colours of the dots under each day, by "YYYY-MM-DD". */
  dots?: Record<string, string[]>
  /** A day of the month to show. */
  current?: DateValue
  /** The look of the seven weekday names, which are grey without it. */
  theme?: typeof WEEK_DAY_COLORS
  minDate?: string | null
  maxDate?: string | null
  /** hears the day as "YYYY-MM-DD" */
  onDayPress?: (day: string) => void
  /** Gets the first day of the new month that may be chosen, or its first day when none may. */
  onMonthChange?: (day: string) => void
  /** A swipe turns the month too. */
  swipes?: boolean
}

/** A month to tap days in. It opens on `current` or the first marked day, else as near to today as its bounds allow. */
export function MonthCalendar(props: Props) {
  const { marks, dots, theme, current, minDate, maxDate, onDayPress, onMonthChange, swipes } = props
  const style = useMonthCalendarStyle()
  const { t } = useTranslation()
  const [today, min, max, wanted] = [wire(dayjs()), wire(minDate), wire(maxDate), wire(current)]
  const bounded = (day: string) => (day < min ? min : max && day > max ? max : day)
  const [shown, setShown] = useState({ wanted, day: wanted || bounded(Object.keys(marks)[0] ?? today) })
  if (wanted && wanted !== shown.wanted) setShown({ wanted, day: wanted })
  const month = (readDate(shown.day) ?? dayjs()).startOf('month')
  const weeks = weeksOf(month)

  function turn(by: number) {
    const next = month.add(by, 'month')
    const day = next.isSame(readDate(min) ?? null, 'month') ? min : wire(next)
    setShown({ wanted, day })
    onMonthChange?.(day)
  }

  const touched = useRef({ x: 0, y: 0 })
  function noteTouch({ nativeEvent }: GestureResponderEvent) {
    touched.current = { x: nativeEvent.pageX, y: nativeEvent.pageY }
    return false
  }
  function isSwipe({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
    const { x, y } = touched.current
    return !!swipes && Math.abs(pageX - x) > Math.max(30, 2 * Math.abs(pageY - y))
  }
  function endSwipe(event: GestureResponderEvent) {
    if (isSwipe(event)) turn(Math.sign(touched.current.x - event.nativeEvent.pageX))
  }

  function drawDay(date: Dayjs) {
    const day = wire(date)
    if (date.month() !== month.month()) return <View key={day} style={style.day} />
    const mark = marks[day]
    const { opens = true, closes = true, color: fill } = mark ?? {}
    const paint = { backgroundColor: fill || COLORS.primary }
    const isOut = bounded(day) !== day
    const color = mark ? COLORS.white : isOut ? COLORS.silverGray : day === today ? COLORS.primary : COLORS.black
    return (
      <Touch
        key={day}
        aria-label={date.format(DAY_LABEL)}
        aria-pressed={!!mark}
        accessibilityState={{ selected: !!mark }}
        disabled={!onDayPress || isOut || mark?.isFixed}
        style={style.day}
        onPress={() => onDayPress?.(day)}
      >
        {mark && <View style={[style.band, paint, opens && style.opens, closes && style.closes]} />}
        {mark && <View style={[style.round, paint]} />}
        <AppText size={15} fontWeight={day === today ? 'semiBold' : 'regular'} color={color}>
          {date.date()}
        </AppText>
        {dots?.[day] && (
          <View style={style.dots}>
            {dots[day].map((backgroundColor, at) => (
              <View key={at} style={style.slot}>
                <View style={[style.dot, { backgroundColor }]} />
              </View>
            ))}
          </View>
        )}
      </Touch>
    )
  }

  return (
    <View
      onStartShouldSetResponderCapture={noteTouch}
      onMoveShouldSetResponderCapture={isSwipe}

      // In a browser a drag selects text, which would otherwise end the swipe.
      onResponderTerminationRequest={() => false}
      onResponderRelease={endSwipe}
    >
      <View style={style.row}>
        <IconButton icon="chevronLeftSolidIcon" label={t('prev_month')} style={style.day} onPress={() => turn(-1)} />
        <AppText size={16} fontWeight="medium" color={COLORS.black} aria-live="polite" style={style.title}>
          {month.format('MMMM YYYY')}
        </AppText>
        <IconButton icon="chevronRightSolidIcon" label={t('next_month')} style={style.day} onPress={() => turn(1)} />
      </View>
      <View style={style.row} aria-hidden>
        {weeks[0]!.map((date) => (
          <AppText
            key={date.day()}
            size={12}
            fontWeight={theme && 'bold'}
            color={theme?.textSectionTitleColor ?? COLORS.text}
            style={style.weekday}
          >
            {date.format('ddd')}
          </AppText>
        ))}
      </View>
      {weeks.map((week, at) => (
        <View key={at} style={[style.row, dots && style.dotted]}>
          {week.map(drawDay)}
        </View>
      ))}
    </View>
  )
}

const MARK = 34

const useMonthCalendarStyle = makeStyle(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 5, textAlign: 'center' },
  weekday: { flex: 1, textAlign: 'center', paddingVertical: 4 },
  day: { flex: 1, height: 42, alignItems: 'center', justifyContent: 'center' },
  round: { position: 'absolute', width: MARK, height: MARK, borderRadius: MARK / 2 },
  // half a point over each edge: no hairline between two days
  band: { position: 'absolute', left: -0.5, right: -0.5, height: MARK },
  opens: { left: '50%' },
  closes: { right: '50%' },
  dotted: { paddingBottom: 4 },
  dots: { position: 'absolute', left: 6, right: 6, bottom: -3, flexDirection: 'row', justifyContent: 'center' },
  // The slots shrink and the dots don't, so a crowded day's dots overlap and stay under their day.
  slot: { width: 7, flexShrink: 1, alignItems: 'center' },
  dot: { width: 5, height: 5, borderRadius: 2.5 },
}))
