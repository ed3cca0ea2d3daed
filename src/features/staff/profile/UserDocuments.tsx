/*
 * Lists the documents of one member of staff and lets permitted users add and delete them. The
 * screen works out whose documents are meant, and that id drives the list, the upload and the add
 * button. Uploading runs through a callback given to the upload screen, and both changes reload
 * the list when done.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import {
  useDeleteUserDocsMutation,
  useUploadUserDocumentMutation,
  useViewUserDocumentsMutation,
  type StaffDocument,
} from '@/api/endpoints/staff'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { DocumentCard } from '@/ui/cards/DocumentCard'
import { Enter } from '@/ui/controls/Enter'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { toUpload, type PickedFile } from '@/ui/pickers/pickedFiles'
import { useFileType } from './useFileType'

export default function UserDocuments({ route }: StaticScreenProps<{ facultyId?: Id; from?: string } | undefined>) {
  const { can } = useAccess()
  const { userId } = useAuthState()
  const { navigate } = useNavigation()
  // The assertion keeps activity_log typed as the literal 0 instead of any number.
  const scope = { ...usePlace(), activity_log: 0 } as const
  // Users may add and delete their own documents without the manageUsers rights, so this flag also
  // widens both permissions below.
  const isOwn = route.params?.from === 'settings'
  const faculty_id = isOwn ? userId : route.params?.facultyId

  // Without an id there is no body, because there is nobody to ask about.
  const list = useWholeList({
    call: useViewUserDocumentsMutation(),
    body: faculty_id ? { faculty_id, ...scope } : undefined,
    read: (reply) => reply.data,
    // The rows come from several tables, whose ids can be the same.
    idOf: ({ table_name, id }) => `${table_name} ${id}`,
  })
  const [upload] = useAction(useUploadUserDocumentMutation(), { onDone: list.reload })
  const [remove] = useAction(useDeleteUserDocsMutation(), {
    confirm: { message: 'sure_to_delete', yes: 'delete', no: 'cancel' },
    onDone: list.reload,
  })

  // The upload screen calls this with a name and the picked files. The first file is sent and an
  // empty selection sends nothing.
  const uploadDocument = (fileName: string, [file]: PickedFile[]) =>
    file && upload({ ...scope, faculty_id, fileName, imagebase64: toUpload(file).imagebase64 })
  const add = () => navigate(ROUTES.uploadDocuments, { uploadDocument })
  // The table name goes along with the id, because an id by itself can match rows of several
  // tables.
  const onDeleteDocument = ({ id, table_name }: StaffDocument) => void remove({ id, table_name, ...scope })

  // Without an id the add button is off and the status is set to 'ready', so the screen does not
  // wait for a load that has no body.
  return (
    <ListScreen
      title="user_documents"
      add={!!faculty_id && (isOwn || can('manageUsers', 'has_create')) && add}
      list={faculty_id ? list : { ...list, status: 'ready' }}
      card={UserDocumentsCard}
      on={{ mayDelete: isOwn || can('manageUsers', 'has_delete'), onDeleteDocument }}
      empty="documents"
      reloadsRights
    />
  )
}

type On = { mayDelete: boolean; onDeleteDocument: (row: StaffDocument) => void }

function UserDocumentsCard({ row, index, mayDelete, onDeleteDocument }: CardProps<StaffDocument, On>) {
  // The kind is known at once if the file name reveals it; otherwise it can be undefined at first
  // and arrive after the server has been asked.
  const kind = useFileType(row)
  return (
    <Enter by="left" duration={800} index={index}>
      <DocumentCard
        name={row.document_name}
        url={row.document_url}
        kind={kind}
        onDelete={mayDelete && (() => onDeleteDocument(row))}
      />
    </Enter>
  )
}
