import { useEffect, useRef, useState } from 'react'
import type { useLoad } from '@/api/useLoad'
import { withLoader } from '@/base/loader'
import type { PickerOption } from './options'

/** This is what `useLoad` returns, whatever it loads. */
export type AnyLoad = ReturnType<typeof useLoad>

/** These props give a `Picker` options that its screen loads. */
export type LateOptions = { items?: PickerOption[]; from: AnyLoad }

/**
 * Returns a function that gives the items to open a sheet with. While `from` is loading them it waits, and when they
 * have failed it requests them once more. It gives undefined if that fails too, or if the user leaves the screen.
 */
export function useLateItems<Item>(items: readonly Item[] | null | undefined, from?: AnyLoad) {
  const [waiting, setWaiting] = useState<{ give: (items?: Item[]) => void }>()
  const hasRetried = useRef(false)

  useEffect(() => {
    if (!waiting || from?.isLoading) return
    if (!from?.failed) return waiting.give([...(items ?? [])])
    if (hasRetried.current) return waiting.give()
    hasRetried.current = true
    // This request is never silent, because a press that opens nothing and gives no reason would seem dead.
    from.reload({ isSilent: false })
  })
  useEffect(() => () => waiting?.give(), [waiting])

  return async () => {
    if (!from || from.data !== undefined) return [...(items ?? [])]
    hasRetried.current = false
    return withLoader(undefined, () => new Promise<Item[] | undefined>((give) => setWaiting({ give })))
  }
}
