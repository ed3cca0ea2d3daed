/*
 * Shows one expense of the report as a card, headed by its category, with the amount as the badge
 * and the note below.
 */
import type { ExpenseEntry } from '@/api/endpoints/fees'
import { showDate } from '@/base/dates'
import { useAccess } from '@/session/rights/useAccess'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'
import { Initials } from '@/ui/cards/Initials'
import type { CardProps } from '@/ui/lists/PagedList'

/**
 * The amount is printed as it came, without `showRupees`, and a missing one leaves the rupee sign
 * alone. The date follows the user's `DT_FORMAT`.
 */
export function ExpenseCard({ row }: CardProps<ExpenseEntry>) {
  const { DT_FORMAT } = useAccess()
  return (
    <InfoCard
      lead={<Initials names={[row.categoryName]} />}
      title={row.categoryName}
      subtitle={row.expenseDescription}
      badge={`₹ ${row.expenseAmount ?? ''}`}
      rows={[
        ['expense.exp_date', showDate(row.expenseDate, DT_FORMAT)],
        ['payment_mode', row.mode],
      ]}
    >
      <IconLine icon="noteStickySolidIcon" text={row.note} />
    </InfoCard>
  )
}
