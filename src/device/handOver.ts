import { Directory, type File } from 'expo-file-system'
import { startActivityAsync } from 'expo-intent-launcher'
import { shareAsync } from 'expo-sharing'
import { Platform } from 'react-native'
import { DOWNLOAD_PATH } from '@/base/constants'

/** A file goes either to another app (or the share sheet) or into the Download folder. */
export type Destination = 'app' | 'downloads'

const GRANT_READ_URI_PERMISSION = 1
const REFUSAL_WAIT = 1000

// A viewer and the share sheet reject at once, but resolve only when the person comes back, if ever.
async function launched(launch: Promise<unknown>): Promise<Destination> {
  let timer: ReturnType<typeof setTimeout>
  const notRefused = new Promise((resolve) => (timer = setTimeout(resolve, REFUSAL_WAIT)))
  await Promise.race([launch, notRefused]).finally(() => clearTimeout(timer))
  return 'app'
}

const share = (file: File, mimeType: string) => launched(shareAsync(file.uri, { mimeType }))

/** Copies one of the app's files into Android's Download folder. On iOS, or if that is refused, the share sheet opens. */
export async function keep(file: File, type: string): Promise<Destination> {
  if (Platform.OS !== 'android') return share(file, type)
  try {
    // The target must be the folder: outside the app, the library refuses any path that doesn't exist yet.
    await file.copy(new Directory(`file://${DOWNLOAD_PATH}`), { overwrite: true })
    return 'downloads'
  } catch {
    return share(file, type)
  }
}

/** Opens the file in a viewer, and saves it instead when there is no viewer. */
export async function view(file: File, type: string): Promise<Destination> {
  if (Platform.OS !== 'android') return share(file, type)
  const intent = { data: file.contentUri, type, flags: GRANT_READ_URI_PERMISSION }
  return launched(startActivityAsync('android.intent.action.VIEW', intent)).catch(() => keep(file, type))
}
