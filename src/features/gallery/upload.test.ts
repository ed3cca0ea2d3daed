/*
 * Checks `uploadImageChunks` with a fake `send` that records each slice, the file's name and the
 * album id passed along.
 */
import { MAX_CHUNK_SIZE } from '@/base/constants'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { uploadImageChunks } from './upload'

// In these tests a file's URI is the length of its base64 text.
jest.mock('@/device/content', () => ({
  readContent: async (uri: string) => {
    if (uri === 'lost') throw new Error('No such file')
    return { base64: 'A'.repeat(Number(uri)) }
  },
}))

test('files go slice by slice with the album id once known, and one that fails is given up alone', async () => {
  // Each size meets an edge: exactly one slice, a refusal with slices left, an unreadable file, no
  // content, and one character too many.
  const sizes = {
    full: MAX_CHUNK_SIZE,
    refused: 2 * MAX_CHUNK_SIZE + 1,
    lost: 'lost',
    empty: 0,
    over: MAX_CHUNK_SIZE + 1,
  }
  const files = Object.entries(sizes).map(
    ([name, uri]) => ({ name, uri: String(uri), type: 'image/png' }) as PickedFile,
  )
  const sent: unknown[] = []
  const { failed, albumId } = await uploadImageChunks(
    files,
    async ({ file, fileName, partNumber, totalChunks }, id) => {
      sent.push([fileName, partNumber, totalChunks, file.replace('data:image/png;base64,', '').length, id])
      return { data: { status: fileName !== 'refused', data: { original: { event_id: 9 } } } }
    },
  )

  // "over" comes after three failures and is still sent in full, its second slice holding the
  // single character left over.
  expect(sent).toEqual([
    ['full', 0, 1, MAX_CHUNK_SIZE, undefined],
    ['refused', 0, 3, MAX_CHUNK_SIZE, 9],
    ['over', 0, 2, MAX_CHUNK_SIZE, 9],
    ['over', 1, 2, 1, 9],
  ])
  expect(failed.map(({ name }) => name)).toEqual(['refused', 'lost', 'empty'])
  expect(albumId).toBe(9)
})
