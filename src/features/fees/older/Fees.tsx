/*
 * Shows students their own fee account, with a header link to the receipts. One request brings the
 * figures, which are turned into tiles and lines for `FeeAccount`. The server's `totalFees` is
 * treated as already reduced by the discount, and the sums here rest on that.
 */
import { useNavigation } from '@react-navigation/native'
import { useGetFeesDetailsMutation } from '@/api/endpoints/fees'
import { useLoad } from '@/api/useLoad'
import { useWithToken } from '@/api/useWithToken'
import { showDate } from '@/base/dates'
import { showRupees } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { EmptyView } from '@/ui/controls/EmptyView'
import { useHeaderLink } from '@/ui/hooks/useHeaderLink'
import { TryAgain } from '@/ui/lists/TryAgain'
import { paise, rupees } from '../money'
import { FeeAccount } from './FeeAccount'

export default function Fees() {
  const say = useSay()
  const { userId, isStudent } = useAuthState()
  const { DT_FORMAT } = useAccess()
  const { navigate } = useNavigation()
  useHeaderLink('fees', 'fees_receipt', () => navigate(ROUTES.feesReceipt, { from: 'student' }))
  // A staff member may have the same id as a student, so only a student's id is sent.
  const load = useLoad(
    useWithToken(useGetFeesDetailsMutation()),
    isStudent && userId ? { studentId: userId } : undefined,
  )

  // The order of these three checks matters: an unfinished load has no data either, so testing for
  // data first would flash the empty view, and a failed one would show it instead of the retry.
  if (load.isLoading) return null
  if (load.failed) return <TryAgain load={load} isAlone />
  if (!load.data) return <EmptyView actionName="fees" />

  const { admissionDate, fees, discount, paidFees, installment, payOnDate } = load.data
  // Kept in paise because it enters two sums below. With 900 here, a discount of 100 and 300 paid,
  // the total tile shows 900 + 100 = 1000, the third tile works out 1000 - 300 - 100 = 600, and
  // the unpaid line gives 900 - 300 = 600. Passing the reduced total to the tile would make the
  // two unpaid amounts disagree.
  const totalFees = paise(load.data.totalFees)
  // No `unpaidFee` is passed, so the tile derives it. A missing `installment` list becomes an
  // empty one, which brings up the empty view in the paid tab, and the due date line appears only
  // when there is a date.
  return (
    <FeeAccount
      totalFee={rupees(totalFees + paise(discount))}
      paidFee={paidFees}
      discount={discount}
      total={[
        [say('admission_date'), showDate(admissionDate, DT_FORMAT)],
        [say('fees'), showRupees(fees)],
        [say('discount'), showRupees(discount)],
        [say('total'), showRupees(rupees(totalFees))],
      ]}
      paid={(installment ?? []).map(({ paymentDate, amount }) => [
        showDate(paymentDate?.date, DT_FORMAT),
        showRupees(amount),
      ])}
      unpaid={[
        !!payOnDate && [say('due_date'), showDate(payOnDate, DT_FORMAT)],
        [say('total_unpaid_fees'), showRupees(rupees(totalFees - paise(paidFees)))],
      ]}
    />
  )
}
