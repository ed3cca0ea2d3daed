/*
 * Shows students the top ten ranks of their own class or batches. The chosen tab and filters go
 * into studentRankQuery, useRanks loads the result, and RankPage draws it.
 */
import { useState } from 'react'
import { useAuthState } from '@/session/useAuthState'
import { useFilters } from '@/ui/filters/useFilters'
import { studentChips } from './rankChips'
import { RankPage } from './RankPage'
import { batchIdsOf, isTopTen, studentRankQuery, type RankFilters, type RankTab } from './rankQuery'
import { useRanks } from './useRanks'

export default function StudentRankList() {
  const { user } = useAuthState()
  const [tab, setTab] = useState<RankTab>('class')
  // The chips get the same first class id that studentRankQuery puts into the request.
  const filters = useFilters(studentChips(user?.class_id?.[0], batchIdsOf(user)))
  const list = useRanks(studentRankQuery(user, tab, filters.values as RankFilters), isTopTen)

  function onTab(next: RankTab) {
    setTab(next)
    filters.reset()
  }

  return <RankPage list={list} filters={filters} onTab={onTab} />
}
