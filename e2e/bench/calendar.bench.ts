/*
 * Times taps in two screens full of items: days in a calendar and a tick in an album. Both open
 * their route first, then slow the processor and let `median` repeat the tap.
 */
import dayjs from 'dayjs'
import { expect, median, report, test, timeTap } from './measure'

test('a tap on a day', async ({ page, device, school, openRoute }) => {
  const first = dayjs().startOf('month').subtract(6, 'month')
  const data = Array.from({ length: 1000 }, (_, id) => {
    // The 1,000 items go round 365 days, so the first 270 days get three and the others two.
    const day = first.add(id % 365, 'day').format('YYYY-MM-DD')
    return { id, type: 'Sports', name: `Match ${id}`, color: '#34a758', start_date: day, end_date: day }
  })
  await school.next({ path: 'view-calender', body: { data } })
  await openRoute('calendar', { as: 'student' })
  await expect(page.getByText(/^Match/).first()).toBeVisible()
  await device.slow()
  let taps = 0
  // Days 1 to 28 exist in every month, and successive taps never hit the same day.
  const nextDay = () =>
    page.getByRole('button', {
      name: dayjs()
        .date(1 + (taps++ % 28))
        .format('D MMMM YYYY'),
      exact: true,
    })
  report('a tap on a day in a year of 1,000 items', await median(() => timeTap(page, nextDay())), 'ms', 50)
})

test('a tick in an album', async ({ page, device, openRoute }) => {
  await openRoute('galleryEvent', { params: { event: { eventId: 7, eventname: 'Navratri' } } })
  const box = page.getByRole('checkbox').first()
  await box.click()
  await expect(box).toBeChecked()
  await device.slow()
  report('a tick in an album of 100 pictures', await median(() => timeTap(page, box)), 'ms', 50)
})
