import { useSyncExternalStore } from 'react'

export type Store<Value> = ReturnType<typeof createStore<Value>>

/** Holds a value that any code may set. Components that use the store render again when the value changes. */
export function createStore<Value>(initial: Value) {
  let value = initial
  const watchers = new Set<() => void>()
  const watch = (tell: () => void) => {
    watchers.add(tell)
    return () => void watchers.delete(tell)
  }
  const get = () => value
  return {
    get,
    watch,
    set(next: Value) {
      value = next
      watchers.forEach((tell) => tell())
    },
    use: () => useSyncExternalStore(watch, get, get),
  }
}
