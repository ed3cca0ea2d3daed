import type { StyleProp, TextStyle } from 'react-native'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { COLORS } from '@/ui/theme'

type Props = { label: string; onPress: () => void; style?: StyleProp<TextStyle> }

export const TextLink = ({ label, onPress, style }: Props) => (
  <Touch onPress={onPress} style={{ paddingVertical: 12 }}>
    <AppText fontWeight="semiBold" color={COLORS.primary} style={style}>
      {label}
    </AppText>
  </Touch>
)
