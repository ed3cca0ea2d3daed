import { fireEvent, render, screen } from '@testing-library/react-native'
import '@/base/texts/i18n'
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
  expect(turned.mock.calls.flat()).toEqual(['2025-03-10', '2025-02-01'])

  screen.rerender(calendar('2025-08-15'))
  expect(screen.getByText('August 2025')).toBeOnTheScreen()
})
