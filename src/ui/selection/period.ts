import { readDate, wire, type DateRange } from '@/base/dates'

/** A marked day is a circle. In a period it joins the day before unless it `opens`, and the next unless it `closes`. */
export type DayMark = { color?: string; opens?: boolean; closes?: boolean; isFixed?: boolean }
/** The marks are keyed by day, as "YYYY-MM-DD". */
export type DayMarks = Record<string, DayMark>

/** A calendar holds one day, a period or nothing. */
export type Days = string | Partial<DateRange> | null | undefined

/** Gives the period with both ends as "YYYY-MM-DD", or undefined when an end is missing. */
function readPeriod(days: Days): DateRange | undefined {
  if (!days || typeof days === 'string') return undefined
  const [startDate, endDate] = [wire(days.startDate), wire(days.endDate)]
  return startDate && endDate ? { startDate, endDate } : undefined
}

/**
 * After a first day, a tap on another day completes the period and a tap on the same day clears it.
 * Any other tap starts a new period.
 */
export function tapPeriod(days: Days, day: string): DateRange | null {
  const period = readPeriod(days)
  if (!period || period.startDate !== period.endDate) return { startDate: day, endDate: day }
  const first = period.startDate
  if (day === first) return null
  return day > first ? { startDate: first, endDate: day } : { startDate: day, endDate: first }
}

export function periodMarks(days: Days): DayMarks {
  const period = readPeriod(days)
  if (!period) return {}
  const marks: DayMarks = {}
  for (let date = readDate(period.startDate)!; wire(date) <= period.endDate; date = date.add(1, 'day')) {
    const day = wire(date)
    marks[day] = { opens: day === period.startDate, closes: day === period.endDate }
  }
  return marks
}

/** Marks the one chosen day, which can't be tapped again. */
export function dayMarks(days: Days): DayMarks {
  const day = typeof days === 'string' && wire(days)
  return day ? { [day]: { opens: true, closes: true, isFixed: true } } : {}
}
