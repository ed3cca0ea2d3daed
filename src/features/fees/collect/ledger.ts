import type { FeeDetails, FeeDueRow, FeeQuarter, FeeReceiptEditData } from '@/api/endpoints/fees'
import type { FormPairs } from '@/api/form'
import { MONTHS } from '@/base/dates'
import { AMOUNT, isSet, num, sameId } from '@/base/format'
import { say, type Words } from '@/base/texts/words'
import { paise, rupees, sumOf } from '../money'

/** `key` is unique, even among dues of the same name. Only a one-time due has no month. */
export type Due = FeeDueRow & { key: string }

export type Ledger = {
  details: FeeDetails
  isEdit: boolean
  /** These are the open monthly dues, or those of the edited receipt, in month order. */
  monthly: Due[]
  selectedFees: Due[]
  oneTimeFees: Due[]
  /** These dues have a manual discount, each in its `added_discount`. */
  discountEntries: Due[]
}

export type Action =
  | { type: 'addMonths'; months: string[] }
  | { type: 'amount' | 'discount'; key: string; text: string }
  | { type: 'remove' | 'addDiscount' | 'removeDiscount'; key: string }
  | { type: 'adjust'; text: string }

type Refused = { refusal: Words }

const isLate = (row: Due) => !!row.month && isSet(row.is_late_fees)
const paying = (row: Due) => paise(row.paying_amount)
const inFull = (row: Due): Due => ({ ...row, paying_amount: row.remaining_amount })
const isAutomatic = (details: FeeDetails) => sameId(details.discount_type, 1)

export const monthsOf = (rows: Due[]) => [...new Set(rows.map((row) => row.month!))]

export const labelOf = (row: Due) =>
  `${row.month ? `${row.month} ` : ''}${isLate(row) ? 'Late Fees' : (row.category?.type_name ?? '')}`

/** A month outside the year gets NaN, which compares as neither before nor after any other month. */
const indexOf = ({ monthIndex }: FeeDetails, month = '') => Number(monthIndex?.[month] ?? NaN)

export const isByQuarter = (details: FeeDetails) => isSet(details.collect_fees_settings?.is_quarter_wise_fees)

const getLastMonthFromQuarter = (quarters: FeeQuarter[], month: string) =>
  quarters.find(({ months }) => months.includes(month))?.months.at(-1)

export function open(details: FeeDetails, today: Date, editData?: FeeReceiptEditData): Ledger {
  const { remaining_fees, onetime } = editData ?? details
  const monthly: Due[] = Object.entries(remaining_fees ?? {})
    .sort(([one], [other]) => (indexOf(details, one) || 0) - (indexOf(details, other) || 0))
    .flatMap(([month, rows]) => rows.map((row) => ({ ...row, month, key: `${month} ${row.id}` })))
  const once: Due[] = (onetime ?? []).map((row, at) => ({ ...row, month: undefined, key: `once ${at}` }))
  const opened = { details, monthly, isEdit: !!editData }

  if (editData) {
    const counts = (row: Due) => (isAutomatic(details) ? isLate(row) : sameId(details.discount_type, 0))
    const discountEntries = [...monthly, ...once].filter((row) => paise(row.added_discount) > 0 && counts(row))
    return { ...opened, selectedFees: monthly, oneTimeFees: once, discountEntries }
  }
  const now = MONTHS[today.getMonth()]!
  const bound = indexOf(details, isByQuarter(details) ? getLastMonthFromQuarter(details.quarters ?? [], now) : now)
  const selectedFees = monthly.filter((row) => indexOf(details, row.month) <= bound).map(inFull)
  return { ...opened, selectedFees, oneTimeFees: once.map(inFull), discountEntries: [] }
}

export const deductsDiscounts = (details: FeeDetails) => isAutomatic(details) && sameId(details.zero_fee_receipt, 0)

