/*
 * Takes photos with the camera and lists them under the picker, each with a way to remove it. The
 * photos belong to the parent form: this field reads them from `photos` and changes them only
 * through `setPhotos`. Each one is stored as a label and its base64 content, ready for the request
 * body.
 */
import { generateFileName } from '@/base/files'
import { say, type Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { requestCameraPermission, takePhoto } from '@/device/photos'
import { readContent } from '@/device/content'
import type { FieldProps } from '@/ui/controls/FieldFrame'
import { FilePicker } from '@/ui/controls/FilePicker'
import { useOneAtATime } from '@/ui/hooks/useAction'
import { RemovableFile } from '@/ui/pickers/SelectDocument'
import { PHOTO_TYPE, type Photo } from './visitors'

const MOST_PHOTOS = 2
const QUALITY = 0.9

type Props = FieldProps & {
  placeholder?: Words
  photos: Photo[]
  setPhotos: (change: (old: Photo[]) => Photo[]) => void
}

export function PhotoField({ label, placeholder, error, photos, setPhotos }: Props) {
  const [openImagePicker] = useOneAtATime(async () => {
    // The limit is checked before the permission, so with 2 photos present the user gets the
    // message and no camera question.
    if (photos.length >= MOST_PHOTOS) return showToaster(say('gate_manage.max_2_image_upload'), 'E')
    if (!(await requestCameraPermission())) return showToaster(say('pls_allow_camera_permission'), 'E')
    try {
      const photo = await takePhoto(QUALITY)
      if (!photo) return
      const { base64 } = await readContent(photo.uri)
      // The update starts from `old`, not from the `photos` of the render that opened the camera,
      // because the list may have changed during the waits above.
      setPhotos((old) => [...old, { label: generateFileName('CAM', 'photo.jpg'), base64 }])
    } catch {
      showToaster(say('something_went_wrong'), 'E')
    }
  })

  return (
    <>
      <FilePicker
        label={label}
        placeholder={placeholder}
        error={error}
        value={photos.length ? `${photos.length} Image selected` : null}
        onPickerPress={openImagePicker}
      />
      {photos.map((photo, at) => (
        <RemovableFile
          key={at}
          name={photo.label}
          kind={PHOTO_TYPE}
          onRemove={() => setPhotos((old) => old.filter((one) => one !== photo))}
        />
      ))}
    </>
  )
}
