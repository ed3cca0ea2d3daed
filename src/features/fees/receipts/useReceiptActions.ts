/*
 * Connects a receipt's buttons to their requests and to what follows each reply. An edit leads to
 * the collect fees screen, attachments open in a modal, and a cancellation or deletion first asks
 * for a reason and then has the page updated. The last two share one mutation and differ only in
 * `is_cancelled` and in the question.
 */
import { useNavigation } from '@react-navigation/native'
import {
  useDeleteFeesMutation,
  useEditFeesMutation,
  useGetFeesAttachmentsMutation,
  type FeeReceipt,
} from '@/api/endpoints/fees'
import { openModal } from '@/base/dialogStack'
import type { Id } from '@/base/people'
import { MODALS, ROUTES } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { useAction, useOneAtATime } from '@/ui/hooks/useAction'
import { askReceiptReason } from '../askReceiptReason'

/** Gives the handlers of a receipt's buttons. `updatePage` reloads the student's receipts after a change. */
export function useReceiptActions(studentId: Id | undefined, updatePage: () => void) {
  const place = usePlace()
  const { branch_id } = place
  const navigation = useNavigation()
  const keyOf = ({ receipt_no, group_id }: FeeReceipt) => ({ branch_id, receipt_no, group_id })

  const [edit] = useAction(useEditFeesMutation(), {
    ok: false,
    // The next screen is filled from `data`, so a reply without it must not count as done.
    accept: (reply) => !!reply?.data,
    onDone({ data: editData }) {
      // The reply can come after the user has moved on to another screen, and must not pull them
      // away from it.
      if (studentId !== undefined && navigation.isFocused())
        navigation.navigate(ROUTES.collectFees, { studentId, updatePage, editData })
    },
  })
  const [getAttachments] = useAction(useGetFeesAttachmentsMutation(), {
    ok: false,
    accept: (reply) => !!reply?.data,
    // The receipt's keys are read from the request that was answered, so the title and a later
    // deletion in the modal belong to the same receipt as the attachments.
    onDone({ data: attachment = [] }, { receipt_no, group_id }) {
      if (navigation.isFocused())
        openModal(MODALS.viewFeesAttachment, {
          title: ['fee.attach_of_receipt', { rNo: receipt_no }],
          attachment,
          extraData: { receipt_no, group_id },
        })
    },
  })
  const [deleteFees] = useAction(useDeleteFeesMutation(), { onDone: updatePage })
  const [cancelOrDelete] = useOneAtATime(async (receipt: FeeReceipt, is_cancelled: boolean) => {
    const reason = await askReceiptReason(is_cancelled ? 'fee.cancellation' : 'fee.deletion', receipt.receipt_no)
    // Without a reason nothing is sent.
    if (reason) await deleteFees({ ...keyOf(receipt), is_cancelled, reason })
  })

  return {
    editFees: (receipt: FeeReceipt) => void edit({ ...place, ...keyOf(receipt) }),
    cancelFees: (receipt: FeeReceipt) => void cancelOrDelete(receipt, true),
    deleteFees: (receipt: FeeReceipt) => void cancelOrDelete(receipt, false),
    getAttachments: (receipt: FeeReceipt) => void getAttachments(keyOf(receipt)),
  }
}
