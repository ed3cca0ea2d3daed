/*
 * Checks that a confirmed time arrives without its seconds: 10:00:40.007 is picked and
 * 10:00:00.000 is handed over.
 */
import DateTimePicker from '@react-native-community/datetimepicker'
import { fireEvent, render, screen } from '@testing-library/react-native'
import '@/base/texts/i18n'
import { TimePicker } from './TimePicker'

test('a time is handed over once confirmed, in whole minutes', () => {
  const onChangeDate = jest.fn()
  render(<TimePicker onChangeDate={onChangeDate} />)
  fireEvent.press(screen.getByText('Select Time'))
  fireEvent(screen.UNSAFE_getByType(DateTimePicker), 'valueChange', {}, new Date(2025, 0, 5, 10, 0, 40, 7))
  fireEvent.press(screen.getByText('Confirm'))
  // Comparing the whole call list also rules out an extra call for the unconfirmed choice.
  expect(onChangeDate.mock.calls).toEqual([[new Date(2025, 0, 5, 10, 0)]])
})
