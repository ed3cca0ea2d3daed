/*
 * Draws the buttons at the foot of a sheet: a main button with an optional cancel button before
 * it, or a lone grey button that takes its own label and handler.
 */
import { StyleSheet, View } from 'react-native'
import type { Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppButton } from '../controls/AppButton'

type Props = {
  /** The cancel button shows only when this callback is given. */
  onCancel?: () => void
  cancelLabel?: Words
  label: Words
  onPress: () => void
  disabled?: boolean
}

/**
 * `main` collects `label`, `onPress` and `disabled`, so disabling affects the main button and
 * leaves cancel usable.
 */
export function SheetButtons({ onCancel, cancelLabel = 'cancel', ...main }: Props) {
  return (
    <View style={styles.row}>
      {onCancel && (
        <AppButton
          label={cancelLabel}
          backgroundColor={COLORS.platinumGray}
          style={[styles.button, styles.outlined]}
          onPress={onCancel}
        />
      )}
      <AppButton {...main} labelColor={COLORS.white} style={styles.button} />
    </View>
  )
}

export const CloseButton = (button: { label: Words; onPress: () => void }) => (
  <View style={styles.row}>
    <AppButton {...button} backgroundColor={COLORS.platinumGray} style={[styles.button, styles.outlined]} />
  </View>
)

/**
 * With `flex: 1`, two buttons share the row equally and a single one fills it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 6 },
  button: { flex: 1, width: 'auto' },
  outlined: { borderWidth: 1, borderColor: COLORS.lightGray },
})
