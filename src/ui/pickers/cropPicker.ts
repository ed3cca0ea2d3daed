import { MODALS } from '@/app/routes'
import { i18n } from '@/app/texts/i18n'
import { requestCameraPermission } from '@/device/camera'
import { cropPhoto, pickPhoto, type CroppedPhoto, type Photo } from '@/device/photos'
import { finish } from '../dialogs/answer'
import { startLoader, stopLoader } from '../dialogs/loader'
import { modalController } from '../dialogs/stack'
import { showToaster } from '../toaster'
import { toPixels, type CropFrame } from './cropFrame'

const askFrame = (photo: Photo) =>
  new Promise<CropFrame | undefined>((resolve) => {
    const answer = (frame?: CropFrame) => finish(MODALS.imageCropper, resolve, frame)
    modalController.open(MODALS.imageCropper, { photo, onCrop: answer, onBack: () => answer() })
  })

/** A photo out of the library (1) or from the camera, as the person has cropped it; none when they turn back. */
export async function openImageCropPicker(source: number | string): Promise<CroppedPhoto | undefined> {
  const from = source === 1 ? 'library' : 'camera'
  if (from === 'camera' && !(await requestCameraPermission())) {
    showToaster(i18n.t('pls_allow_camera_permission'), 'E')
    return undefined
  }
  const photo = await pickPhoto(from)
  const frame = photo && (await askFrame(photo))
  if (!frame) return undefined
  startLoader()
  return cropPhoto(photo, toPixels(frame, photo)).finally(stopLoader)
}
