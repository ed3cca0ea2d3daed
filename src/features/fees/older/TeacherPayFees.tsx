import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import dayjs from 'dayjs'
import { useMemo, useState, type ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { isRefusal } from '@/api/call'
import {
  useCollectStudentFeesMutation,
  useGetStudentFeesDetailsMutation,
  type LegacyFeeDetailsReply,
} from '@/api/endpoints/fees'
import type { Figure } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { useWithToken } from '@/api/useWithToken'
import { DATE_FORMAT, MONTHS, wire, type DateValue } from '@/base/dates'
import { isSet, num } from '@/base/format'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { PAYMENT_MODES } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAuthState } from '@/session/useAuthState'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { payFeesSchema } from '@/ui/forms/rules/money'
import { useHeaderLink } from '@/ui/hooks/useHeaderLink'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Picker } from '@/ui/pickers/Picker'
import { AmountCard, AmountLine } from '../AmountLine'
import { isAmountText, paise, rupees } from '../money'
import { useSaveOnce } from '../useSaveOnce'
import { FeesKPIs } from './FeeAccount'
import { amountOf, CHEQUE, labelOf, lineOf, mapsOf, NO_PAYMENT, rowsSum, typed, whole, withoutExcess } from './payment'
import type { Line, Payment } from './payment'

type Params = { studentId: Id; studentName?: string; onRefreshData?: () => void } & Partial<
  Record<'remainingFees' | 'totalfees' | 'paidFees' | 'discount', Figure>
>
type Values = Record<'receiptNo' | 'monthlyFees' | 'chequeNo' | 'bankName' | 'remark', string> &
  Record<'paymentDate' | 'chequeDate' | 'nextDate', DateValue> & { mode: number; amount: number }

const EMPTY = { monthlyFees: '', amount: 0, chequeNo: '', bankName: '', remark: '' }

const dayOf = (date: DateValue) => wire(date, DATE_FORMAT.DD_MM_YYYY)
const without = (lines: Line[], key: string) => lines.filter((line) => line.key !== key)
const byCheque = ({ mode }: Values) => mode === CHEQUE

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
  if (!load.data || isRefusal(load.data)) return <TryAgain onPress={load.reload} />
  return <PaymentForm {...params} details={load.data} />
}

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
  const rules = useMemo(() => payFeesSchema(remainingFees, isItemised), [remainingFees, isItemised])
  const form = useAppForm<Values>(rules, {
    ...EMPTY,
    receiptNo: String(details.lastReceiptNo ?? ''),
    paymentDate: new Date(),
  })
  const [payment, setPayment] = useState(NO_PAYMENT)
  const { rows, discounts } = payment
  const [pay, isSaved] = useSaveOnce(useCollectStudentFeesMutation(), { then: () => onRefreshData?.() })

  function change(fields: Partial<Payment>) {
    const wanted = { ...payment, ...fields }
    const next = withoutExcess(wanted)
    if (next !== wanted) showToaster(say('fee.disc_not_more_than_total_amt'), 'E')
    setPayment(next)
    form.setValue('amount', amountOf(next), { shouldValidate: amountOf(next) !== 0 })
    if (!next.rows.length) form.setValue('monthlyFees', '')
  }

  function addMonth(month: string) {
    const own = items.filter((item) => item.month_name === month).map((item) => lineOf(item))
    change({ rows: [...rows, ...(isItemised ? own : [{ key: month, month, text: '' }])] })
  }

  async function send({ mode, receiptNo, paymentDate, chequeNo, bankName, chequeDate, nextDate, remark }: Values) {
    if (rows.some(({ message }) => message)) return showToaster(say('fee.select_month_data_req'), 'E')
    await pay({
      ...{ branchId, studentId, studentName, paymentMode: mode, receiptNo },
      payment_date: dayOf(paymentDate),
      payment_amount: String(amountOf(payment)),
      ...(mode === CHEQUE && { cheque_no: whole(chequeNo), bankDetail: bankName, chequeDate: dayOf(chequeDate) }),
      ...(!!nextDate && { payNextDate: dayOf(nextDate) }),
      remarks: remark,
      ...mapsOf(payment),
    })
  }

  const months = (isItemised ? [...new Set(items.map((item) => item.month_name))] : MONTHS).map((month) => ({
    value: month,
    label: month,
    isDisable: rows.some((row) => row.month === month),
  }))
  const targets = items.map((item) => lineOf(item, ''))

  return (
    <FormPage>
      <View style={look.tiles}>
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
      <Lines
        lines={rows}
        onChange={(key, text) => change({ rows: typed(rows, key, text, true) })}
        onRemove={(key) => change({ rows: without(rows, key) })}
      />
      <FormRows
        form={form}
        rows={[field('amount', Computed, { label: 'fee.pay_amt', placeholder: 'fee.enter_pay_amt' })]}
      />
      {isItemised ? (
        <Picker
          label={say('fee.select_disc')}
          placeholder={say('fee.disc_category')}
          items={targets.map((line) => ({
            value: line.key,
            label: labelOf(line, ' fees'),
            isDisable: discounts.some(({ key }) => key === line.key),
          }))}
          value={discounts.at(-1)?.key}
          setSelected={false}
          onChangeText={(key) => change({ discounts: [...discounts, ...targets.filter((line) => line.key === key)] })}
        />
      ) : (
        <AppTextInput
          label={say('discount')}
          placeholder={say('fee.enter_disc')}
          keyboardType="decimal-pad"
          value={payment.tuitionDisc}
          onChangeText={(tuitionDisc) => isAmountText(tuitionDisc) && change({ tuitionDisc })}
        />
      )}
      <Lines
        lines={discounts}
        afterMonth=" fees"
        onChange={(key, text) => change({ discounts: typed(discounts, key, text) })}
        onRemove={(key) => change({ discounts: without(discounts, key) })}
      />
      <FormRows
        form={form}
        rows={[
          field('mode', Picker, { label: 'fee.select_pay_mode', placeholder: 'fee.pay_mode', items: PAYMENT_MODES }),
          field('chequeNo', AppTextInput, {
            label: 'fee.cheque_no',
            placeholder: 'fee.enter_cheque_no',
            type: 'number',
            when: byCheque,
          }),
          field('bankName', AppTextInput, {
            label: 'fee.bank_name',
            placeholder: 'fee.enter_bank_name',
            when: byCheque,
          }),
          field('chequeDate', DatePickerModal, { label: 'fee.select_cheque_date', when: byCheque }),
          whole(rowsSum(payment)) < remainingFees &&
            field('nextDate', DatePickerModal, { label: 'fee.select_next_date', minimumDate: dayjs().add(24, 'hour') }),
          field('remark', AppTextInput, { label: 'remarks', placeholder: 'add_remarks' }),
        ]}
      />
      <SubmitButton form={form} label="save" disabled={isSaved} send={send} />
    </FormPage>
  )
}

type LinesProps = { lines: Line[]; afterMonth?: string } & Pick<
  ComponentProps<typeof AmountLine>,
  'onChange' | 'onRemove'
>

function Lines({ lines, afterMonth, ...on }: LinesProps) {
  const say = useSay()
  if (!lines.length) return null
  return (
    <AmountCard>
      {lines.map((line) => (
        <AmountLine
          key={line.key}
          id={line.key}
          label={labelOf(line, afterMonth)}
          value={line.text}
          note={line.message && say(line.message)}
          isError
          {...on}
        />
      ))}
    </AmountCard>
  )
}

const look = StyleSheet.create({ tiles: { marginBottom: 16 } })
