/*
 * The attachment field is pressed with the system's picker and the file reader both mocked, in
 * three cases that end without files. Each case checks the toast, that the caller received
 * nothing, and that the loader is closed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { modalController } from '@/base/dialogStack'
import { MODALS } from '@/base/routes'
import { toasts } from '@/base/toaster'
import { readContent } from '@/device/content'
import { SelectDocument } from './SelectDocument'

jest.mock('expo-document-picker')
jest.mock('@/device/content', () => ({ readContent: jest.fn() }))

const assets = ['a.pdf', 'b.pdf'].map((name) => ({ name, uri: `file:///cache/${name}` }))

// The last column is the toast's text. A cancelled pick shows none, and the picker's own message
// appears with the file's address cut out.
test.each([
  ['a cancelled pick', async () => ({ assets: null }), undefined],
  ["a picker's failure", () => Promise.reject(new Error("Can't open file:///data/user/a.pdf now")), "Can't open now"],
  ['a second file that cannot be read', async () => ({ assets }), 'Something went wrong'],
])('%s hands nothing over and leaves no loader', async (_case, pick, told) => {
  jest.mocked(getDocumentAsync).mockImplementation(pick as never)
  // The first file can be read and the second cannot, which shows that a half-read pick is dropped
  // whole. The reset removes a queued result that an earlier case did not use.
  jest.mocked(readContent).mockReset().mockResolvedValueOnce({ base64: 'YQ==' }).mockRejectedValue(new Error())
  toasts.set(undefined)
  const onSelect = jest.fn()
  render(<SelectDocument onSelect={onSelect} />)
  await act(async () => fireEvent.press(screen.getByRole('button')))

  expect(toasts.get()?.message).toBe(told)
  expect(onSelect).not.toHaveBeenCalled()
  expect(modalController.isModalOpened(MODALS.loader)).toBe(false)
})
