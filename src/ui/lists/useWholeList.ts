import type { Call } from '@/api/call'
import type { LoadRules, Reload } from '@/api/useLoad'
import { useLoadedList, type List, type LoadedRules } from './list'
import { useFind, type FindRules } from './useFind'

type Rules<Arg, Reply, Row> = LoadRules &
  LoadedRules<Reply, Row> & {
    call: Call<Arg, Reply>
    /** Nothing is requested while the body is undefined. */
    body: NoInfer<Arg> | undefined
    /** This gives the list a search. With `dropOnLoad` each reply shows all rows, while the text stays in its box. */
    find?: Omit<FindRules<NoInfer<Row>>, 'dropOn'> & { dropOnLoad?: boolean }
  }

/** All rows of this list arrive in one reply. `all` also holds those that the search hides. */
export function useWholeList<Arg, Reply, Row>(
  rules: Rules<Arg, Reply, Row>,
): List<Row, Reply> & { all: Row[]; reload: Reload; refresh: Reload } {
  const { call, body, find, ...loaded } = rules
  const list = useLoadedList(call, body, loaded)
  const { shown, wanted, ...search } = useFind(list.rows, { ...find, dropOn: find?.dropOnLoad && list.reply })
  return { ...list, rows: shown, all: list.rows, search: find && search, resultOf: wanted }
}
