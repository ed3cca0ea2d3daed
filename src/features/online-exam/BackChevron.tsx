/*
 * Draws the go-back button of the online exam screens. The handler is called without arguments, so
 * it doesn't receive the press event.
 */
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { IconButton } from '@/ui/controls/Touch'

export function BackChevron({ onPress }: { onPress: () => void }) {
  const say = useSay()
  return (
    <IconButton
      icon="circleChevronLeftIcon"
      label={say('go_back')}
      size={40}
      color={COLORS.silverGray}
      style={{ alignSelf: 'flex-start' }}
      onPress={() => onPress()}
    />
  )
}
