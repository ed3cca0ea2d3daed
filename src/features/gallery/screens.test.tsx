/*
 * Runs the album form and the album screen against a fake school server, and checks both what the
 * user sees and which requests were sent. File picking and file reading are mocked, so a test
 * decides which pictures are chosen and whether one turns out empty.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { press, renderScreen } from '@/app/renderScreen'
import { chooseDocuments } from '@/device/documents'

jest.mock('@/device/documents')
// Jest hoists this call above the constant below. That works because `mockContent` is read only
// when a file is, and because its name starts with "mock".
jest.mock('@/device/content', () => ({ readContent: async (uri: string) => ({ base64: mockContent(uri) }) }))
const mockContent = jest.fn((_uri: string) => 'AAAA')

const as = 'admin@demo.school'

/**
 * Opens the form as an admin, names the album and picks the given files, then waits until the
 * first one is listed. The content is not read until the save.
 */
async function fillAlbum(...names: string[]) {
  jest
    .mocked(chooseDocuments)
    .mockResolvedValue(names.map((name) => ({ name, uri: name, mimeType: 'image/png', lastModified: 0 })))
  const onRefresh = jest.fn()
  const { school } = await renderScreen('addEventGallery', { as, params: { onRefresh } })
  fireEvent.changeText(await screen.findByPlaceholderText('Enter Event Name'), 'Fair')
  await press(/Upload Images/)
  fireEvent.press(await screen.findByText('Files'))
  await screen.findByText(names[0]!)
  // A function, so that each call sees the requests sent up to then.
  const slices = () =>
    school.requests
      .filter(({ path }) => path.endsWith('event/store'))
      .map(({ body }) => [body.attachment.fileName, body.event_id])
  return { onRefresh, slices }
}

test('a second save sends only the failed picture, into the album that the first one made', async () => {
  const { onRefresh, slices } = await fillAlbum('a.png', 'b.png')
  // The files are read in order, so a.png gets content and b.png gets none. Empty content makes no
  // slices, so b.png fails without a request.
  mockContent.mockReturnValueOnce('AAAA').mockReturnValueOnce('')
  await press('Save')
  await waitFor(() => expect(screen.queryByText('a.png')).not.toBeOnTheScreen())
  expect(onRefresh).toHaveBeenCalledTimes(1)
  // The album exists by now, so its name can no longer be edited.
  expect(screen.getByPlaceholderText('Enter Event Name')).toBeDisabled()

  await waitFor(() => expect(screen.getByRole('button', { name: 'Save' })).toBeEnabled())
  // Both one-time values are used up, so b.png now reads the default "AAAA" and is sent with the
  // id 8 from the first reply.
  await press('Save')
  await screen.findByText('Event is Addedd Successfully')
  expect(slices()).toEqual([
    ['a.png', undefined],
    ['b.png', 8],
  ])
})

test('a picture of a wrong type shows an error', async () => {
  const { slices } = await fillAlbum('a.gif')
  await press('Save')
  await screen.findByText('Please Select Only PNG, JPEG, JPG format Images')
  // The form's rules stop the save before any upload starts.
  expect(slices()).toEqual([])
})

test('a picture deleted singly leaves the selection', async () => {
  const event = { eventId: 3, eventname: 'Science fair' }
  const { school } = await renderScreen('galleryEvent', { as, params: { event } })
  await screen.findAllByRole('checkbox')
  await press('Select All')
  const deletes = () => screen.getAllByRole('button', { name: 'Delete' })
  fireEvent.press(deletes()[0]!)
  await press('Yes')
  await waitFor(() => expect(screen.getAllByRole('checkbox').length).toBe(3))

  // The last "Delete" acts on the selection. Its request must list 12, 13 and 14 but not 11, which
  // was ticked too before it was deleted singly.
  fireEvent.press(deletes().at(-1)!)
  await press('Yes')
  await screen.findByText('No Result Found')
  expect(school.requests.filter(({ path }) => path.endsWith('delete-images')).map(({ body }) => body)).toEqual([
    { images_id: [11] },
    { images_id: [12, 13, 14], branch_id: 1, academic_year_id: 3, activity_log: 1 },
  ])
})

test('a reply without pictures leaves the album as it was', async () => {
  const event = { eventId: 1, eventname: 'Mobile Slider' }
  const { school } = await renderScreen('galleryEvent', { as, params: { event } })
  await screen.findAllByRole('checkbox')
  // The next load of the album succeeds but has no `event_files`, which differs from an empty
  // list.
  school.next({ path: 'api/event/1', body: { status: true, data: {} } })
  await press('Hide image')
  // The second request is the reload after the change, so the checks below run only once it has
  // been sent.
  await waitFor(() => expect(school.requests.filter(({ path }) => path.endsWith('event/1'))).toHaveLength(2))
  // The empty message could appear late, so the test gives it half a second and expects the search
  // to fail.
  await expect(screen.findByText('No Result Found', {}, { timeout: 500 })).rejects.toThrow()
  expect(screen.getAllByRole('button', { name: 'Hide image' })).toHaveLength(3)
})
