/*
 * Lets a student hand in files for one homework or assignment and shows what was already handed
 * in. The submitted files are loaded for the pair of student and note. After a successful upload
 * the picked files are cleared and that list is loaded again, so a new file appears there from the
 * server's reply and not from local state.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { useState } from 'react'
import { useSendAttachmentMutation, useStudentListAttachmentMutation } from '@/api/endpoints/resources'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { actOn, useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAuthState } from '@/session/useAuthState'
import { Card } from '@/ui/cards/Card'
import { AppButton } from '@/ui/controls/AppButton'
import { EmptyView } from '@/ui/controls/EmptyView'
import { FormPage } from '@/ui/forms/FormPage'
import { bytes } from '@/ui/forms/rules'
import { useAction } from '@/ui/hooks/useAction'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { toUpload, type PickedFile } from '@/ui/pickers/pickedFiles'
import { SelectDocument } from '@/ui/pickers/SelectDocument'
import { takesFiles } from '../kinds'
import { SubmittedFiles } from './SubmittedFiles'

type Props = StaticScreenProps<{ noteId: Id; type: string; isAllowToSubmit?: boolean }>

/**
 * This is 8,388,608 bytes. `send` compares with `>=`, so a choice of exactly that size is refused
 * too.
 */
const SIZE_LIMIT = 8 * 1024 * 1024

export default function SendResources({ route }: Props) {
  const { noteId, type, isAllowToSubmit } = route.params
  const say = useSay()
  const { user } = useAuthState()
  const student_id = user?.studentId
  // Any type other than homework is called an assignment in the texts.
  const name = say(type === 'homework' ? 'homework' : 'assignment')
  useHeader(['send_attachment', { type: name }])

  const [files, setFiles] = useState<PickedFile[]>([])
  // Undefined when the user has no student id or the type takes no files. Nothing is then asked
  // for, and the picker is hidden as well.
  const wanted = student_id && takesFiles(type) ? { student_id, noteId } : undefined
  const load = useLoad(useStudentListAttachmentMutation(), wanted)
  // After a failed load the list counts as empty even if older data is still held, so "Try again"
  // stands without outdated files.
  const submitted = (!load.failed && load.data?.data) || []
  const [upload, isSending] = useAction(useSendAttachmentMutation(), {
    ok: ['attachment_submit_success', { attach: name }],
    denied: false,
    onDone() {
      setFiles([])
      load.reload()
    },
  })

  function send() {
    if (bytes(files) >= SIZE_LIMIT) return showToaster(say('validations.file_must_less_eight_mb'), 'E')
    if (!student_id) return
    // A user may hold several batches and classes, of which the first is sent. Each file travels
    // as a data URI, for example `data:image/png;base64,` followed by its content.
    void upload({
      noteId,
      academic_year_id: user.academic_year_id,
      branchID: user.branch_id,
      batch_id: user.batch_id?.[0],
      class_id: user.class_id?.[0],
      student_id,
      attachment: files.map((file) => `data:${file.type};base64,${toUpload(file).imagebase64}`),
      attachment_type: type,
    })
  }

  const nothingYet = `${say(['sorry_we_coudnt_find', { actionName: name }])} ${say(['not_submit_any_attchment', { type: name }])}`
  // The empty view waits until neither a first load nor a reload is running. Otherwise it would
  // claim that nothing was submitted while the reload after an upload is still on its way.
  return (
    <FormPage style={{ gap: 12 }}>
      {isAllowToSubmit && wanted && (
        <Card>
          <SelectDocument
            mode="custom"
            label={actOn('submit', name)}
            placeholder="form_labels.choose_files"
            files={files}
            onSelect={setFiles}
          />
          {files.length > 0 && (
            <AppButton label="save" labelColor={COLORS.white} isLoading={isSending} onPress={send} />
          )}
        </Card>
      )}
      {submitted.length > 0 && (
        <SubmittedFiles label={say(['submitted_attachment', { attch: name }])} files={submitted} />
      )}
      {load.failed ? (
        <TryAgain load={load} />
      ) : (
        !submitted.length && !load.isLoading && !load.isReloading && <EmptyView extraMessage={{ text: nothingYet }} />
      )}
    </FormPage>
  )
}
