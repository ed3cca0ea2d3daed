import { useState } from 'react'

/** Holds the user's unsaved edits of a reply. The draft is reset whenever `source` is a new object. */
export function useDraft<Source, Draft>(source: Source, make: (source: Source) => Draft) {
  const [held, setHeld] = useState(() => ({ source, draft: make(source) }))
  const now = held.source === source ? held : { source, draft: make(source) }
  if (now !== held) setHeld(now)

  const change = (next: (draft: Draft) => Draft) => setHeld((old) => ({ ...old, draft: next(old.draft) }))
  return [now.draft, change] as const
}
