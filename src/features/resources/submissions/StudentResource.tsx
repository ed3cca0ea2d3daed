/*
 * Shows staff or students the files of one submission, which arrive in the route params, so the
 * screen makes no request of its own.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import type { SubmittedFile } from '@/api/endpoints/resources'
import { useSay } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { EmptyView } from '@/ui/controls/EmptyView'
import { FormPage } from '@/ui/forms/FormPage'
import { useHeader } from '@/ui/hooks/useHeader'
import { SubmittedFiles } from './SubmittedFiles'

export default function StudentResource({ route }: StaticScreenProps<{ attachments: SubmittedFile[] }>) {
  const { attachments } = route.params
  const say = useSay()
  // The right to download is checked here and handed down, because the file list knows nothing of
  // rights. An empty array leads to the empty view instead of a card without files.
  const mayDownload = useAccess().can('viewAssignments', 'has_download')
  useHeader('stud_attachment')
  return (
    <FormPage>
      {attachments.length ? (
        <SubmittedFiles label={say('sub_work')} files={attachments} hasDownloadAccess={mayDownload} />
      ) : (
        <EmptyView actionName="stud_attachment" />
      )}
    </FormPage>
  )
}
