import type { Outcome } from '@/api/call'
import type { ImageChunkUpload } from '@/api/endpoints/gallery'
import type { ServerReply } from '@/api/replies'
import { MAX_CHUNK_SIZE } from '@/base/constants'
import { withLoader } from '@/base/loader'
import type { Id } from '@/base/people'
import { readContent } from '@/device/content'
import type { DocumentOptions } from '@/device/documents'
import type { PickedFile } from '@/ui/pickers/pickedFiles'

// Twenty photos as base64 text would exhaust a phone, so each is read only when its turn comes.
export const IMAGES_ONLY: DocumentOptions = { accept: ['images'], allowMultiSelection: true, withoutContent: true }

type Send = (attachment: ImageChunkUpload['attachment'], albumId?: Id) => PromiseLike<Outcome<ServerReply>>

/**
 * Sends the files slice by slice, one request at a time, and gives up a file at its first refused slice.
 * For a new album, `albumId` is taken from the reply to its first stored slice.
 */
export function uploadImageChunks(files: PickedFile[], send: Send, albumId?: Id) {
  async function store({ uri, type, name, fileName }: PickedFile) {
    const { base64 } = await readContent(uri)
    const totalChunks = Math.ceil(base64.length / MAX_CHUNK_SIZE)
    for (let partNumber = 0; partNumber < totalChunks; partNumber++) {
      const file = `data:${type};base64,${base64.slice(partNumber * MAX_CHUNK_SIZE, (partNumber + 1) * MAX_CHUNK_SIZE)}`
      const { data } = await send({ file, fileName: name || fileName, partNumber, totalChunks }, albumId)
      if (!data?.status) return false
      albumId = (data.data as { original?: { event_id?: Id } } | undefined)?.original?.event_id ?? albumId
    }
    return totalChunks > 0
  }

  return withLoader('Uploading...', async () => {
    const failed: PickedFile[] = []
    for (const file of files) if (!(await store(file).catch(() => false))) failed.push(file)
    return { failed, albumId }
  })
}
