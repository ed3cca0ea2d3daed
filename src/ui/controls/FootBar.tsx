import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { COLORS } from '@/base/theme'
import { useBottomInset } from '../hooks/useBottomInset'

/** Keeps buttons in sight below a page that scrolls. Its line shows that the page goes on behind it. */
export const FootBar = ({ children }: { children: ReactNode }) => (
  <View style={[styles.bar, { paddingBottom: useBottomInset() }]}>{children}</View>
)

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 16, borderTopWidth: 1, borderColor: COLORS.platinumGray, backgroundColor: COLORS.mainBg },
})
