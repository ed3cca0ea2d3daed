import { useCallback, useEffect, useState } from 'react'

/** The text of a search box. */
export type Search = { text: string; setText: (text: string) => void }

export type SearchRules = {
  /** The pause in typing, in ms, after which the text is searched for. */
  wait?: number
  trim?: boolean
  lower?: boolean
  /** When this changes the search is dropped until the next keystroke, while the text stays in its box. */
  dropOn?: unknown
  /** When this changes the box is emptied. */
  emptyOn?: unknown
}

/** `text` follows the keys, and `wanted` follows a pause in typing. Emptying the box acts at once. */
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
