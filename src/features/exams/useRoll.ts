import type { Call } from '@/api/call'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { patched, useLoadedList, type IdOf, type List } from '@/ui/lists/list'

type Rules<Arg, Reply, Row> = {
  call: Call<Arg, Reply>
  body: NoInfer<Arg> | undefined
  read: (reply: Reply) => Row[] | undefined
  idOf: IdOf<NoInfer<Row>>
}

/** The list is filled in and saved as a whole. Untouched rows keep their identity, so a key press renders one card. */
export function useRoll<Arg, Reply, Row>({ call, body, read, idOf }: Rules<Arg, Reply, Row>) {
  const list = useLoadedList(call, body, { read: (): Row[] => [], idOf })
  const [rows, change] = useStateFor([list.reply], () => (list.reply && read(list.reply)) || [])
  const patch: List<Row>['patch'] = (id, fields) => change((old) => patched(old, idOf, id, fields))
  return { ...list, rows, patch, change, resultOf: JSON.stringify(body) }
}
