const LONGEST_WAIT = 1000

let first: number | undefined

/**
 * Gives the delay before a row enters. It counts from the first of the rows that mount together, so the rows of a later
 * page start at once. It is capped for pages that mount all their rows.
 */
export function stagger(index: number | undefined, step: number) {
  if (index === undefined) return 0
  if (first === undefined) setTimeout(() => (first = undefined))
  first = Math.min(first ?? index, index)
  return Math.min((index - first) * step, LONGEST_WAIT)
}
