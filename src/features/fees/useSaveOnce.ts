import { useRef, useState } from 'react'
import type { Call } from '@/api/call'
import { useAction, type ActionRules } from '@/ui/hooks/useAction'

/** Saves a form that books money. It goes back after a success, and never sends again while the form slides away. */
export function useSaveOnce<Arg, Reply>(call: Call<Arg, Reply>, rules: NoInfer<ActionRules<Arg, Reply>>) {
  const saved = useRef(false)
  const [isSaved, setSaved] = useState(false)
  const [run] = useAction(call, {
    ...rules,
    back: true,
    then(reply, arg) {
      saved.current = true
      setSaved(true)
      return rules.then?.(reply, arg)
    },
  })
  const save = async (arg: Arg) => !saved.current && run(arg)
  return [save, isSaved] as const
}
