/*
 * Checks links in both directions: a link into a target, and a target into a path. The kind of
 * link matters, as `App/Settings` opens nothing as a deep link but opens its tab as a browser URL.
 */
import { parseLink, targetOf, toPath } from './links'

// In `Notice%20Show//notice` the empty part leaves `id` out, and `notice` still lands in `type`.
test.each([
  ['quorvex://Notice Show/12/notice', { route: 'noticeShow', params: { id: '12', type: 'notice' } }],
  ['quorvex://Notice%20Show//notice', { route: 'noticeShow', params: { type: 'notice' } }],
  ['quorvex://App/Home', { route: 'home', params: {}, isTab: true }],
  ['quorvex://App/Settings', undefined],
  ['http://localhost:8080/App/Settings', { route: 'settings', params: {}, isTab: true }],
  ['http://localhost:8080/Send%20OTP', { route: 'login', params: {} }],
  ['quorvex://Chat/1003/Principal Mehta/7', { route: 'chat', params: { receiverId: '1003' } }],
  ['quorvex://Login', undefined],
  ['quorvex://Track Route', undefined],
  ['quorvex://Student Form', undefined],
  ['quorvex://Gallery/7', undefined],
  ['http://localhost:8080/Attendance/05-03-2024?x', { route: 'attendance', params: { date: '05-03-2024' } }],
  ['http://localhost:8080/', undefined],
])('%s opens its screen', (link, target) => {
  expect(parseLink(link)).toEqual(target)
})

test('a link gives back what was put into it', () => {
  // Unless it is encoded, the slash would split this text into two parameters.
  const notice = targetOf('noticeShow', [15, '100% / notice'])!
  expect(notice.params).toEqual({ id: '15', type: '100% / notice' })
  expect(parseLink(`quorvex://${toPath(notice.route, notice.params)}`)).toEqual(notice)
})

test('a screen opened with a date has that day in its path', () => {
  // Months count from 0, so 2 is March. The time of day is dropped.
  expect(toPath('attendance', { date: new Date(2024, 2, 5, 15, 30) })).toBe('Attendance/2024-03-05')
})
