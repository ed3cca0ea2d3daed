/*
 * Tests the chat rules directly with small tables, and then the whole chat screen against a
 * simulated server. In the screen tests, `school.next` sets how the server answers the next
 * request to a path. They wait for a known message first, so that the initial load is over before
 * an answer is replaced or a message is sent.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { press, renderScreen } from '@/app/renderScreen'
import { ROUTES } from '@/base/routes'
import { chatFileKind, isTooLarge, messageActions, toMessages } from './chatRules'

// Messages 2 and 3 have the same time, and the stable sort keeps them in the order given. Message
// 3 is therefore the last of today's in the list and carries the header. Message 1 has a
// `reply_message` but no `reply_id`, so it gets no quote.
test('messages come newest first, with a header for each day and ids compared as texts', () => {
  const now = dayjs().format('YYYY-MM-DD 00:00:00')
  const lists = [
    [
      { id: 1, sender_id: 5, created_at: '2024-03-05 10:00:00', reply_message: 'no quote' },
      { id: 2, sender_id: 7, created_at: now, reply_id: 1, reply: { sender_id: 5 } },
    ],
    [{ id: 3, sender_id: 5, created_at: now }],
  ]
  const messages = toMessages(lists, { ownId: '7', receiverId: '5', receiverName: 'Ira' })
  expect(messages.map(({ id, name, day, quote }) => [id, name, day, quote?.name])).toEqual([
    [2, 'You', undefined, 'Ira'],
    [3, 'Ira', 'Today', undefined],
    [1, 'Ira', 'Mar 05, 2024', undefined],
  ])
})

// The receiver is "5" in each case. An empty text removes copying. A message from the receiver, or
// a read-only chat, removes both ways of deleting.
test.each([
  ['Hi', 7, false, 'copy me everyone'],
  ['', 7, false, 'me everyone'],
  ['Hi', 5, false, 'copy'],
  ['Hi', 7, true, 'copy'],
])('the actions for "%s" from %d, read-only: %s', (text, senderId, isReadOnly, actions) => {
  expect(
    messageActions({ text, senderId }, '5', isReadOnly)
      .map(({ value }) => value)
      .join(' '),
  ).toBe(actions)
})

test('files are told by their address, and refused above five megabytes', () => {
  // The query and fragment are dropped before the extension is read, so ".pdf" in the query
  // doesn't count. A bare "png" has no dot and stays unknown.
  expect(['a/b.JPG?x=1.pdf#y', 'a/b.final.pdf', 'png'].map(chatFileKind)).toEqual(['image', 'pdf', 'unknown'])
  // The edge lies at 5.005 × 1,048,576 = 5,248,122.88 bytes, as it would when megabytes are
  // rounded to two decimals before the comparison. An undefined size isn't refused.
  expect([5_248_122, 5_248_123, undefined].map(isTooLarge)).toEqual([false, true, false])
})

test('what is typed during a send stays, but never follows to another person', async () => {
  const { school, navigation } = await renderScreen('chat', {
    as: 'student',
    params: { receiverId: '11', senderId: '12' },
  })
  const box = () => screen.getByLabelText('Type a message...')
  await screen.findByText('That looks lovely!')
  // The delay keeps the send open long enough for the second `changeText` to happen before the
  // reply.
  school.next({ path: 'chat/send', delay: 100 })
  fireEvent.changeText(box(), 'One. ')
  fireEvent.press(screen.getByRole('button', { name: 'Send' }))
  fireEvent.changeText(box(), 'One. Two')
  await waitFor(() => expect(box()).toHaveDisplayValue('Two'))
  expect(await screen.findByText('One.')).toBeOnTheScreen()

  // Moving to another receiver must empty the box, or "Two" would be left as a draft to the wrong
  // person.
  act(() => navigation.navigate(ROUTES.chat, { receiverId: 12 }))
  await screen.findByText('No messages yet. Start chatting!')
  expect(box()).toHaveDisplayValue('')
})

test('a sent message shows even when the conversation cannot be reloaded, but can only be copied', async () => {
  const { school } = await renderScreen('chat', { as: 'student', params: { receiverId: 11, receiverName: 'Ira' } })
  await screen.findByText('That looks lovely!')
  // This is set after the first load, so the failure hits the reload that follows the send.
  school.next({ path: 'chat/get', status: 500 })
  fireEvent.changeText(screen.getByLabelText('Type a message...'), 'On our way')
  await press('Send')
  fireEvent(await screen.findByText('On our way'), 'longPress')
  expect(await screen.findByText('copy')).toBeOnTheScreen()
  expect(screen.queryByText('Delete For Me')).toBeNull()
})

test('a message whose reply was lost shows, and its text stays in the box', async () => {
  const { school } = await renderScreen('chat', { as: 'student', params: { receiverId: 11, receiverName: 'Ira' } })
  await screen.findByText('That looks lovely!')
  const arrived = { id: 99, sender_id: 1001, message: 'On our way', created_at: '2026-01-05 10:00:00' }
  // The send fails with 504 although the reload finds the message. `send` then can't report
  // success, so the composer keeps the text.
  school.next({ path: 'chat/send', status: 504 })
  school.next({ path: 'chat/get', body: { status: true, data: [[arrived]] } })
  fireEvent.changeText(screen.getByLabelText('Type a message...'), 'On our way')
  await press('Send')
  expect(await screen.findByText('On our way')).toBeOnTheScreen()
  expect(screen.getByLabelText('Type a message...')).toHaveDisplayValue('On our way')
})
