/*
 * Shows one student's documents as cards, with adding and deleting offered to everyone but a
 * student. The requests share the `uniqueId` from the route or a document's id, together with the
 * current place. Adding opens the upload screen with `uploadDocument` as a parameter; that screen
 * calls it with a name and files, and the request itself runs here.
 */
import { useNavigation, type StaticScreenProps } from '@react-navigation/native'
import { useRef } from 'react'
import {
  useDeleteStudentDocumentMutation,
  useLazyViewStudentDocumentsQuery,
  useUploadStudentDocumentMutation,
  type StudentDocument,
} from '@/api/endpoints/students'
import { fileKind } from '@/base/files'
import type { Id } from '@/base/people'
import { ROUTES } from '@/base/routes'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { DocumentCard } from '@/ui/cards/DocumentCard'
import { Enter } from '@/ui/controls/Enter'
import { useAction } from '@/ui/hooks/useAction'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import type { DocumentUploadCallback } from './UploadDocuments'

export default function StudentDocuments({ route }: StaticScreenProps<{ uniqueId: Id }>) {
  const { uniqueId } = route.params
  const place = usePlace()
  const { isStudent } = useAuthState()
  const { navigate } = useNavigation()

  const list = useWholeList({
    call: useLazyViewStudentDocumentsQuery(),
    body: { id: uniqueId, ...place, activity_log: 0 },
    read: (reply) => reply.data,
  })
  const [upload] = useAction(useUploadStudentDocumentMutation(), { onDone: list.reload })
  const [remove] = useAction(useDeleteStudentDocumentMutation(), {
    confirm: { message: 'sure_to_delete', yes: 'delete', no: 'cancel' },
    onDone: list.reload,
  })

  // The upload screen has closed by now, so a document that arrives during another upload is queued.
  const uploads = useRef<Promise<unknown>>(Promise.resolve())
  // Only the first file is sent, and an empty selection ends the call without a request.
  const uploadDocument: DocumentUploadCallback = (name, [attachment]) => {
    if (!attachment) return
    const body = { ...place, unique_id: uniqueId, name, attachment, activity_log: 0 as const }
    // Each upload is chained to the one before: documents A and B picked in quick succession go
    // out as A, then B. `then` runs its callback only after a fulfilled promise, so the queue
    // depends on `upload` not rejecting.
    uploads.current = uploads.current.then(() => upload(body))
  }
  const add = () => navigate(ROUTES.uploadDocuments, { uploadDocument })

  return (
    <ListScreen
      title="student_documents"
      add={!isStudent && add}
      list={list}
      card={StudentDocumentsCard}
      on={{ mayDelete: !isStudent, onDeleteDocument: (id: Id) => void remove({ id, ...place, activity_log: 0 }) }}
      empty="documents"
      reloadsRights
    />
  )
}

type On = { mayDelete: boolean; onDeleteDocument: (id: Id) => void }

/**
 * For a student `mayDelete` is false, so `onDelete` becomes `false` instead of a function.
 */
const StudentDocumentsCard = ({ row, index, mayDelete, onDeleteDocument }: CardProps<StudentDocument, On>) => (
  <Enter by="left" duration={800} index={index} step={100}>
    <DocumentCard
      name={row.document_name}
      createdAt={row.created_at}
      url={row.attachment_url}
      kind={fileKind(row.file_name)}
      onDelete={mayDelete && (() => onDeleteDocument(row.id))}
    />
  </Enter>
)
