import type { StudentNoteStatus } from '@/api/endpoints/resources'
import { createStore } from '@/base/createStore'
import type { Id } from '@/base/people'
import { useStateFor } from '@/ui/hooks/useStateFor'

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

/** Each new reply clears the ticked students. They are kept in a store, so that a tick doesn't render the list. */
export const useTicksOf = (reply: unknown) => useStateFor([reply], makeTicks)[0]
