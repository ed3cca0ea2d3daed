import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import { setAcademicYear } from '@/session/slice'

/**
 * The flags mix texts and numbers, "0" must count as not granted, and the second group is never
 * opened in the first test.
 */
const data = [
  { main_module: 'Office', modules: [{ id: 9, name: 'Notice', has_access: '1', has_edit: '0', has_delete: 1 }] },
  { main_module: 'Money', modules: [{ id: 2, name: 'Fees', has_import: 2 }] },
]

test('a save holds the granted flags of all groups, in their order', async () => {
  const { school } = await renderScreen('userPermission', {
    as: 'admin@demo.school',
    params: { userid: 12 },
    school: { 'user-role-access-list': { data } },
  })
  fireEvent.press(await screen.findByText('Notice'))
  expect(screen.getByRole('checkbox', { name: 'Has Edit' })).not.toBeChecked()
  fireEvent.press(screen.getByText('Has Create'))
  fireEvent.press(screen.getByText('Has Delete'))
  fireEvent.press(screen.getByText('Save'))
  await screen.findByText('User Permission Saved Successfully')
  // In module 9 access stays, create is ticked on, delete is ticked off, and edit was "0", so two
  // flags remain. Module 2 is sent though its group was not shown, and its value 2 goes back
  // unchanged.
  expect(school.requests.at(-1)?.parts?.join(' ')).toBe(
    'user_id,12 academic_year_id,3 branch_id,1 ' +
      'permission[9][has_access],1 permission[9][has_create],1 permission[2][has_import],2',
  )
})

test('nothing can be saved when the load after a reset fails', async () => {
  const { school } = await renderScreen('userPermission', { as: 'admin@demo.school', params: { userid: 12 } })
  const reset = await screen.findByText('Reset')
  // The queued failure serves one request, so the load after the reset fails and the retry further
  // down succeeds.
  school.next({ path: 'user-role-access-list', status: 500 })
  fireEvent.press(reset)
  const again = await screen.findByText('Try Again')
  expect(screen.queryByText('Save')).toBeNull()
  fireEvent.press(again)
  await waitFor(() => expect(screen.getByText('Save')).toBeOnTheScreen())
})

test('a press before the roles have come waits for them, and the matrix goes with a role that is no longer offered', async () => {
  const { school, store } = await renderScreen('rolePermission', { as: 'admin@demo.school' })
  // The delay keeps the new year's roles away long enough for the picker to be pressed before they
  // arrive.
  school.next({ path: 'role-list-dropdown', delay: 1000 })
  await act(async () => void store.dispatch(setAcademicYear(2)))
  fireEvent.press(screen.getByText('Select Role'))
  fireEvent.press(await screen.findByText('Teacher'))
  await screen.findByText('Save')
  // The next list offers only Coach, so the chosen Teacher can no longer be named and the matrix
  // must give way to the hint.
  school.next({ path: 'role-list-dropdown', body: { data: [{ id: 99, name: 'Coach' }] } })
  store.dispatch(setAcademicYear(3))
  await screen.findByText('Please Select Role')
  // `findByText` rejects only after a full second without a match, so a matrix that came back late
  // would fail the test.
  await expect(screen.findByText('Save', {}, { timeout: 1000 })).rejects.toThrow()
})
