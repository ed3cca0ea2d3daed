import type { DateRange } from '@/base/dates'
import type { Id } from '@/base/people'
import type { SelectListItem } from '../../selection/ListSelect'

export type FilterTab = {
  /** In lower case, this is the translation key of the tab's label. */
  menuName: string
  /** The id selects the panel and is also the key of the filter's value. */
  id: string
  /** A list takes "single" or "multi", and the date panel takes "period". */
  type?: string
  /** These filters lose their values when this one is chosen. */
  parentOf?: string[]
  /** These filters are cleared together with this one. */
  clear?: string | string[]
  /** The tab shows only while these filters have values. */
  preFilter?: string[]
  /** These are the rows of a "customFilter" panel. */
  data?: SelectListItem[]
}

export type FilterValue = Id | Id[] | SelectListItem | SelectListItem[] | DateRange | null | undefined
/** The values are keyed by filter id. A filter that was never touched has no key. */
export type FilterValues = Record<string, FilterValue>

export type PanelProps = FilterTab & {
  filters: FilterValues
  setFilters: (change: (former: FilterValues) => FilterValues) => void
}

const keep = (values: FilterValues, wanted: (id: string, value: FilterValue) => boolean): FilterValues =>
  Object.fromEntries(Object.entries(values).filter(([id, value]) => wanted(id, value)))

export const without = (values: FilterValues, ids: string[] = []) => keep(values, (id) => !ids.includes(id))

export const isShown = ({ preFilter = [] }: FilterTab, values: FilterValues) => preFilter.every((id) => values[id])

export const countOf = (value: FilterValue) => (Array.isArray(value) ? value.length : Number(!!value))

export const holdsAny = (values: FilterValues) => Object.values(values).some((value) => value != null)

/** A filter whose tab is hidden is dropped, because it would narrow the list without the user seeing why. */
const withoutHidden = (values: FilterValues, tabs: FilterTab[]) =>
  keep(values, (id) => tabs.every((tab) => tab.id !== id || isShown(tab, values)))

/** Gives the values that `onSelect` receives after Clear. */
export const cleared = (values: FilterValues, tabs: FilterTab[], { id, clear = [] }: FilterTab) =>
  withoutHidden(without(values, [id, clear].flat()), tabs)

/** Gives the values that `onSelect` receives after Apply. */
export const applied = (values: FilterValues, tabs: FilterTab[]) =>
  keep(withoutHidden(values, tabs), (_id, value) => (Array.isArray(value) ? value.length > 0 : value != null))
