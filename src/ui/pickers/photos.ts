import { MIME_TO_EXT } from '@/base/constants'
import { CHOOSE_UPLOAD_OPTION } from '@/base/tables'
import { say, type Words } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { pickOne } from '../dialogs/questions'
import { openImageCropPicker } from './cropPicker'

export type PickedPhoto = { base64: string; size: number; type: string; uri: string; name: string }

/** Picks and crops a photo, and names it `stem` plus its extension. It gives undefined on cancelling or a failure. */
export async function choosePhoto(source: number | string, stem: string): Promise<PickedPhoto | undefined> {
  const photo = await openImageCropPicker(source).catch(() => showToaster(say('something_went_wrong'), 'E'))
  if (!photo) return undefined
  const extension = MIME_TO_EXT[photo.mime] ?? 'jpg'
  return { base64: photo.data, size: photo.size, type: photo.mime, uri: photo.path, name: `${stem}.${extension}` }
}

/** Asks where a form's photo comes from, and picks it. The server gets every such photo under the same name. */
export async function askPhoto(title?: Words) {
  const source = await pickOne({ title, items: CHOOSE_UPLOAD_OPTION })
  return source && choosePhoto(source.value, 'IMG_837123')
}

export const asDataText = ({ type, base64 }: PickedPhoto) => (base64 ? `data:${type};base64,${base64}` : null)
