import { useEffect, useRef } from 'react'
import { dialogs } from '@/base/dialogStack'
import type { PickerOption } from './options'

function fillSheet(empty: PickerOption[], items: readonly PickerOption[]) {
  const all = dialogs.get()
  const sheet = all.find(({ params, closing }) => !closing && params && 'items' in params && params.items === empty)
  if (sheet) dialogs.set(all.map((one) => (one === sheet ? { ...one, params: { ...one.params, items } } : one)))
}

/**
 * Returns a function that gives the items to open a sheet with. On a slow network a sheet can be opened before they have
 * come, and it then gets them as soon as `itemsOf` has some. `id` tells several lists apart.
 */
export function useLateItems<Item extends PickerOption>(itemsOf: (id?: string) => readonly Item[] | undefined) {
  const waiting = useRef<{ id?: string; empty: Item[] }>(undefined)
  useEffect(() => {
    const sheet = waiting.current
    const items = sheet && itemsOf(sheet.id)
    if (!sheet || !items?.length) return
    waiting.current = undefined
    fillSheet(sheet.empty, items)
  })
  return (id?: string) => {
    const items = [...(itemsOf(id) ?? [])]
    if (!items.length) waiting.current = { id, empty: items }
    return items
  }
}
