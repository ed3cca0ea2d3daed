/*
 * A dialog that gathers files from the camera or the device before handing them over together. It
 * works on its own copy of the given list: both sources add to that copy, and the shown list can
 * edit it. The opener sees nothing of this until "Apply" passes the result to `onSelect`. Closing
 * the dialog in another way leaves the opener's list as it was.
 */
import { useState, type ReactNode } from 'react'
import { ScrollView, View } from 'react-native'
import type { IconName } from '@/base/icons'
import { type TextKey, useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import type { DocumentOptions } from '@/device/documents'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import { SheetButtons } from '@/ui/dialogs/SheetButtons'
import { SheetFrame } from '@/ui/dialogs/SheetFrame'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { openImageCropPicker } from '@/ui/pickers/cropPicker'
import { photoName, type PickedFile } from '@/ui/pickers/pickedFiles'
import { PickedFiles } from '@/ui/pickers/SelectDocument'
import { usePickFiles } from '@/ui/pickers/usePickFiles'

type FilePickerParams = {
  title?: Words
  files?: PickedFile[]
  /** This receives the whole list on "Apply". The dialog stays open until its opener closes it. */
  onSelect: (files: PickedFile[]) => void
  /**
   * Both the cancel button and a press outside the dialog call this.
   */
  onClose: () => void
  documentOptions?: DocumentOptions
  /**
   * Extra content that is drawn under the two source buttons.
   */
  renderView?: () => ReactNode
}

const CAMERA = 2

export default function FilePickerModal({ modal }: { modal: { params: FilePickerParams } }) {
  const { title, files: given = [], onSelect, onClose, documentOptions, renderView } = modal.params
  const styles = useFilePickerModalStyle()
  const say = useSay()
  // The given files are just the starting value. A later change of `files` by the opener doesn't
  // reach an open dialog.
  const [files, setFiles] = useState(given)

  // Two files of one name that are picked together come from two folders, so both are added.
  const add = (rows: PickedFile[]) =>
    setFiles((old) => [...old, ...rows.filter((row) => !old.some(({ fileName }) => fileName === row.fileName))])
  // A picked file is dropped when its `fileName` is already listed. With a.jpg in the list,
  // picking a.jpg and b.jpg adds b.jpg alone.
  const pickDocuments = usePickFiles({ files, documentOptions, onSelect: add })

  const [takePhoto] = useOneAtATime(async () => {
    // A rejected promise, whether from a cancelled or a failed capture, becomes undefined, and the
    // list is left unchanged.
    const photo = await openImageCropPicker(CAMERA).catch(() => undefined)
    if (!photo) return
    // The list may have changed while the camera was open, so the photo is added to the latest
    // state and not to the one from the time of the press.
    setFiles((old) => {
      // The cropper keeps a PNG as a PNG, and turns anything else into a JPEG.
      const ext = photo.mime === 'image/png' ? 'png' : 'jpg'
      // The name is built with the current list at hand. It is stored as both `name` and
      // `fileName`, because `add` compares new files by `fileName`.
      const name = photoName(old, new Date(), ext)
      return [...old, { uri: photo.path, type: photo.mime, size: photo.size, name, fileName: name, ext }]
    })
  })

  // The wrapper around `onPress` keeps the press event from being passed on as an argument.
  const drawSource = (icon: IconName, label: TextKey, onPress: () => unknown) => (
    <Touch style={styles.source} onPress={() => onPress()}>
      <AppIcon name={icon} size={22} color={COLORS.primary} />
      <AppText fontWeight="medium" color={COLORS.black}>
        {say(label)}
      </AppText>
    </Touch>
  )

  // The whole list is passed, with the files that were given at the start, and it may be empty.
  const footer = <SheetButtons onCancel={onClose} label="apply_btn" onPress={() => onSelect(files)} />
  return (
    <SheetFrame title={title} maxHeight={0.8} closeButton={false} onOutside={onClose} footer={footer}>
      <View style={styles.head}>
        <View style={styles.sources}>
          {drawSource('camera', 'camera', takePhoto)}
          {drawSource('galleryIcon', 'files', pickDocuments)}
        </View>
        {renderView?.()}
      </View>
      <ScrollView style={styles.files}>
        <PickedFiles files={files} onChange={setFiles} />
        {!files.length && (
          <AppText color={COLORS.text} style={styles.none}>
            {say('validations.pls-select-file')}
          </AppText>
        )}
      </ScrollView>
    </SheetFrame>
  )
}

const useFilePickerModalStyle = makeStyle(({ colors }) => ({
  head: { gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  sources: { flexDirection: 'row', justifyContent: 'center', gap: 80 },
  source: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 12,
    backgroundColor: colors.inputBg,
  },
  files: { minHeight: 96, paddingHorizontal: 16 },
  none: { padding: 32, textAlign: 'center' },
}))
