/*
 * Times typing in a chat that holds 1,000 messages, where each key should be painted quickly
 * however long the conversation is. Both replies are prepared before the chat opens.
 */
import { expect, percentile, repeat, report, test, timeKey } from './measure'

test('typing in a long conversation', async ({ page, device, school, openAs }) => {
  // The rows run from newest to oldest, an hour apart, and the two senders take turns.
  const rows = Array.from({ length: 1000 }, (_, i) => ({
    id: i + 1,
    sender_id: i % 2 ? 11 : 1001,
    message: `Message ${i + 1}`,
    created_at: new Date(Date.now() - i * 3_600_000).toISOString(),
  }))
  // The chat's name comes from the contacts, whose path begins like that of the messages.
  await school.next({ path: 'chat/get-user-list', body: { status: true, data: [{ id: 11, full_name: 'Office' }] } })
  await school.next({ path: 'chat/get', body: { status: true, data: [rows] } })
  await openAs('student', { path: '/Chat/11/Office/1001' })
  await expect(page.getByText('Message 1', { exact: true })).toBeVisible()
  await page.getByLabel('Type a message...').click()
  await device.slow()
  const times = await repeat(30, () => timeKey(page, 'a'))
  report('typing in a chat of 1,000 messages: 95th percentile, key to paint', percentile(times, 0.95), 'ms', 50)
})
