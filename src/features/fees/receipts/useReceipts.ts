/*
 * Loads what the receipts view needs with two requests that share one body, and adds a handler
 * that has a receipt's PDF generated and saved.
 */
import {
  useGenerateReceiptMutation,
  useGetStudentFeesHistoryMutation,
  useGetStudFeesDetailsMutation,
  type FeeReceipt,
} from '@/api/endpoints/fees'
import type { BranchYearScope } from '@/api/replies'
import type { Id } from '@/base/people'
import { savePdf } from '@/ui/files/savePdf'
import { useWholeList } from '@/ui/lists/useWholeList'
import { useFigures } from '../useFigures'
import { receiptFileName } from './receiptRules'

/** Loads a student's receipts and fee details, for staff or the student. The PDF files' names begin with `label`. */
export function useReceipts(place: BranchYearScope, student_id: Id | undefined, label: string) {
  // Without a student there is no body at all, rather than one that lacks its id. An empty string
  // or 0 counts as no student too.
  const body = student_id ? { student_id, ...place } : undefined
  const receipts = useWholeList({
    call: useGetStudentFeesHistoryMutation(),
    body,
    read: (reply) => reply.data,
    // The space keeps the two parts apart: group 1 with receipt 23 gives `1 23`, while group 12
    // with receipt 3 gives `12 3`.
    idOf: ({ group_id, receipt_no }) => `${group_id} ${receipt_no}`,
  })
  const details = useFigures(useGetStudFeesDetailsMutation(), body)
  const [generateReceipt] = useGenerateReceiptMutation()

  return {
    receipts,
    details,
    generatePdf: ({ receipt_no, group_id }: FeeReceipt) =>
      void savePdf(
        generateReceipt({ branch_id: place.branch_id, receipt_no, group_id }),
        receiptFileName(label, receipt_no),
      ),
  }
}
