/*
 * Shows staff the fee account of one student, using the same layout as the student's own page.
 * Here `totalFees` is the fee before discount, so it goes to the tile as it is and the discount is
 * taken off for the total line. The amounts pass through `whole` first, and each payment becomes a
 * line telling when and how it was paid.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useGetStudentFeesDetailsMutation } from '@/api/endpoints/fees'
import { useLoad } from '@/api/useLoad'
import { useWithToken } from '@/api/useWithToken'
import { showDate } from '@/base/dates'
import { showRupees } from '@/base/format'
import type { Id } from '@/base/people'
import { PAYMENT_MODES, rowOf } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { FeeAccount } from './FeeAccount'
import { CHEQUE, whole } from './payment'

export default function TeacherFeesDetails({ route }: StaticScreenProps<{ studentId: Id; branch_id?: Id }>) {
  const say = useSay()
  const session = useAuthState()
  const { DT_FORMAT } = useAccess()
  // The session's branch steps in only when the route names none, so an opener can show a student
  // of another branch.
  const { studentId, branch_id: branchId = session.branchId } = route.params
  useHeader('fees_details')
  const load = useLoad(useWithToken(useGetStudentFeesDetailsMutation()), { studentId, branchId })

  if (load.isLoading) return null
  // Tests for data rather than for failure, so a reply that brought nothing also ends in the retry
  // view. It has to follow the loading check, since there is no data during a load either.
  if (!load.data) return <TryAgain load={load} isAlone />

  const account = load.data.studentFeesDetails
  // With a total of 1000 and a discount of 100 the total line shows 900. If 300 is paid, the third
  // tile derives 1000 - 300 - 100 = 600, whereas the unpaid line shows the server's own
  // `remainingFees`. The account may be missing from the reply, hence the optional chaining.
  const [total, discount] = [whole(account?.totalFees), whole(account?.discount)]
  return (
    <FeeAccount
      totalFee={total}
      paidFee={whole(account?.paidFees)}
      discount={discount}
      total={[
        [say('admission_date'), showDate(account?.createAt?.date, DT_FORMAT)],
        [say('fee.course_fees'), showRupees(total)],
        [say('discount'), showRupees(discount)],
        [say('total'), showRupees(total - discount)],
      ]}
      paid={(load.data.paidDetail ?? []).map(({ paymentDate, paymentMode, chequeno, amount }) => {
        // The payment mode is looked up in the app's own table, which gives both the label to show
        // and the value to compare with `CHEQUE`.
        const mode = rowOf(PAYMENT_MODES, paymentMode)
        // Only a cheque payment gets a second line with its number, as in "(Cheque No:123)"; for
        // other modes nothing follows the label.
        const paymentBy = `${mode.label} ${mode.value === CHEQUE ? `\n(Cheque No:${chequeno ?? ''})` : ''}`
        return [
          say(['fee.paid_on_through', { date: showDate(paymentDate?.date, DT_FORMAT), paymentBy }]),
          showRupees(amount),
        ]
      })}
      unpaid={[
        account?.payOnDate && ['Due Date', showDate(account.payOnDate.date, DT_FORMAT)],
        [say('total_unpaid_fees'), whole(account?.remainingFees)],
      ]}
    />
  )
}
