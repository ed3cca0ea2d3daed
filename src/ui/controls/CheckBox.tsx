import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppIcon } from './AppIcon'
import { AppText } from './AppText'
import { Touch } from './Touch'

/** This only draws the box. The row around it handles the press. */
export const CheckBox = ({ on, size = 20 }: { on: boolean; size?: number }) => (
  <AppIcon name={on ? 'squareCheckSolidIcon' : 'squareRegularIcon'} size={size} color={COLORS.primary} />
)

type Props = { label: Words; on: boolean; style?: StyleProp<ViewStyle>; onPress: () => void }

/** The checkbox and its label are pressed as one. */
export const TickLine = ({ label, on, style, onPress }: Props) => (
  <Touch role="checkbox" aria-checked={on} style={[styles.line, style]} onPress={() => onPress()}>
    <CheckBox on={on} />
    <AppText fontWeight="medium" color={COLORS.black} style={styles.label}>
      {useSay()(label)}
    </AppText>
  </Touch>
)

/** This checkbox selects a card. Its label isn't shown, and only a screen reader says it. */
export const TickBox = ({ label, on, onPress }: Omit<Props, 'style'>) => (
  <Touch role="checkbox" aria-label={useSay()(label)} aria-checked={on} style={styles.box} onPress={() => onPress()}>
    <CheckBox on={on} size={22} />
  </Touch>
)

const styles = StyleSheet.create({
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1 },
  // The padding widens the target without moving the box.
  box: { padding: 10, margin: -10 },
})
