/*
 * Runs the home screen as a student, a member of staff and a family with several children, against
 * a simulated school. The tests cover the unread counts on the tiles, and what happens while
 * rights or a child's profile are missing, fail or arrive late. Several of them change the store
 * directly, to reach a state that the sign-in alone wouldn't give.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { RefreshControl } from 'react-native'
import signInApi from '@/api/endpoints/signIn'
import { renderScreen } from '@/app/renderScreen'
import { ROUTES } from '@/base/routes'
import { switchSudentAction } from '@/base/sessionActions'
import { loadRights } from '@/session/rights/load'
import { setAcademicYear, setUserWiseAccess } from '@/session/slice'

const COUNTS = 'push-notification-title-wise-count'

test.each([
  ['student', { student_id: '1001' }],
  ['faculty@demo.school', { user_id: '12' }],
])('%s sees their own unread counts, even beside nameless rows, and a tile leads to its screen', async (as, reader) => {
  // The null row and the row without a name must be passed over without an error. The count comes
  // as a string, and 12 is above 9, so the tile shows 9+.
  const counts = {
    data: [null, { name: null, unReadNotifications: 1 }, { name: 'Homework', unReadNotifications: '12' }],
  }
  const { school, navigation } = await renderScreen('home', { as, school: { [COUNTS]: counts } })
  const tile = await screen.findByRole('button', { name: /Homework/ })
  expect(await within(tile).findByText('9+')).toBeOnTheScreen()
  const asked = school.requests.filter(({ path }) => path.includes(COUNTS)).map(({ query }) => query)
  // There must be exactly one request, and it names its reader by `student_id` for a student but
  // by `user_id` for staff.
  expect(asked).toEqual([{ branch_id: '1', isSilent: 'true', ...reader }])

  fireEvent.press(tile)
  expect(navigation.getCurrentRoute()).toMatchObject({ name: ROUTES.resourceListing, params: { type: 'homework' } })
})

test('staff wait for their rights, which a pull asks for again', async () => {
  const { store } = await renderScreen('home', { as: 'faculty@demo.school' })
  // An empty list of rights counts as not yet loaded, so the menu gives way to the loading
  // indicator.
  act(() => void store.dispatch(setUserWiseAccess([])))
  expect(await screen.findByLabelText('Loading')).toBeOnTheScreen()
  expect(screen.queryByText('Homework')).toBeNull()
  fireEvent(screen.UNSAFE_getByProps({ refreshing: false }), 'refresh')
  expect(await screen.findByText('Homework')).toBeOnTheScreen()
})

test('rights that fail to come are offered again, not waited for', async () => {
  const { store, school } = await renderScreen('home', { as: 'faculty@demo.school' })
  // The failing reply is set up before the load starts, so that the request made by `loadRights`
  // meets it.
  school.next({ path: 'user-role-access-list', status: 500 })
  await act(async () => {
    store.dispatch(setAcademicYear(2))
    await loadRights(store)
  })
  expect(screen.queryByLabelText('Loading')).toBeNull()
  fireEvent.press(screen.getByText('Try Again'))
  expect(await screen.findByText('Homework')).toBeOnTheScreen()
})

test("a pull asks for a child's profile while it is missing, and only then", async () => {
  const { store, school } = await renderScreen('home', { as: 'family' })
  const pull = () => act(async () => fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh'))
  // The switch goes to the second child, whose profile hasn't been loaded yet.
  act(() => void store.dispatch(switchSudentAction(store.getState().auth.studentArray[1]!)))
  await pull()
  // The second pull has to wait for this. While the profile is still missing a pull may rightly
  // ask for it, and the count below would then prove nothing.
  await waitFor(() => expect(store.getState().auth.profile).toBe('known'))
  await pull()
  expect(await screen.findByRole('button', { name: /Student's Fees/ })).toBeOnTheScreen()
  // Two pulls but one request: the second found the profile known.
  expect(school.requests.filter(({ path }) => path.includes('profileDetails'))).toHaveLength(1)
})

// A server error and a reply whose `status` is false have to end the same way, with the offer to
// try again.
test.each([
  ['fails', { status: 500 }],
  ['is refused', { body: { status: false, message: 'Not now' } }],
])("after a switch to a child whose profile %s, it's offered again", async (_case, reply) => {
  const { store, school } = await renderScreen('home', { as: 'family' })
  const second = store.getState().auth.studentArray[1]!
  school.next({ path: 'profileDetails', ...reply })
  act(() => void store.dispatch(switchSudentAction(second)))
  // Nothing has failed yet right after the switch, so nothing may be offered.
  expect(screen.queryByText('Try Again')).toBeNull()
  // The request is started by hand and awaited, so the failure has arrived before the button is
  // looked for. With `track: false` the mutation's result isn't kept in the store.
  await act(() => store.dispatch(signInApi.endpoints.getUser.initiate(second, { track: false })))
  fireEvent.press(await screen.findByText('Try Again'))
  await waitFor(() => expect(store.getState().auth.profile).toBe('known'))
})
