import { memo } from 'react'
import { View, type StyleProp, type TextStyle } from 'react-native'
import { actOn, useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import type { DocumentOptions } from '@/device/documents'
import { AppText } from '../controls/AppText'
import type { FieldProps } from '../controls/FieldFrame'
import { RenderFileIcon } from '../controls/RenderFileIcon'
import { FilePicker } from '../controls/FilePicker'
import { IconButton } from '../controls/Touch'
import type { PickedFile } from './pickedFiles'
import { usePickFiles } from './usePickFiles'

type Props = FieldProps & {
  placeholder?: Words
  /** The value is shown in place of the placeholder. */
  value?: string | number | null
  files?: PickedFile[]
  /** This receives the newly picked files, or with "remove" the files that remain. */
  onSelect: (rows: PickedFile[], kind?: 'remove') => void
  /** With "custom" the camera is offered too. */
  mode?: 'default' | 'custom'
  documentOptions?: DocumentOptions
  disabled?: boolean
  disabledMessage?: Words
  textStyle?: StyleProp<TextStyle>
}

/** This field attaches documents and photos, and lists them. The form around it holds the files. */
export const SelectDocument = memo(function SelectDocument({ files = [], onSelect, value, style, ...rest }: Props) {
  const { mode, documentOptions, disabled, disabledMessage, ...field } = rest
  const pick = usePickFiles({ files, onSelect, mode, documentOptions, disabled, disabledMessage })

  return (
    <View style={style}>
      <FilePicker {...field} value={value ? String(value) : null} onPickerPress={pick} />
      <PickedFiles files={files} onChange={(rows) => onSelect(rows, 'remove')} />
    </View>
  )
})

/** Lists files, of which the picked ones have a remove button. `onChange` receives the files that remain. */
export const PickedFiles = ({ files, onChange }: { files: PickedFile[]; onChange: (rows: PickedFile[]) => void }) =>
  files.map((file, i) => (
    <RemovableFile
      key={`${i} ${file.uri}`}
      name={file.name}
      kind={file.fileType ?? file.type}
      onRemove={file.uri ? () => onChange(files.filter((_file, at) => at !== i)) : undefined}
    />
  ))

/** The file may be newly picked or stored. `kind` is what `getFileTypeFromExtension` returns. */
export function RemovableFile({ name, kind, onRemove }: { name: string; kind: string; onRemove?: () => void }) {
  const styles = useSelectDocumentStyle()
  const say = useSay()
  return (
    <View style={styles.file}>
      <View style={styles.kind}>
        <RenderFileIcon extension={kind} />
      </View>
      <AppText size={12} numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
        {name}
      </AppText>
      {onRemove && (
        <IconButton
          icon="closeIcon"
          label={say(actOn('delete', name))}
          size={14}
          color={COLORS.black}
          hitSlop={0}
          style={styles.remove}
          onPress={onRemove}
        />
      )}
    </View>
  )
}

const useSelectDocumentStyle = makeStyle(({ colors }) => ({
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    marginBottom: 8,
    paddingLeft: 12,
    borderRadius: 8,
    backgroundColor: colors.culturedGray,
  },
  kind: { width: 22, alignItems: 'center' },
  name: { flex: 1 },
  remove: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
}))
