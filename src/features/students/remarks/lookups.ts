import { useState } from 'react'
import { useGetPreRemarksMutation } from '@/api/endpoints/students'
import { useLoad } from '@/api/useLoad'
import { usePlace } from '@/session/scope'
import { lookups } from '@/ui/selection/levels'
import type { Level } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'
import { NEGATIVE } from './remarkTypes'

export const ALL_STUDENTS = {
  id: 'students',
  name: 'select_students',
  search: 'select_students',
  many: true,
  load: optionsFrom(
    lookups.getAllStudentList,
    ({ place }) => place,
    (reply) => reply.data?.map(({ id, name }) => ({ value: id, label: name })),
  ),
} as const satisfies Level

/**
 * Loads the titles of the type chosen last. Each choice requests them again, as titles may have been added meanwhile.
 */
export function useRemarkTitles(first?: number) {
  const place = usePlace()
  const [{ type, turn }, setChosen] = useState({ type: first, turn: 0 })
  // The server expects the negative type as a record, and the others as numbers.
  const remark_type = type === NEGATIVE ? { id: NEGATIVE, name: 'Negative' } : type
  const body = type === undefined ? undefined : { ...place, remark_type, activity_log: 1 as const }
  const load = useLoad(useGetPreRemarksMutation(), body, { clearOn: turn })
  return {
    type,
    load,
    items: load.data?.data?.map(({ id, remark }) => ({ value: id, label: remark ?? '' })) ?? [],
    choose: (chosen: number) => setChosen({ type: chosen, turn: turn + 1 }),
  }
}
