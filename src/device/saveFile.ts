import { File, Paths } from 'expo-file-system'
import { keep, view, type Destination } from './handOver'

export type FileToSave = {
  bytes: Uint8Array<ArrayBuffer>
  /** The name must have passed through `safeFileName`. */
  name: string
  type: string
  /** When this is set, a viewer is tried before the Download folder. */
  open?: boolean
}

/** The caller must report a failure to the user. */
export async function saveFile({ bytes, name, type, open }: FileToSave): Promise<Destination> {
  const file = new File(Paths.cache, name)
  file.write(bytes)
  return open ? view(file, type) : keep(file, type)
}
