/*
 * Draws one button on the page's background, lifted by the bottom inset, and translates its label
 * first. `disabled` and `isLoading` pass straight through. The result of `onPress` is dropped, so
 * a caller must handle its own failures.
 */
import { View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppButton } from '@/ui/controls/AppButton'
import { useBottomInset } from '@/ui/hooks/useBottomInset'

type Props = { label: Words; disabled?: boolean; isLoading?: boolean; onPress: () => unknown }

/** The button that stays in sight under a list of marks. */
export function SaveFoot({ label, onPress, ...button }: Props) {
  const say = useSay()
  return (
    <View style={{ paddingHorizontal: 16, paddingBottom: useBottomInset(), backgroundColor: COLORS.mainBg }}>
      <AppButton {...button} label={say(label)} labelColor={COLORS.white} onPress={() => void onPress()} />
    </View>
  )
}
