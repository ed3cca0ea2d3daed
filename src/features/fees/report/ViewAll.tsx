/*
 * Draws a small link with an arrow above a table that its parent opens and closes. The parent
 * holds the open state; here it only picks the colour, the arrow and what a screen reader
 * announces.
 */
import { StyleSheet } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'

/** Opens and closes a table of branches. `of` tells a screen reader whose table it is. */
export function ViewAll({ of, isOpen, onPress }: { of: Words; isOpen: boolean; onPress: () => void }) {
  const say = useSay()
  const color = isOpen ? COLORS.primary : COLORS.black
  return (
    <Touch
      aria-label={`${say('view-all')}: ${say(of)}`}
      aria-expanded={isOpen}
      hitSlop={12}
      style={look.button}
      onPress={onPress}
    >
      <AppText size={12} fontWeight="medium" color={color}>
        {say('view-all')}
      </AppText>
      <AppIcon name={isOpen ? 'chevronDownSolidIcon' : 'chevronRightSolidIcon'} size={11} color={color} />
    </Touch>
  )
}

/**
 * The minimum height of 26 and a `hitSlop` of 12 above and below make a touch area at least 50
 * high.
 */
const look = StyleSheet.create({
  button: { alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 26 },
})
