/*
 * Describes the details that each payment mode asks for in one table, `FIELDS`, and derives
 * everything else from it. `paymentRows` makes the inputs, `paymentParts` the parts of the
 * request, and `paymentValues` the starting values. The first two go through `fieldsOf`, so what
 * is shown and what is sent agree for the same form and mode. A new field therefore needs just a
 * new entry in the table.
 */
import type { FeeReceiptEditData } from '@/api/endpoints/fees'
import type { FormPairs } from '@/api/form'
import type { Option } from '@/api/replies'
import { wire, type DateValue } from '@/base/dates'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { CARD_TYPE, CHEQUE_STATUS, PAYMENT_MODES_NEW } from '@/base/tables'
import type { TextKey, Words } from '@/base/texts/words'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field, type FormRow } from '@/ui/forms/field'
import { Picker } from '@/ui/pickers/Picker'
import type { LateOptions } from '@/ui/pickers/useLateItems'

/**
 * A list of options stands for a picker with those fixed choices, while 'bank' is a picker whose
 * choices the caller supplies.
 */
type Kind = 'text' | 'number' | 'date' | 'bank' | readonly Option[]
/** `key` is the name of the request's part. */
type Field = { name: string; kind: Kind; key: string; label: Words; placeholder?: TextKey; marked?: true }
/** `wallet` holds the settings that differ in the wallet form, and is false when that form lacks the field. */
type Entry = Field & { mode: number; start?: Id; wallet?: Partial<Field> | false }

const marked = true
/**
 * Entries spread this first and then override parts of it, so the order matters: `bankName` turns
 * the kind into 'bank' for the fee form, and its `wallet` settings turn it back into plain text.
 */
const BANK = { kind: 'text', label: 'fee.bank_name', placeholder: 'fee.enter_bank_name', marked } as const

// prettier-ignore
const FIELDS: Entry[] = [
  { mode: 2, name: 'chequeNo', kind: 'number', key: 'cheque[cheque_no]', label: 'fee.cheque_no', placeholder: 'fee.enter_cheque_no', marked },
  { mode: 2, name: 'bankName', ...BANK, kind: 'bank', key: 'cheque[bank_name_id]', placeholder: 'fee.select_bank_name', wallet: { ...BANK, key: 'cheque[bank_name]' } },
  { mode: 2, name: 'chequeDate', kind: 'date', key: 'cheque[cheque_date]', label: 'fee.select_cheque_date' },
  { mode: 2, name: 'chequeStatus', kind: CHEQUE_STATUS, key: 'cheque[cheque_status]', label: 'fee.cheque_status', placeholder: 'fee.select_status', marked, start: 'received', wallet: false },
  { mode: 3, name: 'rrnNo', kind: 'number', key: 'card[rrn_no]', label: 'fee.rrn_no', placeholder: 'fee.enter_rrn_no', marked },
  { mode: 3, name: 'bankNameCard', ...BANK, key: 'card[bank_name]' },
  { mode: 3, name: 'cardType', kind: CARD_TYPE, key: 'card[card_type]', label: 'type', placeholder: 'fee.select_card_type', marked, start: 1, wallet: { label: 'fee.card_type' } },
  { mode: 4, name: 'accNo', kind: 'number', key: 'bank[account_no]', label: 'fee.acc_no', placeholder: 'fee.enter_acc_no' },
  { mode: 4, name: 'accHolderName', kind: 'text', key: 'bank[account_holder_name]', label: 'fee.acc_holder_name', placeholder: 'fee.enter_acc_holder_name' },
  { mode: 4, name: 'ifscCode', kind: 'text', key: 'bank[ifsc_code]', label: 'fee.ifsc_code', placeholder: 'fee.enter_ifsc_code' },
  { mode: 5, name: 'upiId', kind: 'text', key: 'upi_id', label: { text: 'UPI ID' }, placeholder: 'fee.enter_upi_id' },
  { mode: 6, name: 'transactionNo', kind: 'number', key: 'other_payment[transaction_or_ref_no]', label: 'fee.tran_ref_no', placeholder: 'fee.enter_tran_ref_no', marked },
  { mode: 6, name: 'bankNameOther', ...BANK, key: 'other_payment[bank_name]' },
  { mode: 6, name: 'paymentType', kind: 'text', key: 'other_payment[payment_type]', label: 'fee.pay_type', placeholder: 'fee.enter_pay_type', marked },
]

type FormKind = 'fees' | 'wallet'
/** The form holds the values of the fields above under their `name`. */
type PaymentDetails = Record<string, unknown>

/**
 * Gives the fields of one mode as the given form needs them. For mode 2 the fee form has four
 * fields, but the wallet form three, as `chequeStatus` is switched off there. A mode without
 * entries gives an empty list.
 */
function fieldsOf(form: FormKind, mode: number): Field[] {
  const own = FIELDS.filter((one) => one.mode === mode)
  if (form === 'fees') return own
  // Entries without `wallet` settings stay as they are. `marked` is cleared last because the
  // settings may bring it back, as those with `BANK` do.
  return own.filter(({ wallet }) => wallet !== false).map((one) => ({ ...one, ...one.wallet, marked: undefined }))
}

/**
 * Keeps the order of `PAYMENT_MODES_NEW`, whatever the order of the ids. Null or an empty list
 * gives no modes.
 */
export const modesAmong = (ids?: Id[] | null) =>
  PAYMENT_MODES_NEW.filter(({ value }) => ids?.some((id) => sameId(id, value)))

export const paymentRows = (form: FormKind, mode: number, banks?: LateOptions): FormRow[] =>
  fieldsOf(form, mode).map(({ name, kind, label, placeholder, marked: showAsterisk }) => {
    if (kind === 'date') return field(name, DatePickerModal, { label })
    const words = { label, placeholder, showAsterisk }
    if (kind === 'text' || kind === 'number') return field(name, AppTextInput, { ...words, type: kind })
    // Only the list of fixed options or 'bank' is left at this point. The options are copied
    // because the table holds them as read-only.
    return field(name, Picker, { ...words, ...(kind === 'bank' ? banks : { items: [...kind] }) })
  })

/** Only the chosen mode's details are sent, the empty ones too. */
export const paymentParts = (form: FormKind, mode: number, values: PaymentDetails): FormPairs =>
  fieldsOf(form, mode).map(({ name, kind, key }) => [
    key,
    kind === 'date' ? wire(values[name] as DateValue) : (values[name] ?? ''),
  ])

/** Gives the fee form's initial payment details. A stored receipt names their groups differently from the request. */
export function paymentValues(receipt?: FeeReceiptEditData['other_data']): PaymentDetails {
  const groups: Record<string, Record<string, unknown> | null | undefined> = {
    cheque: receipt?.cheque,
    card: receipt?.card_detail,
    bank: receipt?.fees_bank_detail,
    other_payment: receipt?.other_payment_detail,
  }
  // Fills the fields of all modes, not only the receipt's own, so each input has a value when the
  // user switches modes.
  return Object.fromEntries(
    FIELDS.map(({ name, key, start = '' }) => {
      // 'cheque[cheque_no]' splits into the group 'cheque' and the part 'cheque_no'. A key without
      // brackets has no part; `upi_id` is the only one, and is read from the receipt directly.
      const [group = '', part] = key.split(/[[\]]/)
      // With `||`, an empty stored value also falls back to `start`: 'received' for the cheque's
      // status, 1 for the card type and an empty text elsewhere. Without a receipt, every field
      // starts that way.
      return [name, (part ? groups[group]?.[part] : receipt?.upi_id) || start]
    }),
  )
}
