/*
 * Runs the lesson plan list as a whole screen against a simulated school, whose replies can be
 * replaced by path. The tests cover what the list shows, how it recovers from a failed page, which
 * query the filters produce and what a teacher may do. Most of them read the last recorded request
 * or the parameters of the current route.
 */
import { act, screen, waitFor } from '@testing-library/react-native'
import { press, renderScreen } from '@/app/renderScreen'
import type { FiltersRouteParams } from '@/ui/filters/page/Filters'

const LIST = 'get-lesson-list'
const admin = 'admin@demo.school'

// A reply given as a plain number stands for an HTTP status, so 500 makes the list request fail.
test.each([
  ['its plans', {}, 'Created By You'],
  ['that there are none', { [LIST]: { status: true, data: { data: [], last_page: 1 } } }, 'No Result Found'],
  ['a way to try again', { [LIST]: 500 }, 'Try Again'],
])('the list shows %s', async (_case, school, text) => {
  await renderScreen('lessonPlanning', { as: admin, school })
  expect(await screen.findAllByText(text)).not.toHaveLength(0)
})

test("a failed page never shows another page's plans", async () => {
  const { school } = await renderScreen('lessonPlanning', { as: admin })
  await screen.findAllByText('Fractions')
  // The failure is set up only after the first page has come, so that it hits the request for the
  // second.
  school.next({ path: LIST, status: 500 })
  await press('Next page')
  await screen.findByText('Try Again')
  // Each card has a "Topic" label, so finding none proves that the cards of page 1 are gone.
  expect(screen.queryByText('Topic')).toBeNull()

  await press('Try Again')
  await screen.findAllByText('Topic')
  // The retry has to ask for page 2 again and not fall back to the first.
  expect(school.requests.at(-1)).toMatchObject({ query: { page: '2' }, body: { draw: 2 } })
})

test('the chosen filters are sent in the forms that the server reads, from the first page', async () => {
  const { school, navigation } = await renderScreen('lessonPlanning', { as: admin })
  // The list moves to page 2 first, otherwise `draw: 1` below wouldn't prove that filtering
  // returns to the start.
  await press('Next page')
  await press('Filters')
  const { onSelect } = navigation.getCurrentRoute()!.params as FiltersRouteParams
  const date = { startDate: '2025-03-05', endDate: '2025-03-09' }
  act(() => onSelect({ section: 1, faculty: 2, class: 3, batch: 4, subject: 5, date }))

  const period = { from_date: '05-03-2025', to_date: '09-03-2025' }
  // Class, batch and subject turn into texts, while section and creator stay numbers.
  const body = { draw: 1, section: 1, creator: 2, class: '3', batch: '4', subject: '5', ...period }
  await waitFor(() => expect(school.requests.at(-1)?.body).toMatchObject(body))
})

test('a teacher can edit her plans, but neither delete them nor filter by author', async () => {
  const { navigation } = await renderScreen('lessonPlanning', { as: 'faculty@demo.school' })
  await screen.findAllByLabelText('Edit')
  expect(screen.queryByLabelText('Delete')).toBeNull()
  await press('Filters')
  const { FILTER_LIST } = navigation.getCurrentRoute()!.params as FiltersRouteParams
  expect(FILTER_LIST.map(({ id }) => id)).toEqual(['section', 'date', 'class', 'batch', 'subject'])
})
