/*
 * Loads one student's fee details and then shows a form for recording a payment. The state is
 * split: receipt number, dates, mode and remark live in the form, while the paid lines and
 * discounts live in `payment`. Edits to those lines go through `change`, which corrects excess
 * discounts and copies the resulting total into the form's `amount`. On saving, `send` stops on a
 * marked row, and otherwise joins both halves into one request body.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import dayjs from 'dayjs'
import { useMemo, useState, type ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import {
  useCollectStudentFeesMutation,
  useGetStudentFeesDetailsMutation,
  type LegacyFeeDetailsReply,
} from '@/api/endpoints/fees'
import type { Figure } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { useWithToken } from '@/api/useWithToken'
import { MONTHS } from '@/base/dates'
import { isSet, num } from '@/base/format'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAuthState } from '@/session/useAuthState'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useHeaderLink } from '@/ui/hooks/useHeaderLink'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Picker } from '@/ui/pickers/Picker'
import { paise, rupees } from '../money'
import { payFeesSchema } from '../rules'
import { useSaveOnce } from '../useSaveOnce'
import { FeesKPIs } from './FeeAccount'
import { amountOf, lineOf, NO_PAYMENT, rowsSum, whole, withoutExcess } from './payment'
import type { Payment } from './payment'
import { EMPTY, MODE_ROWS, toBody, type Values } from './paymentForm'
import { Discounts, PaidLines } from './PaymentLines'

type Params = { studentId: Id; studentName?: string; onRefreshData?: () => void } & Partial<
  Record<'remainingFees' | 'totalfees' | 'paidFees' | 'discount', Figure>
>

/**
 * A read-only amount box. Discounts can be larger than the rows paid, for example a discount of 50
 * with no rows gives -50. The box then shows 0, but the form still holds -50.
 */
const Computed = (props: ComponentProps<typeof AppTextInput>) => (
  <AppTextInput {...props} editable={false} value={Math.max(num(props.value), 0)} />
)

export default function TeacherPayFees({ route: { params } }: StaticScreenProps<Params>) {
  const { studentId } = params
  const { branchId } = useAuthState()
  const { navigate } = useNavigation()
  useHeaderLink('fee.pay_fees', 'fee.view_details', () => navigate(ROUTES.teacherFeesDetails, { studentId }))
  const load = useLoad(useWithToken(useGetStudentFeesDetailsMutation()), { branchId, studentId })

  // Only the reply tells whether the school itemises, so there is no form without it.
  if (load.isLoading) return null
  if (!load.data) return <TryAgain load={load} isAlone />
  // The form mounts only once the reply is there, because its starting values include the reply's
  // last receipt number.
  return <PaymentForm {...params} details={load.data} />
}

/**
 * The rest parameter `fees` gathers the figures that the opening screen passed along. The tiles
 * and the limit on the payment use these, not the loaded details.
 */
function PaymentForm({
  details,
  studentId,
  studentName = '',
  onRefreshData,
  ...fees
}: Params & { details: LegacyFeeDetailsReply }) {
  const say = useSay()
  const { branchId } = useAuthState()
  const isItemised = isSet(details.feestype)
  const items = details.forMonthlyFees ?? []
  const remainingFees = rupees(paise(fees.remainingFees))
  // Memoised so that the rules stay the same object until the remaining fees or the itemising
  // change.
  const rules = useMemo(() => payFeesSchema(remainingFees, isItemised), [remainingFees, isItemised])
  const form = useAppForm<Values>(rules, {
    ...EMPTY,
    receiptNo: String(details.lastReceiptNo ?? ''),
    paymentDate: new Date(),
  })
  // Kept outside the form because a line carries more than a value: its item, its month and its
  // own message.
  const [payment, setPayment] = useState(NO_PAYMENT)
  const { rows } = payment
  const [pay, isSaved] = useSaveOnce(useCollectStudentFeesMutation(), { reloadOpener: onRefreshData })

  // Applies an edit to the payment and brings the form into line with it. If a row of 100 with a
  // discount of 100 is cut to 99, the discount becomes 0 and the amount 99. It builds on the
  // `payment` of the current render, so pass fields that change together in one call; a second
  // call in the same render would undo the first.
  function change(fields: Partial<Payment>) {
    const wanted = { ...payment, ...fields }
    const next = withoutExcess(wanted)
    // `withoutExcess` returns the very same object when it had nothing to correct, so a different
    // object means that a discount was reset.
    if (next !== wanted) showToaster(say('fee.disc_not_more_than_total_amt'), 'E')
    setPayment(next)
    // An amount of 0, as after the last row is removed, is set without running the validation.
    form.setValue('amount', amountOf(next), { shouldValidate: amountOf(next) !== 0 })
    if (!next.rows.length) form.setValue('monthlyFees', '')
  }

  // Appends the lines of a month. An itemising school gets one line per fee item of that month,
  // each starting at its full amount; otherwise there is a single empty line with the month as its
  // key. Adding a month twice would repeat keys, which is why `months` disables those already
  // present.
  function addMonth(month: string) {
    // `lineOf` is wrapped because `map` also passes the index, which would land in its `text`
    // parameter.
    const own = items.filter((item) => item.month_name === month).map((item) => lineOf(item))
    change({ rows: [...rows, ...(isItemised ? own : [{ key: month, month, text: '' }])] })
  }

  async function send(values: Values) {
    // The form's rules see only the form's values, so a message on a row has to be checked here.
    if (rows.some(({ message }) => message)) return showToaster(say('fee.select_month_data_req'), 'E')
    await pay({ branchId, studentId, studentName, ...toBody(values, payment) })
  }

  // Several items can share a month, so the set reduces them to one choice per month, in the order
  // of first appearance.
  const months = (isItemised ? [...new Set(items.map((item) => item.month_name))] : MONTHS).map((month) => ({
    value: month,
    label: month,
    isDisable: rows.some((row) => row.month === month),
  }))

  // The next payment date is asked for while the rows, cut to whole rupees and before discounts,
  // stay below the remaining fees. With 500 remaining, rows of 499.50 count as 499 and show the
  // field, while rows of 500 hide it.
  return (
    <FormPage>
      <View style={styles.tiles}>
        <FeesKPIs totalFee={num(fees.totalfees)} paidFee={fees.paidFees} discount={fees.discount} />
      </View>
      <FormRows
        form={form}
        rows={[
          field('receiptNo', AppTextInput, { label: 'receipt_no', placeholder: 'fee.enter_receipt_no' }),
          field('paymentDate', DatePickerModal, { label: 'payment_date', maximumDate: new Date() }),
          field('monthlyFees', Picker, {
            label: 'select_month',
            placeholder: 'fee.monthly_fees',
            items: months,
            setSelected: false,
            onPick: addMonth,
          }),
        ]}
      />
      <PaidLines payment={payment} onChange={change} />
      <FormRows
        form={form}
        rows={[field('amount', Computed, { label: 'fee.pay_amt', placeholder: 'fee.enter_pay_amt' })]}
      />
      <Discounts payment={payment} items={isItemised ? items : undefined} onChange={change} />
      <FormRows
        form={form}
        rows={[
          ...MODE_ROWS,
          whole(rowsSum(payment)) < remainingFees &&
            field('nextDate', DatePickerModal, { label: 'fee.select_next_date', minimumDate: dayjs().add(24, 'hour') }),
          field('remark', AppTextInput, { label: 'remarks', placeholder: 'add_remarks' }),
        ]}
      />
      <SubmitButton form={form} label="save" disabled={isSaved} send={send} />
    </FormPage>
  )
}

const styles = StyleSheet.create({ tiles: { marginBottom: 16 } })
