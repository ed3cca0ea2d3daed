/*
 * Shows the documents already stored for an employee as tiles that can be opened or deleted.
 * Deleting asks first, then calls the server, and the id is noted locally once that succeeds. The
 * tiles are the given documents minus the noted ids, so the record itself is neither changed nor
 * loaded again.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDeleteUserDocumentMutation, type EmployeeRecord } from '@/api/endpoints/staff'
import { fileKind } from '@/base/files'
import type { Id } from '@/base/people'
import { actOn, useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { downloadFile } from '@/device/links'
import { usePlace } from '@/session/scope'
import { DocumentPreview } from '@/ui/cards/DocumentCard'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { useAction } from '@/ui/hooks/useAction'

/** A stored document is deleted at once, whether or not the form is saved afterwards. */
export function StoredDocuments({ documents }: { documents: EmployeeRecord['employee_documents'] }) {
  const say = useSay()
  const place = usePlace()
  // The `documents` prop still contains a deleted document, so its id has to be remembered here to
  // keep the tile away.
  const [deleted, setDeleted] = useState<Id[]>([])
  const [remove] = useAction(useDeleteUserDocumentMutation(), {
    confirm: { message: 'sure_to_delete', yes: 'delete', no: 'cancel' },
    ok: 'users.document_deleted',
  })

  async function onDeleteDocument(id: Id) {
    // A refused question or a failed request gives no result, and the tile stays. The update
    // builds on the latest list, so two deletions that end close together are both kept: `[4]`
    // becomes `[4, 7]`.
    if (await remove({ id, ...place })) setDeleted((ids) => [...ids, id])
  }

  // A new user has no record and thus no `documents`; the tiles' container is then empty.
  return (
    <View style={styles.tiles}>
      {documents
        ?.filter(({ id }) => !deleted.includes(id))
        .map(({ id, document, document_url }) => (
          <View key={id} style={styles.tile}>
            <Touch aria-label={say(actOn('view', document))} onPress={() => downloadFile(document_url)}>
              <DocumentPreview url={document_url} kind={fileKind(document)} />
            </Touch>
            <AppText size={12} numberOfLines={1} style={styles.name}>
              {document}
            </AppText>
            <Touch style={styles.button} onPress={() => onDeleteDocument(id)}>
              <AppText fontWeight="medium" color={COLORS.deleteRed}>
                {say('delete')}
              </AppText>
            </Touch>
          </View>
        ))}
    </View>
  )
}

/**
 * Three tiles fit in a line: 3 × 33.3% is 99.9%, and a fourth wraps to the next.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { width: '33.3%', alignItems: 'center' },
  name: { maxWidth: '100%', paddingHorizontal: 4 },
  button: { padding: 10 },
})
