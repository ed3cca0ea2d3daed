import { useReducer } from 'react'
import type { Call } from '@/api/call'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { useScope } from '@/session/scope'

export type SectionLoad = { isLoading: boolean; failed: boolean; reload: () => void }

/** Loads data for the current branch and year. A new `refreshCount` or a `reload` drops it and requests it again. */
export function useSectionLoad<Arg, Reply>(
  call: Call<Arg, Reply>,
  body: (place: { branch_id: Id; academic_year_id: Id }) => NoInfer<Arg> | undefined,
  refreshCount?: number,
) {
  const { branch_id, academic_year_id, student_id } = useScope()
  const [tries, reload] = useReducer((count: number) => count + 1, 0)
  const arg = branch_id && academic_year_id ? body({ branch_id, academic_year_id }) : undefined
  return { ...useLoad(call, arg, { clearOn: [student_id, refreshCount, tries] }), reload }
}
