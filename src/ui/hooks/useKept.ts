import { useState } from 'react'

/** Keeps the last defined `value`, for replies that omit their list. It is forgotten when `key` changes. */
export function useKept<Value>(value: Value | null | undefined, key?: unknown) {
  const [kept, setKept] = useState({ value, key })
  const now = value ?? (kept.key === key ? kept.value : undefined)
  if (now !== kept.value || key !== kept.key) setKept({ value: now, key })
  return now
}
