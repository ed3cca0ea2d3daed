/*
 * Frames its children under a translated caption.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '../controls/AppText'

/** The box has a thin border, and its label sits on the top edge. */
export const LabelBox = ({ label, children }: { label: Words; children: ReactNode }) => (
  <View style={styles.box}>
    <AppText size={12} fontWeight="medium" color={COLORS.muted} style={styles.label}>
      {useSay()(label)}
    </AppText>
    {children}
  </View>
)

/**
 * The label is out of the flow and raised by 10, and its white background hides the border behind
 * it, so the box suits a white ground. `marginTop` and `paddingTop` leave the label room above and
 * below.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: 44,
    gap: 8,
    marginTop: 6,
    padding: 10,
    paddingTop: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.platinumGray,
  },
  label: { position: 'absolute', top: -10, left: 6, paddingHorizontal: 4, backgroundColor: COLORS.white },
})
