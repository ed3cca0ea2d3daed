import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { abandon, hasFailed, isRefusal, reasonOf, type Call, type Outcome, type Request } from './call'

export type LoadRules = {
  /** When this value changes, the data is cleared and requested again. */
  clearOn?: unknown
  /** A 403 shows the toast "You don't have permission!", but that of a silent request only when this is set. */
  denied?: boolean
}

/** A reload may override only these fields. Anything that changes the reply belongs in the argument. */
export type ReloadFields = { isSilent?: boolean; activity_log?: 0 | 1 }
export type Reload = { (fields: ReloadFields): void; (): void }

type Answer<Reply> = { key: string; data?: Reply; failed: boolean; reason?: string; isReloading?: true }

/** This is the second element of an endpoint hook's result. A mutation's has no `isFetching`. */
type QueryState<Reply> = { currentData?: Reply; error?: unknown; isFetching?: boolean; requestId?: string }

/** `reload` is handed to `onPress` and `then` as it is, so it may be given a press event or a reply. */
function withFields<Arg>(arg: Arg, given: ReloadFields | null | undefined): Arg {
  const fields = (['isSilent', 'activity_log'] as const).filter((name) => given?.[name] !== undefined)
  return fields.reduce((all, name) => ({ ...all, [name]: given![name] }), arg)
}

/**
 * Loads when the component mounts and whenever `arg` changes, and waits while `arg` is undefined. Only the newest reply
 * counts. A new `arg` clears the data at once, whereas a reload keeps it, even when the reload fails.
 */
export function useLoad<Arg, Reply>([ask, state]: Call<Arg, Reply>, arg: Arg | undefined, rules: LoadRules = {}) {
  const key = arg === undefined ? undefined : JSON.stringify([arg, rules.clearOn])
  const [answer, setAnswer] = useState<Answer<Reply>>()
  const running = useRef<Request<Reply>>(undefined)

  const wanted = useRef<{ key: string; arg: Arg; denied?: boolean }>(undefined)
  useLayoutEffect(() => {
    wanted.current = key === undefined ? undefined : { key, arg: arg as Arg, denied: rules.denied }
  })
  // A form may call `reload` after the screen that handed it over has been unmounted.
  useEffect(() => () => void (wanted.current = undefined), [])

  const load = useCallback(
    (fields?: ReloadFields) => {
      if (!wanted.current) return
      const { key, arg, denied } = wanted.current
      abandon(running.current)
      const sent = withFields(arg, fields)
      const request = (running.current = ask(sent))
      void request.then((outcome) => {
        if (running.current !== request) return
        running.current = undefined
        const { isSilent } = (sent ?? {}) as ReloadFields
        setAnswer(settled(key, outcome, hasFailed(outcome, denied ?? !isSilent)))
      })
    },
    [ask],
  )

  useEffect(() => {
    load()
    return () => {
      abandon(running.current)
      running.current = undefined
    }
  }, [key, load])

  // RTK Query refetches a lazy query by itself when one of its tags is invalidated.
  const { currentData: data, error, isFetching, requestId } = (state ?? {}) as QueryState<Reply>
  const takeRenewal = useEffectEvent(() => {
    if (key !== undefined && !running.current) setAnswer(settled(key, { data, error }, hasFailed({ data, error })))
  })
  useEffect(() => {
    if (requestId && isFetching === false) takeRenewal()
  }, [requestId, isFetching])

  const reload: Reload = useCallback(
    (fields?: ReloadFields) => {
      // When there is no data to show meanwhile, a reload counts as a first load.
      setAnswer((old) => (old?.data === undefined ? undefined : { ...old, isReloading: true }))
      load(fields)
    },
    [load],
  )

  const now = answer?.key === key ? answer : undefined
  return {
    data: now?.data,
    isLoading: key !== undefined && !now,
    isReloading: !!now && !!(now.isReloading || isFetching),
    failed: !!now?.failed,
    /** This is the school's own message when it has refused the load. */
    reason: now?.reason,
    reload,
  }
}

const settled =
  <Reply>(key: string, outcome: Outcome<Reply>, failed: boolean) =>
  (old: Answer<Reply> | undefined): Answer<Reply> => {
    if (!failed) return { key, data: outcome.data, failed }
    // A refusal is the school's answer, so it takes the place of the data, which a mere failure leaves.
    const isKept = old?.key === key && !isRefusal(outcome.data)
    return { key, data: isKept ? old.data : undefined, failed, reason: reasonOf(outcome) }
  }
