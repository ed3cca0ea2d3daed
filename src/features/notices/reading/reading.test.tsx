/*
 * Checks the reader counters directly, and the notice list, detail and history screens through a
 * rendered app. The screen tests look at the requests that the fake school recorded as well as at
 * what is drawn, because most of the rules here concern what is asked of the server.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { renderScreen } from '@/app/renderScreen'
import { readersOf } from './readers'

const as = 'admin@demo.school'

// The first case has a total as text, and a status count of 0 that gives way to the viewers' '4'.
// It has no type and yields just the student row. Comparing `Object.values` makes the order of the
// fields in `figures` part of the test.
test.each([
  [{ total_students: '30', student_status_count: 0, student_viewers_count: '4' }, [['student', 30, 4, 26]]],
  [{ notice_type: 2, total_faculty: 9 }, [['employee', 9, 0, 9]]],
  [
    { notice_type: 1 },
    [
      ['student', 0, 0, 0],
      ['employee', 0, 0, 0],
    ],
  ],
])('the counters of %j', (notice, rows) => expect(readersOf({ id: 1, ...notice }).map(Object.values)).toEqual(rows))

test('an author replaces the other filters and the search', async () => {
  const { school } = await renderScreen('notice', { as, params: { type: 'notice' } })
  // Finds the latest request for a first page; a `start` above 0 marks a later page and is
  // skipped. It is a function so that `waitFor` looks at the requests afresh on each try.
  const asked = () => school.requests.findLast(({ path, body }) => path.endsWith('notice/list') && !body.start)?.body
  await screen.findByText('Sports day')
  expect(asked()).toMatchObject({ attachmentType: 'notice', length: 10, isSilent: true })
  fireEvent.press(screen.getByText('Filters'))
  fireEvent.press(screen.getByText('All Notice'))
  fireEvent.press(await screen.findByRole('radio', { name: 'Notice for Employee' }))
  // A type filter is set first, so that there is something for the author to clear later.
  await waitFor(() => expect(asked()).toMatchObject({ noticeType: 2, isSilent: false }))
  fireEvent.press(screen.getByLabelText('Search'))
  fireEvent.changeText(screen.getByPlaceholderText('Search Notice here'), 'duty')
  fireEvent.press(screen.getByText('All Faculty'))
  fireEvent.press((await screen.findAllByRole('radio'))[0]!)
  // Waiting for the author's id makes sure that the checks below read the new request and not the
  // one before it.
  await waitFor(() => expect(asked()).toHaveProperty('createdBy', 11))
  // Absence needs its own check, since `toMatchObject` ignores extra fields.
  expect(asked()).not.toHaveProperty('noticeType')
  expect(screen.getByPlaceholderText('Search Notice here')).toHaveDisplayValue('')
})

// The first screen is unmounted before the second is rendered, so its tabs and texts can't be
// found by mistake.
test('a notice for employees has no tab of students, and a link without an id asks nothing', async () => {
  await renderScreen('noticeShow', { as, params: { id: '6' } })
  expect(await screen.findAllByRole('tab')).toHaveLength(1)
  screen.unmount()
  const { school } = await renderScreen('noticeShow', { as })
  await screen.findByText('No Result Found')
  // Filtering by path leaves out the requests that the app makes for other reasons.
  expect(school.requests.filter(({ path }) => path.includes('notice/'))).toEqual([])
})

// The expected `type` is that of the first tab, since the test presses none. The check is partial,
// so place, order and columns may be in the body too.
test.each([
  ['studentNoticeHistory', { stuId: 1001 }, { user_type: 'students', type: 1, ids: [1001] }, 'Sports day'],
  ['userNoticeHistory', { id: 12 }, { user_type: 'users', type: 2, ids: [12] }, 'Staff meeting'],
] as const)('%s lists what reached the person', async (route, params, body, title) => {
  const { school } = await renderScreen(route, { as, params })
  await screen.findByText(title)
  expect(school.requests.find(({ path }) => path.includes('type-wise-history'))?.body).toMatchObject(body)
})
