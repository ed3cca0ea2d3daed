/*
 * Shows a note after its icon, over as many lines as it needs.
 */
import { StyleSheet, View } from 'react-native'
import { COLORS } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'

export function NoteLine({ note, capitalize }: { note?: string | null; capitalize?: boolean }) {
  // An empty string also ends here, so no lone icon is left behind.
  if (!note) return null
  return (
    <View style={look.line}>
      <AppIcon name="noteStickySolidIcon" size={16} color={COLORS.muted} />
      <AppText color={COLORS.muted} textTransform={capitalize ? 'capitalize' : 'none'} style={look.text}>
        {note}
      </AppText>
    </View>
  )
}

/**
 * `flex` gives the text the width beside the icon, where a long note wraps.
 */
const look = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
})
