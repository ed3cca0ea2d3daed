/*
 * Plays a user's answers to Android's date and time dialogs. `open` is replaced by a mock, so no
 * dialog appears; `dialog` reads the options of the latest call, and the tests answer through the
 * callbacks in them.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import '@/base/texts/i18n'
import { MomentPicker } from './MomentPicker'
import { TimePicker } from './TimePicker'

const open = jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation(() => {})
const dialog = () => open.mock.lastCall![0]
const choose = (moment: Date) => act(() => dialog().onValueChange!({} as never, moment))
beforeEach(() => open.mockClear())

/**
 * The index serves as the hour, which gives 1 January 00:00, 2 January 01:00, 5 January 02:00 and
 * 5 January 03:00.
 */
const [MIN, START, DAY, MOMENT] = [1, 2, 5, 5].map((day, hour) => new Date(2025, 0, day, hour)) as [
  Date,
  Date,
  Date,
  Date,
]

test('a date with a time is asked for in two dialogs, and a redraw opens no third', () => {
  const onDone = jest.fn()
  const picker = (done: () => void) => (
    <MomentPicker mode="datetime" title="Due" value={START} min={MIN} onDone={done} />
  )
  // This first `onDone` does nothing, so the result below arrives only if the picker calls the one
  // from the latest render.
  render(picker(() => {}))
  expect(dialog()).toMatchObject({ mode: 'date', value: START, minimumDate: MIN })
  screen.rerender(picker(onDone))
  choose(DAY)
  expect(dialog()).toMatchObject({ mode: 'time', value: DAY })
  choose(MOMENT)
  expect(onDone.mock.calls).toEqual([[MOMENT]])
  expect(open).toHaveBeenCalledTimes(2)
})

test('a dismissed dialog changes nothing, and the next one hands over whole minutes', () => {
  const onChangeDate = jest.fn()
  render(<TimePicker onChangeDate={onChangeDate} />)
  fireEvent.press(screen.getByText('Select Time'))
  // Dismissing must leave the field ready for another press, or the count below would stay at 1.
  act(() => dialog().onDismiss!())
  fireEvent.press(screen.getByText('Select Time'))
  expect(open).toHaveBeenCalledTimes(2)
  // The 40 seconds and 7 milliseconds must be gone from the result.
  choose(new Date(2025, 0, 5, 10, 0, 40, 7))
  expect(onChangeDate.mock.calls).toEqual([[new Date(2025, 0, 5, 10, 0)]])
})
