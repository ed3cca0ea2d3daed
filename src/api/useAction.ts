import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { i18n } from '@/app/texts/i18n'
import { showToaster } from '@/ui/toaster'
import type { Call } from './call'
import { textOf, type ApiError } from './errors'

type Rules<Reply> = {
  /** told on success: a translation key, or the reply's own message when nothing is said; false tells nothing */
  ok?: string | false
  /** told when the school refuses and says nothing itself */
  refused?: string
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
  const { ok, refused = 'something_went_wrong', then } = rules
  const { accept = (reply: Reply) => !!(reply as Answer)?.status } = rules

  return useOneAtATime(async (arg: Arg): Promise<boolean> => {
    const { data, error } = await ask(arg)
    if (error) {
      const { status, message } = error as ApiError
      // the person has moved on: nobody waits for this answer
      if (status === null && !message) return false
      showToaster(status === 403 ? i18n.t('you_dont_have_permission') : textOf(message) || i18n.t(refused), 'E')
      return false
    }
    const reply = data as Answer
    if (Number(reply?.code) === 403) showToaster(i18n.t('you_dont_have_permission'), 'E')
    else if (!accept(data as Reply)) showToaster(textOf(reply?.message) || i18n.t(refused), 'E')
    else {
      const told = ok === undefined ? textOf(reply?.message) : ok && i18n.t(ok)
      if (told) showToaster(told, 'S')
      await then?.(data as Reply)
      return true
    }
    return false
  })
}
