import { useCallback, useReducer } from 'react'
import type { Call } from '@/api/call'
import { useLoad } from '@/api/useLoad'
import { useScope } from '@/app/session/scope'
import type { Id } from '@/app/session/types'

export type SectionLoad = { isLoading: boolean; failed: boolean; reload: () => void }

/** A section's call about the student's branch and year; a pull or `reload` drops what is held and asks again. */
export function useSectionLoad<Arg, Reply>(
  [ask]: Call<Arg, Reply>,
  body: (place: { branch_id: Id; academic_year_id: Id }) => NoInfer<Arg> | undefined,
  refreshCount?: number,
) {
  const { branch_id, academic_year_id, student_id } = useScope()
  const [tries, reload] = useReducer((count: number) => count + 1, 0)
  const arg = branch_id && academic_year_id ? body({ branch_id, academic_year_id }) : undefined
  const send = useCallback((question: { arg: Arg }) => ask(question.arg), [ask])
  // each round is a question of its own, so the former answer goes at once
  const load = useLoad([send], arg ? { arg, round: [student_id, refreshCount, tries] } : undefined)
  return { ...load, reload }
}

/** The rows of an answer, none when it holds no list. */
export const listOf = <Row>(rows: Row[] | null | undefined) => (Array.isArray(rows) ? rows.filter(Boolean) : [])
