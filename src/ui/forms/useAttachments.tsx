import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { NoteAttachment } from '@/api/replies'
import { fileTypeOf } from '@/base/files'
import type { Id } from '@/base/people'
import { say, useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import type { DocumentOptions } from '@/device/documents'
import { AppText } from '../controls/AppText'
import { withNewFiles, type PickedFile } from '../pickers/pickedFiles'
import { RemovableFile, SelectDocument } from '../pickers/SelectDocument'
import { field } from './field'

const MOST_FILES = 5

/**
 * Holds the new files of a notice or a resource, and the ids of the stored ones that were removed.
 * A resource warns when a file is one too many, and a notice, with `warnsAt` 5, already when no more can follow.
 */
export function useAttachments({ warnsAt = MOST_FILES + 1 } = {}) {
  const [files, setFiles] = useState<PickedFile[]>([])
  const [removed, setRemoved] = useState<Id[]>([])

  function attach(rows: PickedFile[], kind?: 'remove') {
    const all = kind ? rows : withNewFiles(files, rows)
    if (all.length >= warnsAt) showToaster(say('validations.maximum_five_files'), 'E')
    setFiles(all.slice(0, MOST_FILES))
  }

  return {
    files,
    removed,
    clear: () => setFiles([]),
    row: (label: Words, documentOptions?: DocumentOptions) =>
      field('files', SelectDocument, {
        label,
        placeholder: 'form_labels.choose_files',
        mode: 'custom',
        documentOptions,
        disabled: files.length >= MOST_FILES,
        disabledMessage: 'validations.maximum_five_files',
        files,
        onSelect: attach,
      }),
    remove: (id: Id) => setRemoved([...removed, id]),
  }
}

type Props = { type: string; stored?: NoteAttachment[] | null; attachments: ReturnType<typeof useAttachments> }

/** Lists the stored files of a notice or a resource that is being edited. */
export function OldAttachments({ type, stored, attachments: { removed, remove } }: Props) {
  const say = useSay()
  const left = stored?.filter(({ id }) => !removed.includes(id))
  if (!left?.length) return null
  return (
    <View>
      <AppText fontWeight="medium" color={COLORS.black} style={styles.caption}>
        {say(['resources.old_resource_attachment', { type }])}
      </AppText>
      {left.map(({ id, filename }) => (
        <RemovableFile key={id} name={filename ?? ''} kind={fileTypeOf(filename)} onRemove={() => remove(id)} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ caption: { marginVertical: 6 } })
