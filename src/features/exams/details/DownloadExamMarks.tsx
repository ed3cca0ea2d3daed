/*
 * Shows a sheet for downloading a batch's exam marks as a PDF or an Excel file. Each choice is
 * kept in local state, and `onAccept` gathers them into one request body that both formats share.
 * The sheet is then ended through `finish`, which is also handed the step that saves the file.
 * Cancelling ends it without that step.
 */
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { useDownloadBatchWiseMarkPdfMutation, type BatchMarksDownload } from '@/api/endpoints/exams'
import { options, type Named, type Option } from '@/api/replies'
import type { Id } from '@/base/people'
import { MODALS } from '@/base/routes'
import { DOWNLOAD_TYPE, EXAM_MARK_STATUS, rowOf } from '@/base/tables'
import { useSay, type Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { ChoiceButtons } from '@/ui/controls/ChoiceButtons'
import { finish } from '@/ui/dialogs/answer'
import { SheetButtons } from '@/ui/dialogs/SheetButtons'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'
import { saveExcel } from '@/ui/files/saveExcel'
import { savePdf } from '@/ui/files/savePdf'
import { Picker } from '@/ui/pickers/Picker'

type Params = { title?: Words; items: Option[]; mainExamId: Id; mainExamName?: string; gradeList?: Named[] }

/**
 * This has to match the PDF's value in `DOWNLOAD_TYPE`, because any other value is saved as Excel.
 */
const PDF = 1
const close = () => finish(MODALS.downloadExamMarks)

export default function DownloadExamMarks({ modal }: { modal: { params: Params } }) {
  const { title, items, mainExamId, mainExamName, gradeList } = modal.params
  const say = useSay()
  const place = usePlace()
  // The batch starts unset and is the one choice that is checked. Status and type have starting
  // values, and the grade may stay null.
  const [batch, setBatch] = useState<Id>()
  const [status, setStatus] = useState<Id>(1)
  const [grade, setGrade] = useState<Id | null>(null)
  const [type, setType] = useState<Id>(PDF)
  const [askPdf] = useDownloadBatchWiseMarkPdfMutation()

  function onAccept() {
    // Returning before `finish` keeps the sheet open, so a batch can still be picked.
    if (!batch) return showToaster(say('validations.pls_select_batch'), 'E')
    // The body takes a list of batches, though the sheet lets only one be chosen.
    const body: BatchMarksDownload = { ...place, batch_id: [batch], main_exam_id: mainExamId, grade_id: grade, status }
    // The label comes from the same items as the picker, so an exam "Midterm" and a batch "10 A"
    // give "Midterm_10 A".
    const fileName = `${mainExamName}_${rowOf(items, batch).label}`
    // Only the Excel branch uses this path. The PDF is requested through the mutation.
    const path = 'api/exams/export-marks-list/batch-wise/excel'
    // The save is passed as a function, so it is `finish` that starts it and not this handler.
    finish(MODALS.downloadExamMarks, () =>
      type === PDF ? savePdf(askPdf(body), fileName) : saveExcel({ path, body, fileName, readNotFoundMessage: true }),
    )
  }

  return (
    <SheetFrame
      title={title}
      closeButton={false}
      onOutside={close}
      footer={<SheetButtons onCancel={close} label="download" onPress={onAccept} />}
    >
      <ScrollView contentContainerStyle={{ paddingHorizontal: 16 }}>
        <Picker label="batch" placeholder="select_batch" items={items} value={batch} onChangeText={setBatch} />
        <Picker label="status" items={EXAM_MARK_STATUS} value={status} onChangeText={setStatus} />
        {!!gradeList?.length && (
          <Picker
            label="grade"
            placeholder="exam.select_grade"
            items={options<Named>(gradeList)}
            value={grade}
            onChangeText={setGrade}
          />
        )}
        <ChoiceButtons look="radio" label="download_type" items={DOWNLOAD_TYPE} value={type} onChangeText={setType} />
      </ScrollView>
    </SheetFrame>
  )
}
