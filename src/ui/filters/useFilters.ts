import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import type { DateRange } from '@/base/dates'
import { withLoader } from '@/base/loader'
import { present, type Maybe } from '@/base/present'
import { say, type Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { pickDay, pickMany, pickOne, pickPeriod } from '../dialogs/questions'
import { useOneAtATime } from '../hooks/useAction'
import type { PickerOption } from '../pickers/options'
import { hasSameIds, idsOf, useOptions, type Load } from '../selection/useOptions'
import { isChosen, type ChipFilters, type Choice } from './choices'

/** A rule describes one chip. Declare it `as const satisfies FilterRule`, so that its value gets a name and a type. */
export type FilterRule = {
  id: string
  /** The chip shows this name while nothing is chosen. */
  name: Words
  /** The chip's sheet has this title instead of `name`. */
  title?: Words
  /** With this placeholder, the chip's sheet gets a search box. */
  search?: Words
  items?: readonly PickerOption[]
  /** The options are requested when the chip is pressed, once for each distinct request. */
  load?: Load
  /** This replaces `items` with what `useLateItems` gives, for options that the screen itself loads. */
  loadItems?: () => Promise<PickerOption[] | undefined>
  many?: boolean
  /** The chip opens a calendar instead of a list. Days are "YYYY-MM-DD". */
  date?: 'day' | 'period'
  maxDate?: string
  /** With "load" the options are requested when the screen opens. With "all" they are then all chosen, too. */
  atOpening?: 'load' | 'all'
  /** This names the filter that must be chosen first, and the message shown until it is. */
  needs?: readonly [id: string, message: Words]
  /** These filters lose their choice when this one changes. */
  clears?: readonly string[]
  /** A fixed chip has no remove button, isn't counted, and keeps its value on a reset. */
  fixed?: boolean
  /** This replaces a multi-select chip's default text, such as "(2) batch Selected". */
  countText?: (count: number) => Words
  /** Returning false hides the chip. This and `onPick` are methods, so that a rule may narrow the parameter's type. */
  when?(values: object): boolean
  /** This is called after the user has made a choice. */
  onPick?(choice: unknown): void
  isDisable?: boolean
  showAsterisk?: boolean

  // One screen each needs what follows.

  /** Removing this chip's value doesn't clear the filters in `clears`. */
  removesAlone?: boolean
  /** Applying the sheet with nothing ticked keeps the previous choice. */
  ignoresEmpty?: boolean
  /** Applying the sheet with nothing ticked stores an empty list. Without this, a stored list is never empty. */
  keepsEmpty?: boolean
  /** While the filter of this id has no choice, the options are requested for all of that filter's options. */
  withinAll?: string
}

export type RowOf<Rule> = Rule extends { load: Load<infer Row> }
  ? Row
  : Rule extends { items: readonly (infer Row)[] }
    ? Row
    : PickerOption

type ChoiceOf<Rule> = Rule extends { date: infer Kind }
  ? { day: string; period: DateRange }[Kind & ('day' | 'period')]
  : Rule extends { many: infer Many }
    ? [Many] extends [false]
      ? RowOf<Rule>
      : RowOf<Rule>[]
    : RowOf<Rule>

/** Each chip's value is found under its id. It is an option, a list of options, a day or a period. */
export type ValuesOf<Rule> = { [One in Extract<Rule, { id: string }> as One['id']]?: ChoiceOf<One> }

export type Filters = {
  values: ChipFilters
  shown: FilterRule[]
  count: number
  choose: (rule: FilterRule) => unknown
  remove: (rule: FilterRule) => void
  reset: () => void
}

function withChoice(values: ChipFilters, id: string, choice?: Choice | null, clears: readonly string[] = []) {
  const kept = Object.entries(values).filter(([key]) => key !== id && !clears.includes(key))
  return Object.fromEntries(isChosen(choice) ? [...kept, [id, choice]] : kept) as ChipFilters
}

/** Holds the choices of a list's filters, and opens their sheets. A rule that is false is left out. */
export function useFilters<const Rule extends Maybe<FilterRule>>(
  given: readonly Rule[],
  initial?: NoInfer<ValuesOf<Rule>>,
) {
  const rules = present<FilterRule>([...given])
  const start = (initial ?? {}) as ChipFilters
  const options = useOptions()
  const [values, setValues] = useState(start)
  const [isOpening, setOpening] = useState(rules.some(({ atOpening }) => atOpening === 'all'))
  const latest = useRef(values)
  useLayoutEffect(() => {
    latest.current = values
  })

  // The choices are applied together at the end, so that the list is requested only once.
  const open = useEffectEvent(async () => {
    let filled = values
    for (const rule of rules.filter(({ atOpening }) => atOpening)) {
      if (rule.needs && !filled[rule.needs[0]]) continue
      const rows = options.get(rule, filled)
      if (rule.atOpening === 'all' && !filled[rule.id]) filled = withChoice(filled, rule.id, await rows)
    }
    return [values, filled] as const
  })
  const opening = useRef<Promise<void>>(undefined)
  useEffect(() => {
    opening.current = open().then(([before, filled]) => {
      setValues((now) => (now === before ? filled : now))
      setOpening(false)
    })
  }, [])

  /** Without a choice the filter is cleared. */
  function set<Id extends keyof ValuesOf<Rule> & string>(id: Id, choice?: ValuesOf<Rule>[Id]) {
    const clears = rules.find((rule) => rule.id === id)?.clears
    setValues((old) => withChoice(old, id, choice as Choice | undefined, clears))
  }

  async function optionsOf(rule: FilterRule, isPress = false) {
    const above = rules.find(({ id }) => id === rule.withinAll)
    if (!above || isChosen(values[above.id])) return options.get(rule, values, isPress)
    const all = await options.get(above, values, isPress)
    return all && options.get(rule, { ...values, [above.id]: all }, isPress)
  }

  async function ask(rule: FilterRule) {
    const { id, name, search, date, maxDate: max } = rule
    const title = rule.title ?? (date ? 'select_date' : name)
    if (date === 'period') return pickPeriod({ title, max, selected: values[id] as DateRange | undefined })
    if (date === 'day') return pickDay({ title, max, selected: values[id] as string | undefined })
    const items = await (rule.loadItems?.() ?? optionsOf(rule, true))
    // The sheet doesn't open if the filters changed while its options were loading.
    if (!items || latest.current !== values) return undefined
    const sheet = { title, items, isSearchable: !!search, searchLabel: search }
    return rule.many
      ? pickMany({ ...sheet, selected: values[id] as PickerOption[] | undefined })
      : pickOne({ ...sheet, selected: idsOf(values[id])[0] })
  }

  const [openSheet] = useOneAtATime(async (rule: FilterRule) => {
    if (rule.isDisable) return
    if (rule.needs && !isChosen(values[rule.needs[0]])) return showToaster(say(rule.needs[1]), 'E')
    const choice = await ask(rule)
    if (!choice || (rule.ignoresEmpty && !isChosen(choice))) return
    const isChanged = !rule.many || !hasSameIds(choice, values[rule.id])
    setValues((old) => ({
      ...withChoice(old, rule.id, choice, isChanged ? rule.clears : []),
      ...(rule.keepsEmpty && { [rule.id]: choice }),
    }))
    rule.onPick?.(choice)
  })

  // A sheet that opened before the chips are filled would lack their ticks, and would empty them when it is applied.
  const pressed = useRef<string>(undefined)
  const openPressed = useEffectEvent(() => {
    const rule = rules.find(({ id }) => id === pressed.current)
    if (rule) void openSheet(rule)
  })
  useEffect(() => {
    if (!isOpening) openPressed()
  }, [isOpening])
  function choose(rule: FilterRule) {
    if (!isOpening) return openSheet(rule)
    pressed.current = rule.id
    return withLoader(undefined, async () => opening.current)
  }

  const remove = ({ id, clears, removesAlone }: FilterRule) =>
    setValues((old) => withChoice(old, id, undefined, removesAlone ? [] : clears))

  const reset = () =>
    setValues((old) => rules.reduce((next, { id, fixed }) => (fixed ? withChoice(next, id, old[id]) : next), start))

  const shown = rules.filter(({ when }) => when?.(values) ?? true)
  return {
    values: values as ValuesOf<Rule>,
    set,
    reset,
    /** This is true until the chips that start with everything chosen have their choices. */
    isOpening,
    shown,
    count: shown.filter(({ id, fixed }) => !fixed && values[id]).length,
    choose,
    remove,
    /** Requests a chip's options before the chip is pressed. */
    preload: (rule: FilterRule) => void optionsOf(rule),
  }
}
