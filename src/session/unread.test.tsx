/*
 * Checks which module is marked read, how the counts follow, what the badge shows and which screen
 * a title opens. The marking tests first fill `notificationCount`, by a refresh or directly,
 * because `markModuleRead` returns without a request when no row matches.
 */
import { render, screen } from '@testing-library/react-native'
import { adminSession } from '@/app/testing'
import { notificationRoute } from '@/base/notificationRoutes'
import { UnreadBadge } from '@/ui/controls/UnreadBadge'
import { setNotificationsCount } from './slice'
import { markModuleRead, refreshUnread, unreadOf } from './unread'

test('a module is marked read once it has unread notifications', async () => {
  const { school, store } = await adminSession()
  await markModuleRead(store, ["Teacher's Diary"])
  expect(school.requests).toEqual([])

  await refreshUnread(store)
  const { notificationCount, unreadNotifications } = store.getState().auth
  const unread = unreadOf(notificationCount, ["Teacher's Diary"])
  expect(unread).toBeGreaterThan(0)

  await markModuleRead(store, ["Teacher's Diary"])
  // The total is the sum of all rows, so after the reload it drops by exactly this module's count.
  expect(store.getState().auth.unreadNotifications).toBe(unreadNotifications - unread)
  expect(unreadOf(store.getState().auth.notificationCount, ["Teacher's Diary"])).toBe(0)
})

// The order of the counts decides, not that of the names: `machine_attendance` is the first row
// and wins over `Attendance`. `FIRST` overrides this for calendar events, although the holidays
// row comes earlier. In the last case `leave` has a count of 0, and `Leave` doesn't match because
// case matters.
test.each([
  [
    'the first with unread ones',
    ['Attendance', 'machine_attendance'],
    { machine_attendance: 3, Attendance: 2 },
    'machine_attendance',
  ],
  [
    'events before holidays',
    ['Calendar Events', 'Calendar Holiday'],
    { 'Calendar Holiday': 5, 'Calendar Events': 2 },
    'Calendar Events',
  ],
  ['none without unread ones', ['leave'], { leave: 0, Leave: 4 }, undefined],
])('of several modules one is marked: %s', async (_case, names, counts, module) => {
  const { school, store } = await adminSession()
  store.dispatch(setNotificationsCount(Object.entries(counts).map(([name, count]) => ({ name, count }))))
  const onRefreshNotification = jest.fn()
  // An opener from `notifications` reloads the counts through its callback, so the update is the
  // only request.
  await markModuleRead(store, names, { metaData: { from: 'notifications', onRefreshNotification } })
  expect(school.requests.map(({ body }) => body)).toEqual(module ? [{ module, user_id: 11, status: 1 }] : [])
  expect(onRefreshNotification).toHaveBeenCalledTimes(module ? 1 : 0)
})

// 9 is the last count shown in full, and 0 renders nothing at all.
test.each([
  [0, null],
  [9, '9'],
  [10, '9+'],
])('a badge of %s reads %s', (count, text) => {
  render(<UnreadBadge count={count} />)
  if (text) expect(screen.getByText(text)).toBeOnTheScreen()
  else expect(screen.toJSON()).toBeNull()
})

// An escaped apostrophe still finds its route, and an unknown title falls back to `Home`.
test.each([
  ['Homework', 'Resource View'],
  ['Teacher&#039;s Diary', "Teacher's Diary"],
  ['Something new', 'Home'],
])('a notification titled %s opens %s', (title, route) => {
  expect(notificationRoute(title).screen).toBe(route)
})
