import type { FeePermissions, FeeReceipt } from '@/api/endpoints/fees'
import { wire } from '@/base/dates'
import { isSet, num, sameId, showRupees } from '@/base/format'
import type { Id } from '@/base/people'

const RECEIPT_MODES = { cancel: 1, delete: 2, edit: 3 }

type ReceiptRights = { edit: boolean; delete: boolean }

/** Works out which actions a receipt offers. `today` is "YYYY-MM-DD". */
export function receiptActions(
  receipt: Pick<FeeReceipt, 'is_cancelled' | 'payment_date'>,
  settings: FeePermissions | undefined,
  rights: ReceiptRights,
  today: string,
) {
  const allows = (mode: keyof typeof RECEIPT_MODES) =>
    !!settings?.receipt_mode?.some(({ id }) => sameId(id, RECEIPT_MODES[mode]))
  const stands = !isSet(receipt.is_cancelled)
  const isInWindow = num(settings?.back_date) === 1 || wire(receipt.payment_date) >= today
  return {
    edit: stands && rights.edit && allows('edit') && isInWindow,
    cancel: stands && rights.delete && allows('cancel'),
    delete: rights.delete && allows('delete'),
  }
}

export const wholeRupees = (amount: unknown) => showRupees(Math.trunc(num(amount)))

/** `safeFileName` cuts a longer name at its end. */
const LONGEST_NAME = 80

const lettersOf = (text: Id) => [...String(text).replace(/[\x00-\x1f\x7f/\\:*?"<>|]/g, '-')]

/** Only the label is shortened. The number stays whole, with its separators, so that no receipt overwrites another. */
export function receiptFileName(label: string, receiptNo: Id) {
  const ending = ['_', ...lettersOf(receiptNo)]
  const start = lettersOf(label).slice(0, Math.max(0, LONGEST_NAME - ending.length))
  return `${[...start, ...ending].join('')}.pdf`
}
