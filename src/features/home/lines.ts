import dayjs from 'dayjs'
import { DATE_FORMAT, wire, type DateRange } from '@/base/dates'

export type Text = string | null | undefined

/** Those of the parts that are there. */
export const joined = (parts: Text[], between: string) => parts.filter(Boolean).join(between)

/** "(Class 5)", and nothing for nothing. */
export const bracketed = (text: Text) => (text ? `(${text})` : '')

/** The rows of an answer, none when it holds no list. */
export const listOf = <Row>(rows: Row[] | null | undefined) => (Array.isArray(rows) ? rows.filter(Boolean) : [])

export const WEEK = 7

export const fromToday = (days = 0): DateRange => ({
  startDate: wire(dayjs()),
  endDate: wire(dayjs().add(days, 'day')),
})

/** A period's first and last day as calls ask for them; empty without a period. */
export const daysOf = (period: DateRange | undefined) =>
  [wire(period?.startDate, DATE_FORMAT.DD_MM_YYYY), wire(period?.endDate, DATE_FORMAT.DD_MM_YYYY)] as const
