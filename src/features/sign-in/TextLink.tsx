/*
 * Draws a label as pressable text; `style` reaches the text only, while the padding around it
 * enlarges the area that can be pressed.
 */
import type { StyleProp, TextStyle } from 'react-native'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'

type Props = { label: string; onPress: () => void; style?: StyleProp<TextStyle> }

export const TextLink = ({ label, onPress, style }: Props) => (
  <Touch onPress={onPress} style={{ paddingVertical: 12 }}>
    <AppText fontWeight="semiBold" color={COLORS.primary} style={style}>
      {label}
    </AppText>
  </Touch>
)
