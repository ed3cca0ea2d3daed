/*
 * Draws a coloured circle with the first characters of up to two names, hidden from screen
 * readers.
 */
import { StyleSheet, View } from 'react-native'
import { COLORS } from '@/base/theme'
import { AppText } from '../controls/AppText'

/**
 * Only the first two entries count, even when one is absent: `[null, 'Ana', 'Lee']` shows "A".
 * Spreading keeps a surrogate pair whole.
 */
export function Initials({ names, color = COLORS.primary }: { names: (string | null | undefined)[]; color?: string }) {
  return (
    <View style={[styles.circle, { backgroundColor: color }]} aria-hidden>
      <AppText fontWeight="medium" color={COLORS.white} textTransform="uppercase">
        {names
          .slice(0, 2)
          .map((name) => [...(name ?? '')][0] ?? '')
          .join('')}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  circle: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
})
