/*
 * Puts a small icon before a text. The text may shrink, so a long one stays within the row instead
 * of pushing past its edge.
 */
import { View } from 'react-native'
import type { IconName } from '@/base/icons'
import { COLORS } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'

export const IconLine = ({ icon, text }: { icon: IconName; text?: string }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
    <AppIcon name={icon} size={14} color={COLORS.primary} />
    <AppText size={13} color={COLORS.label} style={{ flexShrink: 1 }}>
      {text}
    </AppText>
  </View>
)
