import type { LegacyFeeItem } from '@/api/endpoints/fees'
import { AMOUNT, num } from '@/base/format'
import type { TextKey } from '@/base/texts/words'
import { paise, rupees, sumOf } from '../money'

export const CHEQUE = 0

export const whole = (figure: unknown) => Math.trunc(num(figure))

/** A line has no `item` in a school that doesn't itemise its fees. */
export type Line = { key: string; month: string; item?: LegacyFeeItem; text: string; message?: TextKey }

/** `tuitionDisc` is the one discount of a school that doesn't itemise. */
export type Payment = { rows: Line[]; discounts: Line[]; tuitionDisc: string }

export const NO_PAYMENT: Payment = { rows: [], discounts: [], tuitionDisc: '' }

export const lineOf = (item: LegacyFeeItem, text = String(item.amount ?? '')): Line => ({
  key: String(item.id),
  month: item.month_name,
  item,
  text,
})

export function labelOf({ month, item }: Line, afterMonth = '') {
  if (!item) return month
  if (item.type === 'monthly_fees') return month + afterMonth
  return item.type === 'category_fees' ? `${item.typeName ?? ''} ${month}` : ''
}

function validateInput(text: string, item?: LegacyFeeItem): TextKey | undefined {
  if (item?.type === 'monthly_fees' && !text) return 'validations.this_field_req'
  if (item && num(text) > whole(item.amount)) return 'fee.amt_not_more_than_total_amt'
}

/** A text that isn't an amount leaves the line as it was. */
export const typed = (lines: Line[], key: string, text: string, checks = false) =>
  lines.map((line) =>
    line.key === key && AMOUNT.test(text)
      ? { ...line, text, message: checks ? validateInput(text, line.item) : undefined }
      : line,
  )

const totalOf = (lines: Line[]) => sumOf(lines, ({ text }) => paise(text))

export const rowsSum = ({ rows }: Payment) => rupees(totalOf(rows))

export const amountOf = ({ rows, discounts, tuitionDisc }: Payment) =>
  rupees(totalOf(rows) - totalOf(discounts) - paise(tuitionDisc))

/** Sets each discount that exceeds its amount to 0. When none does, the same `payment` object is returned. */
export function withoutExcess(payment: Payment): Payment {
  const { rows, discounts, tuitionDisc } = payment
  if (paise(tuitionDisc) > totalOf(rows)) return { ...payment, tuitionDisc: '0' }
  const exceeds = ({ key, item, text }: Line) =>
    num(text) > whole(rows.find((row) => row.key === key)?.text ?? item?.amount)
  if (!discounts.some(exceeds)) return payment
  return { ...payment, discounts: discounts.map((line) => (exceeds(line) ? { ...line, text: '0' } : line)) }
}

const headKey = ({ item }: Line) => (item?.typeName ?? '').toLowerCase().replace(/\s+/g, '_')
const isMonthly = ({ item }: Line) => !item || item.type === 'monthly_fees'
const isHead = ({ item }: Line) => item?.type === 'category_fees'

/**
 * Writes the lines' whole amounts as JSON, by month and optionally by a second key. Lines with the same keys add up.
 */
function mapOf(lines: Line[], secondKey?: (line: Line) => string) {
  const paid = lines.filter(({ text }) => whole(text) > 0)
  const grouped = (own: Line[], keyOf: (line: Line) => string, valueOf: (group: Line[]) => unknown) =>
    Object.fromEntries(own.map(keyOf).map((key) => [key, valueOf(own.filter((line) => keyOf(line) === key))]))
  const sum = (group: Line[]) => sumOf(group, ({ text }) => whole(text))
  const ofMonth = (group: Line[]) => (secondKey ? grouped(group, secondKey, sum) : sum(group))
  return paid.length ? JSON.stringify(grouped(paid, ({ month }) => month, ofMonth)) : null
}

export const mapsOf = ({ rows, discounts, tuitionDisc }: Payment) => ({
  category: mapOf(rows.filter(isHead), headKey),
  discountCategory: mapOf(
    discounts.filter((line) => isMonthly(line) || isHead(line)),
    (line) => (isHead(line) ? headKey(line) : line.month),
  ),
  monthlyfees: mapOf(rows.filter(isMonthly)),
  ...(num(tuitionDisc) > 0 && { discount: whole(tuitionDisc) }),
})
