import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { Call } from './call'

type Answer<Reply> = { key: string; data?: Reply; failed: boolean }

/**
 * Asks when the component appears, and again when `arg` or `clearOn` changes. Only the newest answer counts, and nothing
 * of a former question stays on the screen. Without an `arg` nothing is asked.
 */
export function useLoad<Arg, Reply>([ask]: Call<Arg, Reply>, arg: Arg | undefined, clearOn?: unknown) {
  const key = arg === undefined ? undefined : JSON.stringify([arg, clearOn])
  const [answer, setAnswer] = useState<Answer<Reply>>()
  const latest = useRef(arg)
  useLayoutEffect(() => {
    latest.current = arg
  })
  const flight = useRef<{ abort(): void }>(undefined)

  const load = useCallback(() => {
    flight.current?.abort()
    if (key === undefined) return
    const call = ask(latest.current as Arg)
    flight.current = call
    void call.then(({ data, error }) => {
      if (flight.current !== call) return
      setAnswer((old) =>
        error ? { key, data: old?.key === key ? old.data : undefined, failed: true } : { key, data, failed: false },
      )
    })
  }, [ask, key])

  useEffect(() => {
    load()
    return () => {
      flight.current?.abort()
      flight.current = undefined
    }
  }, [load])

  const now = answer?.key === key ? answer : undefined
  return { data: now?.data, isLoading: key !== undefined && !now, failed: !!now?.failed, reload: load }
}
