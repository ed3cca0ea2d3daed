import { StyleSheet, View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '../controls/AppText'

/** The stamp lies across its card, under the texts, and ignores touches, so the card's buttons still work. */
export function Stamp({ label, color = COLORS.toastError }: { label: Words; color?: string }) {
  return (
    <View style={styles.cover}>
      <AppText size={26} fontWeight="bold" color={color} style={styles.stamp}>
        {useSay()(label)}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    inset: 0,
    zIndex: -1,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  stamp: { opacity: 0.3, transform: [{ rotate: '-28deg' }] },
})
