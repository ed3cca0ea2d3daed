import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { NoteAttachment } from '@/api/replies'
import { extensionOf, getFileTypeFromExtension } from '@/base/files'
import { COLORS } from '@/base/theme'
import { pasteText } from '@/device/clipboard'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { CheckBox } from '@/ui/controls/CheckBox'
import { Touch } from '@/ui/controls/Touch'
import { RemovableFile } from '@/ui/pickers/SelectDocument'

type BoxProps = { label?: string; value?: boolean | null; onChangeText: (isOn: boolean) => void }

export const DraftBox = ({ label, value, onChangeText }: BoxProps) => (
  <Touch role="checkbox" aria-checked={!!value} style={look.box} onPress={() => onChangeText(!value)}>
    <AppText fontWeight="medium">{label}</AppText>
    <CheckBox on={!!value} />
  </Touch>
)

/** A refused or empty paste leaves the field as it is. */
export function PasteButton({ onPaste }: { onPaste: (text: string) => void }) {
  const { t } = useTranslation()
  return (
    <Touch style={look.paste} onPress={() => pasteText().then((text) => text && onPaste(text))}>
      <AppIcon name="pasteSolidIcon" size={14} color={COLORS.primary} />
      <AppText size={12} fontWeight="medium" color={COLORS.primary}>
        {t('paste')}
      </AppText>
    </Touch>
  )
}

type OldProps = { type: string; files: NoteAttachment[]; onRemove: (file: NoteAttachment) => void }

export function OldAttachments({ type, files, onRemove }: OldProps) {
  const { t } = useTranslation()
  if (!files.length) return null
  return (
    <View>
      <AppText fontWeight="medium" style={look.caption}>
        {t('resources.old_resource_attachment', { type })}
      </AppText>
      {files.map((file) => (
        <RemovableFile
          key={file.id}
          name={file.filename}
          kind={getFileTypeFromExtension(extensionOf(file.filename ?? ''))}
          onRemove={() => onRemove(file)}
        />
      ))}
    </View>
  )
}

const look = StyleSheet.create({
  box: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, alignSelf: 'flex-start', marginBottom: 8 },
  paste: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12 },
  caption: { marginVertical: 6 },
})
