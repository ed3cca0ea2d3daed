/*
 * Keeps the picked files in component state, beside the form that holds the name. Validation
 * learns of the files through the schema, which is rebuilt from them after each pick. On sending,
 * the name and files go to the callback from the route, and the screen closes.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useEffect, useMemo, useState } from 'react'
import { AppTextInput } from '@/ui/controls/AppTextInput'
import { field } from '@/ui/forms/field'
import { FormRows, SubmitButton, useAppForm } from '@/ui/forms/form'
import { FormPage } from '@/ui/forms/FormPage'
import { useHeader } from '@/ui/hooks/useHeader'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { uploadStudentDocumentSchema } from '../rules'
import { UploadSection } from './UploadSection'

export type DocumentUploadCallback = (name: string, files: PickedFile[]) => unknown
type Values = { name: string; file: string }

/** Collects a file and its name. The screen that opened this one does the upload. */
export default function UploadDocuments({
  route,
}: StaticScreenProps<{ uploadDocument?: DocumentUploadCallback } | undefined>) {
  const navigation = useNavigation()
  useHeader('upload_document')
  const [files, setFiles] = useState<PickedFile[]>()
  const rules = useMemo(() => uploadStudentDocumentSchema(files), [files])
  const form = useAppForm<Values>(rules, { name: '', file: '' })
  // Nothing is checked before the first pick, when `files` is still undefined. Removing the file
  // sets an empty array, which is truthy, so the field is checked then too. `void` drops the
  // promise, because an effect may return only a cleanup function.
  useEffect(() => void (files && form.trigger('file')), [form, files])

  function send({ name }: Values): void {
    // A second press can land while the screen slides away.
    if (!navigation.isFocused()) return
    route.params?.uploadDocument?.(name, files ?? [])
    // The callback's result is not awaited, so the screen closes while the upload is still
    // running.
    navigation.goBack()
  }

  return (
    <FormPage footer={<SubmitButton form={form} label="upload" send={send} style={BUTTON} />}>
      <FormRows
        form={form}
        rows={[
          field('file', UploadSection, { label: 'upload_image', files, onSelect: setFiles }),
          field('name', AppTextInput, { label: 'document_name', placeholder: 'enter_name', showAsterisk: true }),
        ]}
      />
    </FormPage>
  )
}

const BUTTON = { width: 'auto', minWidth: '32%', paddingHorizontal: 16, alignSelf: 'flex-end' } as const
