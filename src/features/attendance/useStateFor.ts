import { useState } from 'react'

/** State that belongs to its `owners`: it is `initial` again in the very render in which one of them changes. */
export function useStateFor<State>(owners: unknown[], initial: State) {
  const [former, setFormer] = useState(owners)
  const [state, setState] = useState(initial)
  const isStale = owners.some((owner, at) => owner !== former[at])
  if (isStale) {
    setFormer(owners)
    setState(initial)
  }
  return [isStale ? initial : state, setState] as const
}
