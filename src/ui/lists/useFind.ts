import { useMemo } from 'react'
import { useSearch, type SearchRules } from './useSearch'

export type FindRules<Item> = Omit<SearchRules, 'lower'> & {
  /** This gives the text that is searched, ignoring case. It defaults to the row's `label`. */
  by?: (item: Item) => string | null | undefined
}

const byLabel = (item: unknown) => (item as { label?: string }).label

/** Searches the rows that are already loaded, without a request. */
export function useFind<Item>(items: Item[], { by = byLabel, wait = 200, trim = true, dropOn }: FindRules<Item> = {}) {
  const { text, setText, wanted } = useSearch({ wait, trim, dropOn, lower: true })
  const shown = useMemo(() => {
    const matches = (item: Item) => `${by(item) ?? ''}`.toLowerCase().includes(wanted)
    return wanted ? items.filter(matches) : items
  }, [items, wanted, by])
  return { text, setText, wanted, shown }
}
