import { useCallback, useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react'
import type { FieldValues, UseFormReturn } from 'react-hook-form'
import type { Option } from '@/api/replies'
import { sameId } from '@/base/format'
import { withLoader } from '@/base/loader'
import type { Id } from '@/base/people'
import type { Words } from '@/base/texts/words'
import type { FilterRule, RowOf } from '../filters/useFilters'
import { field, type FormRow, type RowProps } from '../forms/field'
import { sharedOf, type Form } from '../forms/shared'
import { Picker } from '../pickers/Picker'
import { hasSameIds, idsOf, useOptions } from './useOptions'

/**
 * With "afterPick", a level ticks all its options only after the user has picked in a level above.
 * An edit needs this, because an empty stored choice must stay empty.
 */
type All = boolean | 'afterPick'

/**
 * A level is one step of a cascade, and the usual ones are in `levels.ts`. It clears all levels below it, unless it has
 * its own `clears`. In a form, `title` is the picker's label, and the field holds an id, or with `many` a list of
 * options.
 */
export type Level = FilterRule & {
  /** The picker shows this placeholder instead of `name`. */
  placeholder?: Words
  /**
   * In a form this replaces `needs`. It names the level to choose first, and its label for the message that says so.
   */
  after?: readonly [id: string, label: Words]
  /** This overrides the hook's `all` for this level. */
  all?: All
  /** After a change in a level above, the choices that the new options still offer are kept. */
  keeps?: boolean
  /** These props are passed on to the picker. */
  picker?: RowProps<typeof Picker>
}

/** Each level's selection waits here until its options have loaded. */
type Owed = Record<string, 'all' | Id[] | undefined>

/** Builds dependent choices, such as section, class and batch, as a form's `rows` or as filter `chips`. */
export function useAudience<const One extends Level, Values extends FieldValues>(
  given: readonly One[],
  { form, all }: { form?: UseFormReturn<Values>; all?: All } = {},
) {
  const levels = given.map((level, at): Level => ({
    ...level,
    all: level.many && (level.all ?? all),
    clears: level.clears ?? given.slice(at + 1).map(({ id }) => id),
  }))
  const { rows, options, isLoading } = usePickers(form ? levels : [], form as Form | undefined)

  return {
    rows: rows as FormRow<One['id']>[],
    chips: levels.map((level) => (level.all === true ? { ...level, atOpening: 'all' } : level)) as One[],
    /** These are the current options of each level in a form. */
    options: options as { [Each in One as Each['id']]: RowOf<Each>[] },
    /** This is true while a level waits for its options. Where levels tick themselves, disable saving until then. */
    isLoading,
  }
}

const valuesOf = (form?: Form): FieldValues => ({ ...form?.getValues() })

const isActive = ({ when, after }: Level, values: FieldValues) =>
  (when?.(values) ?? true) && (!after || idsOf(values[after[0]]).length > 0)

function usePickers(levels: Level[], form?: Form) {
  const store = useOptions()
  const [owed, setOwed] = useState<Owed>(() =>
    Object.fromEntries(levels.filter(({ all }) => all === true).map(({ id }) => [id, 'all'])),
  )

  // The screen renders again only when this string changes, so typing in another field doesn't affect it.
  const describe = () => {
    const now = valuesOf(form)
    return JSON.stringify(
      levels.map((level) => [idsOf(now[level.id]), isActive(level, now) && store.keyOf(level, now)]),
    )
  }
  const watch = useCallback(
    (callback: () => void) => form?.subscribe({ formState: { values: true }, callback }) ?? (() => {}),
    [form],
  )
  const state = useSyncExternalStore(watch, describe)

  const values = valuesOf(form)
  const active = levels.filter((level) => isActive(level, values))
  const offered = (level: Level) => (active.includes(level) ? store.peek(level, values).rows : [])
  const isAwaited = (level: Level) => !!owed[level.id] || store.peek(level, values).isLoading
  // A level waits while one above it is about to tick itself, because its request would change at once.
  const due = active.filter(({ id }) => !active.some((above) => owed[above.id] && above.clears?.includes(id)))

  const put = (level: Level, rows: Option[]) => form?.setValue(level.id, level.many ? rows : (rows[0]?.value ?? ''))

  const settle = useEffectEvent((level: Level, askedAt: string, rows: Option[] = []) => {
    const wanted = owed[level.id]
    if (!wanted || askedAt !== describe()) return
    const isStored = idsOf(values[level.id]).length > 0
    if (!isStored)
      put(level, wanted === 'all' ? rows : rows.filter(({ value }) => wanted.some((id) => sameId(id, value))))
    const settled = [level.id, ...(isStored ? (level.clears ?? []) : [])]
    setOwed((old) => ({ ...old, ...Object.fromEntries(settled.map((id) => [id, undefined])) }))
  })

  // A failed request is sent again by its picker's press, not by every change of the form.
  const load = useEffectEvent(() => {
    for (const level of due.filter(isAwaited)) void store.get(level, values).then((rows) => settle(level, state, rows))
  })
  useEffect(() => load(), [state, owed])

  function emptyBelow({ id, clears }: Level) {
    const next: Owed = { ...owed, [id]: undefined }
    for (const level of levels.filter((below) => clears?.includes(below.id))) {
      const former = idsOf(values[level.id])
      if (level.all) next[level.id] = 'all'
      else if (level.keeps && former.length) next[level.id] = former
      // A stored record that arrives later must not bring back what belonged to the former choice.
      if (form) sharedOf(form).typed.add(level.id)
      put(level, [])
    }
    setOwed(next)
  }

  const [waiting, setWaiting] = useState<{ id: string; open: () => void }>()
  useEffect(() => {
    if (!active.some(({ id }) => id === waiting?.id && owed[id])) waiting?.open()
  })
  useEffect(() => () => waiting?.open(), [waiting])

  async function loadItems(level: Level) {
    // A sheet that opened on a level that is still ticking itself would show none of its ticks.
    if (owed[level.id])
      await withLoader(undefined, () => new Promise<void>((open) => setWaiting({ id: level.id, open })))
    const now = valuesOf(form)
    const rows = await store.get(level, now, true)
    return store.keyOf(level, valuesOf(form)) === store.keyOf(level, now) ? rows : undefined
  }

  const rows = levels.map((level) => {
    const { title, name, placeholder, search, many, after, when, isDisable, showAsterisk } = level
    return field(level.id, Picker, {
      label: title ?? name,
      placeholder: placeholder ?? name,
      mode: many ? 'multi' : 'single',
      isSearchable: !!search,
      searchLabel: search,
      isDisabled: isDisable,
      showAsterisk,
      after: after && [...after],
      when: when && (() => when(valuesOf(form))),
      items: offered(level),
      loadItems: () => loadItems(level),
      ...level.picker,
      onPick(value) {
        // Several choices that are applied unchanged must not empty the levels below.
        if (many && hasSameIds(value, values[level.id])) return
        emptyBelow(level)
        level.onPick?.(value)
      },
    })
  })

  return {
    rows,
    options: Object.fromEntries(levels.map((level) => [level.id, offered(level)])),
    isLoading: active.some(isAwaited),
  }
}
