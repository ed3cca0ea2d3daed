import dayjs from 'dayjs'
import { DATE_FORMAT, readDate, showDate, type DateValue } from '@/base/dates'

/** The day that a route's parameter names; today when it is missing or unreadable. */
export const openingDay = (date: DateValue) => readDate(date) ?? dayjs()

export const timeRange = (start: DateValue, end: DateValue) =>
  [start, end]
    .map((time) => showDate(time, DATE_FORMAT.HH_MM_A))
    .filter(Boolean)
    .join(' - ')
