import { createStore } from '@/base/createStore'
import { useStateFor } from '@/ui/hooks/useStateFor'
import type { Person } from './marks'

/** The changed marks and notes are keyed by the person's id. */
const makeChanges = () => createStore<Record<string, Partial<Pick<Person, 'status' | 'notes'>> | undefined>>({})
export type Changes = ReturnType<typeof makeChanges>

/**
 * Holds the changes outside the screen's state, so that a tap renders one row and not the whole screen.
 * They are dropped when the request changes, so one day's marks never show under another day.
 */
export function useRollCall<Row>(people: Person<Row>[], request: unknown) {
  const [changes] = useStateFor([JSON.stringify(request)], makeChanges)
  const everybody = () => people.map((person): Person<Row> => ({ ...person, ...changes.get()[person.id] }))
  return { changes, everybody }
}
