import { useLayoutEffect, useState } from 'react'

type Entries = Record<string, unknown>
type Handler = (...args: unknown[]) => unknown

function makeRelay() {
  let latest: Entries = {}
  const handlers: Record<string, Handler> = {}
  return {
    follow: (entries: Entries) => void (latest = entries),
    handler: (name: string) => (handlers[name] ??= (...args) => (latest[name] as Handler | undefined)?.(...args)),
  }
}

/**
 * Gives each function of an object a stable identity that calls its newest version. Other values pass unchanged.
 * Use the functions only in events: called during a render, they would run the previous render's version.
 */
export function useHandlers<Given extends object>(given: Given): Given {
  const [relay] = useState(makeRelay)
  useLayoutEffect(() => relay.follow(given as Entries))
  return Object.fromEntries(
    Object.entries(given).map(([name, value]) => [name, typeof value === 'function' ? relay.handler(name) : value]),
  ) as Given
}
