/*
 * Checks how the calendar turns its months and how few days it draws again. Both tests render it,
 * change its props with `rerender`, and look at what is on the screen and which callbacks ran.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import '@/base/texts/i18n'
import { Touch } from '../controls/Touch'
import { MonthCalendar } from './MonthCalendar'

test('a turn reports the first day that may be chosen, and the calendar follows the day it is given', () => {
  const turned = jest.fn()
  const calendar = (current: string) => (
    <MonthCalendar marks={{ '2025-03-12': {} }} current={current} minDate="2025-03-10" onMonthChange={turned} />
  )
  render(calendar('2025-04-20'))
  fireEvent.press(screen.getByLabelText('Previous Month'))
  expect(screen.getByRole('button', { selected: true })).toHaveAccessibleName('12 March 2025')
  fireEvent.press(screen.getByLabelText('Previous Month'))
  // March contains `minDate`, so the 10th is reported, while February lies wholly before it and
  // reports its 1st.
  expect(turned.mock.calls.flat()).toEqual(['2025-03-10', '2025-02-01'])

  // A changed `current` overrides the February that the arrows had reached.
  screen.rerender(calendar('2025-08-15'))
  expect(screen.getByText('August 2025')).toBeOnTheScreen()
})

test('a new choice draws only the two days that change, and the others still call the newest callback', () => {
  const [former, newest] = [jest.fn(), jest.fn()]
  const days = () => screen.UNSAFE_getAllByType(Touch).filter(({ props }) => 'aria-pressed' in props)
  render(<MonthCalendar marks={{ '2025-03-12': {} }} onDayPress={former} />)
  // A memoised day that is skipped keeps the same props object on its `Touch`, so comparing by
  // identity shows which days were drawn.
  const before = days().map(({ props }) => props)
  screen.rerender(<MonthCalendar marks={{ '2025-03-14': {} }} onDayPress={newest} />)
  const drawn = days().filter(({ props }, at) => props !== before[at])
  expect(drawn.map(({ props }) => props['aria-label'])).toEqual(['12 March 2025', '14 March 2025'])

  // The 20th wasn't drawn again, so it still holds the handler from the first render, which must
  // reach `newest`.
  fireEvent.press(screen.getByLabelText('20 March 2025'))
  expect([former.mock.calls, newest.mock.calls]).toEqual([[], [['2025-03-20']]])
})
