const LONGEST_WAIT = 1000

let first: number | undefined

/**
 * How long a row waits before it enters. The wait counts from the first of the rows that are mounted together, so the
 * rows of a later page start at once, and it has a limit for pages that mount all their rows.
 */
export function stagger(index: number | undefined, step: number) {
  if (index === undefined) return 0
  if (first === undefined) setTimeout(() => (first = undefined))
  first = Math.min(first ?? index, index)
  return Math.min((index - first) * step, LONGEST_WAIT)
}
