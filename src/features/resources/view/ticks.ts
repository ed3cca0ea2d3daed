import { useState } from 'react'
import type { StudentNoteStatus } from '@/api/endpoints/resources'
import { createStore } from '@/base/createStore'
import type { Id } from '@/base/people'

function makeTicks() {
  const store = createStore<ReadonlySet<Id>>(new Set())
  function tick(rows: StudentNoteStatus[], isOn: boolean) {
    const ids = new Set(store.get())
    for (const row of rows) ids[isOn ? 'add' : 'delete'](row.id)
    store.set(ids)
  }
  return { ...store, tick }
}

export type Ticks = ReturnType<typeof makeTicks>

/** The chosen students, of whom each new reply has none. They are kept in a store, so that a tick doesn't draw the list. */
export function useTicksOf(reply: unknown) {
  const [held, setHeld] = useState(() => ({ reply, ticks: makeTicks() }))
  if (held.reply !== reply) setHeld({ reply, ticks: makeTicks() })
  return held.ticks
}
