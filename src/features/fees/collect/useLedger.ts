import { useSyncExternalStore } from 'react'
import { createStore } from '@/base/createStore'
import { step, type Action, type Ledger } from './ledger'
import { refuse } from './receipt'

/** Holds the ledger outside the form's state, so that a key press renders only its own row and the totals. */
export function holdLedger(first: Ledger) {
  const { get, set, watch } = createStore(first)
  function act(action: Action) {
    const next = step(get(), action)
    if ('refusal' in next) refuse(next.refusal)
    else set(next)
  }
  return { get, watch, act }
}

export type HeldLedger = ReturnType<typeof holdLedger>

/** The component renders again only when the result of `select` changes, so that must not be a new object each time. */
export const useLedger = <Part>({ get, watch }: HeldLedger, select: (ledger: Ledger) => Part) =>
  useSyncExternalStore(watch, () => select(get()))
