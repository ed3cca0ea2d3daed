/*
 * Shows the form that uploads question papers for one exam of one batch. The audience rows let the
 * user narrow down from class to batch, exam type and exam, and a document picker adds the files.
 * The picked files live in component state, while the form holds just a text that counts them, so
 * onSelect has to update both. On submit, the files are checked as a group before they are
 * converted and uploaded.
 */
import { useState } from 'react'
import onlineExamsApi, { useUploadExamPaperMutation } from '@/api/endpoints/onlineExams'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { usePlace } from '@/session/scope'
import { InfoView } from '@/ui/controls/InfoView'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { toUpload, type PickedFile } from '@/ui/pickers/pickedFiles'
import { SelectDocument } from '@/ui/pickers/SelectDocument'
import { BATCH, CLASS } from '@/ui/selection/levels'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { optionsFrom } from '@/ui/selection/useOptions'
import { createExamPaperFormSchema } from '../rules'
import { areValidPapers } from './paperRules'

/**
 * The text in `files` exists for the required rule and the field's display; the files themselves
 * are in the component's state.
 */
type Values = { class: Id; batch: Id; type: string; exam: Id; files: string }

const EMPTY: Values = { class: '', batch: '', type: '', exam: '', files: '' }
const RULES = createExamPaperFormSchema()
const { examTypeList, examPaperList } = onlineExamsApi.endpoints

/**
 * The order matters, as each level builds on the ones before it: the exam request needs the chosen
 * class, batch and type. `as const` keeps the ids as literal types, while `satisfies` still checks
 * the shape of each level.
 */
const LEVELS = [
  { ...CLASS, placeholder: 'class_name', search: undefined },
  { ...BATCH, placeholder: 'batch_name', search: undefined },
  {
    id: 'type',
    name: 'exam.exam_type',
    title: 'exam.select_exam_type',
    after: ['batch', 'batch'],
    load: optionsFrom(
      examTypeList,
      ({ place }) => place,
      (rows) => rows,
    ),
  },
  {
    id: 'exam',
    name: 'paper.select_exam',
    after: ['type', 'exam.exam_type'],
    load: optionsFrom(
      examPaperList,
      ({ place, id, ids }) => ({
        ...place,
        class_id: id('class')!,
        batch_id: ids('batch'),
        exam_type: String(id('type')),
      }),
      (reply) => reply.data,
    ),
  },
] as const satisfies Level[]

export default function AddExamPaper() {
  const place = usePlace()
  const say = useSay()
  useHeader('paper.add_exam_paper')
  const form = useAppForm<Values>(RULES, EMPTY)
  const audience = useAudience(LEVELS, { form })
  const [files, setFiles] = useState<PickedFile[]>([])
  const [upload] = useAction(useUploadExamPaperMutation(), { ok: 'paper.exam_paper_uploaded', back: true })

  // Picking three files stores them and sets the text to "3" plus the translated words. An empty
  // pick sets an empty text, so the required rule refuses the form again.
  function onSelect(picked: PickedFile[]) {
    setFiles(picked)
    form.setValue('files', picked.length ? `${picked.length} ${say('file_selected')}` : '')
  }

  // The form's rules see only the count text, so kinds and sizes are checked here, before anything
  // is sent. The limit is on the sum: two files of 4 MB make 8,388,608 bytes, above the 7,864,320
  // allowed, and are refused together.
  function send({ exam, batch }: Values) {
    if (!areValidPapers(files)) return showToaster(say('paper.sure_to_file_valid'), 'E')
    return upload({ ...place, examId: String(exam), batch_ids: [String(batch)], imagebase64: files.map(toUpload) })
  }

  return (
    <FormPage footer={<SubmitButton form={form} label="save" send={send} />}>
      <FormRows
        form={form}
        rows={[
          ...audience.rows,
          field('files', SelectDocument, {
            label: 'form_labels.upload_paper',
            placeholder: 'form_labels.choose_files',
            mode: 'custom',
            documentOptions: { accept: ['images', 'pdf'], allowMultiSelection: true },
            files,
            onSelect,
          }),
        ]}
      />
      <InfoView message="paper.file_size_mb_and_pdf" />
    </FormPage>
  )
}
