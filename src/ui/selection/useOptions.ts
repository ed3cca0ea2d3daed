import { useEffect, useRef, useState } from 'react'
import { hasFailed, type Outcome, type Request } from '@/api/call'
import type { Option } from '@/api/replies'
import { tellRefusal } from '@/api/tellRefusal'
import { withLoader } from '@/base/loader'
import type { Id } from '@/base/people'
import { usePlace } from '@/session/scope'
import { useAppDispatch, useAppSelector } from '@/session/store'

/** A request for options is built from the session and from the choices in the other chips or fields. */
export type Chosen = {
  place: ReturnType<typeof usePlace>
  userId?: Id
  id: (name: string) => Id | undefined
  ids: (name: string) => Id[]
  /** A form holds whole rows only for a choice of many. */
  rows: (name: string) => Option[]
}

type Endpoint<Arg, Reply> = {
  name: string
  Types: { QueryArg: Arg; ResultType: Reply }
  initiate(arg: never, options: never): unknown
}

/** This describes the request that loads the options of a chip or a picker. */
export type Load<Row extends Option = Option> = {
  endpoint: Endpoint<unknown, unknown>
  arg: (chosen: Chosen) => unknown
  read(reply: unknown, chosen: Chosen): Row[] | undefined
}

/** The options are requested again whenever `arg` gives another request. While it gives undefined, there are none. */
export const optionsFrom = <Arg, Reply, Row extends Option>(
  endpoint: Endpoint<Arg, Reply>,
  arg: (chosen: Chosen) => NoInfer<Arg> | undefined,
  read: (reply: NonNullable<Reply>, chosen: Chosen) => Row[] | undefined,
): Load<Row> => ({ endpoint, arg, read })

/** Gives the ids in a value, which may be an id, an option or a list of options. */
export const idsOf = (value: unknown): Id[] =>
  [value ?? []]
    .flat()
    .map((one) => (typeof one === 'object' ? (one as Option).value : (one as Id)))
    .filter((id) => id !== undefined && id !== '')

const sortedIds = (value: unknown) => idsOf(value).map(String).sort().join()

/** Compares two choices by their ids, whatever their order. */
export const hasSameIds = (one: unknown, other: unknown) => sortedIds(one) === sortedIds(other)

type Values = Record<string, unknown>
type Source = { items?: readonly Option[]; load?: Load }
type Kept = { reply?: unknown; failure?: Outcome }
type Started = Request & { unsubscribe?: () => void }

/** Caches each reply under its request, so that a late reply is never mistaken for the options of another choice. */
export function useOptions() {
  const dispatch = useAppDispatch()
  const place = usePlace()
  const userId = useAppSelector(({ auth }) => auth.user?.id)
  const [kept, setKept] = useState<Record<string, Kept | undefined>>({})
  const requests = useRef(new Map<string, Promise<Kept>>())
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => void (isMounted.current = false)
  }, [])

  const chosenIn = (values: Values): Chosen => ({
    place,
    userId,
    id: (name) => idsOf(values[name])[0],
    ids: (name) => idsOf(values[name]),
    rows: (name) => [values[name] || []].flat().filter((one) => typeof one === 'object') as Option[],
  })

  /** Gives the cache key of the request for these values, or undefined when they need no request. */
  function keyOf({ load }: Source, values: Values) {
    const arg = load?.arg(chosenIn(values))
    return arg === undefined ? undefined : JSON.stringify([load?.endpoint.name, arg])
  }

  const rowsIn = ({ items = [], load }: Source, values: Values, reply?: unknown) =>
    (load && reply ? load.read(reply, chosenIn(values)) : [...items]) ?? []

  async function send({ endpoint, arg }: Load, values: Values, key: string): Promise<Kept> {
    setKept((old) => ({ ...old, [key]: undefined }))
    // `optionsFrom` has checked the argument against its endpoint, whose types a `Load` no longer carries.
    const action = endpoint.initiate(arg(chosenIn(values)) as never, { forceRefetch: true, track: false } as never)
    const request = dispatch(action as () => Started)
    const outcome = await request
    request.unsubscribe?.()
    const result = hasFailed(outcome) ? { failure: outcome } : { reply: outcome.data }
    if (result.failure) requests.current.delete(key)
    setKept((old) => ({ ...old, [key]: result }))
    return result
  }

  return {
    keyOf,

    /** Reads the cached options without sending a request. */
    peek(source: Source, values: Values) {
      const key = keyOf(source, values)
      const known = key ? kept[key] : {}
      return { rows: rowsIn(source, values, known?.reply), isLoading: !known }
    },

    /**
     * Sends each request once, and again after a failure. It gives undefined after a failure or once unmounted.
     * With `isPress` even a silent request shows the loader and its failure, or the press would seem dead.
     */
    async get(source: Source, values: Values, isPress = false) {
      const key = keyOf(source, values)
      if (!key || !source.load) return rowsIn(source, values)
      if (!requests.current.has(key)) requests.current.set(key, send(source.load, values, key))
      const request = requests.current.get(key)!
      const { reply, failure } = await (isPress && !kept[key]?.reply ? withLoader(undefined, () => request) : request)
      if (!isMounted.current) return undefined
      if (failure && isPress) tellRefusal(failure)
      return failure ? undefined : rowsIn(source, values, reply)
    },
  }
}
