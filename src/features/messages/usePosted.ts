import { useState } from 'react'

/** Keeps what was posted until the next `reply` brings it, or it would seem lost when the reload fails. */
export function usePosted<Row>(reply: unknown) {
  const [posted, setPosted] = useState<{ reply: unknown; rows: Row[] }>({ reply, rows: [] })
  if (posted.reply !== reply) setPosted({ reply, rows: [] })
  const add = (row: Row) => setPosted((now) => ({ ...now, rows: [...now.rows, row] }))
  return [posted.rows, add] as const
}