/** The discount is in paise. It never exceeds what the row pays, or it would lower the price of the other rows. */
const autoDiscount = (details: FeeDetails, row: Due) =>
  deductsDiscounts(details) && !isLate(row) ? Math.min(paise(row.remaining_discount), paying(row)) : 0

const net = (details: FeeDetails, row: Due) => paying(row) - autoDiscount(details, row)

/** The totals are in rupees, with their discounts taken off. */
export function totals({ details, selectedFees, oneTimeFees, discountEntries }: Ledger) {
  const sum = (isOfKind: (row: Due) => boolean) =>
    sumOf([...selectedFees, ...oneTimeFees].filter(isOfKind), (row) => net(details, row)) -
    sumOf(discountEntries.filter(isOfKind), (row) => paise(row.added_discount))
  return {
    lateFeesSum: rupees(sum(isLate)),
    nonLateFeesSum: rupees(sum((row) => !!row.month && !isLate(row))),
    oneTimeFeesSum: rupees(sum((row) => !row.month)),
    totalAmount: rupees(sum(() => true)),
  }
}

export const discountTargets = ({ details, selectedFees, oneTimeFees }: Ledger) =>
  isAutomatic(details) ? selectedFees.filter(isLate) : [...selectedFees, ...oneTimeFees]

export const dueOf = ({ selectedFees, oneTimeFees }: Ledger, key: string) =>
  [...selectedFees, ...oneTimeFees].find((row) => row.key === key)

const changed = (rows: Due[], key: string, change: Partial<Due>) =>
  rows.map((row) => (row.key === key ? { ...row, ...change } : row))

/** Any change of the monthly rows drops every manual discount. */
const feesChanged = (ledger: Ledger, selectedFees: Due[]): Ledger => ({ ...ledger, selectedFees, discountEntries: [] })

function refuseDiscount(due: Due | undefined, discount: unknown): Refused | undefined {
  const cap = due ? paying(due) : 0
  if (paise(discount) > cap) return { refusal: ['fee.disc_cannot_high_than_remain_amt', { payAmt: rupees(cap) }] }
}

/** A one-time amount can be lowered below its discount. The user is told so only on saving. */
export const excessDiscount = (ledger: Ledger) =>
  ledger.discountEntries.map((row) => refuseDiscount(dueOf(ledger, row.key), row.added_discount)).find(Boolean)

export function step(ledger: Ledger, action: Action): Ledger | Refused {
  const { monthly, selectedFees, oneTimeFees, discountEntries } = ledger
  if (action.type === 'adjust') return adjustFeesAmount(ledger, action.text)
  if (action.type === 'addMonths') {
    const rows = monthly.flatMap((row) =>
      action.months.includes(row.month!) ? [inFull(row)] : selectedFees.filter(({ key }) => key === row.key),
    )
    return feesChanged(ledger, rows)
  }

  const { key } = action
  const due = dueOf(ledger, key)
  if (!due || ('text' in action && !AMOUNT.test(action.text))) return ledger
  const without = (rows: Due[]) => rows.filter((row) => row.key !== key)
  switch (action.type) {
    case 'amount': {
      if (paise(action.text) > paise(due.remaining_amount))
        return { refusal: ['fee.amt_cannot_more_than_actual_amt', { payAmt: num(due.remaining_amount) }] }
      const change = { paying_amount: action.text }
      if (due.month) return feesChanged(ledger, changed(selectedFees, key, change))
      return { ...ledger, oneTimeFees: changed(oneTimeFees, key, change) }
    }
    case 'remove':
      return feesChanged(ledger, without(selectedFees))
    case 'addDiscount':
      return { ...ledger, discountEntries: [...without(discountEntries), { ...due, added_discount: '' }] }
    case 'discount': {
      const entries = changed(discountEntries, key, { added_discount: action.text })
      return refuseDiscount(due, action.text) ?? { ...ledger, discountEntries: entries }
    }
    case 'removeDiscount':
      return { ...ledger, discountEntries: without(discountEntries) }
  }
}

