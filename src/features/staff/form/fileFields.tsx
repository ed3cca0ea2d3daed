/*
 * Provides the two file fields of the user form, one for a document and one for a signature. A
 * press asks for a source, the matching function picks the file from it, and `partOf` reads it
 * into the shape that the form keeps. Both fields share this path through `usePick` and differ in
 * the sources they handle and in what they display.
 */
import { View } from 'react-native'
import { MIME_TO_EXT } from '@/base/constants'
import { extensionOf } from '@/base/files'
import { CHOOSE_UPLOAD_OPTION } from '@/base/tables'
import { say, useSay, type Words } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { readForUpload } from '@/device/content'
import { chooseDocuments } from '@/device/documents'
import { isWebAddress } from '@/device/links'
import { deleteAction } from '@/ui/cards/actions'
import { IconRow } from '@/ui/cards/IconRow'
import { AppText } from '@/ui/controls/AppText'
import { FilePicker } from '@/ui/controls/FilePicker'
import { SchoolPicture } from '@/ui/controls/SchoolPicture'
import { pickOne } from '@/ui/dialogs/questions'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { openImageCropPicker } from '@/ui/pickers/cropPicker'
import type { EmployeeFile, Signature } from './userValues'

/**
 * The option with this value opens the document chooser; the others are passed on to the crop
 * picker.
 */
const FILES = 1

/** A PDF keeps its own name, whereas the server gets every picture under the same one. */
async function partOf(uri: string, type: string, ownName: string): Promise<EmployeeFile> {
  // The extension comes from the type if the table knows it, and otherwise from the file's own
  // name.
  const name = type === 'application/pdf' ? ownName : `IMG_837123.${MIME_TO_EXT[type] ?? extensionOf(ownName)}`
  // The content is read at picking time, so an unreadable file is reported then and not when the
  // form is sent.
  return { uri, type, name, file: await readForUpload(uri) }
}

async function croppedPicture(source: number) {
  const photo = await openImageCropPicker(source)
  // A cancelled crop has no photo and passes through as it is. The path also serves as the name,
  // because a picture needs only the extension from it.
  return photo && partOf(photo.path, photo.mime, photo.path)
}

async function documentOrPhoto(source: number) {
  // A camera or gallery picture is cropped first, while a picture chosen as a file is taken
  // uncropped.
  if (source !== FILES) return croppedPicture(source)
  // Only the first file is used. An empty choice leaves `chosen` undefined, which ends the picking
  // without a change.
  const [chosen] = await chooseDocuments({ accept: ['pdf', 'images'] })
  return chosen && partOf(chosen.uri, chosen.mimeType ?? 'application/octet-stream', chosen.name)
}

/** Returns a handler that asks where the file comes from and picks it. Cancelling changes nothing. */
function usePick(title: Words, from: typeof croppedPicture, onPicked: (file: EmployeeFile) => void) {
  const [pick] = useOneAtATime(async () => {
    // Cancelling here leaves `source` empty, so no picker is opened.
    const source = await pickOne({ title, items: CHOOSE_UPLOAD_OPTION })
    // The catch covers both the picking and the reading of the file, and tells of a failure by a
    // toast.
    const file = source && (await from(source.value).catch(() => showToaster(say('something_went_wrong'), 'E')))
    if (file) onPicked(file)
  })
  return pick
}

type Props<Value> = {
  label?: Words
  error?: Words
  value?: Value | null
  onChangeText: (value: Value | null) => void
}

export function DocumentField({ label, error, value, onChangeText }: Props<EmployeeFile>) {
  // The handler passes the picked file straight to the form, and the field then shows the name
  // that `partOf` gave it.
  const pick = usePick('users.document', documentOrPhoto, onChangeText)
  return (
    <FilePicker {...{ label, error }} showAsterisk placeholder="choose_file" value={value?.name} onPickerPress={pick} />
  )
}

export function SignatureField({ label, value, onChangeText }: Props<Signature>) {
  const styles = useSignatureStyle()
  const say = useSay()
  const pick = usePick('users.upload_signature', croppedPicture, onChangeText)
  // A signature has one of two shapes: a newly picked file has `uri`, a stored one has `url`.
  // `null` is neither and leaves both the preview and the name empty.
  const picked = value && 'uri' in value ? value : undefined
  const stored = value && 'url' in value ? value.url : ''
  // A new pick wins over the stored picture. A stored value that isn't a web address gives
  // `false`, and the frame stays without a picture.
  const uri = picked?.uri ?? (isWebAddress(stored) && stored)

  return (
    <View style={styles.field}>
      <AppText fontWeight="medium">{label && say(label)}</AppText>
      <View style={styles.preview}>
        {!!uri && (
          <SchoolPicture
            source={{ uri }}
            accessibilityLabel={label && say(label)}
            resizeMode="contain"
            style={styles.grow}
          />
        )}
      </View>
      <View style={styles.line}>
        <FilePicker
          label={null}
          placeholder="users.upload_signature"
          value={picked?.name}
          onPickerPress={pick}
          style={styles.grow}
        />
        <IconRow actions={[deleteAction(() => onChangeText(null))]} />
      </View>
    </View>
  )
}

/**
 * The preview has a fixed height, so the fields below don't move when a picture appears or is
 * removed.
 */
const useSignatureStyle = makeStyle(({ colors }) => ({
  field: { gap: 6, marginBottom: 16 },
  preview: {
    height: 110,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: colors.lightGray,
    backgroundColor: colors.white,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  grow: { flex: 1 },
}))
