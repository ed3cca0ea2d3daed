/*
 * Asks for the reason for an act on a receipt and shows the receipt's number.
 */
import type { Figure } from '@/api/replies'
import { say, type TextKey } from '@/base/texts/words'
import { askReasonFor } from '@/ui/dialogs/questions'

export const askReceiptReason = (act: TextKey, receiptNo?: Figure | null) =>
  askReasonFor(act, { text: `${say('receipt_no')} : ${receiptNo ?? ''}` })
