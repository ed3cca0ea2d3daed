/*
 * Shows total income, total expense and the difference between them as three tiles.
 */
import type { ExpenseReport as Report } from '@/api/endpoints/fees'
import { showRupees } from '@/base/format'
import { ATTENDANCE_COLORS } from '@/base/theme'
import { StatTiles } from '@/ui/cards/StatTiles'
import { paise, rupees } from '../money'

export function ExpenseKPIs({ totalIncome, totalExpense }: NonNullable<Report['totalResult']>) {
  // The subtraction is done in paise to avoid floating point residue: 1000.30 less 1200.40 is
  // 100030 - 120040 = -20010, which gives -200.1 and the loss label.
  const result = rupees(paise(totalIncome) - paise(totalExpense))
  return (
    <StatTiles
      tiles={[
        { label: 'expense.total_income', value: showRupees(totalIncome), tint: ATTENDANCE_COLORS.p.color },
        { label: 'expense.total_expense', value: showRupees(totalExpense), tint: ATTENDANCE_COLORS.a.color },
        {
          label: result > 0 ? 'expense.profit' : 'expense.loss',
          value: showRupees(result),
          tint: ATTENDANCE_COLORS.l.color,
        },
      ]}
    />
  )
}
