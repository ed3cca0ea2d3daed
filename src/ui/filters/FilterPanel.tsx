import { useState, type ComponentType } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { AppIcon } from '../controls/AppIcon'
import { AppText } from '../controls/AppText'
import { Touch } from '../controls/Touch'
import type { ChipFilters } from './choices'
import { ExamListFilters, type FilterChipProps } from './FilterChips'
import type { Filters } from './useFilters'

type Props<Values extends ChipFilters> = {
  filters: Filters<Values>
  /** the kind of chip that the screen uses */
  chip?: ComponentType<FilterChipProps & { showAsterisk?: boolean }>
}

/** A list's filters as chips, three to a row where their texts fit. */
export function FilterRow<Values extends ChipFilters>({ filters, chip: Kind = ExamListFilters }: Props<Values>) {
  const style = useFilterPanelStyle()
  return (
    <View style={style.chips}>
      {filters.shown.map((rule) => {
        const { id, name, showAsterisk } = rule
        return (
          <Kind
            key={id}
            {...{ id, name, ...(showAsterisk && { showAsterisk }) }}
            filters={filters.values}
            onPress={() => filters.choose(rule)}
            onRemove={() => filters.set(id)}
            style={style.chip}
          />
        )
      })}
    </View>
  )
}

/** The same behind a bar that shows and hides them; hidden filters stay in force. */
export function FilterPanel<Values extends ChipFilters>(props: Props<Values>) {
  const style = useFilterPanelStyle()
  const { t } = useTranslation()
  const [isOpen, setOpen] = useState(false)
  const { values, reset } = props.filters
  return (
    <View style={style.panel}>
      <View style={style.bar}>
        <Touch aria-expanded={isOpen} style={style.toggle} onPress={() => setOpen(!isOpen)}>
          <AppText fontWeight="medium" color={COLORS.black}>
            {t(isOpen ? 'hide_filters' : 'show_filters')}
          </AppText>
          <View style={[style.pale, style.arrow]}>
            <AppIcon
              name={isOpen ? 'chevronDownSolidIcon' : 'chevronRightSolidIcon'}
              size={12}
              color={COLORS.primary}
            />
          </View>
        </Touch>
        {isOpen && Object.keys(values).length > 0 && (
          <Touch hitSlop={8} style={[style.pale, style.reset]} onPress={reset}>
            <AppText size={12} fontWeight="medium" color={COLORS.primary}>
              {t('reset')}
            </AppText>
          </Touch>
        )}
      </View>
      {isOpen && <FilterRow {...props} />}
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
    justifyContent: 'space-between',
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
  arrow: { width: 28 },
  reset: { position: 'absolute', right: 56, paddingHorizontal: 14 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 12 },
  chip: { flexGrow: 1, width: 'auto', minWidth: '30%', maxWidth: '100%', marginTop: 0, marginBottom: 0 },
}))
