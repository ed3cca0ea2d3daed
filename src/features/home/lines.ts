import dayjs from 'dayjs'
import { DATE_FORMAT, wire, type DateRange } from '@/base/dates'

export type Text = string | null | undefined

/** Empty parts are left out. */
export const joined = (parts: Text[], between: string) => parts.filter(Boolean).join(between)

/** "Class 5" gives "(Class 5)", and an empty text gives no brackets. */
export const bracketed = (text: Text) => (text ? `(${text})` : '')

/** A reply that holds no list gives no rows. */
export const listOf = <Row>(rows: Row[] | null | undefined) => (Array.isArray(rows) ? rows.filter(Boolean) : [])

export const WEEK = 7

export const fromToday = (days = 0): DateRange => ({
  startDate: wire(dayjs()),
  endDate: wire(dayjs().add(days, 'day')),
})

/** Formats a period's first and last day for a request. Without a period they are empty. */
export const daysOf = (period: DateRange | undefined) =>
  [wire(period?.startDate, DATE_FORMAT.DD_MM_YYYY), wire(period?.endDate, DATE_FORMAT.DD_MM_YYYY)] as const
