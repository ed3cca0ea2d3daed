/*
 * Turns a student's fee details into plain card data, each card with a heading, labelled lines and
 * a total. It keeps no state and doesn't format the amounts, so a string such as '10.50' goes on
 * as it came.
 */
import type { FeeDetails, FeeHeadRow } from '@/api/endpoints/fees'
import type { Figure } from '@/api/replies'
import type { TextKey } from '@/base/texts/words'

export type FeeLine = [label: string, amount: Figure]
export type FeeCard = { year: string; heading: TextKey; lines: FeeLine[]; total: [TextKey, Figure] }

/**
 * An empty month falls through to the category too, because `||` skips empty strings.
 */
const labelOf = (row: FeeHeadRow) => row.month || row.category?.type_name || ''
const remainingLines = (rows: (FeeHeadRow & { remaining_fees?: Figure })[] | undefined) =>
  (rows ?? []).map((row): FeeLine => [labelOf(row), row.remaining_fees ?? 0])

/** Builds the cards of the year's fees and of what remains of each year. Without details they have only headings. */
export function feeCards(details: FeeDetails | undefined) {
  const year = details?.academicYear?.year ?? ''
  const dues = details?.all_time_category_wise_remaining_fees
  // Before the details come, an unknown remainder is an empty string, so that it can't be read as
  // nothing due. Once they are here, a missing one counts as 0.
  const missing = details ? 0 : ''
  const fees: FeeCard = {
    year,
    heading: 'fees_details',
    lines: (details?.total_fees?.category_wise ?? []).map((row) => [labelOf(row), row.amount ?? 0]),
    total: ['total_fees', details?.total_fees?.total_fees ?? ''],
  }
  const current: FeeCard = {
    year,
    heading: 'current_year',
    lines: remainingLines(dues?.current_year_remaining?.categories),
    total: ['wallet.total_amount', dues?.current_year_remaining_amount ?? missing],
  }
  const earlier = (dues?.previous_years_remaining ?? []).map(({ year, categories }): FeeCard => ({
    year,
    heading: 'prev_year',
    lines: remainingLines(categories),
    total: ['wallet.total_amount', details?.previous_year_fees?.[year] ?? ''],
  }))
  return { fees, totalDue: dues?.grand_total_remaining ?? missing, remaining: [current, ...earlier] }
}
