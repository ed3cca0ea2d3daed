/*
 * Draws the pin for one stop on the map: an icon in a round ground with the stop's number over it,
 * and the title underneath. The stop's flags choose an entry of KINDS, which supplies the icon,
 * colours and the height of the number. The whole pin is sized from PIN, which the map's geometry
 * defines.
 */
import { StyleSheet, View } from 'react-native'
import { addAlphaToHex, COLORS } from '@/base/theme'
import { PIN } from '@/device/map/geometry'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import type { MapStop } from './routes'

const DARK = '#00000099'
/**
 * `top` moves the number down to where it fits the icon, so it has to be tuned again when an icon
 * or its size changes.
 */
const KINDS = {
  home: {
    icon: 'homeSolid',
    color: COLORS.navMark,
    ground: addAlphaToHex(COLORS.googleBlue600, 0.3),
    number: COLORS.white,
    top: 12,
  },
  school: { icon: 'school', color: COLORS.markerYellow, ground: DARK, number: COLORS.white, top: 8 },
  other: { icon: 'locationPinIcon', color: COLORS.markerYellow, ground: DARK, number: COLORS.black, top: 8 },
} as const

/**
 * collapsable is off so that Android keeps the outer View as a real native view instead of
 * flattening it away. A stop without a title reads N/A.
 */
export function StopMarker({ title, stopNo, isHome, isSchool }: MapStop) {
  // Home is tested first, so a stop that is both home and school is drawn as home.
  const { icon, color, ground, number, top } = KINDS[isHome ? 'home' : isSchool ? 'school' : 'other']
  return (
    <View collapsable={false} style={styles.marker}>
      <View style={[styles.circle, { backgroundColor: ground }]}>
        <AppIcon name={icon} size={28} color={color} />
        <AppText
          fontWeight="bold"
          color={number}
          style={[styles.number, { top }, number === COLORS.white && styles.outlined]}
        >
          {stopNo}
        </AppText>
      </View>
      <AppText size={12} color={COLORS.white} textTransform="capitalize" numberOfLines={1} style={styles.name}>
        {title || 'N/A'}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  marker: { width: PIN.width, height: PIN.height, alignItems: 'center', gap: 2 },
  circle: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  number: { position: 'absolute', lineHeight: 18 },
  outlined: { textShadowColor: COLORS.black, textShadowRadius: 3 },
  name: {
    maxWidth: PIN.width,
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: '#000000bf',
  },
})
