/*
 * Stored files appear under a caption, each in a row whose remove button passes the file's id to
 * the caller. No list is kept here, so a row goes away only when the caller passes `files` without
 * it.
 */
import { StyleSheet, View } from 'react-native'
import type { NoteAttachment } from '@/api/replies'
import { fileTypeOf } from '@/base/files'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '../controls/AppText'
import { RemovableFile } from './SelectDocument'

type Props = { type: string; files: NoteAttachment[]; onRemove: (id: Id) => void }

/** Lists the stored files of a notice or a resource that is being edited. */
export function OldAttachments({ type, files, onRemove }: Props) {
  const say = useSay()
  // Without files nothing is drawn, which keeps the caption from standing alone.
  if (!files.length) return null
  return (
    <View>
      <AppText fontWeight="medium" color={COLORS.black} style={styles.caption}>
        {say(['resources.old_resource_attachment', { type }])}
      </AppText>
      {files.map(({ id, filename }) => (
        <RemovableFile key={id} name={filename ?? ''} kind={fileTypeOf(filename)} onRemove={() => onRemove(id)} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ caption: { marginVertical: 6 } })
