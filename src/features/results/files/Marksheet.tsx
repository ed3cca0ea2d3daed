/*
 * Lists published marksheets and saves them as PDF files. A student gets their own list, while
 * other users get the branch's list with a batch picker above it. Both list hooks run on every
 * render, as React requires, but the one for the other role has no body. Downloading asks the
 * server for the marksheet's page, in the variant that fits the role, and passes the pending
 * answer to `savePdf`.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import {
  useGetMarksheetListMutation,
  useGetStudMarksheetListMutation,
  usePreviewMarksheetMutation,
  usePreviewStudMarksheetMutation,
  type PublishedMarksheetRow,
} from '@/api/endpoints/results'
import type { Named } from '@/api/replies'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { ASYNC_STORE_VAR, getData } from '@/device/storage'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { SelectPicker } from '@/ui/controls/SelectPicker'
import { savePdf } from '@/ui/files/savePdf'
import { ListScreen } from '@/ui/lists/ListScreen'
import { useWholeList } from '@/ui/lists/useWholeList'
import { MarksheetCard } from './MarksheetCard'

/**
 * One reader serves both lists, since both replies keep their rows under the same key.
 */
const read = (reply: { marksheetList?: PublishedMarksheetRow[] }) => reply.marksheetList

export default function Marksheet() {
  const { navigate } = useNavigation()
  const { user, isStudent } = useAuthState()
  const { branch_id: branchId, academic_year_id: academicYear } = usePlace()
  const { can } = useAccess()
  const [batch, setBatch] = useState<Named>()
  const studentId = user?.studentId ?? ''
  const own = useWholeList({
    call: useGetStudMarksheetListMutation(),
    body: isStudent ? { studentId } : undefined,
    read,
  })
  const ofBranch = useWholeList({
    call: useGetMarksheetListMutation(),
    body: isStudent ? undefined : { batchId: batch?.id, branchId, academicYear },
    read,
  })
  const [previewOwn] = usePreviewStudMarksheetMutation()
  const [preview] = usePreviewMarksheetMutation()

  // The stored token is read first because it goes into the request body. The result has the shape
  // of a reply, with `data` and `error`, where `data` is the page's HTML if there is any.
  async function askPage(marksheetId: Id) {
    const body = { bearerToken: (await getData<string>(ASYNC_STORE_VAR.token)) ?? null, marksheetId, branchId }
    const { data, error } = await (isStudent ? previewOwn({ ...body, studentId }) : preview(body))
    // A reply of bare text isn't a marksheet, so it is replaced by an object, which `savePdf` reports as a failure.
    return { error, data: data?.htmlContent || (typeof data === 'object' ? data : {}) }
  }
  // The id ends the name, so two marksheets of the same exam and batch still get different names,
  // such as "Term_5A_7.pdf".
  const download = ({ id, examName, batchName }: PublishedMarksheetRow) =>
    savePdf(askPage(id), `${examName ?? ''}_${batchName ?? ''}_${id}.pdf`)
  const pickBatch = () =>
    navigate(ROUTES.selectBatch, {
      selectedItems: batch ?? null,
      // The choice may be one batch or an array, and wrapping and flattening covers both. An array
      // gives its first batch, and an empty one clears the choice.
      onBatchSelect: (choice) => setBatch([choice].flat()[0]),
    })

  // Without the download right, `download` is false, and the card then leaves out its button.
  return (
    <ListScreen
      title="marksheet"
      top={
        !isStudent && (
          <SelectPicker label="select_batch" placeholder="batch" value={batch?.name} onPickerPress={pickBatch} />
        )
      }
      list={isStudent ? own : ofBranch}
      card={MarksheetCard}
      on={{ download: can('marksheet', 'has_download') && download }}
      empty="marksheet"
    />
  )
}
