/*
 * Shows two buttons side by side, one for the branches and one for the years of a search. Each
 * tells how many are chosen and opens its picker through a function of the area it is given.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { useSearchArea } from './useSearchArea'

/**
 * The area comes from the caller, and the hook is imported for its type alone. Calling it here
 * would create a second choice that the search does not see.
 */
export function AreaSelectors({ area }: { area: ReturnType<typeof useSearchArea> }) {
  const styles = useAreaSelectorsStyle()
  const { t } = useTranslation()
  // Two chosen branches give '(2)' and the translated text, while zero is falsy and gives the bare
  // prompt.
  const counted = (count: number, some: string, none: string) => (count ? `(${count}) ${t(some)}` : t(none))
  return (
    <View style={styles.line}>
      <Selector
        text={counted(area.branches.length, 'gl_search.branch-selected', 'gl_search.select-branch')}
        onPress={area.openBranchPicker}
      />
      <Selector
        text={counted(area.years.length, 'gl_search.year_selected', 'gl_search.select_year')}
        onPress={area.openYearPicker}
      />
    </View>
  )
}

function Selector({ text, onPress }: { text: string; onPress: () => void }) {
  const styles = useAreaSelectorsStyle()
  return (
    <Touch style={styles.selector} onPress={onPress}>
      <AppText size={12} fontWeight="medium" color={COLORS.black} style={styles.text}>
        {text}
      </AppText>
      <AppIcon name="chevronRightSolidIcon" size={12} color={COLORS.text} />
    </Touch>
  )
}

const useAreaSelectorsStyle = makeStyle(({ colors }) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  selector: {
    flex: 1,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: colors.lightGray,
  },
}))
