import { readDate, showDate, type DateValue } from '@/base/dates'
import { num } from '@/base/format'

/** The phase is undefined at the exact start or end, and when a time can't be read. */
export function examPhase(start: DateValue, end: DateValue, now = Date.now()) {
  const [from = NaN, to = NaN] = [readDate(start)?.valueOf(), readDate(end)?.valueOf()]
  if (now < from) return 'before'
  if (now > to) return 'over'
  return from < now && now < to ? 'inside' : undefined
}

export const twoDigits = (value: number) => String(value).padStart(2, '0')

export function splitMinutes(duration: unknown) {
  const all = num(duration)
  return { hours: twoDigits(Math.floor(all / 60)), minutes: twoDigits(all % 60) }
}

export const dateOrDash = (value: DateValue, pattern: string) => showDate(value, pattern) || '-'
