/*
 * Draws a bar chart from plain views, with a numbered axis on the left and a label under each bar.
 * `sizeOf` turns the values into numbers, the greatest goes to `axisSteps`, and the first step
 * sets the scale of the bars. Axis and bars must use the same `steps`, or the numbers would no
 * longer match the heights.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { axisSteps, sizeOf } from './shapes'

type Bar = {
  value: number | string | null | undefined
  /**
   * A screen reader hears this with the number, even where a caption replaces the number on
   * screen.
   */
  label: Words
  /** The caption is shown above the bar instead of its value. */
  caption?: string
  /**
   * `SIDE` fills the whole bar and stays visible as a strip 15 wide on the right, beside the face
   * that fades from `TOP` to `FRONT`.
   */
  colors: { FRONT: string; SIDE: string; TOP: string }
}

const HEIGHT = 200
/**
 * The room above the bars is one such line, so the tallest bar's caption still fits.
 */
const LINE = 20

/** The axis reaches up to `max`, or without one to the tallest bar. */
export function BarChart({ bars, max }: { bars: Bar[]; max?: Bar['value'] }) {
  const styles = useBarChartStyle()
  const say = useSay()
  // The 0 keeps the result from being -Infinity when there are no bars.
  const tallest = Math.max(0, ...bars.map(({ value }) => sizeOf(value)))
  // A `max` below the tallest bar gives way to it: with 50 and a bar of 80, the axis is made for
  // 80.
  const steps = axisSteps(Math.max(sizeOf(max), tallest))
  // The first step stands at the top of the axis. If it is 100, a unit is 2 high and a value of 75
  // gives a bar of 150.
  const unit = HEIGHT / (steps[0] ?? 1)

  return (
    <View style={styles.chart}>
      <View aria-hidden style={styles.axis}>
        {steps.map((step) => (
          <AppText key={step} size={12} color={COLORS.muted} style={styles.step}>
            {step}
          </AppText>
        ))}
      </View>
      <View style={styles.plot}>
        <View style={styles.frame} />
        {bars.map(({ value, label, caption, colors }, at) => (
          <View key={at} accessible role="img" aria-label={`${say(label)} ${sizeOf(value)}`} style={styles.column}>
            <View style={styles.room}>
              <AppText fontWeight="semiBold" color={COLORS.black} numberOfLines={1} style={styles.words}>
                {caption ?? sizeOf(value)}
              </AppText>
              <View style={[styles.bar, { height: sizeOf(value) * unit, backgroundColor: colors.SIDE }]}>
                <LinearGradient colors={[colors.TOP, colors.FRONT]} style={styles.face} />
              </View>
            </View>
            <AppText size={13} color={COLORS.black} numberOfLines={2} style={styles.words}>
              {say(label)}
            </AppText>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * From the top, the first number is centred at 10 + 10 = 20 and the last at 10 + 220 - 10 = 220,
 * exactly where a bar of 200 begins and ends. Change the heights and the margin together.
 */
const useBarChartStyle = makeStyle(({ colors }) => ({
  chart: { flexDirection: 'row', gap: 8 },
  // Each number is centred on its height, so the axis overhangs the plot by half a line at both ends.
  axis: { height: HEIGHT + LINE, marginTop: LINE / 2, justifyContent: 'space-between' },
  step: { lineHeight: LINE, textAlign: 'right' },
  plot: { flex: 1, minHeight: HEIGHT + LINE, flexDirection: 'row' },
  frame: {
    position: 'absolute',
    width: '100%',
    height: HEIGHT + LINE + 1,
    borderLeftWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.darkGray,
  },
  column: { flex: 1, gap: 6, paddingHorizontal: 4 },
  room: { height: HEIGHT + LINE, alignItems: 'center', justifyContent: 'flex-end' },
  bar: { width: 55, maxWidth: '100%', borderTopLeftRadius: 4, borderTopRightRadius: 4, overflow: 'hidden' },
  face: { flex: 1, marginRight: 15 },
  words: { lineHeight: LINE, textAlign: 'center' },
}))
