import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import type { Call } from '@/api/call'
import { textOf, type ApiError } from '@/api/errors'
import { i18n } from '@/base/texts/i18n'
import { showToaster } from '@/base/toaster'

type Rules<Reply> = {
  /** told on success: a translation key, or the reply's own message when nothing is said; false tells nothing */
  ok?: string | false
  /** told when the school refuses or can't be reached, in the same way */
  refused?: string | false
  /** false: a missing right is told like any other refusal */
  denied?: boolean
  /** what counts as success, where it isn't a true `status` */
  accept?: (reply: Reply) => boolean
  /** what follows a success, after its toast */
  then?: (reply: Reply) => unknown
}
type Answer = { status?: unknown; code?: unknown; message?: unknown } | undefined

/** Runs one at a time: while it runs, another press does nothing. */
export function useOneAtATime<Args extends unknown[], Result>(work: (...args: Args) => PromiseLike<Result>) {
  const [isRunning, setRunning] = useState(false)
  const running = useRef(false)
  const latest = useRef(work)
  useLayoutEffect(() => {
    latest.current = work
  })

  const run = useCallback(async (...args: Args) => {
    if (running.current) return undefined
    running.current = true
    setRunning(true)
    try {
      return await latest.current(...args)
    } finally {
      running.current = false
      setRunning(false)
    }
  }, [])
  return [run, isRunning] as const
}

/** A save, a delete, a switch: sent once however often it is pressed, and never told as done unless it is. */
export function useAction<Arg, Reply>([ask]: Call<Arg, Reply>, rules: Rules<Reply> = {}) {
  const { ok, refused, denied = true, then } = rules
  const { accept = (reply: Reply) => !!(reply as Answer)?.status } = rules

  return useOneAtATime(async (arg: Arg): Promise<boolean> => {
    const { data, error } = (await ask(arg)) as { data: Reply; error?: ApiError }
    // the person has moved on: nobody waits for this answer
    if (error?.status === null && !error.message) return false
    const message = textOf((error ?? (data as Answer))?.message)
    const isDenied = Number(error ? error.status : (data as Answer)?.code) === 403

    if (error || isDenied || !accept(data)) {
      tell(isDenied && denied ? 'you_dont_have_permission' : refused, message || i18n.t('something_went_wrong'), 'E')
      return false
    }
    tell(ok, message, 'S')
    await then?.(data)
    return true
  })
}

function tell(key: string | false | undefined, message: string, type: 'E' | 'S') {
  const text = key === undefined ? message : key && i18n.t(key)
  if (text) showToaster(text, type)
}
