import dayjs from 'dayjs'
import { readDate, type DateValue } from '@/base/dates'

/** The day that a route's parameter names; today when it is missing or unreadable. */
export const openingDay = (date: DateValue) => readDate(date) ?? dayjs()
