import { CHOOSE_UPLOAD_OPTION } from '@/base/tables'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { requestCameraPermission, takePhoto } from '@/device/photos'
import { chooseDocuments } from '@/device/documents'
import { pickOne } from '@/ui/dialogs/questions'
import { photoName, readPhoto } from '@/ui/pickers/pickedFiles'
import { isTooLarge, type ChatAttachment } from './chatRules'

// The file is streamed from its URI, so it isn't read here as the forms' documents are.
async function fromFiles(): Promise<ChatAttachment | undefined> {
  try {
    const [picked] = await chooseDocuments({})
    if (!picked) return undefined
    const { uri, name, size, mimeType, file } = picked
    return { uri, name, size, file, type: mimeType || 'application/octet-stream' }
  } catch (failure) {
    return void showToaster(JSON.stringify(failure, ['code', 'message']), 'E')
  }
}

async function fromCamera(): Promise<ChatAttachment | undefined> {
  if (!(await requestCameraPermission())) return void showToaster(say('pls_allow_camera_permission'), 'E')
  const photo = await takePhoto()
  return photo && readPhoto(photo, photoName([]))
}

/** Picks a file for the next message. It gives undefined when the user cancels or the file is too large. */
export async function pickAttachment() {
  const source = await pickOne({ title: 'choose_upload_option', items: CHOOSE_UPLOAD_OPTION })
  const file = source && (await (source.value === 1 ? fromFiles() : fromCamera().catch(() => undefined)))
  return isTooLarge(file?.size) ? void showToaster('File size must be less than 5 mb.', 'E') : file
}
