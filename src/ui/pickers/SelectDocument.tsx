import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { View, type StyleProp, type TextStyle } from 'react-native'
import { startLoader, stopLoader } from '@/base/loader'
import { CHOOSE_UPLOAD_OPTION } from '@/base/tables'
import { i18n } from '@/base/texts/i18n'
import { COLORS, makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { requestCameraPermission, takePhoto } from '@/device/camera'
import { chooseDocuments, type DocumentOptions } from '@/device/documents'
import { useOneAtATime } from '../useAction'
import { AppText } from '../controls/AppText'
import type { FieldProps } from '../controls/FieldFrame'
import { RenderFileIcon } from '../controls/RenderFileIcon'
import { FilePicker } from '../controls/FilePicker'
import { IconButton } from '../controls/Touch'
import { pickOne } from '../dialogs/questions'
import { photoName, readDocument, readPhoto, type PickedFile } from './pickedFiles'

type Props = FieldProps & {
  placeholder?: string
  /** shown in place of the placeholder */
  value?: string | number | null
  files?: PickedFile[]
  /** gets the rows just picked, or with "remove" the rows that are left */
  onSelect: (rows: PickedFile[], kind?: 'remove') => void
  /** "custom" offers the camera too */
  mode?: 'default' | 'custom'
  documentOptions?: DocumentOptions
  disabled?: boolean
  disabledMessage?: string
  textStyle?: StyleProp<TextStyle>
}

const CAMERA = 2
const ANY_DOCUMENTS: DocumentOptions = { accept: ['all'], allowMultiSelection: true }

function refuse(message: string): PickedFile[] {
  showToaster(message, 'E')
  return []
}

/** What the system says of a failure, without the places of files. */
function tellFailure(failure: unknown) {
  const message = (failure as Error | undefined)?.message?.replace(/\s*\S*\/\S*\/\S*/g, '').trim()
  return refuse(message || i18n.t('something_went_wrong'))
}

async function fromDocuments(options: DocumentOptions) {
  const documents = await chooseDocuments(options)
  if (!documents.length) return []
  startLoader()
  try {
    const rows: PickedFile[] = []
    for (const document of documents) rows.push(await readDocument(document))
    setTimeout(stopLoader, 1000)
    return rows
  } catch {
    stopLoader()
    return refuse(i18n.t('something_went_wrong'))
  }
}

async function fromCamera(files: PickedFile[]) {
  if (!(await requestCameraPermission())) return refuse(i18n.t('pls_allow_camera_permission'))
  const photo = await takePhoto()
  return photo ? [await readPhoto(photo, photoName(files))] : []
}

/** The field to attach documents and photos with. The form keeps the files; they are listed here. */
export const SelectDocument = memo(function SelectDocument({ files = [], onSelect, value, style, ...rest }: Props) {
  const { mode, documentOptions = ANY_DOCUMENTS, disabled, disabledMessage = '-', ...field } = rest
  const look = useSelectDocumentStyle()
  const { t } = useTranslation()

  const [pick] = useOneAtATime(async () => {
    if (disabled) return showToaster(disabledMessage, 'E')
    const source =
      mode === 'custom' && (await pickOne({ title: t('choose_upload_option'), items: CHOOSE_UPLOAD_OPTION }))
    if (source === undefined) return
    const picking = source && source.value === CAMERA ? fromCamera(files) : fromDocuments(documentOptions)
    const rows = await picking.catch(tellFailure)
    if (rows.length) onSelect(rows)
  })

  return (
    <View style={style}>
      <FilePicker {...field} value={value ? String(value) : null} onPickerPress={pick} />
      {files.map((file, i) => (
        <View key={`${i} ${file.uri}`} style={look.file}>
          <View style={look.kind}>
            <RenderFileIcon extension={file.fileType ?? file.type} />
          </View>
          <AppText size={12} numberOfLines={1} ellipsizeMode="middle" style={look.name}>
            {file.name}
          </AppText>
          <IconButton
            icon="closeIcon"
            label={`${t('delete')} ${file.name}`}
            size={14}
            color={COLORS.black}
            hitSlop={0}
            style={look.remove}
            onPress={() =>
              onSelect(
                files.filter((_file, at) => at !== i),
                'remove',
              )
            }
          />
        </View>
      ))}
    </View>
  )
})

const useSelectDocumentStyle = makeStyle(({ colors }) => ({
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 8,
    paddingLeft: 12,
    borderRadius: 8,
    backgroundColor: colors.culturedGray,
  },
  kind: { width: 22, alignItems: 'center' },
  name: { flex: 1 },
  remove: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
}))
