import { createStore } from '@/base/createStore'
import { useStateFor } from '@/ui/hooks/useStateFor'
import type { Person } from './marks'

/** The marks and notes that have been changed, by the person's id. */
const makeChanges = () => createStore<Record<string, Partial<Pick<Person, 'status' | 'notes'>> | undefined>>({})
export type Changes = ReturnType<typeof makeChanges>

/**
 * Holds the changes outside the screen's state, so that a tap draws one row again and not the screen.
 * They go when the list's request changes, so one day's marks never stand under another.
 */
export function useRollCall<Row>(people: Person<Row>[], request: unknown) {
  const [changes] = useStateFor([JSON.stringify(request)], makeChanges)
  const everybody = () => people.map((person): Person<Row> => ({ ...person, ...changes.get()[person.id] }))
  return { changes, everybody }
}
