/*
 * Checks how `useLoad` turns requests into data, loading and failure flags. The first tests use
 * `fakeCall`, whose `asked` list keeps the requests in the order they were sent, so a test can
 * answer each by its index and out of turn. The last group runs a real lazy query with a store and
 * a `school` that replies with what `next` was given, because cache tags and shared cache entries
 * need RTK Query itself.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { adminSession } from '@/app/testing'
import { toasts } from '@/base/toaster'
import gateApi, { useLazyGetVisitorListQuery } from './endpoints/gate'
import { fakeCall } from './fakeCall'
import { useLoad } from './useLoad'

test('only the reply to the current argument shows', async () => {
  const { call, asked } = fakeCall()
  const { result, rerender } = renderHook(({ id }: { id: number }) => useLoad(call, { id }), {
    initialProps: { id: 1 },
  })
  await act(async () => asked[0]!.answer({ data: 'first' }))
  expect(result.current.data).toBe('first')
  rerender({ id: 2 })
  expect(result.current).toMatchObject({ data: undefined, isLoading: true })
  rerender({ id: 3 })
  // The replies arrive in reverse: id 3 is answered before id 2. The late one must change nothing,
  // since `useLoad` drops a reply whose request is no longer the running one.
  await act(async () => {
    asked[2]!.answer({ data: 'third' })
    asked[1]!.answer({ data: 'second' })
  })
  expect(result.current.data).toBe('third')
  expect(asked[1]!.aborted).toBe(true)
  await act(async () => result.current.reload())
  expect(result.current).toMatchObject({ data: 'third', isLoading: false, isReloading: true })
  // `asked[3]` is the reload. Its failure sets `failed` but leaves 'third' in place, because the
  // argument is unchanged and a 500 isn't a refusal.
  await act(async () => asked[3]!.answer({ error: { status: 500 } }))
  expect(result.current).toMatchObject({ data: 'third', failed: true, isReloading: false })
})

// The columns are the outcome, the argument, the toast expected and the `reason` expected. A 403
// shows the toast whether it comes as an error or as a `code` in the reply, unless the request is
// silent.
test.each([
  [{ data: { code: 403, message: 'Not yours' } }, {}, "You don't have permission!", 'Not yours'],
  [{ error: { status: 403 } }, {}, "You don't have permission!", undefined],
  [{ error: { status: 403 } }, { isSilent: true }, undefined, undefined],
  [{ error: { status: 500 } }, {}, undefined, undefined],
  [{ data: { status: false, message: 'Today is a holiday' } }, {}, undefined, 'Today is a holiday'],
])('%j is a failure, and can be tried again (sent: %j)', async (outcome, arg, told, reason) => {
  // The toast outlives a test, so without this reset a row that expects none would find the one
  // from the row before.
  toasts.set(undefined)
  const { call, asked } = fakeCall()
  const { result } = renderHook(() => useLoad(call, arg))
  await act(async () => asked[0]!.answer(outcome))
  expect(result.current).toMatchObject({ data: undefined, failed: true, reason })
  expect(toasts.get()?.message).toBe(told)
  // No data was kept, so this reload counts as a first load: `isLoading` is true rather than
  // `isReloading`.
  act(() => result.current.reload())
  expect(result.current).toMatchObject({ isLoading: true, failed: false })
})

test('a reload sends its fields once, never a press event or a reply, and nothing after the screen has gone', () => {
  const { call, asked } = fakeCall()
  const { result, rerender, unmount } = renderHook(({ status }: { status: number }) => useLoad(call, { status }), {
    initialProps: { status: 1 },
  })
  // This `reload` comes from the first render, yet it must send status 2 later, because the
  // argument is read when it is called.
  const callback: (given?: object) => void = result.current.reload
  rerender({ status: 2 })
  // Only `isSilent` may pass from these. The reply's `status: true` must not replace the
  // argument's `status: 2`.
  for (const given of [{ isSilent: true }, { nativeEvent: {} }, { status: true, message: 'Saved' }])
    act(() => callback(given))
  unmount()
  callback()
  // The first two requests are the loads for status 1 and 2, so they are skipped. Three more for
  // four calls shows that the one after unmounting sent nothing.
  expect(asked.slice(2).map(({ arg }) => arg)).toEqual([{ status: 2, isSilent: true }, { status: 2 }, { status: 2 }])
})

describe('a lazy query', () => {
  // Each render builds a new argument object, but that alone doesn't load again, because `useLoad`
  // compares arguments by their JSON.
  const useVisitors = (branch_id: number) => useLoad(useLazyGetVisitorListQuery(), { branch_id, academic_year_id: 1 })
  const rows = (...ids: number[]) => ({ data: ids.map((id) => ({ id })) })

  async function open() {
    const { school, store } = await adminSession()
    const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
    return { school, store, wrapper }
  }

  test('follows its cache tags, and keeps its rows when the renewal fails', async () => {
    const { school, store, wrapper } = await open()
    const renew = () => act(() => void store.dispatch(gateApi.util.invalidateTags(['VisitorList'])))
    school.next({ path: '', body: rows(1, 2) })
    const { result } = renderHook(() => useVisitors(1), { wrapper })
    await waitFor(() => expect(result.current.data).toEqual(rows(1, 2)))
    school.next({ path: '', body: rows(2) })
    renew()
    await waitFor(() => expect(result.current).toMatchObject({ data: rows(2), isReloading: false }))
    school.next({ path: '', status: 500 })
    renew()
    await waitFor(() => expect(result.current).toMatchObject({ data: rows(2), failed: true }))
  })

  test('is spoilt neither by a reload during the load nor by another reader that moves on', async () => {
    const { school, wrapper } = await open()
    school.next({ path: '', times: Infinity, body: rows(1) })
    const { result, rerender } = renderHook((branch: number) => [useVisitors(branch), useVisitors(1)] as const, {
      wrapper,
      initialProps: 1,
    })
    // Both readers start on branch 1 and so share a cache entry. The first now leaves it and
    // abandons its request, and the second must still get its rows.
    rerender(2)
    // The load of branch 2 is still running, so this abandons it and asks again. The abandoned one
    // must not show up as a failure.
    act(() => result.current[0].reload())
    const loaded = { data: rows(1), failed: false }
    await waitFor(() => expect(result.current).toMatchObject([loaded, loaded]))
  })
})
