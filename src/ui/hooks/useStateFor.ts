import { useState } from 'react'

/** This state returns to `initial` in the same render in which one of its `owners` changes. */
export function useStateFor<State>(owners: unknown[], initial: State | (() => State)) {
  const [former, setFormer] = useState(owners)
  const [state, setState] = useState(initial)
  if (owners.every((owner, at) => Object.is(owner, former[at]))) return [state, setState] as const

  const fresh = initial instanceof Function ? initial() : initial
  setFormer(owners)
  setState(fresh)
  return [fresh, setState] as const
}
