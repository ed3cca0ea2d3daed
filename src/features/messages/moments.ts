import dayjs from 'dayjs'
import { DATE_FORMAT, readDate, showDate, type DateValue } from '@/base/dates'

/** Gives "Today", "Yesterday", or else the day in the given pattern. */
export function dayLabel(value: DateValue, pattern: string) {
  const date = readDate(value)
  if (date?.isSame(dayjs(), 'day')) return 'Today'
  return date?.isSame(dayjs().subtract(1, 'day'), 'day') ? 'Yesterday' : showDate(value, pattern)
}

export const clockTime = (value: DateValue) => showDate(value, DATE_FORMAT.HH_MM_A)

/** Gives a number to sort by. An unreadable moment comes before all others. */
export const timeOf = (value: DateValue) => readDate(value)?.valueOf() ?? 0
