/*
 * Supplies the building blocks of a student's cards: text, round badge, head, icon line and chip.
 * They share one style sheet, useCardStyle, and draw their words through CardText, so that sizes
 * scale alike. A card passes its accent down, and each piece applies it to a disc, an icon or a
 * pale fill.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText, type AppTextProps } from '@/ui/controls/AppText'
import type { IconName } from '@/ui/icons'
import { addAlphaToHex, COLORS, makeStyle, useResponsiveScreen } from '@/ui/theme'

/** A text whose size follows the screen's width, so that a card breaks its lines alike on every phone. */
export function CardText({ size = 14, color = COLORS.black, ...text }: AppTextProps) {
  // size and color are taken out of the props first, so the spread can't put the unscaled size
  // back.
  const { wp } = useResponsiveScreen()
  return <AppText size={wp(size)} color={color} {...text} />
}

type Accent = { accent: string }

/** A disc with the first letter of `name`, or with `icon`. */
export function InitialBadge({ name, icon, accent }: Accent & { name?: string | null; icon?: IconName }) {
  const style = useCardStyle()
  const { wp } = useResponsiveScreen()
  // Destructuring a string takes its first whole character, even one made of two code units. A
  // missing or blank name falls back to an empty initial, so toUpperCase still has a string.
  const [initial = ''] = name?.trim() ?? ''
  return (
    <View aria-hidden style={[style.badge, { backgroundColor: accent }]}>
      {icon ? (
        <AppIcon name={icon} size={wp(20)} color={COLORS.white} />
      ) : (
        <CardText size={20} fontWeight="medium" color={COLORS.white}>
          {initial.toUpperCase()}
        </CardText>
      )}
    </View>
  )
}

type HeadProps = Accent & { name?: string | null; tag?: ReactNode; right?: ReactNode; children?: ReactNode }

/** The top of a card: its badge, its name and `tag` over `children`, and what stands at the `right`. */
export function CardHead({ name, accent, tag, right, children }: HeadProps) {
  // The head row is used twice: around the whole head, and inside it for the name and tag. The
  // titles style lets the name take the width that the badge, tag and right side leave.
  const style = useCardStyle()
  return (
    <View style={style.head}>
      <InitialBadge name={name} accent={accent} />
      <View style={style.titles}>
        <View style={style.head}>
          <CardText size={16} fontWeight="semiBold" textTransform="capitalize" style={style.titles}>
            {name}
          </CardText>
          {tag}
        </View>
        {children}
      </View>
      {right}
    </View>
  )
}

type LineProps = Accent & { icon: IconName; text?: string | null; numberOfLines?: number; style?: StyleProp<ViewStyle> }

/**
 * The icon sits in a box of fixed width, so the texts of lines below each other start at the same
 * place.
 */
export function IconLine({ icon, accent, text, numberOfLines, style }: LineProps) {
  const look = useCardStyle()
  const { wp } = useResponsiveScreen()
  return (
    <View style={[look.line, style]}>
      <View style={look.icon}>
        <AppIcon name={icon} size={wp(15)} color={accent} />
      </View>
      <CardText numberOfLines={numberOfLines} style={look.lineText}>
        {text}
      </CardText>
    </View>
  )
}

/**
 * box comes last in the style list and can override the fill or width. Likewise, a size among the
 * text props replaces 13.
 */
export function Chip({ accent, box, ...text }: Accent & AppTextProps & { box?: StyleProp<ViewStyle> }) {
  const style = useCardStyle()
  return (
    <View style={[style.chip, { backgroundColor: addAlphaToHex(accent, 0.2) }, box]}>
      <CardText size={13} {...text} />
    </View>
  )
}

/**
 * The badge's radius is half its side, 20 of 40, which makes it a disc. React Native doesn't
 * shrink items by default, so lineText needs flexShrink for a long text to wrap beside its icon.
 */
export const useCardStyle = makeStyle(({ colors, wp }) => ({
  frame: { backgroundColor: colors.white, borderWidth: 1, borderColor: colors.lightGray, borderRadius: 12 },
  card: { borderRadius: 12, padding: wp(12), gap: 8 },
  head: { flexDirection: 'row', gap: wp(10) },
  titles: { flex: 1, justifyContent: 'center' },
  badge: { width: wp(40), height: wp(40), borderRadius: wp(20), alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: wp(8) },
  icon: { width: wp(16), alignItems: 'center' },
  lineText: { flexShrink: 1 },
  chip: { alignSelf: 'flex-start', maxWidth: '100%', borderRadius: 8, paddingHorizontal: wp(10), paddingVertical: 3 },
}))
