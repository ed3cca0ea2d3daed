import { useMemo } from 'react'
import { useSearch, type SearchRules } from './useSearch'

export type FindRules<Item> = Omit<SearchRules, 'lower'> & {
  /** The text in which a row is looked for, in any case. It is the row's `label` unless said otherwise. */
  by?: (item: Item) => string | null | undefined
}

const byLabel = (item: unknown) => (item as { label?: string }).label

/** A search among rows that are already on the phone. */
export function useFind<Item>(items: Item[], { by = byLabel, wait = 200, trim = true, dropOn }: FindRules<Item> = {}) {
  const { text, setText, wanted } = useSearch({ wait, trim, dropOn, lower: true })
  const shown = useMemo(() => {
    const matches = (item: Item) => `${by(item) ?? ''}`.toLowerCase().includes(wanted)
    return wanted ? items.filter(matches) : items
  }, [items, wanted, by])
  return { text, setText, wanted, shown }
}
