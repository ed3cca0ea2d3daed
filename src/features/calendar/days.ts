import type { CalendarItem } from '@/api/endpoints/calendar'
import { readDate, wire } from '@/base/dates'
import { COLORS } from '@/base/theme'

/** The first and last day are "YYYY-MM-DD", so they can be compared as strings. */
type Span = { item: CalendarItem; first: string; last: string }

export const spansOf = (items: CalendarItem[]): Span[] =>
  items
    .map((item) => ({ item, first: wire(item.start_date), last: wire(item.end_date) }))
    .filter(({ first, last }) => first && last)

export const itemsOn = (spans: Span[], day: string) =>
  spans.filter(({ first, last }) => first <= day && day <= last).map(({ item }) => item)

export const colorOf = ({ color }: { color?: string | null }) => color || COLORS.gray

/**
 * Gives the dot colours for each day of a month ("YYYY-MM").
 * Only that month is walked, because an end date may be mistyped as the year 9999.
 */
export function dotsOf(spans: Span[], month: string) {
  const length = readDate(`${month}-01`)?.daysInMonth() ?? 0
  const days = Array.from({ length }, (_, at) => `${month}-${String(at + 1).padStart(2, '0')}`)
  return Object.fromEntries(days.map((day) => [day, itemsOn(spans, day).map(colorOf)]))
}
