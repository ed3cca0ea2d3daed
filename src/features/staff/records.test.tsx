import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { press, renderScreen } from '@/app/renderScreen'
import type { ScreenKey } from '@/app/navigation/screens'

/**
 * The returned function filters when it is called, so a handle taken at the start also finds
 * requests sent after later presses. It matches on a part of the path.
 */
async function open(route: ScreenKey, params?: object, school = {}, as = 'admin@demo.school') {
  const { requests } = (await renderScreen(route, { as, params, school })).school
  return (path: string) => requests.filter((call) => call.path.includes(path))
}
const EDIT = { mode: 'edit', id: 35 }

test('an edit keeps the classes whose options failed, and numbers the employers that are left', async () => {
  // Both option lists answer 500 here, yet the class and batch ids of the stored record must still
  // reach the body.
  const sent = await open('userForm', EDIT, { 'get-all-classes': 500, 'get-all-batches': 500 })
  await press('Remove')
  await waitFor(() => expect(screen.queryByDisplayValue('Sunrise School')).toBeNull())
  await press('Update')
  await screen.findByText('User updated successfully!')
  // Sunrise School was removed, so Green Valley School has to move up to index 0, with no gap in
  // the numbering.
  const body = sent('update-user/35')[0]?.body
  expect(body).toMatchObject({ 'quantities[0][employer_name]': 'Green Valley School', signature: 'signature.png' })
  // The exact number of keys catches a field that gets lost or slips in, which `toMatchObject`
  // would let pass.
  expect(Object.keys(body)).toHaveLength(41 + 5 + 2)
  expect(Object.keys(body).slice(-2)).toEqual(['user_roles', 'update_for'])
  expect(JSON.parse(body.user_roles)).toMatchObject([{ class: [{ id: 1 }], batch: [{ id: 1 }, { id: 2 }] }])
})

test("a removed document row takes its messages along and leaves the next one's text", async () => {
  await open('userForm', { mode: 'edit', id: 12 })
  await press('Add Document')
  await press('Add Document')
  await waitFor(() => expect(screen.getAllByLabelText('Document Type')).toHaveLength(2))
  fireEvent.changeText(screen.getAllByLabelText('Document Type')[1]!, 'PAN')
  await press('Update')
  // Both rows lack a file, but only the first also lacks a type, since the second was given PAN.
  // Removing the first must leave one file message and no type message.
  await waitFor(() => expect(screen.getAllByText('Document file is required')).toHaveLength(2))
  await press('Remove')
  await waitFor(() => expect(screen.getAllByText('Document file is required')).toHaveLength(1))
  expect(screen.getByLabelText('Document Type')).toHaveDisplayValue('PAN')
  await waitFor(() => expect(screen.queryByText('Document type is required')).toBeNull())
})

// The second reply succeeds but carries no record. It must end in the same retry as the 500, or an
// empty form could overwrite the user.
test.each([500, { status: true }])('a record answered %j cannot be saved over', async (reply) => {
  await open('userForm', EDIT, { 'user/35': reply })
  expect(await screen.findByText('Try Again')).toBeOnTheScreen()
  expect(screen.queryByText('Update')).toBeNull()
})

test("the user's own profile sends no request", async () => {
  const sent = await open('userDetail', { from: 'settings', id: 12 }, {}, 'faculty@demo.school')
  expect(await screen.findByText('faculty@demo.school')).toBeOnTheScreen()
  // This is checked after the address is on the screen, so the profile has been drawn by then.
  expect(sent('api/user/')).toEqual([])
})

test("only a web address of an unknown kind is asked for its type, and a delete names the row's table", async () => {
  const head = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response())
  // The index serves as the id, so the first row has id 0, and the delete at the end shows that a
  // zero id still reaches the body.
  const data = [
    ['a.PDF', 'httpss://files.example/a?b&amp;c'],
    ['b.pdf', 'https://files.example/b'],
    ['c', 'file:///c'],
  ].map(([document, document_url], id) => ({ id, document, document_url, document_name: document, table_name: 'T' }))
  const sent = await open('userDocuments', { facultyId: 35 }, { 'view-user-document': { data } })
  await press('Delete')
  await screen.findByText('Are you sure You want to delete it?')
  // Of the three rows just the first is asked for. Its address is mended on the way: "httpss"
  // becomes "https" and "&amp;" becomes "&". The check comes before `mockRestore`, which also
  // forgets the recorded calls.
  expect(head.mock.calls).toEqual([['https://files.example/a?b&c', { method: 'HEAD', credentials: 'omit' }]])
  head.mockRestore()
  fireEvent.press(screen.getByText('Delete'))
  await waitFor(() => expect(sent('delete-user-document')).toMatchObject([{ body: { id: 0, table_name: 'T' } }]))
})

test('an edited achievement without a new picture sends both of its fields empty', async () => {
  const item = { id: 2, teacher_id: '12', teacher_full_name: 'A teacher', date: '2024-03-05' }
  const sent = await open('teacherAchievementForm', { item })
  await press('Update')
  await screen.findByText('Achievement updated successfully!')
  // The item has no name or picture, so those fields go out as empty strings instead of being left
  // out, and its `date` is sent as `achievement_date`.
  const body = {
    teacher_id: '12',
    achievement_name: '',
    achievement_image: '',
    file: '',
    achievement_date: '2024-03-05',
  }
  expect(sent('teacher-achievement/update/2')).toMatchObject([{ method: 'PUT', body }])
})
