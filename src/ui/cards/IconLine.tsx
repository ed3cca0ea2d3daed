import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type { IconName } from '@/base/icons'
import { COLORS } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'

type Props = {
  icon: IconName
  /** Without a text there is no line. */
  text?: string | number | null
  /** A screen reader says this before the text, where only the icon tells what the text means. */
  label?: string
  capitalize?: boolean
  style?: StyleProp<ViewStyle>
}

/** Shows one small fact of a card, such as a date, a person or a note, after its icon. */
export function IconLine({ icon, text, label, capitalize, style }: Props) {
  if (!text && text !== 0) return null
  return (
    <View style={[styles.line, style]} {...(label && { accessible: true, 'aria-label': `${label} ${text}` })}>
      <AppIcon name={icon} size={13} color={COLORS.muted} />
      <AppText size={13} color={COLORS.muted} textTransform={capitalize ? 'capitalize' : 'none'} style={styles.text}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
})
