/*
 * The bar holds no state: its label, arrow and `aria-expanded` follow `isOpen`, so they change
 * only when the parent passes a new value.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { FoldArrow } from '../controls/FoldArrow'
import { Touch } from '../controls/Touch'

/**
 * `onChange` receives the state to move to, not the present one. `style` is applied after the
 * bar's own style, so its values win.
 */
type Props = { isOpen: boolean; style?: StyleProp<ViewStyle>; onChange: (isOpen: boolean) => void }

/** This bar shows and hides a record's details above the list that belongs to it. */
export const DetailsToggle = ({ isOpen, style, onChange }: Props) => (
  <Touch aria-expanded={isOpen} style={[styles.bar, style]} onPress={() => onChange(!isOpen)}>
    <AppText fontWeight="medium" color={COLORS.black}>
      {useSay()(isOpen ? 'hide_details' : 'show_details')}
    </AppText>
    <FoldArrow isOpen={isOpen} />
  </Touch>
)

const styles = StyleSheet.create({
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    backgroundColor: COLORS.white,
    outlineOffset: -2,
  },
})
