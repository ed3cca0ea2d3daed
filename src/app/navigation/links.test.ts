import { parseLink, targetOf, toPath } from './links'

test.each([
  ['quorvex://Notice Show/12/notice', { route: 'noticeShow', params: { id: '12', type: 'notice' } }],
  ['quorvex://Notice%20Show//notice', { route: 'noticeShow', params: { type: 'notice' } }],
  ['quorvex://App/Home', { route: 'home', params: {}, isTab: true }],
  ['quorvex://App/Settings', undefined],
  ['http://localhost:8080/App/Settings', { route: 'settings', params: {}, isTab: true }],
  ['http://localhost:8080/Send%20OTP', { route: 'login', params: {} }],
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
  const chat = targetOf('chat', [15, 'Mehta 100% / Rana', 7])!
  expect(chat.params).toEqual({ receiverId: '15', receiverName: 'Mehta 100% / Rana', senderId: '7' })
  expect(parseLink(`quorvex://${toPath(chat.route, chat.params)}`)).toEqual(chat)
})

test('a screen opened with a date has that day in its path', () => {
  expect(toPath('attendance', { date: new Date(2024, 2, 5, 15, 30) })).toBe('Attendance/2024-03-05')
})
