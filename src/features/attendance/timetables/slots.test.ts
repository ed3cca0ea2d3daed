/*
 * Checks that proxySlots drops another day's row and shows a 13:00:00 start without an end as
 * 01:00 PM.
 */
import dayjs from 'dayjs'
import { proxySlots } from './slots'

test('only the proxy lectures of the day are listed', () => {
  const rows = ['2025-03-05', '2025-03-06'].map((date) => ({
    date,
    lecture_timing: { start_time: '13:00:00', end_time: '' },
  }))
  expect(proxySlots(rows, dayjs('2025-03-05'))).toMatchObject([{ time: '01:00 PM' }])
})
