/*
 * Runs the dialog stack inside the real app provider and checks loaders, toasts, questions, the
 * back button and the network warning. Time is faked, so each test moves the clock itself and then
 * reads either the screen or the dialog store. The store tells closing dialogs from open ones,
 * which lets a test check that a dialog has been dismissed before its exit motion ends.
 */
import NetInfo from '@react-native-community/netinfo'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { BackHandler } from 'react-native'
import { apiClient } from '@/api/road'
import { AppProvider } from '@/app/AppProvider'
import { callDemoSchool } from '@/app/testing'
import { closeModal, dialogs, dismissDialogs, openModal } from '@/base/dialogStack'
import { startLoader, stopLoader } from '@/base/loader'
import { MODALS } from '@/base/routes'
import { showToaster } from '@/base/toaster'
import { pickMany, pickOne } from './questions'

const ITEMS = ['Asha', 'Arun', 'Bela'].map((label, at) => ({ value: at + 1, label }))
/**
 * The async form also lets promises settle between timers, and `act` applies the state updates
 * they cause.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
/**
 * Names of the dialogs that aren't on their way out. The empty array makes `flatMap` drop a
 * closing one.
 */
const open = () => dialogs.get().flatMap(({ name, closing }) => (closing ? [] : name))

/**
 * Opens a question now and returns a function that fetches its answer later, so a test can press
 * buttons in between. `void` keeps the promise from `act`, which would otherwise turn
 * asynchronous.
 */
function asked<Answer>(question: () => Promise<Answer>) {
  let answer!: Promise<Answer>
  act(() => void (answer = question()))
  return async () => {
    await pass(0)
    return answer
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  // The store lives outside React, so dialogs left by one test would otherwise show up in the
  // next.
  dialogs.set([])
  render(<AppProvider>{null}</AppProvider>)
})
afterEach(() => jest.useRealTimers())

test('the loader keeps its first message, ends at the first stop, and stays in place between two calls', async () => {
  act(() => ['Uploading...', 'Downloading...'].forEach(startLoader))
  const spinner = screen.getByLabelText('Uploading...')
  await pass(1000)
  act(stopLoader)
  expect(open()).toEqual([])
  act(() => startLoader())
  await pass(1000)
  // `toBe` compares the element itself: the second call must reuse the mounted spinner and change
  // only its label.
  expect(screen.getByLabelText('Loading')).toBe(spinner)
  act(stopLoader)
  await pass(1000)
  expect(dialogs.get()).toEqual([])
})

test('a loader that is stopped before it shows is gone at once', () => {
  act(() => startLoader())
  act(stopLoader)
  // The whole store is checked here, not just the open dialogs, so a loader that is still closing
  // would fail the test.
  expect(dialogs.get()).toEqual([])
})

test('a toast replaces the former and stays two seconds from its own call', async () => {
  act(() => showToaster('First'))
  await pass(1000)
  act(() => showToaster('Second', 'E'))
  // This is 2900 ms after the first toast but 1900 ms after the second. A timer left over from the
  // first would have hidden the panel at 2000 ms.
  await pass(1900)
  expect(screen.getByText(/First|Second/)).toHaveTextContent('Second')
  await pass(100)
  expect(screen.queryByText('Second')).toBeNull()
  // The panel keeps its text while it slides out.
  const sliding = () => screen.queryByText('Second', { includeHiddenElements: true })
  expect(sliding()).toBeOnTheScreen()
  await pass(400)
  expect(sliding()).toBeNull()
})

test.each([
  ['by its name', () => closeModal(MODALS.actionSheet)],
  ['with the session', dismissDialogs],
])('a question closed %s is left unanswered', async (_case, close) => {
  const answer = asked(() => pickOne({ items: ITEMS }))
  act(close)
  expect(await answer()).toBeUndefined()
})

test('the back button neither closes a sheet nor reaches the screen', () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener')
  asked(() => pickOne({ items: ITEMS }))
  // The last registered listener belongs to the current top dialog. Its `true` tells React Native
  // that the press is handled, so the screen doesn't get it.
  expect((listen.mock.lastCall![1] as () => boolean)()).toBe(true)
  expect(open()).toEqual([MODALS.actionSheet])
})

test('the back button closes a loader only once it has stood for ten seconds', async () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener')
  act(() => startLoader())
  // The listener is looked up at each press, because the stack may have registered a new one
  // since.
  const back = () => act(() => void (listen.mock.lastCall![1] as () => boolean)())
  await pass(9000)
  back()
  expect(open()).toEqual([MODALS.loader])
  await pass(1000)
  back()
  expect(open()).toEqual([])
})

test('the warning follows the network, and nothing while that is unknown', () => {
  // Takes the listener that the app gave to NetInfo, so the test can play the network's part.
  const tell = jest.mocked(NetInfo.addEventListener).mock.lastCall![0]
  const states = [
    ['unknown', false],
    ['wifi', null],
    ['none', false],
    ['wifi', null],
    ['wifi', true],
  ]
  const seen = states.map(([type, isInternetReachable]) => {
    act(() => tell({ type, isInternetReachable } as never))
    return open().length
  })
  // A null reachability changes nothing: the first `wifi` keeps the warning away, and the second
  // keeps it open until `true` arrives.
  expect(seen).toEqual([0, 0, 1, 1, 0])
})

test('"Try Again" asks the phone anew, then the school, and closes the warning for any reply', async () => {
  const school = await callDemoSchool()
  const reading = jest.mocked(NetInfo.refresh)
  const tryAgain = async (isInternetReachable: boolean) => {
    act(() => openModal(MODALS.network))
    reading.mockResolvedValueOnce({ isInternetReachable } as never)
    fireEvent.press(screen.getByText('Try Again'))
    await pass(100)
    return open()
  }
  expect(await tryAgain(true)).toEqual([])
  // The phone's own positive reading is enough, so the school isn't called.
  expect(school.requests).toHaveLength(0)
  expect(await tryAgain(false)).toEqual([])
  // Now the phone says no and the school can't be reached either, so the warning has to stay.
  apiClient.defaults.adapter = () => Promise.reject(new Error('No route'))
  expect(await tryAgain(false)).toEqual([MODALS.network])
})

test.each([
  ['ticks the shown rows and keeps the hidden', ['3'], 'as ', 'Select All', [1, 3]],
  ['unticks only the shown rows', [1, 2, 3], 'AR', 'Select All', [1, 3]],
  ['changes nothing where nothing is shown', [2], 'xyz', 'Select All', [2]],
  ["answers in the list's order", [3], '', 'Asha', [1, 3]],
])('a multiple choice %s', async (_case, ticked, search, row, chosen) => {
  // The label is left empty because only the value identifies a ticked row. The first case passes
  // '3' as a string, which must match the number 3.
  const selected = ticked.map((value) => ({ value, label: '' }))
  const answer = asked(() => pickMany({ items: ITEMS, selected, isSearchable: true }))
  fireEvent.changeText(screen.getByPlaceholderText('Search here...'), search)
  await pass(200)
  fireEvent.press(screen.getByText(row))
  fireEvent.press(screen.getByText('Apply'))
  // In the first case the search leaves only Asha, so `Select All` adds 1 to the hidden 3. In the
  // second it leaves only Arun, so 2 is removed from 1, 2 and 3.
  expect((await answer())?.map(({ value }) => value)).toEqual(chosen)
})
