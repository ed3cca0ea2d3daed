/*
 * Draws a pie from a list of slices, with an optional legend beside it. The values go through
 * `slicePaths`, which returns one path per slice in the same order, so an index into the paths
 * also finds the slice's colour. When no slice has a size, a thin grey ring stands in for the pie.
 * The legend is built from the slices themselves, so a labelled slice of zero is still listed
 * although nothing is drawn for it.
 */
import { View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Circle, Path, Svg } from '@/device/svg'
import { AppText } from '../controls/AppText'
import { slicePaths } from './shapes'

export type Slice = {
  /**
   * Numeric strings count as numbers. Null, negative and unreadable values have no size and draw
   * nothing.
   */
  value: number | string | null | undefined
  color: string
  /** A slice with a label gets a line in the legend. */
  label?: Words | false
  /** The amount is shown under the label, without formatting. */
  amount?: string | number
}

/**
 * `size` is the pie's largest width, and the height follows it.
 */
type Props = { slices: Slice[]; size: number; heading?: Words }

/** The pie is drawn smaller than `size` when the legend beside it needs the room. */
export function PieChart({ slices, size, heading }: Props) {
  const styles = usePieChartStyle()
  const say = useSay()
  const paths = slicePaths(slices.map(({ value }) => value))
  // A heading alone is enough for a legend. An amount without a label isn't, and is never shown.
  const hasLegend = !!heading || slices.some(({ label }) => label)

  return (
    <View style={styles.row}>
      <View aria-hidden style={[styles.pie, { width: size }, hasLegend && styles.half]}>
        <Svg width="100%" height="100%" viewBox="-1 -1 2 2">
          {!paths.some(Boolean) && <Circle r={0.99} fill="none" stroke={COLORS.platinumGray} strokeWidth={0.02} />}
          {paths.map((path, at) => path && <Path key={at} d={path} fill={slices[at]!.color} />).filter(Boolean)}
        </Svg>
      </View>
      {hasLegend && (
        <View style={styles.legend}>
          {heading && (
            <AppText fontWeight="bold" color={COLORS.black} style={styles.text}>
              {say(heading)}
            </AppText>
          )}
          {slices.map(({ label, color, amount }, at) =>
            label ? (
              <View key={at} accessible style={styles.entry}>
                <View style={[styles.swatch, { backgroundColor: color }]} />
                <View style={styles.words}>
                  <AppText color={COLORS.black} style={styles.text}>
                    {say(label)}
                  </AppText>
                  {amount !== undefined && (
                    <AppText fontWeight="semiBold" color={COLORS.black} style={styles.text}>
                      {amount}
                    </AppText>
                  )}
                </View>
              </View>
            ) : null,
          )}
        </View>
      )}
    </View>
  )
}

/**
 * `half` comes after `pie` in the style list, so its limit replaces the 100%. In a row 300 wide, a
 * pie of size 200 shrinks to 135 beside a legend, and `aspectRatio` keeps it round.
 */
const usePieChartStyle = makeStyle(({ fs }) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  pie: { maxWidth: '100%', aspectRatio: 1 },
  half: { maxWidth: '45%' },
  legend: { flexShrink: 1, gap: 8 },
  entry: { flexDirection: 'row', gap: 8 },
  swatch: { width: 16, height: 16, borderRadius: 4, marginTop: 2 },
  words: { flexShrink: 1 },
  text: { fontSize: fs(14), lineHeight: 20 },
}))
