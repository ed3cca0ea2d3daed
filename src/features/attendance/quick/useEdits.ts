import { useCallback } from 'react'
import type { Id } from '@/base/people'
import { useStateFor } from '@/ui/hooks/useStateFor'

/**
 * Holds the user's changes to a list's rows, by row id. They are dropped when the request changes, so one day's marks
 * never show under another day, but they survive a reload of the same request.
 */
export function useEdits<Row extends { id: Id }>(request: unknown) {
  const [edits, setEdits] = useStateFor<Record<string, Partial<Row>>>([JSON.stringify(request)], {})
  return {
    edited: (rows: Row[]) => rows.map((row): Row => (edits[row.id] ? { ...row, ...edits[row.id] } : row)),
    edit: useCallback(
      (id: Id, change: Partial<Row>) => setEdits((old) => ({ ...old, [id]: { ...old[id], ...change } })),
      [setEdits],
    ),
  }
}
