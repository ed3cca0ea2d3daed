import { useCallback, useEffect, useState } from 'react'

export type Search = { text: string; setText: (text: string) => void }

export type SearchRules = {
  /** The search runs after a pause in typing of this many milliseconds. */
  wait?: number
  trim?: boolean
  lower?: boolean
  /** When this changes the search is dropped until the next keystroke, while the text stays in its box. */
  dropOn?: unknown
  /** When this changes the box is emptied. */
  emptyOn?: unknown
}

/** `text` follows each keystroke, and `wanted` follows after a pause in typing. Emptying the box acts at once. */
export function useSearch({ wait = 0, trim, lower, dropOn, emptyOn }: SearchRules = {}) {
  const [text, setTyped] = useState('')
  const [settled, setSettled] = useState('')
  const [dropped, setDropped] = useState(dropOn)
  if (dropped !== dropOn) {
    setDropped(dropOn)
    setSettled('')
  }
  const [emptied, setEmptied] = useState(emptyOn)
  if (emptied !== emptyOn) {
    setEmptied(emptyOn)
    setTyped('')
    setSettled('')
  }

  const setText = useCallback(
    (text: string) => {
      setTyped(text)
      if (!text || !wait) setSettled(text)
    },
    [wait],
  )
  useEffect(() => {
    if (!text || !wait) return
    const timer = setTimeout(() => setSettled(text), wait)
    return () => clearTimeout(timer)
  }, [text, wait])

  const trimmed = trim ? settled.trim() : settled
  return { text, setText, wanted: lower ? trimmed.toLowerCase() : trimmed }
}
