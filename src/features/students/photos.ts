import { MIME_TO_EXT } from '@/base/constants'
import { megabytes } from '@/base/format'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { openImageCropPicker } from '@/ui/pickers/cropPicker'

export type PickedPhoto = { base64: string; size: number; type: string; uri: string; name: string }

/** A cropped photo named `stem` and its extension. There is none when the person turns back or the picker fails. */
export async function choosePhoto(source: number | string, stem: string): Promise<PickedPhoto | undefined> {
  const photo = await openImageCropPicker(source).catch(() => showToaster(say('something_went_wrong'), 'E'))
  if (!photo) return undefined
  const extension = MIME_TO_EXT[photo.mime] ?? 'jpg'
  return { base64: photo.data, size: photo.size, type: photo.mime, uri: photo.path, name: `${stem}.${extension}` }
}

export const asDataText = ({ type, base64 }: PickedPhoto) => (base64 ? `data:${type};base64,${base64}` : null)

export const isTooLarge = (bytes: number) => megabytes(bytes) > 2
