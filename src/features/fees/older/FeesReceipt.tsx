/*
 * Lists fee receipts for two kinds of user: students see their own, others those of the branch.
 * Each kind has its own list and download endpoints, and `isStudent` picks between them
 * throughout. The card is handed only the actions the user has a right to, and a deletion reloads
 * the branch list.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import {
  useDeleteFeesReceiptMutation,
  useDownloadStudentFeesReceiptMutation,
  useFeesReceiptListMutation,
  useGetFeesReceiptListMutation,
  useLazyDownloadFeesReceiptQuery,
  type FeesReceiptRow,
} from '@/api/endpoints/fees'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { savePdf } from '@/ui/files/savePdf'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { FeesReceiptCard, nameOf } from './FeesReceiptCard'

/**
 * Rows carry their id under either of two names. The `!` only quiets the type checker, so a row
 * with neither would yield undefined. Both lists, the download and the deletion rely on this one
 * function, so they agree on which receipt is meant.
 */
const idOf = (row: FeesReceiptRow) => (row.id || row.fees_id)!

export default function FeesReceipt(_props: StaticScreenProps<{ from?: string } | undefined>) {
  const { user, isStudent, branchId, academicYearId: academic_year_id } = useAuthState()
  const { can } = useAccess()
  // Hooks may not be called conditionally, so both lists are set up on every render, and the one
  // that does not apply gets an undefined body.
  const own = usePagedList({
    call: useFeesReceiptListMutation(),
    body: isStudent ? { academic_year_id } : undefined,
    idOf,
  })
  const all = usePagedList({
    call: useGetFeesReceiptListMutation(),
    body: isStudent ? undefined : { branch_id: branchId, academic_year_id },
    // This endpoint takes the paging as `length` and `page`, and its rows sit one level deeper, in
    // `data.data`, hence the `page` and `read` functions that the student's list does without.
    page: ({ length, page }) => ({ length, page }),
    read: ({ data }) => ({ rows: data?.data ?? [], total: data?.total }),
    idOf,
  })
  const [askOwn] = useDownloadStudentFeesReceiptMutation()
  const [askAny] = useLazyDownloadFeesReceiptQuery()
  const [deleteReceipt] = useAction(useDeleteFeesReceiptMutation(), {
    confirm: 'sure_to_delete',
    // A reply without `data` is not accepted as a deletion, even though the request itself went
    // through.
    accept: (reply) => !!reply?.data,
    ok: 'receipt_delete_success',
    onDone: all.reload,
  })

  // The request is started here and handed to `savePdf` unawaited. The id in the file name keeps
  // receipts of one student apart, and a row without a name with id 42 is saved as "Fees
  // Receipt_42.pdf".
  function download(row: FeesReceiptRow) {
    const id = idOf(row)
    // A student's branch comes from the user record, that of others from the session's `branchId`.
    const request = isStudent
      ? askOwn({ branch_id: user?.branch_id, fees_id: id })
      : askAny({ branchId: branchId!, receiptId: id })
    void savePdf(request, `${nameOf(row) || 'Fees Receipt'}_${id}.pdf`)
  }
  const remove = (row: FeesReceiptRow) =>
    deleteReceipt({ branch_id: branchId, academic_id: academic_year_id, id: idOf(row) })

  return (
    <ListScreen
      title="fees_receipt"
      list={isStudent ? own : all}
      card={FeesReceiptCard}
      on={{
        isStudent,
        download: (isStudent || can('feesReceipts', 'has_download')) && download,
        remove: !isStudent && can('feesReceipts', 'has_delete') && remove,
      }}
      empty="receipt"
    />
  )
}
