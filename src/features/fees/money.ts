import { num } from '@/base/format'

/** Amounts are added and compared in whole paise, because 1000.30 + 200.10 is not 1200.40 in floating point. */
export const paise = (figure: unknown) => Math.round(num(figure) * 100)

export const rupees = (amount: number) => amount / 100

export const sumOf = <Row>(rows: Row[], amountOf: (row: Row) => number) =>
  rows.reduce((sum, row) => sum + amountOf(row), 0)
