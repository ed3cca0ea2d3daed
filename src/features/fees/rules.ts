/*
 * Builds the rule sets for the forms that take fees, wallet entries, expenses, categories and
 * vendors; each failed rule yields a text key. A set that depends on something outside the form's
 * own values is a function, and the others are constants. Payment details have a set of their own,
 * chosen by payment mode.
 */
import type { KeyOrText } from '@/base/texts/words'
import { amount, digits, email, isNumber, matches, must, number, req, ruleSet, when } from '@/ui/forms/rules'

/**
 * This number holds for `payFeesSchema` only. The payment table further down has its own numbers,
 * where a cheque is 2.
 */
const CHEQUE = 0

/**
 * With 500 remaining, 500 passes and 501 is refused. Without an argument the limit is 0, so no
 * positive amount passes. The month is asked for only with a `feesType`, and the three cheque
 * fields only while the form's `mode` is a cheque. The two patterns together accept one to six
 * digits.
 */
export const payFeesSchema = (remainingFees = 0, feesType?: unknown) => {
  const isCheque = ({ mode }: { mode?: unknown }) => mode === CHEQUE
  const onCheque = (key: KeyOrText) => when(isCheque, req(key))
  return ruleSet({
    receiptNo: req('validations.receipt_no_req'),
    mode: req('validations.pls_select_pay_mode'),
    monthlyFees: when(!!feesType, req('validations.pls_select_month')),
    amount: number(
      isNumber('validations.amt_must_number'),
      amount('validations.pay_amt_req'),
      must((amount) => amount <= remainingFees, 'validations.pay_amt_not_more_than_remaining_amt'),
    ),
    chequeNo: when(
      isCheque,
      req('validations.cheque_no_req'),
      matches(/^\d+$/, 'validations.cheque_no_must_number'),
      matches(/^.{0,6}$/, 'validations.cheque_no_six_digits'),
    ),
    bankName: onCheque('validations.bank_name_req'),
    chequeDate: onCheque('validations.cheque_date_req'),
  })
}

/** Only three payment modes need details: cheque (2), POS (3) and other (6). */
const PAYMENT_DETAILS: Record<number, Parameters<typeof ruleSet>[0]> = {
  2: {
    chequeNo: digits(6, 'validations.pls_enter_six_digit_cheque_no'),
    bankName: req('validations.bank_name_req'),
  },
  3: {
    rrnNo: req('validations.rrn_number_req'),
    bankNameCard: req('validations.bank_name_req'),
    cardType: req('validations.type_is_req'),
  },
  6: {
    transactionNo: req('validations.trans_or_ref_number_req'),
    bankNameOther: req('validations.bank_name_req'),
    paymentType: req('validations.payment_type_req'),
  },
}

/**
 * A mode without an entry, such as 1, gets an empty set, so nothing more is asked.
 */
export const collectFeeFormSchema = (paymentMode: number) => ruleSet(PAYMENT_DETAILS[paymentMode] ?? {})

/**
 * An argument that is given switches its own rule off, since the caller then holds that value
 * outside the form. The check is made when the set is built, so a caller must build it again once
 * its student or date changes.
 */
export const walletFormSchema = (date?: unknown, student?: unknown) =>
  ruleSet({
    student: when(!student, req('validations.pls-select-student')),
    amount: number(
      isNumber('validations.pls_enter_amt'),
      req('validations.pls_enter_amt'),
      amount('validations.invalid_amount'),
    ),
    type: req('validations.pls_select_type'),
    note: req('validations.pls_enter_note'),
    date: when(!date, req('validations.pls_select_date')),
  })

/**
 * An empty amount has its own message; text that is no number and a number that is no valid amount
 * share the other.
 */
export const addExpenseFormSchema = ruleSet({
  description: req('validations.pls_add_description'),
  amount: number(
    req('validations.pls_enter_amt'),
    isNumber('validations.amt_must_number'),
    amount('validations.amt_must_number'),
  ),
  mode: req('validations.pls_select_pay_mode'),
  category: req('validations.pls_select_category'),
  date: req('validations.pls_select_date'),
})

export const addCategoryFormSchema = ruleSet({ category: req('validations.pls_enter_category_name') })

export const addVendorFormSchema = ruleSet({
  name: req('validations.pls_enter_vendor_name'),
  email,
  mobile: digits(10, 'validations.pls_enter_10_digits'),
  pincode: digits(6, 'validations.pincode_must_six_digits'),
})
