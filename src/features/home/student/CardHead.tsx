/*
 * Draws the head of the student cards and holds the card styles that other sections share.
 * `CardHead` lays out a row of badge, name block and end slot, and lets `InitialBadge` turn the
 * same `name` into a letter on the `accent` colour.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { IconName } from '@/base/icons'
import { COLORS, makeStyle, useResponsiveScreen } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { CardText } from '../pieces'

type Accent = { accent: string }

/** The badge shows the first letter of `name`, or `icon`. */
export function InitialBadge({ name, icon, accent }: Accent & { name?: string | null; icon?: IconName }) {
  const styles = useCardStyle()
  const { wp } = useResponsiveScreen()
  // Destructuring a string takes its first code point, so a character made of a surrogate pair
  // stays whole. ' maths' gives 'm', shown as 'M'; a missing or blank name gives ''.
  const [initial = ''] = name?.trim() ?? ''
  return (
    <View aria-hidden style={[styles.badge, { backgroundColor: accent }]}>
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

/** Shows a card's badge, then its name and `tag` above `children`, and `right` at the end. */
export function CardHead({ name, accent, tag, right, children }: HeadProps) {
  const styles = useCardStyle()
  return (
    <View style={styles.head}>
      <InitialBadge name={name} accent={accent} />
      <View style={styles.titles}>
        <View style={styles.head}>
          <CardText size={16} fontWeight="semiBold" textTransform="capitalize" style={styles.titles}>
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

/**
 * `titles` serves both the column and the name in it: `flex: 1` makes each take the room that
 * `right` and `tag` leave. The badge's radius is half its side, which makes it a circle.
 */
export const useCardStyle = makeStyle(({ colors, wp }) => ({
  frame: { backgroundColor: colors.white, borderWidth: 1, borderColor: colors.lightGray, borderRadius: 12 },
  card: { borderRadius: 12, padding: wp(12), gap: 8 },
  head: { flexDirection: 'row', gap: wp(10) },
  titles: { flex: 1, justifyContent: 'center' },
  badge: { width: wp(40), height: wp(40), borderRadius: wp(20), alignItems: 'center', justifyContent: 'center' },
}))
