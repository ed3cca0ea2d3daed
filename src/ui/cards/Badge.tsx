import { StyleSheet, View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { addAlphaToHex, COLORS, darken } from '@/base/theme'
import { AppText } from '../controls/AppText'

/** `tint` is a six-digit hex colour. The pill uses a pale version for its background and a dark one for its text. */
export function Badge({ label, tint = COLORS.primary }: { label: Words; tint?: string }) {
  const text = useSay()(label)
  if (!text) return null
  return (
    <View style={[styles.pill, { backgroundColor: addAlphaToHex(tint, 0.16) }]}>
      <AppText fontWeight="medium" size={12} color={darken(tint)}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: { alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12 },
})
