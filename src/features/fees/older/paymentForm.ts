/*
 * Supplies the fixed parts of the older payment form, namely its value types, blank values and
 * payment mode fields, and turns a filled form into the request body.
 */
import { DATE_FORMAT, wire, type DateValue } from '@/base/dates'
import { PAYMENT_MODES } from '@/base/tables'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { Picker } from '@/ui/pickers/Picker'
import { amountOf, CHEQUE, mapsOf, whole } from './payment'
import type { Payment } from './payment'

export type Values = Record<'receiptNo' | 'monthlyFees' | 'chequeNo' | 'bankName' | 'remark', string> &
  Record<'paymentDate' | 'chequeDate' | 'nextDate', DateValue> & { mode: number; amount: number }

/**
 * No mode is given here, since `CHEQUE` is 0 and a default of 0 would already mean a cheque.
 */
export const EMPTY = { monthlyFees: '', amount: 0, chequeNo: '', bankName: '', remark: '' }

const byCheque = ({ mode }: Values) => mode === CHEQUE

export const MODE_ROWS = [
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
]

const dayOf = (date: DateValue) => wire(date, DATE_FORMAT.DD_MM_YYYY)

/**
 * The amount is worked out again from `payment`, not read from the form. Rows of 500 with a
 * `tuitionDisc` of 50.5 give a `payment_amount` of "449.5" and a whole `discount` of 50. Cheque
 * details go along only in cheque mode, and the next payment date only when one was chosen.
 */
export function toBody(values: Values, payment: Payment) {
  const { mode, receiptNo, paymentDate, chequeNo, bankName, chequeDate, nextDate, remark } = values
  return {
    paymentMode: mode,
    receiptNo,
    payment_date: dayOf(paymentDate),
    payment_amount: String(amountOf(payment)),
    ...(mode === CHEQUE && { cheque_no: whole(chequeNo), bankDetail: bankName, chequeDate: dayOf(chequeDate) }),
    ...(!!nextDate && { payNextDate: dayOf(nextDate) }),
    remarks: remark,
    ...mapsOf(payment),
  }
}
