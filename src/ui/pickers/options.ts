import { useState } from 'react'

/** A caller may add its own fields to an option, and gets them back with the choice. */
export type PickerOption = {
  value: string | number
  /** The label is a translation key or a plain text. */
  label: string
  isDisable?: boolean
  /** The option is marked as selected, whatever the current value is. */
  selected?: boolean
}

type Ticked = { value: string | number }

/** Ids are compared as strings, so 7 and "7" tick the same row. */
export function useTicks<Item extends Ticked>(items: Item[], selected: Ticked[] = []) {
  const [first] = useState(() => new Set(selected.map(({ value }) => String(value))))
  const [ticks, setTicks] = useState(first)
  const has = ({ value }: Ticked) => ticks.has(String(value))
  const hasAll = (shown: Item[]) => shown.length > 0 && shown.every(has)

  function change(rows: Item[], on: boolean) {
    const next = new Set(ticks)
    for (const { value } of rows) next[on ? 'add' : 'delete'](String(value))
    setTicks(next)
  }

  return {
    has,
    hasAll,
    isTouched: ticks !== first,
    toggle: (item: Item) => change([item], !has(item)),
    /** Only the shown rows are toggled; the others keep their ticks. */
    toggleAll: (shown: Item[]) => change(shown, !hasAll(shown)),
    /** The result has every ticked row in list order, including those not shown. */
    chosen: items.filter(has),
  }
}
