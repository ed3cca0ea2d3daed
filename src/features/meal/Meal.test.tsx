/*
 * Walks the meal screen through an empty day, a day with a meal and a day whose first request
 * fails.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { renderScreen } from '@/app/renderScreen'

test("a day that fails shows no other day's meals, and a second tap loads it", async () => {
  const { school } = await renderScreen('mealMenu', { as: 'student' })
  // Weekdays count from Sunday as 0, and a day is found by its full date.
  const tap = async (weekday: number) =>
    void fireEvent.press(await screen.findByLabelText(dayjs().day(weekday).format('D MMMM YYYY')))
  await tap(0)
  await screen.findByText('No Result Found')
  await tap(1)
  await screen.findByText('poha and milk')

  school.next({ path: 'meal-datatable', status: 500 })
  await tap(2)
  await screen.findByText('Try Again')
  // queryByText gives null for a missing text, where findByText would throw.
  expect(screen.queryByText(/poha|No Result Found/)).toBeNull()
  await tap(2)
  await screen.findByText('idli with chutney')
})
