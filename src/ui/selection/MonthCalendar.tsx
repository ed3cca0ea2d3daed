import dayjs, { type Dayjs } from 'dayjs'
import { memo, useMemo, useRef, useState } from 'react'
import { View, type GestureResponderEvent, type ViewStyle } from 'react-native'
import type { WEEK_DAY_COLORS } from '@/base/constants'
import { readDate, wire, type DateValue } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { IconButton, pressedState, Touch } from '../controls/Touch'
import { useHandlers } from '../hooks/useHandlers'
import type { DayMarks } from './period'

/** A screen reader announces a day in this format. */
export const DAY_LABEL = 'D MMMM YYYY'

export const weekFrom = (first: Dayjs) => Array.from({ length: 7 }, (_, at) => first.add(at, 'day'))

type GridDay = { day: string; number: number; label: string; weekday: string; isInMonth: boolean }

const weeksOf = (month: Dayjs): GridDay[][] =>
  Array.from({ length: Math.ceil((month.day() + month.daysInMonth()) / 7) }, (_, at) =>
    weekFrom(month.startOf('week').add(at, 'week')).map((date) => ({
      day: wire(date),
      number: date.date(),
      label: date.format(DAY_LABEL),
      weekday: date.format('ddd'),
      isInMonth: date.month() === month.month(),
    })),
  )

type Props = {
  marks: DayMarks
  /** The colours of each day's dots are keyed by "YYYY-MM-DD". */
  dots?: Record<string, string[]>
  /** The calendar opens on the month of this day. */
  current?: DateValue
  /** This colours the seven weekday names, which are grey by default. */
  theme?: typeof WEEK_DAY_COLORS
  minDate?: string | null
  maxDate?: string | null
  /** This receives the day as "YYYY-MM-DD". */
  onDayPress?: (day: string) => void
  /** This receives the first selectable day of the new month, or its first day when none is selectable. */
  onMonthChange?: (day: string) => void
  /** When this is set, a swipe turns the month too. */
  swipes?: boolean
}

/** The calendar opens on `current` or the first marked day, or else as near to today as its bounds allow. */
export function MonthCalendar(props: Props) {
  const { marks, dots, theme, current, minDate, maxDate, onDayPress, onMonthChange, swipes } = props
  const styles = useMonthCalendarStyle()
  const [today, min, max, wanted] = [wire(dayjs()), wire(minDate), wire(maxDate), wire(current)]
  const bounded = (day: string) => (day < min ? min : max && day > max ? max : day)
  const [shown, setShown] = useState({ wanted, day: wanted || bounded(Object.keys(marks)[0] ?? today) })
  if (wanted && wanted !== shown.wanted) setShown({ wanted, day: wanted })
  const firstDay = `${wire(shown.day, 'YYYY-MM') || today.slice(0, 7)}-01`
  const month = useMemo(() => readDate(firstDay)!, [firstDay])
  const weeks = useMemo(() => weeksOf(month), [month])

  function turn(by: number) {
    const next = month.add(by, 'month')
    const day = next.isSame(readDate(min) ?? null, 'month') ? min : wire(next)
    setShown({ wanted, day })
    onMonthChange?.(day)
  }
  const on = useHandlers({ turn, press: (day: string) => onDayPress?.(day) })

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

  function drawDay({ day, number, label, isInMonth }: GridDay) {
    if (!isInMonth) return <Blank key={day} />
    return (
      <Day
        key={day}
        day={day}
        number={number}
        label={label}
        mark={marks[day]}
        dots={dots?.[day]}
        isToday={day === today}
        isOut={bounded(day) !== day}
        onPress={onDayPress && on.press}
      />
    )
  }

  return (
    <View
      style={swipes && styles.unselectable}
      onStartShouldSetResponderCapture={noteTouch}
      onMoveShouldSetResponderCapture={isSwipe}
      onResponderTerminationRequest={() => false}
      onResponderRelease={endSwipe}
    >
      <MonthHead title={month.format('MMMM YYYY')} week={weeks[0]!} theme={theme} onTurn={on.turn} />
      {weeks.map((week, at) => (
        <View key={at} style={[styles.row, dots && styles.dotted]}>
          {week.map(drawDay)}
        </View>
      ))}
    </View>
  )
}

