import dayjs from 'dayjs'
import { readDate, type DateValue } from '@/base/dates'

/** A route's date that is missing or unreadable opens today. */
export const openingDay = (date: DateValue) => readDate(date) ?? dayjs()
