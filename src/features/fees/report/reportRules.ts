import type { BranchAmountRow, FeesDashboardTotals, PayModeSlice } from '@/api/endpoints/fees'
import { calculateScalingFactor, getIndianCurrency, num } from '@/base/format'
import type { TextKey } from '@/base/texts/words'
import type { Slice } from '@/ui/charts/PieChart'

export type Box = {
  label: TextKey
  /** These name the group in the reply, and within it the total's field and the branches' field. */
  fields: [group: keyof FeesDashboardTotals, total: string, branches: string]
  colors: [box: string, spinner: string, table: string]
  /** The box is left out unless the institute has this module. */
  module?: string
}

// prettier-ignore
export const BOXES: Box[] = [
  { label: 'fees-dashboard.total-collection', fields: ['total_collection', 'total_fees_collection', 'total_branchwise_fees_collection'], colors: ['#F4CCCC', '#E06B6B', '#FFEDED'] },
  { label: 'fees-dashboard.total-remaining', fields: ['total_reamining_fee', 'remainingTotal', 'reamaining_branchwise_Fees'], colors: ['#C9DAF8', '#6D9EEB', '#EBF1FD'] },
  { label: 'fees-dashboard.total-discount', fields: ['discount', 'total_discount', 'branch_wise_discount'], colors: ['#D9EAD3', '#A9D08E', '#EFFAEB'] },
  { label: 'fees-dashboard.total-refund', fields: ['refund', 'total_refund', 'branchwise_refund'], colors: ['#F0E4FF', '#B19CD9', '#F7F0FF'] },
  { label: 'fees-dashboard.total-wallet', fields: ['walletDetails', 'total_wallet', 'branch_wise_wallet'], colors: ['#FCE5CD', '#E29544', '#FFF4E9'], module: 'Finance' },
  { label: 'fees-dashboard.total-expense', fields: ['expense', 'total_Expense', 'branch_wise_Expense'], colors: ['#CBEAF2', '#76A5AF', '#E9FAFF'] },
]

const AMOUNT_FIELDS = [
  'paid_amount',
  'remaining_fees',
  'discount_on_fees',
  'total_fees',
  'balance',
  'total_amount',
] as const

/** Reads a box's total and its branches, which come as a list or as an object keyed by branch id. */
export function figuresOf(totals: FeesDashboardTotals | undefined, { fields: [name, total, branches] }: Box) {
  const group = totals?.[name] as Record<string, unknown> | undefined
  const rows = Object.values((group?.[branches] ?? {}) as Record<string, BranchAmountRow>)
  return {
    amount: num(group?.[total]),
    branches: rows.map((row) => ({
      name: row.branch_name,
      amount: AMOUNT_FIELDS.map((field) => num(row[field])).find(Boolean) ?? 0,
    })),
  }
}

/** Reads the first year of a name such as "2024-25". */
export const startYearOf = (name: string | null | undefined) => parseInt(name ?? '', 10) || null

const PAY_MODE_PALETTE = ['#769A76', '#89B1BC', '#A792C1', '#E6A1B5', '#809fff', '#ffbf80']
export const PAY_MODE_COLUMNS = ['Cash', 'Cheque', 'Others', 'POS', 'NEFT', 'UPI']

export type AmountField = 'paid_amount' | 'total_amount'

/** No slice is thinner than 1 % of the pie. The legend shows the true amounts, for the modes that have any. */
export function modeSlices(modes: PayModeSlice[], field: AmountField): Slice[] {
  const drawn = calculateScalingFactor(modes.map((mode) => ({ paid_amount: num(mode[field]) })))
  return modes.map((mode, at) => ({
    value: drawn[at]!.paid_amount,
    color: PAY_MODE_PALETTE[at % PAY_MODE_PALETTE.length]!,
    label: num(mode[field]) > 0 && { text: mode.payment_mode || '-' },
    amount: getIndianCurrency(mode[field]),
  }))
}