type HeadProps = Pick<Props, 'theme'> & { title: string; week: GridDay[]; onTurn: (by: number) => void }

const MonthHead = memo(function MonthHead({ title, week, theme, onTurn }: HeadProps) {
  const styles = useMonthCalendarStyle()
  const say = useSay()
  return (
    <>
      <View style={styles.row}>
        <IconButton
          icon="chevronLeftSolidIcon"
          label={say('prev_month')}
          style={styles.day}
          onPress={() => onTurn(-1)}
        />
        <AppText size={16} fontWeight="medium" color={COLORS.black} aria-live="polite" style={styles.title}>
          {title}
        </AppText>
        <IconButton
          icon="chevronRightSolidIcon"
          label={say('next_month')}
          style={styles.day}
          onPress={() => onTurn(1)}
        />
      </View>
      <View style={styles.row} aria-hidden>
        {week.map(({ weekday }) => (
          <AppText
            key={weekday}
            size={12}
            fontWeight={theme && 'bold'}
            color={theme?.textSectionTitleColor ?? COLORS.text}
            style={styles.weekday}
          >
            {weekday}
          </AppText>
        ))}
      </View>
    </>
  )
})

type DayProps = Omit<GridDay, 'isInMonth' | 'weekday'> & {
  mark?: DayMarks[string]
  dots?: string[]
  isToday: boolean
  isOut: boolean
  onPress?: (day: string) => void
}

/** A tap draws only the days whose marks it changes. */
const Day = memo(function Day({ day, number, label, mark, dots, isToday, isOut, onPress }: DayProps) {
  const styles = useMonthCalendarStyle()
  const { opens = true, closes = true, color: fill } = mark ?? {}
  const paint = { backgroundColor: fill || COLORS.primary }
  const color = mark ? COLORS.white : isOut ? COLORS.silverGray : isToday ? COLORS.primary : COLORS.black
  return (
    <Touch
      aria-label={label}
      {...pressedState(!!mark)}
      disabled={!onPress || isOut || mark?.isFixed}
      style={styles.day}
      onPress={() => onPress?.(day)}
    >
      {mark && <View style={[styles.band, paint, opens && styles.opens, closes && styles.closes]} />}
      {mark && <View style={[styles.round, paint]} />}
      <AppText
        size={15}
        fontWeight={isToday ? 'semiBold' : 'regular'}
        color={color}
        style={isOut && styles.untouchable}
      >
        {number}
      </AppText>
      {dots && <Dots colors={dots} />}
    </Touch>
  )
})

const Blank = memo(function Blank() {
  return <View style={useMonthCalendarStyle().day} />
})

const Dots = memo(function Dots({ colors }: { colors: string[] }) {
  const styles = useMonthCalendarStyle()
  return (
    <View style={styles.dots}>
      {colors.map((backgroundColor, at) => (
        <View key={at} style={styles.slot}>
          <View style={[styles.dot, { backgroundColor }]} />
        </View>
      ))}
    </View>
  )
})

const MARK = 34

const useMonthCalendarStyle = makeStyle(() => ({
  // A mouse drag would select the days' text, and the next one would drag that text in place of the month.
  unselectable: { userSelect: 'none' } as ViewStyle,
  // A browser drops a mouse release inside a disabled button, so a swipe that ended on its number would be lost.
  untouchable: { pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 5, textAlign: 'center' },
  weekday: { flex: 1, textAlign: 'center', paddingVertical: 4 },
  day: { flex: 1, height: 42, alignItems: 'center', justifyContent: 'center' },
  round: { position: 'absolute', width: MARK, height: MARK, borderRadius: MARK / 2 },
  // The band overlaps each edge by half a point, so that no hairline shows between two days.
  band: { position: 'absolute', left: -0.5, right: -0.5, height: MARK },
  opens: { left: '50%' },
  closes: { right: '50%' },
  dotted: { paddingBottom: 4 },
  dots: { position: 'absolute', left: 6, right: 6, bottom: -3, flexDirection: 'row', justifyContent: 'center' },
  // The slots shrink and the dots don't, so a crowded day's dots overlap and stay under their day.
  slot: { width: 7, flexShrink: 1, alignItems: 'center' },
  dot: { width: 5, height: 5, borderRadius: 2.5 },
}))
