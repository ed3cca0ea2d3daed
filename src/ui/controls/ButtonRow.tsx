import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** The buttons are laid out side by side, and share the width equally. */
export const ButtonRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>
    {Children.map(children, (button) => button && <View style={styles.share}>{button}</View>)}
  </View>
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 12 }, share: { flex: 1 } })
