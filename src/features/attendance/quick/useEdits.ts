import { useCallback } from 'react'
import type { Id } from '@/base/people'
import { useStateFor } from '@/ui/hooks/useStateFor'

/**
 * What has been changed in a list's rows, held by their ids. It goes when the list's request changes,
 * so one day's marks never stand under another, but it outlasts a reload of the same request.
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
