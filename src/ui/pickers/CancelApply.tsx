/*
 * Draws the footer of a picker sheet, with a Cancel button and an optional Apply button that pass
 * their presses straight to the caller.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'

/** The Apply button shows only when `onApply` is given. */
export function CancelApply({ onCancel, onApply }: { onCancel?: () => void; onApply?: () => void }) {
  const styles = useCancelApplyStyle()
  const { t } = useTranslation()
  // Both buttons come from here, so they share one size and differ only in word, colour and
  // action.
  const word = (key: string, color: string, onPress?: () => void) => (
    <Touch style={styles.button} onPress={onPress}>
      <AppText fontWeight="medium" color={color}>
        {t(key)}
      </AppText>
    </Touch>
  )
  return (
    <View style={styles.footer}>
      {word('cancel', COLORS.text, onCancel)}
      {onApply && word('apply_btn', COLORS.primary, onApply)}
    </View>
  )
}

/**
 * With `flex: 1` the two buttons get equal halves, and Cancel alone fills the row.
 */
const useCancelApplyStyle = makeStyle(({ colors }) => ({
  footer: { flexDirection: 'row', borderTopWidth: 1, borderColor: colors.brightGray },
  button: { flex: 1, minHeight: 52, alignItems: 'center', justifyContent: 'center', outlineOffset: -2 },
}))
