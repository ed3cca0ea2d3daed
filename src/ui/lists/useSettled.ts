import { useEffect, useState } from 'react'

/** The value once it has stayed the same for a while: a search asks for what was typed, not for each letter. */
export function useSettled<Value>(value: Value, wait: number) {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), wait)
    return () => clearTimeout(timer)
  }, [value, wait])
  return settled
}
