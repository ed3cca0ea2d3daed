/*
 * Shows a page of filters, with a column of tabs beside the panel of the active tab. The panels
 * edit a draft held here, so choices survive a change of tab. The draft reaches the opener only
 * through `onSelect`: Apply sends it through `applied` and leaves, while Clear and Reset All
 * report at once and stay. The draft also decides which tabs are shown, so the column can change
 * while the user chooses.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, ScrollView, View } from 'react-native'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '../../controls/AppText'
import { Touch } from '../../controls/Touch'
import { confirm } from '../../dialogs/questions'
import { ApplyBar } from '../../selection/ApplyBar'
import { useChoiceScreen } from '../../selection/useChoiceScreen'
import { PANELS } from './panels'
import { applied, cleared, countOf, holdsAny, isShown, type FilterTab, type FilterValues } from './values'

export type FiltersRouteParams = {
  FILTER_LIST: FilterTab[]
  selectedFilters?: FilterValues | null
  /** This receives the values on Apply and Clear, and null on Reset All. The last two leave the screen open. */
  onSelect: (values: FilterValues | null) => void
}

export default function Filters({ route }: StaticScreenProps<FiltersRouteParams>) {
  const { FILTER_LIST: tabs, selectedFilters, onSelect } = route.params
  const styles = useFiltersStyle()
  const { t } = useTranslation()
  const navigation = useNavigation()
  const leave = useChoiceScreen('filters')
  // The route's values only start the draft. A later change of `selectedFilters` doesn't reach it
  // while the page is mounted.
  const [filters, setFilters] = useState(selectedFilters ?? {})
  const [active, setActive] = useState(tabs[0])
  // Each id in `PANELS` has its own component, so moving to a tab with another id mounts a new
  // panel, which reads the draft as it is then. An empty tab list or an unknown id leaves the
  // panel area blank.
  const Panel = active && PANELS[active.id]

  // The navigator draws the header button, so it keeps the closure it was last given. It must be
  // set again whenever the draft or the tab changes, or Clear would work on old values. The layout
  // effect does this before the screen is painted.
  useLayoutEffect(() => {
    // This tests for the key and not its value, so a filter that holds an empty list can still be
    // cleared.
    const canClear = !!active && active.id in filters
    // `active!` holds because the button is disabled while there is no active tab. The same `rest`
    // goes to the opener and the draft, which keeps the two equal.
    function clear() {
      const rest = cleared(filters, tabs, active!)
      onSelect(rest)
      setFilters(rest)
    }
    navigation.setOptions({
      headerRight: () => (
        <Touch disabled={!canClear} style={styles.clear} onPress={clear}>
          <AppText fontWeight="medium" color={canClear ? COLORS.primary : COLORS.gray}>
            {t('clear')}
          </AppText>
        </Touch>
      ),
    })
  }, [navigation, active, filters, tabs, onSelect, styles, t])

  async function resetAll() {
    // With nothing to reset, the question isn't asked and the opener isn't called.
    if (!holdsAny(filters) || !(await confirm({ message: 'sure_to_reset_all_filters' }))) return
    setFilters({})
    setActive(tabs[0])
    // Null tells the opener that everything was reset, whereas Clear passes an object even when no
    // filter is left.
    onSelect(null)
  }

  function drawTab(tab: FilterTab) {
    const isActive = tab.id === active?.id
    const count = countOf(filters[tab.id])
    // The badge swaps the tab's colours to stay visible: a white tab has a primary badge with a
    // white number, and the active tab has the reverse.
    const [ground, ink] = isActive ? [COLORS.primary, COLORS.white] : [COLORS.white, COLORS.primary]
    return (
      <Touch
        key={tab.id}
        role="tab"
        aria-selected={isActive}
        opacity={isActive ? 1 : undefined}
        style={[styles.tab, isActive && styles.active]}
        onPress={() => setActive(tab)}
      >
        <AppText size={13} fontWeight="medium" color={isActive ? COLORS.white : COLORS.black} style={styles.label}>
          {t(tab.menuName.toLowerCase())}
        </AppText>
        {count > 0 && (
          <View style={[styles.badge, { backgroundColor: ink }]}>
            <AppText size={10} fontWeight="semiBold" color={ground}>
              {count}
            </AppText>
          </View>
        )}
      </Touch>
    )
  }

  return (
    <View style={styles.page}>
      <View style={styles.body}>
        <ScrollView role="tablist" keyboardShouldPersistTaps="handled" style={styles.tabs}>
          {tabs.filter((tab) => isShown(tab, filters)).map(drawTab)}
        </ScrollView>
        <View style={styles.page}>{Panel && <Panel {...active} filters={filters} setFilters={setFilters} />}</View>
      </View>
      <ApplyBar
        other={{ label: 'reset_all', onPress: resetAll }}
        onApply={() => leave(() => onSelect(applied(filters, tabs)))}
        buttonStyle={styles.button}
      />
    </View>
  )
}

/**
 * The button's height follows the screen through `hp` but never falls below 40.
 */
const useFiltersStyle = makeStyle(({ colors, wp, hp }) => ({
  page: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1, flexDirection: 'row' },
  // A phone's header already has its own margin.
  clear: { paddingVertical: 8, paddingHorizontal: Platform.OS === 'web' ? 16 : 8 },
  tabs: { flexGrow: 0, flexShrink: 0, width: wp(100), backgroundColor: colors.culturedGray },
  tab: {
    minHeight: 52,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingLeft: wp(10),
    paddingRight: wp(5),
    outlineOffset: -2,
    borderBottomWidth: 1,
    borderColor: colors.platinumGray,
  },
  active: { backgroundColor: colors.primary },
  label: { flexShrink: 1 },
  badge: {
    minWidth: wp(20),
    height: wp(20),
    paddingHorizontal: 3,
    borderRadius: wp(10),
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: { width: wp(180), height: Math.max(40, hp(50)) },
}))
