import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ROUTES } from '@/base/routes'
import { filterAction } from '../FilterButton'
import type { FilterTab, FilterValues } from './values'

/**
 * Holds the filters chosen on the filter screen. `answers` counts how often they were applied, even without a change.
 */
export function useFilterScreen(FILTER_LIST: FilterTab[]) {
  const { navigate } = useNavigation()
  const [{ values, answers }, setChosen] = useState({ values: {} as FilterValues, answers: 0 })
  const onSelect = (chosen: FilterValues | null) =>
    setChosen((old) => ({ values: chosen ?? {}, answers: old.answers + 1 }))
  const open = () => navigate(ROUTES.filters, { FILTER_LIST, selectedFilters: values, onSelect })
  return { values, answers, reset: () => onSelect(null), button: filterAction({ filters: values, onPress: open }) }
}
