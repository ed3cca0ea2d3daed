import { COLORS } from './theme'

type Text = string | null | undefined

/** The server may send a number as a string or omit it. Anything that isn't numeric counts as 0. */
export const num = (value: unknown) => (Number.isFinite(Number(value)) ? Number(value) : 0)

/** The server sends flags as numbers, strings or booleans, and the string "0" means off. */
export const isSet = (flag: unknown) => !!flag && flag !== '0'

/** The server sends ids as numbers or as strings. A missing id never matches, not even another missing one. */
export const sameId = (one: unknown, other: unknown) => one != null && other != null && String(one) === String(other)

/** Money is written in digits with at most two decimals. "." passes, because the user may be typing ".5". */
export const AMOUNT = /^\d*\.?\d{0,2}$/

/** Groups the digits the Indian way, as in 12,34,567.89, and adds no currency sign. */
export const getIndianCurrency = (amount: unknown) => num(amount).toLocaleString('en-IN', { maximumFractionDigits: 2 })

/** Puts the rupee sign before an amount, without changing its digits. An absent amount shows as 0. */
export const showRupees = (amount: number | string | null | undefined) => `₹ ${amount || 0}`

/** The size is rounded to two decimals, so a file that is a little over a limit still passes. */
export const megabytes = (bytes = 0) => Number((bytes / 2 ** 20).toFixed(2))

/** Enlarges the thin slices of a pie to `share` of the whole, so that they stay visible. */
export function calculateScalingFactor<Item extends { paid_amount: number }>(items: Item[], share = 0.01) {
  const least = items.reduce((sum, { paid_amount }) => sum + num(paid_amount), 0) * share
  return items.map((item) => (least > 0 && num(item.paid_amount) < least ? { ...item, paid_amount: least } : item))
}

export const getFullName = (...names: Text[]) => names.filter(Boolean).join(' ')

export const capitalised = (text: Text) => (text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '')

export const withCapitals = (text: Text) => (text ?? '').replace(/(^|\s)\S/g, (start) => start.toUpperCase())

/** Cuts a text to at most `length` characters, including the dots. */
export const shortened = (text: string, length: number) =>
  text.length > length ? `${text.slice(0, length - 3)}...` : text

/** The server escapes the ampersands in a document's URL, and sometimes writes "httpss". */
export const sanitizeUrl = <Url extends Text>(url: Url) =>
  (url && url.replaceAll('&amp;', '&').replaceAll('httpss', 'https')) as Url extends string ? string : Url

/** Picks black or white, whichever is easier to read on the colour. */
export function getContrastTextColor(hex: Text = '#ffffff') {
  const channels = /^([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(hex?.replace('#', '').trim() ?? '')
  if (!channels) return COLORS.black
  const [red = 0, green = 0, blue = 0] = channels.slice(1).map((channel) => parseInt(channel, 16) / 255)
  return 0.299 * red + 0.587 * green + 0.114 * blue > 0.6 ? COLORS.black : COLORS.white
}

/** Removes `id` when it is among the ids, and adds it otherwise. */
export const toggledId = <Id>(ids: Id[], id: Id) =>
  ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]
