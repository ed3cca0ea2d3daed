import { useState } from 'react'

/** State that belongs to its `owners`: it is `initial` again in the very render in which one of them changes. */
export function useStateFor<State>(owners: unknown[], initial: State | (() => State)) {
  const [former, setFormer] = useState(owners)
  const [state, setState] = useState(initial)
  if (owners.every((owner, at) => Object.is(owner, former[at]))) return [state, setState] as const

  const fresh = initial instanceof Function ? initial() : initial
  setFormer(owners)
  setState(fresh)
  return [fresh, setState] as const
}
