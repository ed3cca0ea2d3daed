import { useEffect, useRef, useState } from 'react'
import type { useLoad } from '@/api/useLoad'
import { withLoader } from '@/base/loader'
import { say } from '@/base/texts/words'
import { showToaster, toasts } from '@/base/toaster'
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
  const triesLeft = useRef(0)

  useEffect(() => {
    if (!triesLeft.current || from?.isLoading) return
    triesLeft.current = from?.failed ? triesLeft.current - 1 : 0
    // This request is never silent, because a press that opens nothing and gives no reason would seem dead.
    if (triesLeft.current) return from?.reload({ isSilent: false })
    // Some requests are silent whatever they are asked, and haven't told their failure.
    const isUntold = from?.failed && toasts.get()?.type !== 'E'
    if (from?.reason || isUntold) showToaster(from?.reason ?? say('something_went_wrong'), 'E')
    waiting?.give(from?.failed ? undefined : [...(items ?? [])])
  })
  useEffect(() => () => waiting?.give(), [waiting])

  return async () => {
    if (!from || from.data !== undefined) return [...(items ?? [])]
    return withLoader(
      undefined,
      () =>
        new Promise<Item[] | undefined>((give) => {
          triesLeft.current = 2
          setWaiting({ give })
        }),
    )
  }
}
