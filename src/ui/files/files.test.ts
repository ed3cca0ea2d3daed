/*
 * Runs `saveExcel` and `savePdf` against mocked native modules and a replaced HTTP adapter, so the
 * code between the request and the device is exercised for real. The tests judge a run by its
 * resolved boolean, the toast left in the store and the calls the mocks received. These are shared
 * by all tests, so they are reset before each one.
 */
import { AxiosError } from 'axios'
import { startActivityAsync } from 'expo-intent-launcher'
import { printToFileAsync } from 'expo-print'
import { shareAsync } from 'expo-sharing'
import { Platform } from 'react-native'
import { apiClient } from '@/api/road'
import { logoutAction } from '@/base/sessionActions'
import { toasts } from '@/base/toaster'
import { ASYNC_STORE_VAR, storeData } from '@/device/storage'
import { store } from '@/session/store'
import { saveExcel, type ExcelRequest } from './saveExcel'
import { savePdf } from './savePdf'

/**
 * Jest lifts `jest.mock` above these constants and lets a factory refer to them because their
 * names begin with "mock". The class below reads them only when a method is called, by which time
 * they are set.
 */
const mockWrite = jest.fn()
const mockCopy = jest.fn()
jest.mock('expo-print', () => ({ printToFileAsync: jest.fn() }))
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn() }))
jest.mock('expo-file-system', () => {
  class Path {
    uri: string
    constructor(...parts: string[]) {
      // Joining the parts gives paths that can be compared as text, such as "cache/Term 1-2.xlsx".
      this.uri = parts.join('/')
    }
    write = () => mockWrite(this.uri)
    copy = async (to: Path) => mockCopy(to.uri)
    move = async () => {}
  }
  return { File: Path, Directory: Path, Paths: { cache: 'cache', document: 'documents' } }
})

const viewer = jest.mocked(startActivityAsync)
const print = jest.mocked(printToFileAsync)
const DENIED = "You don't have permission!"
const WRONG = 'Something went wrong'
/**
 * The slash in the name checks that it is made fit for a file: "Term 1/2" is written as "Term
 * 1-2.xlsx".
 */
const REQUEST: ExcelRequest = { path: 'api/marks/excel', body: { id: 1 }, fileName: 'Term 1/2' }

/** The status 0 stands for a transfer that fails. */
function serve(status: number, text: string) {
  const adapter = jest.fn(async (config) => {
    // `Uint8Array.from` copies the bytes, so `.buffer` holds just this text. A small Buffer may
    // share a larger pool, and its own `.buffer` would then contain other bytes too.
    const reply = { data: Uint8Array.from(Buffer.from(text)).buffer, status, statusText: '', headers: {}, config }
    // A custom adapter has to reject a bad status itself. For 0 the error carries no response, as
    // when the network fails.
    if (status !== 200) throw new AxiosError('failed', undefined, config, undefined, status ? reply : undefined)
    return reply
  })
  return (apiClient.defaults.adapter = adapter)
}

beforeEach(async () => {
  // `mockReset` also removes implementations, such as the viewer promise that never settles in a
  // test below. That is why `print` gets its result again, while `viewer` returns undefined, which
  // counts as opened.
  for (const mock of [mockWrite, mockCopy, viewer, print, jest.mocked(shareAsync)]) mock.mockReset()
  jest.replaceProperty(Platform, 'OS', 'android')
  print.mockResolvedValue({ uri: 'printed', numberOfPages: 1 })
  toasts.set(undefined)
  // The slug and token reappear in the address and the Authorization header that the double press
  // test expects.
  await storeData(ASYNC_STORE_VAR.apiSlug, 'demo')
  await storeData(ASYNC_STORE_VAR.token, 'secret')
})

// The rows follow the order of checks in `saveExcel`. A failed transfer has no bytes, so its
// `emptyFileMessage` is passed over, but "{}" has 2 bytes, under the limit of 100, so that message
// wins over the one for status 500.
test.each<[number, string, Partial<ExcelRequest>, string]>([
  [0, '', { emptyFileMessage: 'data_not_available' }, 'Network Error'],
  [500, '{"message":"SQL"}', {}, 'Internal Server Error'],
  [500, '{}', { emptyFileMessage: 'data_not_available' }, 'Data is not Available.'],
  [403, '', {}, DENIED],
  [404, '{"message":"No marks"}', {}, 'Not Found'],
  [404, '{"message":"No marks"}', { readNotFoundMessage: true }, 'No marks'],
  [404, '<html>', { readNotFoundMessage: true }, 'Not Found'],
  [422, '{"message":"વર્ગ પસંદ કરો"}', {}, 'વર્ગ પસંદ કરો'],
  [200, '{"code":403}', {}, DENIED],
  [200, '<html>', {}, WRONG],
])('an Excel reply %s %s %j shows an error and is not saved', async (status, text, options, message) => {
  serve(status, text)
  expect(await saveExcel({ ...REQUEST, ...options })).toBe(false)
  expect(toasts.get()).toEqual({ message, type: 'E' })
  expect(mockWrite).not.toHaveBeenCalled()
})

