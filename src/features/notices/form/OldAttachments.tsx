/*
 * Lists the files already stored with a record, each with an icon chosen by its extension and a
 * button that hands its id to `onRemove`. It keeps no state, so a row disappears only when the
 * caller passes `files` without it.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { NoteAttachment } from '@/api/replies'
import { extensionOf, getFileTypeFromExtension } from '@/base/files'
import type { Id } from '@/base/people'
import { COLORS, makeStyle } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'
import { RenderFileIcon } from '@/ui/controls/RenderFileIcon'
import { IconButton } from '@/ui/controls/Touch'

type Props = { type: string; files: NoteAttachment[]; onRemove: (id: Id) => void }

export function OldAttachments({ type, files, onRemove }: Props) {
  const style = useOldAttachmentsStyle()
  const { t } = useTranslation()
  // With no files even the heading is left out. This return has to stay below the hooks, since
  // React needs the same hooks in each render, also when the last file goes.
  if (!files.length) return null
  return (
    <View style={style.list}>
      <AppText fontWeight="medium" color={COLORS.black}>
        {t('resources.old_resource_attachment', { type })}
      </AppText>
      {files.map(({ id, filename }) => (
        <View key={id} style={style.file}>
          <RenderFileIcon extension={getFileTypeFromExtension(extensionOf(filename ?? ''))} />
          <AppText size={12} numberOfLines={1} ellipsizeMode="middle" style={style.name}>
            {filename}
          </AppText>
          <IconButton
            icon="closeIcon"
            label={`${t('delete')} ${filename}`}
            size={14}
            color={COLORS.black}
            hitSlop={0}
            style={style.remove}
            onPress={() => onRemove(id)}
          />
        </View>
      ))}
    </View>
  )
}

/**
 * The name takes the width left by the icon and the button, so a long one is shortened instead of
 * pushing the button out.
 */
const useOldAttachmentsStyle = makeStyle(({ colors }) => ({
  list: { gap: 8 },
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    borderRadius: 8,
    backgroundColor: colors.culturedGray,
  },
  name: { flex: 1 },
  remove: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
}))
