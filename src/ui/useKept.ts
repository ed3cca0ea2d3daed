import { useState } from 'react'

/** The newest `value` that was there, for a reply that comes without its list. It is forgotten when `key` changes. */
export function useKept<Value>(value: Value | null | undefined, key?: unknown) {
  const [kept, setKept] = useState({ value, key })
  const now = value ?? (kept.key === key ? kept.value : undefined)
  if (now !== kept.value || key !== kept.key) setKept({ value: now, key })
  return now
}
