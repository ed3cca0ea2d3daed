import { StyleSheet, View } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'

/** Lies across the card that holds it. It takes no presses, so the buttons under it work. */
export function CancelledStamp() {
  return (
    <View style={look.cover}>
      <AppText size={34} fontWeight="bold" color={COLORS.toastError} style={look.stamp}>
        {useSay()('cancelled')}
      </AppText>
    </View>
  )
}

const look = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  stamp: { opacity: 0.3, transform: [{ rotate: '-28deg' }] },
})
