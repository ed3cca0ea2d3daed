/*
 * Lets staff pick a batch, see the fees of its students and go on to a student's details or
 * payment. The picked batch forms the request body, and the one reply supplies the rows as well as
 * the batch totals, which only admins see. The payment screen reports back through `countPayment`,
 * which clears the list.
 */
import { useNavigation } from '@react-navigation/native'
import { useReducer, useState } from 'react'
import { useGetStudentFeesHistoriesMutation, type LegacyStudentFeeRow } from '@/api/endpoints/fees'
import type { Named } from '@/api/replies'
import { useWithToken } from '@/api/useWithToken'
import { ROUTES } from '@/base/routes'
import { makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { SelectPicker } from '@/ui/controls/SelectPicker'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { FeesKPIs } from './FeeAccount'
import { nameOf, StudentFeeCard } from './StudentFeeCard'

export default function TeacherFees() {
  const styles = useTeacherFeesStyle()
  const { branchId, academicYearId } = useAuthState()
  const { can, hasAdminRole } = useAccess()
  const { navigate } = useNavigation()
  // Undefined until a batch is picked; the request body is then undefined too, so there is nothing
  // to ask the server for yet.
  const [batch, setBatch] = useState<Named>()
  // After a payment nobody may pay again by the old amounts, not even while the new ones are on their way.
  const [payments, countPayment] = useReducer((count: number) => count + 1, 0)
  const list = useWholeList({
    call: useWithToken(useGetStudentFeesHistoriesMutation()),
    body: batch && { batchId: batch.id, academicYear: academicYearId, branchId },
    // The totals lie beside the rows in the same reply and are read from `list.reply`.
    read: (reply) => reply.studentfeeslist,
    clearOn: payments,
  })

  // The batch screen returns its choice through the callback. Setting it changes the request body,
  // and with it the list.
  const pickBatch = () =>
    navigate(ROUTES.selectBatch, { selectedItems: batch ?? null, onBatchSelect: (one: Named) => setBatch(one) })
  const goToDetails = ({ id }: LegacyStudentFeeRow) => navigate(ROUTES.teacherFeesDetails, { studentId: id })
  // The payment screen works from the figures in this row, copied into the route parameters as
  // they are at the press. That is why the rows must not outlive a payment, and why `countPayment`
  // goes along as `onRefreshData`.
  const payFees = (row: LegacyStudentFeeRow) =>
    navigate(ROUTES.teacherPayFees, {
      studentId: row.id,
      studentName: nameOf(row),
      remainingFees: row.remaingfees,
      totalfees: row.totalfees,
      paidFees: row.paidfees,
      discount: row.discount,
      onRefreshData: countPayment,
    })

  // The `?? 0` below keeps `FeesKPIs` from working out a missing remainder itself. No discount is
  // passed to it here, so with a total of 1000, 600 paid and 100 discount its own sum could not
  // take the 100 into account.
  const totals = list.reply
  return (
    <ListScreen
      title="fee.view_fees"
      filters={
        <SelectPicker
          label="select_batch"
          placeholder="batch"
          value={batch?.name}
          style={styles.batch}
          onPickerPress={pickBatch}
        />
      }
      top={
        hasAdminRole &&
        totals && <FeesKPIs totalFee={totals.totalfees} paidFee={totals.paidfees} unpaidFee={totals.remaingfees ?? 0} />
      }
      list={list}
      card={StudentFeeCard}
      on={{ goToDetails, onPayFees: can('manageFees', 'has_create') && payFees }}
      empty="fee.student_fee_data"
    />
  )
}

const useTeacherFeesStyle = makeStyle(() => ({
  batch: { paddingHorizontal: 16, paddingTop: 12 },
}))
