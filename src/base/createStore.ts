import { useSyncExternalStore } from 'react'

/** A value that any code may set and every component that uses it follows. */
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
