import { useState, type ComponentType, type ReactNode } from 'react'
import { View } from 'react-native'
import { useSay, type Words } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import { NewFilter, type FilterChipProps } from './FilterChips'
import type { Filters } from './useFilters'

type RowProps = {
  filters: Filters
  /** This is one of the chip components in `FilterChips`. */
  chip?: ComponentType<FilterChipProps>
  /** These further controls are shown after the chips. */
  children?: ReactNode
}

/** The chips stand three to a row where their texts fit. */
function Chips({ filters, chip: Kind = NewFilter, children }: RowProps) {
  const styles = useFilterPanelStyle()
  return (
    <View style={styles.chips}>
      {filters.shown.map((rule) => {
        const { id, name, countText, isDisable, showAsterisk } = rule
        return (
          <Kind
            key={id}
            {...{ id, name, countText, isDisable, showAsterisk }}
            filters={filters.values}
            icon={rule.date && 'calendarRegularIcon'}
            onPress={() => filters.choose(rule)}
            onRemove={rule.fixed ? undefined : () => filters.remove(rule)}
            style={styles.chip}
          />
        )
      })}
      {children}
    </View>
  )
}

/** Shows a list's filters as chips that are always visible. */
export const FilterRow = (row: RowProps) => (
  <View style={useFilterPanelStyle().row}>
    <Chips {...row} />
  </View>
)

export type FilterPanelProps = RowProps & {
  /** These are the bar's labels while the chips are hidden and while they show. */
  texts?: readonly [closed: Words, open: Words]
  /** The bar counts the active filters, and offers "Reset" even while it is closed. */
  showCount?: boolean
  startsOpen?: boolean
  /** A screen that opens the panel itself passes its own state and setter here. */
  open?: readonly [boolean, (isOpen: boolean) => void]
  /** This is called on "Reset", so that the screen can clear the filters that aren't chips. */
  onReset?: () => void
  onOpen?: () => void
}

/** A bar shows and hides the chips. The filters stay active while they are hidden. */
export function FilterPanel({
  texts = ['show_filters', 'hide_filters'],
  showCount,
  startsOpen = false,
  onReset,
  onOpen,
  open,
  ...row
}: FilterPanelProps) {
  const styles = useFilterPanelStyle()
  const say = useSay()
  const own = useState(startsOpen)
  const [isOpen, setOpen] = open ?? own
  const { count } = row.filters

  function toggle() {
    setOpen(!isOpen)
    if (!isOpen) onOpen?.()
  }

  function reset() {
    row.filters.reset()
    onReset?.()
  }

  return (
    <View style={styles.panel}>
      <View style={styles.bar}>
        <Touch aria-expanded={isOpen} style={styles.toggle} onPress={toggle}>
          <AppText fontWeight="medium" color={COLORS.black}>
            {say(texts[isOpen ? 1 : 0])}
          </AppText>
          {showCount && count > 0 && (
            <View style={styles.badge}>
              <AppText size={11} fontWeight="semiBold" color={COLORS.white}>
                {count}
              </AppText>
            </View>
          )}
          <View style={[styles.pale, styles.arrow]}>
            <AppIcon
              name={isOpen ? 'chevronDownSolidIcon' : 'chevronRightSolidIcon'}
              size={12}
              color={COLORS.primary}
            />
          </View>
        </Touch>
        {(isOpen || showCount) && count > 0 && (
          <Touch hitSlop={8} style={[styles.pale, styles.reset]} onPress={reset}>
            <AppText size={12} fontWeight="medium" color={COLORS.primary}>
              {say('reset')}
            </AppText>
          </Touch>
        )}
      </View>
      {isOpen && <Chips {...row} />}
    </View>
  )
}

const useFilterPanelStyle = makeStyle(({ colors }) => ({
  panel: { borderBottomWidth: 1, borderColor: colors.brightGray, backgroundColor: colors.white },
  bar: { justifyContent: 'center' },
  toggle: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    outlineOffset: -2,
  },
  pale: {
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: addAlphaToHex(colors.primary, 0.12),
  },
  badge: {
    minWidth: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.black,
  },
  arrow: { width: 28, marginLeft: 'auto' },
  reset: { position: 'absolute', right: 56, paddingHorizontal: 14 },
  row: { paddingTop: 12 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
  chip: { flexGrow: 1, width: 'auto', minWidth: '30%', maxWidth: '100%', marginTop: 0, marginBottom: 0 },
}))
