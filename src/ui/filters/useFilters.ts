import { useLayoutEffect, useRef, useState } from 'react'
import type { DateRange } from '@/base/dates'
import { i18n } from '@/base/texts/i18n'
import { showToaster } from '@/base/toaster'
import { useOneAtATime } from '../useAction'
import { pickMany, pickOne, pickPeriod } from '../dialogs/questions'
import type { PickerOption } from '../pickers/options'
import { valueOf, type ChipFilters, type Choice } from './choices'

type Id<Values> = keyof Values & string
/** As a call ends: its reply is the rows, or holds them as `data`. */
type Loaded = { data?: PickerOption[] | { data?: PickerOption[] } | null; error?: unknown }

/** One filter of a list. Its texts are translation keys. */
export type FilterRule<Values> = {
  id: Id<Values>
  name: string
  pick: 'one' | 'many' | 'period'
  /** of its sheet, where that isn't the name */
  title?: string
  /** gives its sheet a search box with this placeholder */
  search?: string
  items?: PickerOption[]
  /** fetches the rows at the first press, and again once a filter that clears this one holds something else */
  load?: (values: Values) => PromiseLike<Loaded>
  /** the filter to choose first, and what is told until then */
  needs?: [id: Id<Values>, message: string]
  /** the filters that lose their choice when this one changes */
  clears?: Id<Values>[]
  /** whether its chip is there at all */
  when?: (values: Values) => boolean
  showAsterisk?: boolean
}

export type Filters<Values extends ChipFilters> = ReturnType<typeof useFilters<Values>>

/** The choices of a list's filters, and the asking for them. */
export function useFilters<Values extends ChipFilters>(rules: FilterRule<Values>[], initial = {} as Values) {
  const [values, setValues] = useState(initial)
  const loaded = useRef(new Map<string, PickerOption[]>())
  const onScreen = useRef<Values>(undefined)
  useLayoutEffect(() => {
    onScreen.current = values
    return () => void (onScreen.current = undefined)
  }, [values])

  /** Without a choice the filter is taken away. */
  function set(id: Id<Values>, choice?: Choice) {
    const gone = [id, ...(rules.find((rule) => rule.id === id)?.clears ?? [])]
    setValues((old) => {
      const kept = Object.entries(old).filter(([key]) => !gone.includes(key))
      return Object.fromEntries(choice ? [...kept, [id, choice]] : kept) as Values
    })
  }

  async function rowsOf({ id, items, load }: FilterRule<Values>) {
    if (!load) return items ?? []
    const above = rules.filter(({ clears }) => clears?.includes(id))
    const key = JSON.stringify([id, above.map((rule) => values[rule.id])])
    if (!loaded.current.has(key)) {
      const { data, error } = await load(values)
      if (error) return undefined
      loaded.current.set(key, (Array.isArray(data) ? data : data?.data) ?? [])
    }
    // rows that come after the screen has moved on open nothing
    return onScreen.current === values ? loaded.current.get(key) : undefined
  }

  async function ask(rule: FilterRule<Values>) {
    const { pick, name, search } = rule
    const current = values[rule.id] ?? undefined
    const title = i18n.t(rule.title ?? (pick === 'period' ? 'select_date' : name))
    if (pick === 'period') return pickPeriod({ title, selected: current as DateRange | undefined })
    const items = await rowsOf(rule)
    if (!items) return undefined
    const sheet = { title, items, isSearchable: !!search, searchLabel: search && i18n.t(search) }
    return pick === 'many'
      ? pickMany({ ...sheet, selected: current as PickerOption[] | undefined })
      : pickOne({ ...sheet, selected: valueOf(current) })
  }

  const [choose] = useOneAtATime(async (rule: FilterRule<Values>) => {
    if (rule.needs && !valueOf(values[rule.needs[0]])) return showToaster(i18n.t(rule.needs[1]), 'E')
    const choice = await ask(rule)
    if (choice) set(rule.id, choice)
  })

  return {
    values,
    shown: rules.filter(({ when }) => when?.(values) ?? true),
    choose,
    set,
    reset: () => setValues(initial),
  }
}
