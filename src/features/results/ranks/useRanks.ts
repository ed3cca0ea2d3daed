import {
  useGetBatchWiseRankListMutation,
  useGetClassWiseRankListMutation,
  type RankListQuery,
  type RankListRow,
} from '@/api/endpoints/results'
import { usePlace } from '@/session/scope'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { useSearch } from '@/ui/lists/useSearch'
import { useWholeList } from '@/ui/lists/useWholeList'

/** Loads the ranks for a query and the header's search text. Without a query the list is empty. */
export function useRanks(query: RankListQuery | undefined, keep = (_row: RankListRow) => true) {
  const place = usePlace()
  const { wanted, ...search } = useSearch({ wait: 500 })
  // A search sends its text in lower case, whereas a later change of the filters sends it as it was typed.
  const filters = JSON.stringify(query)
  const [filtersAtSearch] = useStateFor([wanted], filters)
  const value = filters === filtersAtSearch ? wanted.toLowerCase() : wanted
  const calls = { class: useGetClassWiseRankListMutation(), batch: useGetBatchWiseRankListMutation() }
  const body = query && { ...place, ...query, isSilent: true, search: { value, regex: false as const } }
  const list = useWholeList({
    call: calls[query?.type ?? 'class'],
    body,
    read: (reply) => reply.data?.filter(keep),
    idOf: (row) => row.student_id,
  })
  return { ...list, search, status: query ? list.status : 'ready', resultOf: JSON.stringify(body) }
}
