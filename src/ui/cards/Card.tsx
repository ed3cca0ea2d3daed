import { StyleSheet, View, type ViewProps } from 'react-native'
import { COLORS, SHADOW } from '@/base/theme'

/** A card has no margins, because the list or page around it sets the gaps. */
export const Card = ({ style, ...rest }: ViewProps) => <View {...rest} style={[styles.card, style]} />

const styles = StyleSheet.create({
  card: { gap: 10, padding: 14, borderRadius: 14, backgroundColor: COLORS.white, ...SHADOW.shadow1 },
})
