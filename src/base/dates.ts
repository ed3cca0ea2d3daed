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

/** The server uses these month names too, so they aren't translated. */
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

/** The server keys its timetables by these names. They are in the order of `Date.getDay`. */
export const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday']

/** Both dates are written as "YYYY-MM-DD". */
export type DateRange = { startDate: string; endDate: string }

export type DateValue = string | number | Date | Dayjs | null | undefined

const DAY_FIRST = /^(\d\d)[-/](\d\d)[-/](\d{4})/
const UNDIVIDED = /^(\d{4})(\d\d)(\d\d)(?!\d)/
const YEAR_FIRST =
  /^(\d{4})[-/. ](\d\d?)[-/. ](\d\d?)(?:[T,\s]+(\d\d?):?(\d\d)(?::?(\d\d))?(?:\.\d+)?\s*([AP]M)?\s*(Z|[+-]\d\d:?\d\d)?)?$/i

const twoDigits = (number: string | number) => String(number).padStart(2, '0')

function readText(text: string) {
  const divided = text.trim().replace(DAY_FIRST, '$3-$2-$1').replace(UNDIVIDED, '$1-$2-$3')
  const [, year, month = '', day = '', hours = '0', minutes = '00', seconds = '00', half, zone = ''] =
    YEAR_FIRST.exec(divided) ?? []
  const hour = half ? (Number(hours) % 12) + (/pm/i.test(half) ? 12 : 0) : hours
  // The offset gets a colon, because only that form is standard and parsed by every JavaScript engine.
  const offset = zone.replace(/(\d\d)(\d\d)/, '$1:$2')
  return new Date(`${year}-${twoDigits(month)}-${twoDigits(day)}T${twoDigits(hour)}:${minutes}:${seconds}${offset}`)
}

/** Parses a text that is year first or day first, with or without a time. An empty value gives undefined. */
export function readDate(value: DateValue): Dayjs | undefined {
  if (!value) return undefined
  const date = dayjs(typeof value === 'string' ? readText(value) : value)
  return date.isValid() ? date : undefined
}

/** Formats a date for display. An empty date gives an empty string. */
export const showDate = (value: DateValue, pattern: string) => readDate(value)?.format(pattern) ?? ''

/** Formats a time such as "14:30:00" for display. An empty time gives an empty string. */
export const showTime = (time: string | null | undefined) => showDate(time && `1970-01-01T${time}`, DATE_FORMAT.HH_MM_A)

/** Formats the first and the last moment of a span. An empty one is left out, together with `between`. */
export const showSpan = (first: DateValue, last: DateValue, pattern: string, between = ' - ') =>
  [showDate(first, pattern), showDate(last, pattern)].filter(Boolean).join(between)

export const timeRange = (start: DateValue, end: DateValue) => showSpan(start, end, DATE_FORMAT.HH_MM_A)

export const calculateAge = (birth: DateValue) => (readDate(birth) ? dayjs().diff(readDate(birth), 'year') : undefined)

/** Formats a date for a request. An empty date gives an empty string. */
export const wire = (value: DateValue, pattern: string = DATE_FORMAT.YYYY_MM_DD) => showDate(value, pattern)

/** Works like `showDate`, except that an empty date stands for now. */
export const formattedDate = (value: DateValue, pattern: string) => showDate(value || new Date(), pattern)

/** Formats the day that a screen opens with, which defaults to today. An unreadable date gives an empty string. */
export const convertDate = (value: DateValue) => formattedDate(value, DATE_FORMAT.YYYY_MM_DD)

export const isNotStarted = (start: DateValue) => !!readDate(start)?.isAfter(dayjs(), 'day')
export const isEnded = (end: DateValue) => !!readDate(end)?.isBefore(dayjs(), 'day')
/** Tells whether today lies in the period, including its first and last day. */
export const isBetween = (start: DateValue, end: DateValue) =>
  !!readDate(start) && !!readDate(end) && !isNotStarted(start) && !isEnded(end)
