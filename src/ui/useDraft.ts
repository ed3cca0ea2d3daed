import { useState } from 'react'

/** What the person makes of a reply before saving it. The draft starts anew whenever `source` is another object. */
export function useDraft<Source, Draft>(source: Source, make: (source: Source) => Draft) {
  const [held, setHeld] = useState(() => ({ source, draft: make(source) }))
  const now = held.source === source ? held : { source, draft: make(source) }
  if (now !== held) setHeld(now)

  const change = (next: (draft: Draft) => Draft) => setHeld((old) => ({ ...old, draft: next(old.draft) }))
  return [now.draft, change] as const
}
