/*
 * These tests press a picker before its options have arrived and follow what happens on a fake
 * clock. `show` queues the replies, renders the field and presses it at once; each test then moves
 * the clock on and looks at the sheet, the toast or the dialog stack. The loader counts as a
 * dialog too, so an empty stack means that neither it nor a sheet is open.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppProvider } from '@/app/AppProvider'
import { useLoad } from '@/api/useLoad'
import { dialogs } from '@/base/dialogStack'
import { toasts } from '@/base/toaster'
import { Picker } from './Picker'

const ROWS = [1, 2].map((value) => ({ value, label: `Class ${value}` }))
const REFUSED = { status: false, message: 'Today is a holiday' }
/**
 * The async form also lets promises settle between timers, which a chain of reply and repeated
 * request needs.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

/** Each request takes a second. One without rows fails. */
function show(...replies: (typeof ROWS | typeof REFUSED | undefined)[]) {
  // Each call takes the next reply from the queue, so the replies must be listed in the order of
  // the requests.
  const ask = jest.fn((_arg: object) => {
    const data = replies.shift()
    const reply = new Promise((resolve) => setTimeout(resolve, 1000)).then(() => (data ? { data } : { error: {} }))
    // This `abort` does nothing, so an abandoned request still settles after its second.
    return Object.assign(reply, { abort() {} })
  })
  function Field() {
    const load = useLoad([ask], { isSilent: true })
    return <Picker label="class" items={load.data as typeof ROWS} from={load} value={2} />
  }
  render(<Field />, { wrapper: AppProvider })
  fireEvent.press(screen.getByRole('button', { name: 'Class' }))
  return ask
}

beforeEach(() => {
  jest.useFakeTimers()
  // The stack outlives a single test, so a sheet left open by one would show up in the next.
  dialogs.set([])
})
afterEach(() => jest.useRealTimers())

const marked = () => screen.getByRole('radio', { name: 'Class 2', checked: true })

// At 900 ms the first reply is still 100 ms away, so the loader must show. Each further second
// lets one more reply in, and the count at the end proves that nothing was requested beyond the
// listed replies.
test.each([
  ['opens with them once they have come', [ROWS], marked],
  ['requests them again after a failure', [undefined, ROWS], marked],
  ['says that there are none only after a good reply', [[]], () => screen.getByText('No Result Found')],
])('a press before the options are there %s', async (_case, replies, found) => {
  const ask = show(...replies)
  await pass(900)
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen()
  for (let count = 0; count < replies.length; count++) await pass(1000)
  expect(found()).toBeOnTheScreen()
  expect(ask).toHaveBeenCalledTimes(replies.length)
})

// The refusal is queued twice, so a repeated request is refused as well.
test('a press says why the school refuses the options', async () => {
  show(REFUSED, REFUSED)
  for (let second = 0; second < 3; second++) await pass(1000)
  expect([toasts.get()?.message, dialogs.get()]).toEqual([REFUSED.message, []])
})

// The second case leaves at 500 ms, before the first reply, and the four seconds after that
// outlast both replies.
test.each([
  ['they fail again', () => {}],
  ['the screen is left', () => screen.rerender(<></>)],
])('the loader goes and no sheet opens when %s', async (_case, leave) => {
  show(undefined, undefined)
  await pass(500)
  leave()
  for (let second = 0; second < 4; second++) await pass(1000)
  expect(dialogs.get()).toEqual([])
})
