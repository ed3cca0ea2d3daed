import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { Call } from '@/api/call'
import { watchSession } from '@/session/store'
import { useAction, type ActionRules } from '@/ui/hooks/useAction'

type Rules<Arg, Reply> = Pick<ActionRules<Arg, Reply>, 'ok' | 'onDone'> & {
  /** This loads the opener's rows again. */
  reloadOpener?: () => void
}

/**
 * Saves a form that books money. It goes back after a success, and never sends again while the form slides away.
 * When no reply came, the school may have booked it all the same, so the next save asks first.
 */
export function useSaveOnce<Arg, Reply>(call: Call<Arg, Reply>, rules: NoInfer<Rules<Arg, Reply>>) {
  const { ok, onDone, reloadOpener } = rules
  const state = useRef<'unsaved' | 'uncertain' | 'saved' | 'left'>('unsaved')
  const [isSaved, setSaved] = useState(false)
  const [run, isRunning] = useAction(call, {
    ok,
    back: true,
    confirm: () => state.current === 'uncertain' && 'may_be_saved_save_again',
    refused({ status }) {
      // A status above 500 is a gateway's, which may have waited in vain for the school's reply.
      if (status === null || Number(status) > 500) {
        if (state.current === 'left') reloadOpener?.()
        state.current = 'uncertain'
      }
      return undefined
    },
    onDone(reply, arg) {
      state.current = 'saved'
      setSaved(true)
      reloadOpener?.()
      return onDone?.(reply, arg)
    },
  })

  // Whoever leaves in doubt, or while the reply is awaited, looks for the entry in the opener's rows.
  // When the session has ended, the opener is gone too, and its request would only fail.
  const [isOver] = useState(watchSession)
  const leave = useEffectEvent(() => {
    const isInDoubt = state.current === 'uncertain' || (isRunning && state.current !== 'saved')
    if (isInDoubt && !isOver()) reloadOpener?.()
    state.current = 'left'
  })
  useEffect(() => () => leave(), [])

  const save = async (arg: Arg) => state.current !== 'saved' && run(arg)
  return [save, isSaved] as const
}
