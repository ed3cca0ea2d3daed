/*
 * A notice form built from a table of rows, used to try the form controls together. Typed values
 * live in the form, while the picked files and a copy of the notice type live in component state,
 * because the validation schema is built from both. Picking a type updates that copy, and the next
 * render builds the schema anew. Pressing the button hands the values to save, which joins them
 * with the files from state and calls the mutation.
 */
import { useState } from 'react'
import { useCreateNoticeMutation } from '@/api/endpoints/notices'
import { NOTICE_TYPES } from '@/base/tables'
import { useSay } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { noticeFormSchema } from '@/features/notices/rules'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import type { PickerOption } from '@/ui/pickers/options'
import { toUpload, withNewFiles, type PickedFile } from '@/ui/pickers/pickedFiles'
import { Picker } from '@/ui/pickers/Picker'
import { SelectDocument } from '@/ui/pickers/SelectDocument'
import { useAction } from '@/ui/hooks/useAction'

type Values = {
  noticeType: number
  role: PickerOption[]
  faculty: PickerOption[]
  title: string
  description: string
  /**
   * No value fits this key, so the form itself never holds files. The row named files works on the
   * component's state instead.
   */
  files?: never
}

/**
 * The noticeType value for which isForStaff lets the role and faculty rows appear. Type 1, the
 * starting value, leaves both out.
 */
const EMPLOYEES = 2
const MOST_FILES = 5
const ROLES = [{ value: 1, label: 'Faculty' }]
const STAFF = [{ value: 1, label: 'Asha Patel' }]

const isForStaff = ({ noticeType }: Values) => noticeType === EMPLOYEES

/** This form sends a notice with documents to the demo school. */
export function SampleForm() {
  const say = useSay()
  const [files, setFiles] = useState<PickedFile[]>([])
  // Kept beside the form's own noticeType because the schema is an argument of useAppForm and so
  // can't read from the form it helps to create. The picker's onPick keeps the two in step.
  const [type, setType] = useState(1)
  const form = useAppForm<Values>(noticeFormSchema(files, type), { noticeType: type, title: '', description: '' })
  const [create] = useAction(useCreateNoticeMutation())

  // With a kind, rows is taken as the whole list that remains; without one, rows is merged into
  // the files already held. A merged list of seven shows the toast and keeps the first five, while
  // a list of exactly five passes without a message.
  function attach(rows: PickedFile[], kind?: 'remove') {
    const all = kind ? rows : withNewFiles(files, rows)
    if (all.length > MOST_FILES) showToaster(say('validations.maximum_five_files'), 'E')
    setFiles(all.slice(0, MOST_FILES))
  }

  // Only type, title and description are taken from the values. The role and faculty choices stay
  // in the form and aren't part of the request.
  const save = ({ noticeType, title, description }: Values) =>
    create({
      ...{ noticeType, title, description, file: files.map(toUpload) },
      attachmentType: 'notice',
      deleted_id: [],
      send_student_sms: 0,
    })

  return (
    <FormPage>
      <FormRows
        form={form}
        rows={[
          field('noticeType', Picker, { label: 'type', items: NOTICE_TYPES, onPick: setType }),
          field('role', Picker, { label: 'role', mode: 'multi', items: ROLES, when: isForStaff }),
          field('faculty', Picker, {
            label: 'faculty',
            mode: 'multi',
            items: STAFF,
            when: isForStaff,
            after: ['role', 'role'],
          }),
          field('title', AppTextInput, { label: 'title', showAsterisk: true }),
          field('description', AppTextInput, { label: 'description', showAsterisk: true, multiline: true }),
          field('files', SelectDocument, {
            label: 'upload_attachment',
            placeholder: 'form_labels.choose_files',
            mode: 'custom',
            files,
            disabled: files.length >= MOST_FILES,
            disabledMessage: 'validations.maximum_five_files',
            onSelect: attach,
          }),
        ]}
      />
      <SubmitButton form={form} send={save} label="save" />
    </FormPage>
  )
}
