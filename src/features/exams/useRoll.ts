import type { Call } from '@/api/call'
import { createStore } from '@/base/createStore'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { patched, useLoadedList, type IdOf, type List } from '@/ui/lists/list'

type Rules<Arg, Reply, Row> = {
  call: Call<Arg, Reply>
  body: NoInfer<Arg> | undefined
  read: (reply: Reply) => Row[] | undefined
  idOf: IdOf<NoInfer<Row>>
}

/**
 * The list is filled in and saved as a whole. `rows` stay as they were loaded, and the store `filled` holds them with
 * what has been entered, so that a tap or a key press renders one card and not the screen.
 */
export function useRoll<Arg, Reply, Row>({ call, body, read, idOf }: Rules<Arg, Reply, Row>) {
  const list = useLoadedList(call, body, { read: (): Row[] => [], idOf })
  const [{ rows, filled }] = useStateFor([list.reply], () => {
    const rows = (list.reply && read(list.reply)) || []
    return { rows, filled: createStore(rows) }
  })
  const patch: List<Row>['patch'] = (id, fields) => filled.set(patched(filled.get(), idOf, id, fields))
  return { ...list, rows, filled, patch, resultOf: JSON.stringify(body) }
}
