/*
 * Covers the gallery's logic without rendering a screen: the grouping of albums, the filter query,
 * the limits on added pictures and the sliced upload. Only the reading of files is mocked, and the
 * upload test passes its own `send` to record what would go to the server.
 */
import { MAX_CHUNK_SIZE } from '@/base/constants'
import type { PickedFile } from '@/ui/pickers/pickedFiles'
import { albumGroups } from './albums'
import { galleryQuery } from './galleryFilters'
import { uploadImageChunks } from './upload'
import { refusalOf } from './useAddImages'

// In these tests a file's URI is the length of its base64 text.
jest.mock('@/device/content', () => ({
  readContent: async (uri: string) => {
    // Stands for a file that can't be read, which must fail alone and not end the whole upload.
    if (uri === 'lost') throw new Error('No such file')
    return { base64: 'A'.repeat(Number(uri)) }
  },
}))

test('the slider albums of all months come first, then the newest month, and an unreadable one last', () => {
  const albums = (...names: string[]) => names.map((eventName, id) => ({ id, eventName }))
  const groups = albumGroups({
    Sometime: albums('Old'),
    'December-2024': albums('Mobile Slider', 'Carols'),
    'January-2025': albums('Kites'),
    'March-2025': albums('Mobile Slider'),
    'Feb-2025': albums('Fair'),
  })
  // The untitled group gathers the slider albums of December and March. March has nothing else, so
  // no group of that title remains.
  expect(groups.map(({ title, albums }) => [title, albums.length])).toEqual([
    [undefined, 2],
    ['Feb-2025', 1],
    ['January-2025', 1],
    ['December-2024', 1],
    ['Sometime', 1],
  ])
})

test("the other audience's filters aren't sent", () => {
  const one = (value: number) => ({ value, label: '' })
  const chosen = { section: [one(1)], faculty: [one(11)] }
  expect(galleryQuery({ ...chosen, eventFor: one(3) })).toMatchObject({ eventFor: 3, sections: [], users_id: [11] })
  expect(galleryQuery({ ...chosen, eventFor: one(2) })).toMatchObject({ eventFor: 2, sections: [1], users_id: [] })
})

// The album's limit of 100 is tested before the limit of 20 per pick. So 21 + 80 = 101 reports the
// 20 places left, while 21 + 10 = 31 fits the album and meets only the pick limit.
test.each([
  [20, 80, undefined],
  [20, 81, ['validations.max_uploadable_img', { count: 19 }]],
  [21, 80, ['validations.max_uploadable_img', { count: 20 }]],
  [21, 10, 'validations.at_a_time_20_images'],
])('%i pictures for an album of %i meet the refusal %j', (picked, held, refusal) => {
  expect(refusalOf(picked, held)).toEqual(refusal)
})

test('files go slice by slice with the album id once known, and one that fails is given up alone', async () => {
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
      // Each reply has the album id, even the refused one, but the upload reads it only from
      // accepted slices.
      return { data: { status: fileName !== 'refused', data: { original: { event_id: 9 } } } }
    },
  )

  // The first request has no album id, and the later ones carry the 9 from its reply. "refused"
  // would need three slices but stops after one.
  expect(sent).toEqual([
    ['full', 0, 1, MAX_CHUNK_SIZE, undefined],
    ['refused', 0, 3, MAX_CHUNK_SIZE, 9],
    ['over', 0, 2, MAX_CHUNK_SIZE, 9],
    ['over', 1, 2, 1, 9],
  ])
  // An empty file makes zero slices, which counts as a failure although no request was sent.
  expect(failed.map(({ name }) => name)).toEqual(['refused', 'lost', 'empty'])
  expect(albumId).toBe(9)
})
