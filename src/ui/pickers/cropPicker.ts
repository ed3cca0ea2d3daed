import { openModal } from '@/base/dialogStack'
import { startLoader, stopLoader } from '@/base/loader'
import { MODALS } from '@/base/routes'
import { i18n } from '@/base/texts/i18n'
import { showToaster } from '@/base/toaster'
import { cropPhoto, pickPhoto, requestCameraPermission, type CroppedPhoto } from '@/device/photos'
import { answerOf } from '../dialogs/answer'
import { toPixels, type CropFrame } from './cropFrame'

/**
 * Picks a photo from the library (source 1) or the camera, and lets the user crop it.
 * It gives undefined when the user cancels, and rejects on an error.
 */
export async function openImageCropPicker(source: number | string): Promise<CroppedPhoto | undefined> {
  const from = source === 1 ? 'library' : 'camera'
  if (from === 'camera' && !(await requestCameraPermission())) {
    showToaster(i18n.t('pls_allow_camera_permission'), 'E')
    return undefined
  }
  const photo = await pickPhoto(from)
  const frame = photo && (await answerOf<CropFrame>((onCrop) => openModal(MODALS.imageCropper, { photo, onCrop })))
  if (!frame) return undefined
  startLoader()
  return cropPhoto(photo, toPixels(frame, photo)).finally(stopLoader)
}
