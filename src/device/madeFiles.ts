import { File, Paths } from 'expo-file-system'

const MADE = /\.(pdf|xlsx|jpg)$/

/** The documents and pictures that were opened for one person must not stay on the phone for the next. */
export function deleteMadeFiles() {
  for (const folder of [Paths.document, Paths.cache]) {
    try {
      for (const item of folder.list()) if (item instanceof File && MADE.test(item.name)) item.delete()
    } catch {
      // A file that can't be deleted must not hold up the sign-out.
    }
  }
}
