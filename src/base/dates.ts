import dayjs, { type Dayjs } from 'dayjs'

export const DATE_FORMAT = {
  YYYY_MM_DD: 'YYYY-MM-DD',
  DD_MM_YYYY: 'DD-MM-YYYY',
  MM_YYYY: 'MM-YYYY',
  HH_MM_A: 'hh:mm A',
  YYYY_MM_DD_HH_MM_SS: 'YYYY-MM-DD HH:mm:ss',
  DD_MMM_YYYY: 'DD MMM YYYY',
  MM_DD: 'MM-DD',
  MMM_DD_YYYY: 'MMM DD, YYYY',
  H_MM_A: 'h:mm A',
  HH_MM_a: 'hh:mm a',
  DD_MM_YYYY_HH_MM_A: 'DD-MM-YYYY hh:mm A',
  DD_MM: 'DD-MM',
  DD_MMM: 'DD MMM',
} as const

/** The server's names too, so they are the same in every language. */
export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
]

/** Whole days, both as "YYYY-MM-DD". */
export type DateRange = { startDate: string; endDate: string }

export type DateValue = string | number | Date | Dayjs | null | undefined

const DAY_FIRST = /^(\d\d)[-/](\d\d)[-/](\d{4})/
const YEAR_FIRST =
  /^(\d{4}-\d\d-\d\d)(?:[T,\s]+(\d\d?):(\d\d)(?::(\d\d))?(?:\.\d+)?\s*([AP]M)?\s*(Z|[+-]\d\d:?\d\d)?)?$/i

function readText(text: string) {
  const [, day, hours = '0', minutes = '00', seconds = '00', half, zone = ''] =
    YEAR_FIRST.exec(text.trim().replace(DAY_FIRST, '$3-$2-$1')) ?? []
  const hour = half ? (Number(hours) % 12) + (/pm/i.test(half) ? 12 : 0) : hours
  // Only an offset with its colon is standard, and read by every engine.
  const offset = zone.replace(/(\d\d)(\d\d)/, '$1:$2')
  return new Date(`${day}T${String(hour).padStart(2, '0')}:${minutes}:${seconds}${offset}`)
}

/** Parses a text that is year first or day first, with or without a time. An empty value gives undefined. */
export function readDate(value: DateValue): Dayjs | undefined {
  if (!value) return undefined
  const date = dayjs(typeof value === 'string' ? readText(value) : value)
  return date.isValid() ? date : undefined
}

/** A date for people to read; an empty date shows as nothing. */
export const showDate = (value: DateValue, pattern: string) => readDate(value)?.format(pattern) ?? ''

/** A time of day such as "14:30:00" for people to read; an empty time shows as nothing. */
export const showTime = (time: string | null | undefined) => showDate(time && `1970-01-01T${time}`, DATE_FORMAT.HH_MM_A)

/** A date as a request field, the empty text for none. */
export const wire = (value: DateValue, pattern: string = DATE_FORMAT.YYYY_MM_DD) => showDate(value, pattern)

/** As `showDate`, but an empty date is now. */
export const formattedDate = (value: DateValue, pattern: string) => showDate(value || new Date(), pattern)

/** The day that a screen is opened with, today without one. */
export const convertDate = (value: DateValue) => formattedDate(value, DATE_FORMAT.YYYY_MM_DD)

export const isNotStarted = (start: DateValue) => !!readDate(start)?.isAfter(dayjs(), 'day')
export const isEnded = (end: DateValue) => !!readDate(end)?.isBefore(dayjs(), 'day')
/** Is today one of these days, the first and the last included? */
export const isBetween = (start: DateValue, end: DateValue) =>
  !!readDate(start) && !!readDate(end) && !isNotStarted(start) && !isEnded(end)
