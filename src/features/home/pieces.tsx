/*
 * Holds the small parts that the dashboard's sections are put together from: texts, icon lines,
 * tags, pills, the link to a full list and the view that stands in for missing rows. CardText sets
 * the size and colour of the texts, and the other parts build on it directly or through Line. Most
 * parts spread the props they don't use themselves onto the element inside, so a caller can adjust
 * it without a new part.
 */
import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native'
import type { IconName } from '@/base/icons'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText, type AppTextProps } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { Touch, type TouchProps } from '@/ui/controls/Touch'
import { TryAgain } from '@/ui/lists/TryAgain'
import type { Text } from './lines'
import type { SectionLoad } from './useSectionLoad'

type Styled = { style?: StyleProp<ViewStyle> }

const SMALLEST = 11

/** The text's size follows the screen's width, so that a card breaks its lines alike on every phone. */
export function CardText({ size = 14, color = COLORS.black, ...text }: AppTextProps) {
  // The floor keeps small texts readable on narrow screens: where wp(12) comes to 10, the text is
  // still drawn at 11.
  const { wp } = useResponsiveScreen()
  return <AppText size={Math.max(SMALLEST, wp(size))} color={color} {...text} />
}

/**
 * The limit comes before the spread, so a caller can still allow more lines.
 */
export const Line = (text: AppTextProps) => <CardText numberOfLines={1} {...text} />

/** Shows a row's name, and a second line under it. */
export const NameLines = ({ name, under }: { name: Text; under: Text }) => (
  <>
    <Line fontWeight="semiBold" textTransform="capitalize">
      {name}
    </Line>
    <Line size={12} color={COLORS.text} textTransform="capitalize">
      {under}
    </Line>
  </>
)

type AccentLineProps = Styled &
  Pick<AppTextProps, 'size' | 'numberOfLines'> & { icon: IconName; accent: string; text: Text }

/**
 * The style goes to the whole row, while size and numberOfLines go to the text. The icon sits in a
 * column of fixed width, so the texts of lines under each other start at the same place, and the
 * text shrinks rather than push past the row's edge.
 */
export function AccentLine({ icon, accent, text, style, ...letters }: AccentLineProps) {
  const styles = usePiecesStyle()
  const { wp } = useResponsiveScreen()
  return (
    <View style={[styles.line, style]}>
      <View style={styles.icon}>
        <AppIcon name={icon} size={wp(15)} color={accent} />
      </View>
      <CardText style={styles.shrinks} {...letters}>
        {text}
      </CardText>
    </View>
  )
}

/**
 * The box style comes last, so it can override the fill and the tag's own shape.
 */
export function Tag({ fill, box, ...text }: AppTextProps & { fill: string; box?: StyleProp<ViewStyle> }) {
  const styles = usePiecesStyle()
  return (
    <View style={[styles.tag, { backgroundColor: fill }, box]}>
      <CardText size={13} {...text} />
    </View>
  )
}

/** The pill's `children` are shown before its label. */
export function Pill({
  label,
  fill = COLORS.primary,
  children,
  style,
  ...touch
}: TouchProps & { label: Words; fill?: string }) {
  // The style is taken out of the touch props and merged, as the spread would otherwise replace
  // the pill's look. The other props do replace the defaults, such as the hitSlop.
  const styles = usePiecesStyle()
  const say = useSay()
  return (
    <Touch hitSlop={6} style={[styles.pill, { backgroundColor: fill }, style]} {...touch}>
      {children}
      <Line size={12} fontWeight="medium" color={COLORS.white}>
        {say(label)}
      </Line>
    </Touch>
  )
}

/** Leads from the section called `title` to its own screen. */
export function ViewAll({ title, isPill, onPress }: { title: string; isPill?: boolean; onPress: () => void }) {
  const styles = usePiecesStyle()
  const say = useSay()
  // Several sections show the same words, so the label adds the section's title to tell the links
  // apart for a screen reader. Both forms get the same touch props, and the pill's hitSlop of 6
  // becomes 12.
  const touch = { 'aria-label': `${say('view-all')}: ${title}`, hitSlop: 12, onPress }
  return isPill ? (
    <Pill label="view-all" style={styles.viewAll} {...touch}>
      <View style={styles.eye}>
        <AppIcon name="showEye" size={10} color={COLORS.primary} />
      </View>
    </Pill>
  ) : (
    <Touch {...touch}>
      <CardText fontWeight="medium" color={COLORS.primary}>
        {say('view-all')}
      </CardText>
    </Touch>
  )
}

/** This replaces the rows while they load, after they failed to load, or when there are none. */
export function NoRows({ load, emptyWord, style }: Styled & { load: SectionLoad; emptyWord?: Words }) {
  const styles = usePiecesStyle()
  const say = useSay()
  // Loading is tested before failure, so a load marked as both shows the spinner. The number of
  // rows isn't tested here: the caller decides when this takes their place.
  if (load.isLoading)
    return <ActivityIndicator size="large" color={COLORS.primary} aria-label={say('loading')} style={style} />
  if (load.failed) return <TryAgain load={load} style={[styles.again, style]} />
  return <EmptyView actionName={emptyWord} style={style} />
}

/**
 * The eye of 18 in a pill of 26 leaves 4 above and below, and viewAll's left padding of 4 gives
 * the same gap at its side.
 */
const usePiecesStyle = makeStyle(({ colors, wp }) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: wp(8) },
  icon: { width: wp(16), alignItems: 'center' },
  shrinks: { flexShrink: 1 },
  tag: { alignSelf: 'flex-start', maxWidth: '100%', borderRadius: 8, paddingHorizontal: wp(10), paddingVertical: 3 },
  pill: {
    minHeight: 26,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    paddingHorizontal: 10,
    borderRadius: 20,
  },
  viewAll: { paddingLeft: 4 },
  eye: {
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  again: { padding: 0, justifyContent: 'center' },
}))
