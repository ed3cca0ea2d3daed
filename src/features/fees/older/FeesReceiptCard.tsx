/*
 * Shows one fee receipt as a card. Students see a plain "paid amount" title, while others see
 * whose receipt it is, with roll number and student id, since their list mixes students. The two
 * endpoints name their fields differently, so most values are looked up under more than one name.
 */
import type { FeesReceiptRow } from '@/api/endpoints/fees'
import { showDate } from '@/base/dates'
import { showRupees } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { deleteAction, downloadAction } from '@/ui/cards/actions'
import { Badge } from '@/ui/cards/Badge'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import type { CardProps } from '@/ui/lists/PagedList'

/**
 * Also used for the name of the downloaded file. An empty `full_name` falls through to
 * `student_name`, and the result can still be empty, so callers supply their own fallback.
 */
export const nameOf = (row: FeesReceiptRow) => row.student?.full_name || row.student_name

/**
 * False stands for an action the user may not take, and its button is then left out.
 */
type On = { isStudent: boolean } & Record<'download' | 'remove', false | ((row: FeesReceiptRow) => unknown)>

/**
 * The fallbacks use `||`, so an empty text or a 0 also moves on to the next field. The student id
 * line tries `studentId`, then `gr_number`, then the row's own `gr_no`, and ends in a dash.
 */
export function FeesReceiptCard({ row, isStudent, download, remove }: CardProps<FeesReceiptRow, On>) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  const { student } = row
  return (
    <InfoCard
      title={
        <CapitalisedTitle>
          {isStudent ? say('paid_amount') : `${row.batch_roll?.rollno || row.roll_no || ''} - ${nameOf(row) ?? ''}`}
        </CapitalisedTitle>
      }
      badge={<Badge label={{ text: showRupees(row.amount || row.fees_amount) }} tint={COLORS.toastSuccess} />}
      rows={[
        ['payment_date', showDate(row.payment_date, DT_FORMAT)],
        ['receipt_no', row.receipt_no],
        !isStudent && ['stud_id_gr', student?.studentId || student?.gr_number || row.gr_no || '-'],
      ]}
      actions={[download && downloadAction(() => download(row)), remove && deleteAction(() => remove(row))]}
    />
  )
}
