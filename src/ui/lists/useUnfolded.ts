import { useCallback, useState } from 'react'
import { toggledId } from '@/base/format'
import type { Id } from '@/base/people'

/** Holds the ids of the unfolded rows. A list recycles its cards, so they can't keep this themselves. */
export function useUnfolded() {
  const [unfolded, setUnfolded] = useState<Id[]>([])
  const toggle = useCallback((id: Id) => setUnfolded((ids) => toggledId(ids, id)), [])
  return { unfolded, toggle, foldAll: () => setUnfolded([]) }
}

export type Unfolded = ReturnType<typeof useUnfolded>
