/*
 * Shows a pill-shaped switch for the drafts. It holds no state: the caller says whether it is on
 * and flips that in onPress.
 */
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'

export function DraftsToggle({ isOn, onPress }: { isOn: boolean; onPress: () => void }) {
  const styles = useDraftsToggleStyle()
  const say = useSay()
  // The label and the icon share this colour, so they change together with the tinted background.
  const color = isOn ? COLORS.primary : COLORS.text
  return (
    <Touch role="switch" aria-checked={isOn} style={[styles.drafts, isOn && styles.draftsOn]} onPress={onPress}>
      <AppText size={12} fontWeight="medium" color={color}>
        {say('resources.drafts')}
      </AppText>
      <AppIcon name="filePen" size={14} color={color} />
    </Touch>
  )
}

/**
 * The radius of 19 is half the height of 38, which makes the ends fully round.
 */
const useDraftsToggleStyle = makeStyle(({ colors }) => ({
  drafts: {
    flexGrow: 1,
    minWidth: '30%',
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    borderRadius: 19,
    backgroundColor: colors.brightGray,
  },
  draftsOn: { backgroundColor: addAlphaToHex(colors.primary, 0.15) },
}))
