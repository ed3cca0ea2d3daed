/*
 * Provides the controls that sit above the calendar for users other than students. One part is a
 * button row that leads to the events, the holidays and the report; the other is a filter panel
 * for the audience. What is drawn and what a press does both follow the user's rights. Screens
 * opened from here receive `onChange`, so that a change made there reloads the calendar behind
 * them.
 */
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ROUTES } from '@/base/routes'
import { CALENDAR_EVENT_FOR } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, darken, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { IconRow, type IconAction } from '@/ui/cards/IconRow'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { Touch } from '@/ui/controls/Touch'
import { pickOne } from '@/ui/dialogs/questions'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { ENTRY_KINDS, type EntryKind } from './entryKinds'
import type { Calendar } from './useCalendar'

/**
 * The menu value that leads to the form. Any other picked value leads to the list.
 */
const ADD = 1

/** These buttons take the place of the header. */
export function StaffButtons({ pdf, onChange }: { pdf: IconAction; onChange: () => void }) {
  const styles = useStaffControlsStyle()
  const say = useSay()
  const { can } = useAccess()
  const navigation = useNavigation()
  const { top } = useSafeAreaInsets()

  // Without the create right no menu is shown and `choice` is false, which goes straight to the
  // list. With it, the picked item decides between form and list, and a menu closed without a pick
  // leaves the user here.
  async function open(from: EntryKind) {
    const { right, menu } = ENTRY_KINDS[from]
    const choice = can(right, 'has_create') && (await pickOne({ items: menu }))
    // The comparison must be with undefined, since a plain falsy test would also stop users who
    // may not create and should reach the list.
    if (choice === undefined) return
    if (choice && choice.value === ADD) navigation.navigate(ROUTES.addCalendarEvent, { from, updatePage: onChange })
    else navigation.navigate(ROUTES.calendarList, { from, onRefreshCalendar: onChange })
  }

  // Gives nothing for a kind the user has no right to. The arrow appears under the same condition
  // as the menu in `open`, so it tells whether a press unfolds choices or goes to the list.
  function drawButton(kind: EntryKind) {
    const { right, color } = ENTRY_KINDS[kind]
    // The kind's own colour is used in full for the border and thinned to an alpha of 0.2 behind
    // the text.
    const tint = { borderColor: color, backgroundColor: addAlphaToHex(color, 0.2) }
    if (!can(right)) return null
    return (
      <Touch style={[styles.kind, tint]} onPress={() => open(kind)}>
        <AppIcon name="calendarDaysSolidIcon" size={14} color={darken(color)} />
        <AppText fontWeight="medium" color={darken(color)} numberOfLines={1} style={styles.name}>
          {say(kind)}
        </AppText>
        {can(right, 'has_create') && <AppIcon name="chevronDownSolidIcon" size={12} color={darken(color)} />}
      </Touch>
    )
  }

  const back: IconAction = { icon: 'leftArrow', label: 'go_back', color: COLORS.black, onPress: navigation.goBack }
  // The top inset is added by hand because nothing above the row does it; an inset of 47 gives a
  // padding of 55. The back arrow needs a stack navigator with a screen to return to, so it is
  // absent when the calendar is the first screen.
  return (
    <View style={[styles.buttons, { paddingTop: top + 8 }]}>
      {navigation.getState()?.type === 'stack' && navigation.canGoBack() && (
        <IconRow actions={[back]} style={styles.back} />
      )}
      {drawButton('event')}
      {drawButton('holiday')}
      {can('calendar', 'has_download') && <IconRow actions={[pdf]} />}
    </View>
  )
}

/**
 * Takes the result of `useCalendar` as its props. The radio buttons set the audience, and Show
 * calls `getEventList` through an arrow function, so the press event is not passed on as an
 * argument. While a load is running the button is disabled and dimmed, which prevents a second
 * request from it.
 */
export function StaffFilters({ filters, eventFor, setEventFor, isBusy, getEventList, resetAllFilters }: Calendar) {
  const styles = useStaffControlsStyle()
  // The audience is always set, so it always counts.
  const counted = { ...filters, count: filters.count + 1, reset: resetAllFilters }
  return (
    <FilterPanel filters={counted} texts={['filters', 'filters']} showCount>
      <View style={styles.audience}>
        <ChoiceButtons
          look="radio"
          items={CALENDAR_EVENT_FOR}
          value={eventFor}
          onChangeText={setEventFor}
          style={styles.radios}
        />
        <Touch disabled={isBusy} style={[styles.show, isBusy && styles.dimmed]} onPress={() => getEventList()}>
          <AppIcon name="showEye" size={14} color={COLORS.white} />
          <AppText fontWeight="medium" color={COLORS.white}>
            Show
          </AppText>
        </Touch>
      </View>
    </FilterPanel>
  )
}

/**
 * Each kind button takes an equal part of the free width, and a single one takes it whole. When
 * neither is drawn, the auto margin keeps the back arrow on the left and the report icon on the
 * right.
 */
const useStaffControlsStyle = makeStyle(({ colors }) => ({
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, paddingHorizontal: 12, paddingBottom: 4 },
  back: { marginRight: 'auto', marginLeft: -6 },
  kind: {
    flex: 1,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
  },
  name: { flex: 1 },
  audience: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  radios: { maxWidth: '100%', minHeight: 0 },
  show: {
    height: 38,
    marginLeft: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 18,
    borderRadius: 19,
    backgroundColor: colors.primary,
  },
  dimmed: { opacity: 0.5 },
}))
