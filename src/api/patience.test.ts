/*
 * Checks when `patiently` gives up on a call, using fake timers and a request that never ends by
 * itself. Each case lists the seconds at which progress is reported and the second at which the
 * call must end.
 */
import type { AxiosRequestConfig, InternalAxiosRequestConfig } from 'axios'
import { patiently } from './patience'

afterEach(() => jest.useRealTimers())

test.each([
  ['a silent call', {}, [], 60],
  ['a call whose photo is slowly leaving and whose reply is slowly arriving', {}, [50, 100], 160],
  ['a call with a form', { data: new FormData() }, [], 600],
])('%s is given up in time', async (_case, asked: AxiosRequestConfig, signs, end) => {
  jest.useFakeTimers()
  let ended: number | undefined
  const start = Date.now()
  // The first sign counts as upload progress and later ones as download progress. Each restarts
  // the limit, so signs at 50 and 100 seconds give 100 + 60 = 160.
  const send = patiently(({ cancelToken, onUploadProgress, onDownloadProgress }) => {
    for (const [i, at] of signs.entries())
      setTimeout(() => (i ? onDownloadProgress : onUploadProgress)?.({} as never), at * 1000)
    return new Promise((_resolve, reject) => void cancelToken!.promise.then(reject))
  })
  send(asked as InternalAxiosRequestConfig).catch(() => (ended = Date.now()))
  await jest.advanceTimersByTimeAsync(1_000_000)
  expect((ended! - start) / 1000).toBe(end)
  // A timer left over here would mean that the limit outlived its call.
  expect(jest.getTimerCount()).toBe(0)
})
