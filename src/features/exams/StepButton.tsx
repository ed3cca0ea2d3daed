import { useSay, type Words } from '@/base/texts/words'
import { COLORS, darken, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'

/** The button is outlined unless it has a `fill`. */
export function StepButton({ label, fill, onPress }: { label: Words; fill?: string; onPress: () => void }) {
  const styles = useStepButtonStyle()
  const say = useSay()
  return (
    <Touch style={[styles.button, !!fill && { backgroundColor: fill, borderColor: fill }]} onPress={() => onPress()}>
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

const useStepButtonStyle = makeStyle(({ colors }) => ({
  button: {
    minHeight: 38,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.primary,
  },
}))
