import type { CollectFeesRequest, FeeReceiptEditData } from '@/api/endpoints/fees'
import { convertDate, wire, type DateValue } from '@/base/dates'
import { getFileTypeFromExtension } from '@/base/files'
import { num } from '@/base/format'
import type { Id } from '@/base/people'
import { say, type Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import type { SendOptions } from '@/ui/dialogs/SendOptionPicker'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { paymentParts, paymentValues } from '../paymentFields'
import { dues, excessDiscount, parts, totals, type Ledger } from './ledger'

export type Values = { adjustAmount: string; remark: string; discountBy: Id } & Record<string, unknown>

/** These values are kept outside the form, because a choice of one can be refused or changes the form's rules. */
export type Choices = {
  /** Undefined stands for the day of saving. A stored date that can't be read is an empty text. */
  paymentDate?: DateValue
  nextDate: DateValue
  mode: number
  files: PickedFile[]
}

export const refuse = (words: Words) => showToaster(say(words), 'E')

export function startValues(editData?: FeeReceiptEditData): Values {
  const receipt = editData?.other_data
  // Some receipts hold an absent remark as one of these words.
  const remark = (receipt?.remarks ?? '').replace(/^(null|undefined)$/, '')
  return { ...paymentValues(receipt), adjustAmount: '', remark, discountBy: receipt?.discount_by_id ?? '' }
}

export function startChoices(editData?: FeeReceiptEditData): Choices {
  const receipt = editData?.other_data
  return {
    paymentDate: receipt && convertDate(receipt.payment_date),
    nextDate: editData?.payOnDate ?? null,
    mode: num(receipt?.payment_mode?.id),
    files: storedFiles(editData),
  }
}

/** The stored attachment is only listed by name. It has no URI, so it is neither uploaded again nor removable. */
export const storedFiles = (editData?: FeeReceiptEditData): PickedFile[] =>
  (editData?.other_data?.fees_attachments ?? []).slice(0, 1).map(({ file_name: name, file_type: ext }) => {
    return { uri: '', name, fileName: name, ext, type: ext, size: 0, fileType: getFileTypeFromExtension(ext) }
  })

/** Gives the first reason why the receipt can't be saved, apart from earlier dues. */
export function lackOf(ledger: Ledger, { remark }: Values, { paymentDate, mode, files }: Choices, isAdmin: boolean) {
  const { isRemarksReq, isAttchmentReq } = dues(ledger, isAdmin)
  const lacks: (Words | false | undefined)[] = [
    paymentDate === '' && 'validations.pls_select_date',
    excessDiscount(ledger)?.refusal,
    totals(ledger).totalAmount < 1 && 'validations.total_amt_req',
    !mode && 'validations.pls_select_pay_mode',
    isRemarksReq && !remark && 'validations.pls_enter_remark',
    isAttchmentReq && !files.length && 'validations.pls_select_attchment',
  ]
  return lacks.find(Boolean)
}

type Rest = { branchId?: Id; studentId: Id; editData?: FeeReceiptEditData; reason?: string; sendTo: SendOptions }

export function toRequest(ledger: Ledger, values: Values, choices: Choices, rest: Rest): CollectFeesRequest {
  const { branchId, studentId, editData, reason, sendTo } = rest
  const receipt = editData?.other_data
  return [
    ['edit', editData && 1],
    ['group_id', receipt?.group_id],
    ['reason', reason],
    ['branch_id', branchId],
    ['student_id', studentId],
    ['payment_date', wire(choices.paymentDate ?? new Date())],
    ['total_amount', totals(ledger).totalAmount],
    ['adjust_amount', values.adjustAmount || undefined],
    ['payOnDate', wire(choices.nextDate) || undefined],
    ['receipt_no', (editData ? receipt : ledger.details)?.receipt_no ?? ''],
    ['remarks', values.remark],
    ['attachments[]', choices.files.find(({ uri }) => uri)],
    ['discount_by_id', values.discountBy || undefined],
    ['payment_mode', choices.mode],
    ['is_father_message', Number(sendTo.father)],
    ['is_mother_message', Number(sendTo.mother)],
    ['is_student_message', Number(sendTo.student)],
    ...paymentParts('fees', choices.mode, values),
    ...parts(ledger),
  ]
}