/** Spreads a sum over the rows, so that it becomes the total. The one-time heads are paid first and stay as they are. */
function adjustFeesAmount(ledger: Ledger, text: string): Ledger | Refused {
  const { details, selectedFees, oneTimeFees } = ledger
  if (!AMOUNT.test(text)) return { refusal: 'fee.invalid_adjust_amt' }
  if (paise(text) > paise(totals(ledger).totalAmount))
    return { refusal: 'fee.adj_amt_should_not_more_than_total_pay_amt' }
  let left = paise(text) - sumOf(oneTimeFees, (row) => net(details, row))
  if (left < 0) return { refusal: 'fee.adjust_amt_should_high_than_onetime_fee' }

  const rows: Due[] = []
  for (const row of selectedFees) {
    if (!left) break
    const share = Math.min(left, net(details, row))
    rows.push(share === net(details, row) ? row : { ...row, paying_amount: rupees(share + autoDiscount(details, row)) })
    left -= share
  }
  return selectedFees.every((row, at) => row === rows[at]) ? ledger : feesChanged(ledger, rows)
}

/** Works out what is still owed from before this receipt, and what the branch's settings require in that case. */
export function dues({ details, isEdit, monthly, selectedFees, oneTimeFees }: Ledger, isAdmin: boolean) {
  const settings = details.collect_fees_settings
  const owesEarlierYears = Object.keys(details.previous_year_fees ?? {}).length > 0
  const owesOneTime = oneTimeFees.some((row) => paying(row) < paise(row.remaining_amount))
  const isSkipped = (due: Due) =>
    paise(due.remaining_amount) > 0 &&
    !selectedFees.some((row) => sameId(row.id, due.id)) &&
    selectedFees.some((row) => indexOf(details, due.month) < indexOf(details, row.month))
  const hasPendingEarlierDues = selectedFees.length > 0 && (owesOneTime || monthly.some(isSkipped))
  const applies = (owesEarlierYears || hasPendingEarlierDues) && !isSet(settings?.allow_collect_fees_on_previous_fees)
  return {
    holdsBack: applies && !isEdit,
    owesEarlierYears,
    messageText: say(owesEarlierYears ? 'prev_year' : owesOneTime ? 'onetime' : 'prev_month'),
    isRemarksReq: applies && isAdmin && isSet(settings?.is_remarks_required),
    isAttchmentReq: applies && isAdmin && isSet(settings?.is_attachments_required),
  }
}

/** Groups the monthly rows into cards: one for each quarter if the branch has quarters, or else one for each month. */
export function cardsOf({ details, selectedFees }: Ledger) {
  const quarters = isByQuarter(details) ? (details.quarters ?? []) : []
  const groups = monthsOf(selectedFees).map(
    (month) => quarters.find(({ months }) => months.includes(month)) ?? { name: month, months: [month] },
  )
  return [...new Set(groups)].map(({ name, months }) => ({
    title: name,
    rows: months.flatMap((month) => selectedFees.filter((row) => row.month === month)),
  }))
}

/** Makes a request part for each row, in the order in which the server expects them. */
export function parts({ selectedFees, oneTimeFees, discountEntries }: Ledger): FormPairs {
  const place = (row: Due) =>
    row.month
      ? `[${row.month}][${isLate(row) ? 'late_fees' : (row.category?.id ?? row.month)}]`
      : `[${row.category?.id ?? ''}]`
  const part = (name: string, row: Due, amount: unknown) =>
    [`${row.month ? '' : 'onetime_'}${name}${place(row)}`, rupees(paise(amount))] as const
  return [
    ...selectedFees.map((row) => part('fees', row, row.paying_amount)),
    ...discountEntries.map((row) => part('discount', row, row.added_discount)),
    ...oneTimeFees.map((row) => part('fees', row, row.paying_amount)),
  ]
}