test('a double press fetches and opens one spreadsheet', async () => {
  const server = serve(200, 'PK sheet')
  // Both calls start before a reply arrives. The second finds the same path and body running and
  // gives false without a request.
  expect(await Promise.all([saveExcel(REQUEST), saveExcel(REQUEST)])).toEqual([true, false])
  expect(server.mock.calls).toMatchObject([
    [
      {
        url: 'https://demo.school.test/v1/api/marks/excel',
        data: '{"id":1}',
        headers: { Accept: '*/*', Authorization: 'Bearer secret' },
      },
    ],
  ])
  expect(mockWrite.mock.calls).toEqual([['cache/Term 1-2.xlsx']])
  expect(toasts.get()).toBeUndefined()
})

test('without a viewer a file goes to the Download folder, else to the share sheet, else an error shows', async () => {
  serve(200, 'PK sheet')
  // This rejection lasts for the whole test, and each later step makes one more way out fail.
  // `REQUEST` can be reused because its key is released when a run ends.
  viewer.mockRejectedValue(new Error('No activity'))
  await saveExcel(REQUEST)
  expect(mockCopy).toHaveBeenCalledWith('file:///storage/emulated/0/Download/')
  expect(toasts.get()).toEqual({ message: 'File Downloaded Succesfully', type: 'S' })

  mockCopy.mockRejectedValue(new Error('Refused'))
  expect(await saveExcel(REQUEST)).toBe(true)
  expect(shareAsync).toHaveBeenCalledWith('cache/Term 1-2.xlsx', expect.anything())

  jest.mocked(shareAsync).mockRejectedValue(new Error('Busy'))
  expect(await saveExcel(REQUEST)).toBe(false)
  expect(toasts.get()).toEqual({ message: WRONG, type: 'E' })
})

test.each([
  [{ error: { status: 403, message: 'Access denied' } }, DENIED],
  [{ data: { code: 403 } }, DENIED],
  [{ data: { status: false, message: 'No history' } }, 'No history'],
  [{ data: ' ' }, WRONG],
])('no PDF is made of %j', async (outcome, message) => {
  expect(await savePdf(Promise.resolve(outcome), 'History')).toBe(false)
  expect(toasts.get()?.message).toBe(message)
  expect(print).not.toHaveBeenCalled()
})

test('a double press makes one PDF, and ends while the person is still in the viewer', async () => {
  // The viewer never settles here, so the test would hang if `savePdf` waited for it.
  viewer.mockReturnValue(new Promise(() => {}))
  const press = () => savePdf(Promise.resolve({ data: 'Paid' }), 'History', (html) => `<p>${html}</p>`)
  // The later press is the one that succeeds, whereas with `saveExcel` it is the first.
  expect(await Promise.all([press(), press()])).toEqual([false, true])
  expect(print.mock.calls).toMatchObject([[{ html: expect.stringMatching(/^<meta .*<p>Paid<\/p>$/) }]])
})

test('a file that comes after a sign-out is dropped', async () => {
  serve(200, 'PK sheet')
  const files = Promise.all([saveExcel(REQUEST), savePdf(Promise.resolve({ data: 'Paid' }), 'History')])
  // Both calls have begun but no reply has been handled yet, so the sign-out falls between the
  // request and the opening of the file.
  store.dispatch(logoutAction())
  expect(await files).toEqual([false, false])
  for (const opens of [mockWrite, print]) expect(opens).not.toHaveBeenCalled()
  // The person who signed out gets no error either: the files are dropped silently.
  expect(toasts.get()).toBeUndefined()
})

test('a PDF that cannot be printed shows an error', async () => {
  print.mockRejectedValue(new Error('No room'))
  expect(await savePdf(Promise.resolve({ data: 'Paid' }), 'History')).toBe(false)
  expect(toasts.get()).toEqual({ message: WRONG, type: 'E' })
})

test('two different files that are asked for together are both made', async () => {
  const press = (name: string) => savePdf(Promise.resolve({ data: name }), name)
  expect(await Promise.all([press('Term 1'), press('Term 2')])).toEqual([true, true])
  // No template is given, so the text follows the leading meta tag directly, and splitting at ">"
  // leaves it as the second part.
  expect(print.mock.calls.map(([page]) => page!.html!.split('>')[1])).toEqual(['Term 1', 'Term 2'])
})
