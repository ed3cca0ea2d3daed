/*
 * Renders transport screens against a simulated school and checks what the user sees. The first
 * test controls the order of replies, the next ones make a load fail, and the last one looks at
 * the buttons a teacher gets.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'

test('a late reply does not end a trip that a newer one has shown to be live', async () => {
  const route = { status: true, data: { id: 1, stops: [], driver: { id: 19 } } }
  const { school } = await renderScreen('trackRoute', {
    as: 'student',
    params: { routeId: 1 },
    school: { 'route/show': route },
  })
  const asked = () => school.requests.filter(({ path }) => path.endsWith('location-list'))
  const refresh = await screen.findByRole('button', { name: 'Refresh' })
  // The first request gets this slow failure, so the second press overtakes it.
  school.next({ path: 'location-list', status: 500, delay: 1500 })
  await waitFor(() => expect(school.requests).not.toHaveLength(0))
  await new Promise((resolve) => setTimeout(resolve, 200))
  fireEvent.press(refresh)
  await waitFor(() => expect(asked()).toHaveLength(1))
  fireEvent.press(refresh)
  await screen.findByLabelText('Bus')

  // Waits past the 1500 ms delay, so that the failure has arrived before the checks.
  await new Promise((resolve) => setTimeout(resolve, 1600))
  expect(screen.getByLabelText('Bus')).toBeOnTheScreen()
  expect(screen.queryByText('No Live Route Found')).toBeNull()
  // The index is still null, since no reply had been applied at the second press.
  expect(asked()[1]?.body).toEqual({ branch_id: 1, route_id: 1, driver_id: 19, index: null })
})

test.each([
  ['transportTracker', 'student', 'student-transport'],
  ['transportRoutes', 'admin@demo.school', 'list-of-routes'],
] as const)('%s offers to try again after a failed load', async (route, as, path) => {
  await renderScreen(route, { as, school: { [path]: 500 } })
  await screen.findByText('Try Again')
  expect(screen.queryByText('No Result Found')).toBeNull()
})

test('a teacher can only follow a route', async () => {
  await renderScreen('transportRoutes', { as: 'faculty@demo.school' })
  // Waiting for the list first keeps the next check from passing on an empty screen.
  expect(await screen.findAllByRole('button', { name: 'Live' })).toHaveLength(4)
  expect(screen.queryByRole('button', { name: /History|Change/ })).toBeNull()
})
