/*
 * Lets staff send an attachment or a video link to chosen students of a batch. The batch, student
 * and subject rows come from useAudience, the other rows are plain form fields, and the picked
 * files live in state beside the form. On saving, the schema checks the values together with the
 * files, and toAttachmentBody builds the request from both.
 */
import { useState } from 'react'
import { useWatch } from 'react-hook-form'
import { useSendAttachmentsMutation } from '@/api/endpoints/resources'
import { ATTACHMENT_TYPES } from '@/base/tables'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { DatePickerModal } from '@/ui/forms/DatePickerModal'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { Picker } from '@/ui/pickers/Picker'
import { SelectDocument } from '@/ui/pickers/SelectDocument'
import { BATCH, lookups, STUDENTS, SUBJECT } from '@/ui/selection/levels'
import { useAudience, type Level } from '@/ui/selection/useAudience'
import { optionsFrom, type Chosen } from '@/ui/selection/useOptions'
import { sendAttachmentsFormSchema } from '../rules'
import { emptyAttachment, toAttachmentBody, type AttachmentValues } from './olderRules'

/**
 * The students and the subjects are both looked up with this request, so they depend on the batch
 * alone. An unchosen batch becomes an empty string.
 */
const ofBatch = ({ place, id }: Chosen) => ({
  branchId: place.branch_id,
  academicYear: place.academic_year_id,
  batchId: id('batch') ?? '',
})

/**
 * The order matters: the component takes the resulting rows apart by position, as batch, students
 * and subject.
 */
const LEVELS = [
  { ...BATCH, placeholder: 'select_batch', search: 'search_batch_here', after: undefined },
  {
    ...STUDENTS,
    title: 'select_student',
    placeholder: 'select_student',
    search: 'search_student_here',
    load: optionsFrom(lookups.fetchStuListByBatch, ofBatch, (rows) =>
      rows.map(({ studentId, name }) => ({ value: studentId, label: name })),
    ),
  },
  {
    ...SUBJECT,
    title: 'subject',
    placeholder: 'select_subject',
    search: undefined,
    after: ['batch', { text: 'Batch' }],
    keeps: true,
    // The older API takes a subject by its name.
    load: optionsFrom(lookups.getSubjectByBatch, ofBatch, (rows) => rows.map(({ label }) => ({ value: label, label }))),
  },
] as const satisfies Level[]

/**
 * This one test decides whether the link or the files field shows, and whether a failed check
 * needs a toast. It has to agree with toAttachmentBody, which picks the link or the files by the
 * same type.
 */
const isLink = ({ type }: AttachmentValues) => type === 'videolink'

export default function SendAttachments() {
  const { branch_id } = usePlace()
  const { can } = useAccess()
  useHeader('teacher_menu.send_assignment')
  const [files, setFiles] = useState<PickedFile[]>([])
  // The schema is built anew on each render because the files aren't form values. A schema kept
  // from an earlier render would measure the files of that time.
  const form = useAppForm<AttachmentValues>(sendAttachmentsFormSchema(files), emptyAttachment())
  // Watching the value renders the screen again when the work date changes, so the earliest day of
  // the submission picker moves along with it.
  const workDate = useWatch({ control: form.control, name: 'workDate' })
  const [batch, students, subject] = useAudience(LEVELS, { form }).rows
  // The save button is already disabled for users without the right to create.
  const [send] = useAction(useSendAttachmentsMutation(), { ok: 'attachment_send_success', denied: false, back: true })

  return (
    <FormPage
      footer={
        <SubmitButton
          form={form}
          label="save"
          disabled={!can('sendAttachment', 'has_create')}
          send={(values) => send(toAttachmentBody(values, files, branch_id))}
          // The file field is hidden for a video link, so its message would show nowhere.
          onInvalid={(message) => isLink(form.getValues()) && showToaster(message, 'E')}
        />
      }
    >
      <FormRows
        form={form}
        rows={[
          batch,
          students,
          field('type', Picker, {
            label: 'select_attch_type',
            placeholder: 'attachment_type',
            items: ATTACHMENT_TYPES,
          }),
          field('title', AppTextInput, { label: 'attchment_title', placeholder: 'enter_attchment_title' }),
          field('description', AppTextInput, { label: 'attach_desc', placeholder: 'enter_desc', multiline: true }),
          subject,
          field('workDate', DatePickerModal, { label: 'select_work_date', minimumDate: new Date() }),
          field('submissionDate', DatePickerModal, { label: 'select_submission_date', minimumDate: workDate }),
          field('link', AppTextInput, { type: 'url', label: 'link_pls_enter_youtube_only', when: isLink }),
          field('files', SelectDocument, {
            label: 'form_labels.upload_paper',
            placeholder: 'form_labels.choose_files',
            files,
            onSelect: setFiles,
            // Files picked before the type was changed to a video link stay in state. They are
            // left out of the request, but their size is still checked, and that is when the
            // message needs the toast.
            when: (values: AttachmentValues) => !isLink(values),
          }),
        ]}
      />
    </FormPage>
  )
}
