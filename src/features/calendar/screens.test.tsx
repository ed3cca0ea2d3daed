/*
 * Renders the calendar's screens as a given user and checks both the words they show and the
 * requests they send. The `school` option sets the reply for a path, and the returned `school`
 * records the requests and can prepare the next reply. Most steps first wait for a text, because
 * the screens load their data asynchronously.
 */
import { screen, waitFor } from '@testing-library/react-native'
import { press, renderScreen } from '@/app/renderScreen'

const as = 'admin@demo.school'
/**
 * Audience 3 needs neither a batch nor an employee, so the form can be saved without choosing one.
 */
const data = { name: 'Fair', assignTo: 3, color: '#123456', start_date: '2025-03-10', end_date: '2025-03-11' }

test("an edited event takes only its type from the school's reply", async () => {
  const updatePage = jest.fn()
  const { school } = await renderScreen('addCalendarEvent', { as, params: { eventId: 1, data, updatePage } })
  // The passed data has no event type, and the form requires one. Waiting here lets the reply
  // supply it before Save is pressed.
  await screen.findByText('Sports')
  await press('Save')
  await screen.findByText('Event updated successfully')
  const { body } = school.requests.find(({ path }) => path.endsWith('calendar-event/update'))!
  expect(body.events).toMatchObject([{ id: 1, name: 'Fair', color: '#123456', event_type_id: 4 }])
  expect(updatePage).toHaveBeenCalledTimes(1)
})

// A stored colour of null becomes an empty string in the form, so the field is named by its
// placeholder.
test.each([
  ['#123456', /^Color, #123456/],
  [null, 'Color, Choose Color'],
])('the colour field is named in words with the colour %s', async (color, name) => {
  await renderScreen('addCalendarEvent', { as, params: { eventId: 1, data: { ...data, color } } })
  expect(await screen.findByRole('button', { name })).toBeOnTheScreen()
})

// The last reply has no `status` and still counts as a success, so the page reloads once. The
// refused saves must not reload it.
test.each([
  [{ status: false, message: 'The day is taken' }, 'The day is taken', 0],
  [403, "You don't have permission to access this menu!", 0],
  [{ data: [] }, 'Holiday Updated Successfully', 1],
])('a holiday saved with the reply %j says "%s"', async (reply, text, reloads) => {
  const updatePage = jest.fn()
  const params = { from: 'holiday', eventId: 101, data, updatePage }
  await renderScreen('addCalendarEvent', { as, params, school: { 'holiday/update': reply } })
  await press('Save')
  await screen.findByText(text)
  expect(updatePage).toHaveBeenCalledTimes(reloads)
})

test('a picker whose silent load fails says so only when it is pressed', async () => {
  await renderScreen('addCalendarEvent', { as, school: { 'get-batches-by-classes': 500 } })
  // The failed load must stay unseen up to this point, and the message is expected only after the
  // press.
  await screen.findByText('Save')
  expect(screen.queryByText('Internal Server Error.')).not.toBeOnTheScreen()
  await press(/^Select Batch/)
  expect(await screen.findByText('Internal Server Error.')).toBeOnTheScreen()
})

test('a filter waits for "Show", and a failed reload keeps the items', async () => {
  const { school } = await renderScreen('calendar', { as })
  // Gives the audience of each load so far, so the length of the list also tells how many loads
  // were made.
  const audiences = () =>
    school.requests.filter(({ path }) => path.endsWith('view-calender')).map(({ body }) => body.event_for)
  await screen.findByText('Book fair')
  await press(/Filters/)
  await press('Employee', 'radio')
  // Choosing the radio button has sent nothing yet: the one request is still the first, for
  // audience 3.
  expect(audiences()).toEqual([[3]])

  await press('Show')
  await screen.findByText('Staff meeting')
  expect(screen.queryByText('Book fair')).toBeNull()

  // The filters are the same as for the last load, so this press also proves that "Show" asks
  // again when nothing has changed.
  school.next({ path: 'view-calender', status: 500 })
  await press('Show')
  await waitFor(() => expect(audiences()).toEqual([[3], [2], [2]]))
  await screen.findByText('Staff meeting')
})

test.each([
  ['calendar', 'view-calender'],
  ['holidays', 'holiday-list'],
  ['calendarEvents', 'calendar-event/list'],
] as const)('%s offers to try again after a failed load', async (route, path) => {
  await renderScreen(route, { as: 'student', school: { [path]: 500 } })
  await screen.findByText('Try Again')
  // A failed load must not look like an empty result.
  expect(screen.queryByText('No Result Found')).toBeNull()
})

test.each([
  [as, 7],
  ['student', 0],
])('the holidays show %s their audience %i times', async (as, times) => {
  await renderScreen('holidays', { as })
  // `queryAllByText` doesn't wait, so the rows have to be there before they are counted.
  await screen.findByText('No More Records')
  expect(screen.queryAllByText('Assign To')).toHaveLength(times)
})
