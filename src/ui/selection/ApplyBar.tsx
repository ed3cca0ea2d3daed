/*
 * Two equal buttons share a bar whose bottom padding grows with the safe area, so an inset of 34
 * gives 44. The bar keeps no state and leaves both actions to its parent.
 */
import { View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { AppButton } from '../controls/AppButton'

type Props = {
  /** This is the outlined button before Apply. */
  other: { label: Words; onPress: () => void }
  onApply: () => void
  /**
   * This applies to both buttons and comes last, so it overrides their shared size and the
   * outline.
   */
  buttonStyle?: ViewStyle
}

export function ApplyBar({ other, onApply, buttonStyle }: Props) {
  const styles = useApplyBarStyle()
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.bar, { paddingBottom: 10 + bottom }]}>
      <AppButton
        {...other}
        backgroundColor={COLORS.platinumGray}
        style={[styles.button, styles.outlined, buttonStyle]}
      />
      <AppButton label="apply_btn" labelColor={COLORS.white} style={[styles.button, buttonStyle]} onPress={onApply} />
    </View>
  )
}

/**
 * Two widths of 46% leave 8% of the inner width, which `space-between` puts in the gap.
 */
const useApplyBarStyle = makeStyle(({ colors, wp }) => ({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: wp(18),
    paddingTop: 10,
    borderTopWidth: 1,
    borderColor: colors.brightGray,
    backgroundColor: colors.white,
  },
  button: { width: '46%', height: 40, marginVertical: 0 },
  outlined: { borderWidth: 1, borderColor: colors.gray },
}))
