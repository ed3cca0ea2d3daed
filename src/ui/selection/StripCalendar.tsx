/*
 * Shows one week of days that follows a sideways drag, and hands a tapped day to `onDatePress`
 * without selecting it itself. `week` counts whole weeks from `origin`, the week shown at mount.
 * Swipes, buttons and accessibility actions change only `week`, and an effect then slides `place`
 * to match. A new `selectedDate` also sets `week`, so the strip moves to the chosen day.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { useEffect, useMemo, useState } from 'react'
import { Animated, PanResponder, Platform, View } from 'react-native'
import { readDate, wire, type DateValue } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle, useFrame, useNativeDriver } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { IconButton, pressedState, Touch } from '../controls/Touch'
import { DAY_LABEL, weekFrom } from './MonthCalendar'

/**
 * A drag must be longer than this to change the week; a shorter one slides back.
 */
const SWIPE = 40
const TURNS = [{ name: 'increment' }, { name: 'decrement' }]

/**
 * Gives "March 2025" within one month, "March / April 2025" across two, and "December 2025 /
 * January 2026" across two years.
 */
function titleOf(first: Dayjs) {
  const last = first.add(6, 'day')
  if (first.month() === last.month()) return first.format('MMMM YYYY')
  return `${first.format(first.year() === last.year() ? 'MMMM' : 'MMMM YYYY')} / ${last.format('MMMM YYYY')}`
}

type Props = { selectedDate: DateValue; onDatePress: (date: Dayjs) => void }

/** Shows the days of one week. A swipe brings the next or the previous week. */
export function StripCalendar({ selectedDate, onDatePress }: Props) {
  const styles = useStripCalendarStyle()
  const say = useSay()
  // The frame's width serves only until `onLayout` reports the strip's own.
  const [width, setWidth] = useState(useFrame().width)
  const selected = wire(selectedDate)
  const selectedWeek = (readDate(selected) ?? dayjs()).startOf('week')

  // The weeks are laid out side by side, counted from the one shown first.
  const [origin] = useState(selectedWeek)
  const [place] = useState(() => new Animated.Value(0))
  const [turned, setTurned] = useState({ selected, week: 0 })
  // Setting state during the render moves the strip before the old week is painted. The stored
  // `selected` then matches, so this doesn't loop. With the origin in the week of 10 March 2025,
  // choosing 2 April gives week 3.
  if (turned.selected !== selected) setTurned({ selected, week: selectedWeek.diff(origin, 'week') })
  const { week } = turned
  // Keeping `selected` here lets the user browse away without being brought back to the chosen
  // week.
  const turn = (by: number) => setTurned({ selected, week: week + by })
  const [isHeld, setHeld] = useState(false)

  useEffect(() => {
    // The effect must rest during a drag, when `place` follows the finger. Letting go runs it
    // again, even if the week stayed the same.
    if (!isHeld) Animated.timing(place, { toValue: -week * width, duration: 200, useNativeDriver }).start()
  }, [place, week, width, isHeld])

  const swipe = useMemo(
    () =>
      PanResponder.create({
        // The strip takes the gesture from the day under the finger only when it is mainly
        // horizontal: 12 across and 5 down is a swipe, 12 across and 15 down is not.
        onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) => Math.abs(dx) > Math.max(10, Math.abs(dy)),
        onPanResponderGrant: () => setHeld(true),
        onPanResponderMove: (_event, { dx }) => place.setValue(dx - week * width),
        onPanResponderTerminationRequest: () => false,
        onPanResponderTerminate: () => setHeld(false),
        onPanResponderRelease: (_event, { dx }) => {
          // A drag to the left has a negative `dx`, so -60 adds one week.
          if (Math.abs(dx) > SWIPE) setTurned((old) => ({ ...old, week: old.week - Math.sign(dx) }))
          setHeld(false)
        },
      }),
    [place, week, width],
  )

  function drawDay(date: Dayjs, isShown: boolean) {
    const isSelected = wire(date) === selected
    const color = isSelected ? COLORS.white : COLORS.black
    return (
      <Touch
        key={date.day()}
        aria-label={date.format(DAY_LABEL)}
        {...pressedState(isSelected)}
        disabled={!isShown}
        style={[styles.day, isSelected && styles.selected]}
        onPress={() => onDatePress(date)}
      >
        <AppText size={12} color={color}>
          {date.format('ddd')}
        </AppText>
        <AppText size={16} fontWeight="semiBold" color={color}>
          {date.date()}
        </AppText>
      </Touch>
    )
  }

  // Only the shown week and its two neighbours are drawn. At week 2 and width 360 they lie at 360,
  // 720 and 1080, and `place` rests at -720. The offset as key lets the weeks that remain keep
  // their views after a turn.
  return (
    <View style={styles.strip} onLayout={({ nativeEvent: { layout } }) => layout.width && setWidth(layout.width)}>
      <View style={styles.head}>
        <AppText
          size={16}
          fontWeight="semiBold"
          color={COLORS.black}
          numberOfLines={1}
          style={styles.fill}
          accessibilityRole={Platform.OS === 'web' ? undefined : 'adjustable'}
          accessibilityActions={TURNS}
          onAccessibilityAction={({ nativeEvent }) => turn(nativeEvent.actionName === 'increment' ? 1 : -1)}
        >
          {titleOf(origin.add(week, 'week'))}
        </AppText>
        {/* A keyboard can't swipe, so a browser gets buttons too. */}
        {Platform.OS === 'web' && (
          <>
            <IconButton
              icon="chevronLeftSolidIcon"
              label={say('prev_week')}
              size={14}
              style={styles.arrow}
              onPress={() => turn(-1)}
            />
            <IconButton
              icon="chevronRightSolidIcon"
              label={say('next_week')}
              size={14}
              style={styles.arrow}
              onPress={() => turn(1)}
            />
          </>
        )}
      </View>
      <View style={styles.fill} {...swipe.panHandlers}>
        {/* The days ignore the pointer during a drag, so that releasing the mouse doesn't click one. */}
        <Animated.View style={[styles.fill, isHeld && styles.held, { transform: [{ translateX: place }] }]}>
          {[week - 1, week, week + 1].map((at) => (
            <View key={at} aria-hidden={at !== week} style={[styles.week, { left: at * width, width }]}>
              {weekFrom(origin.add(at, 'week')).map((date) => drawDay(date, at === week))}
            </View>
          ))}
        </Animated.View>
      </View>
    </View>
  )
}

const useStripCalendarStyle = makeStyle(({ colors }) => ({
  fill: { flex: 1 },
  strip: { height: 120, overflow: 'hidden', userSelect: 'none', backgroundColor: colors.white },
  head: { height: 44, flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 8 },
  arrow: { width: 28, height: 44, alignItems: 'center', justifyContent: 'center' },
  held: { pointerEvents: 'none' },
  week: { position: 'absolute', flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  day: { width: 38, height: 62, borderRadius: 10, alignItems: 'center', justifyContent: 'center', gap: 2 },
  selected: { backgroundColor: colors.primary },
}))
