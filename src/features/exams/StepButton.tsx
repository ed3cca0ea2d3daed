/*
 * Draws a small text button, either outlined in the primary colour or filled with a given one, and
 * faded while it is disabled.
 */
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, darken, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'

/**
 * `onPress` is called without arguments, so the press event never reaches the caller's function.
 */
type Props = { label: Words; fill?: string; disabled?: boolean; onPress: () => void }

/** The button is outlined unless it has a `fill`. */
export function StepButton({ label, fill, disabled, onPress }: Props) {
  const styles = useStepButtonStyle()
  const say = useSay()
  return (
    <Touch
      disabled={disabled}
      style={[styles.button, !!fill && { backgroundColor: fill, borderColor: fill }, disabled && styles.off]}
      onPress={() => onPress()}
    >
      <AppText
        size={13}
        fontWeight="semiBold"
        color={fill ? COLORS.white : COLORS.primary}
        style={!!fill && { textShadowColor: darken(fill), textShadowRadius: 2 }}
      >
        {say(label)}
      </AppText>
    </Touch>
  )
}

/**
 * Later styles win, so the fill's border colour replaces the primary one set here. A minimum
 * height, not a fixed one, lets the button grow with larger text.
 */
const useStepButtonStyle = makeStyle(({ colors }) => ({
  off: { opacity: 0.5 },
  button: {
    minHeight: 38,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.primary,
  },
}))
