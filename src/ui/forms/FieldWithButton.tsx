import type { ReactNode } from 'react'
import { View } from 'react-native'
import { makeStyle } from '@/base/theme'

/** The button stays level with the field's box, even when an error message shows under the field. */
export function FieldWithButton({ children, button }: { children: ReactNode; button: ReactNode }) {
  const styles = useFieldWithButtonStyle()
  return (
    <View style={styles.row}>
      <View style={styles.field}>{children}</View>
      <View style={styles.button}>{button}</View>
    </View>
  )
}

const useFieldWithButtonStyle = makeStyle(({ hp }) => ({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  field: { flex: 1 },
  // The button stands level with the box, under the one line of the label.
  button: { marginTop: 21, height: hp(50), justifyContent: 'center' },
}))
