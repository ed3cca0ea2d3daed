import type { DateRange } from '@/base/dates'
import type { Id } from '@/base/people'
import type { SelectListItem } from '../selection/ListSelect'

export type FilterTab = {
  /** in lower case, the key of the tab's label */
  menuName: string
  /** chooses the panel, and is the key of its value */
  id: string
  /** of a list "single" or "multi"; of the date "period" */
  type?: string
  /** these lose their values when this one is chosen */
  parentOf?: string[]
  /** these are cleared together with this one */
  clear?: string | string[]
  /** the tab shows only while these are chosen */
  preFilter?: string[]
  /** the rows of "customFilter" */
  data?: SelectListItem[]
}

export type FilterValue = Id | Id[] | SelectListItem | SelectListItem[] | DateRange | null | undefined
/** By filter id; one that was never touched has no key. */
export type FilterValues = Record<string, FilterValue>

/** What the screen gives each panel. */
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

/** A filter whose tab is hidden would narrow the list with nothing to tell why. */
const withoutHidden = (values: FilterValues, tabs: FilterTab[]) =>
  keep(values, (id) => tabs.every((tab) => tab.id !== id || isShown(tab, values)))

/** What Clear hands over. */
export const cleared = (values: FilterValues, tabs: FilterTab[], { id, clear = [] }: FilterTab) =>
  withoutHidden(without(values, [id, clear].flat()), tabs)

/** What Apply hands over. */
export const applied = (values: FilterValues, tabs: FilterTab[]) =>
  keep(withoutHidden(values, tabs), (_id, value) => (Array.isArray(value) ? value.length > 0 : value != null))
