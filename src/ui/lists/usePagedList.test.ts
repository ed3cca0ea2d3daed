import { act, renderHook } from '@testing-library/react-native'
import { fakeCall } from '@/api/fakeCall'
import { usePagedList } from './usePagedList'

const page = (from: number, count: number, total = 25) => ({
  data: { data: Array.from({ length: count }, (_, i) => ({ id: from + i })), recordsFiltered: total, recordsTotal: 99 },
})

function list(rules: object = {}) {
  const { call, asked } = fakeCall()
  const { result, rerender } = renderHook(
    ({ text }: { text: string }) => usePagedList<{ id: number }, any, any>({ call, body: { text }, ...rules }),
    { initialProps: { text: '' } },
  )
  const answer = (reply: object, at = asked.length - 1) => act(async () => asked[at]!.answer(reply))
  const ids = () => result.current.rows.map(({ id }) => id)
  const more = () => act(() => result.current.more())
  return { result, rerender, asked, answer, ids, more }
}

test.each([{ error: { status: 500 } }, { data: { status: false } }, { data: { code: 403 } }])(
  'a page answered %j is asked for again, and each row shows once',
  async (failure) => {
    const { result, asked, answer, ids, more } = list()
    await answer(page(0, 10))
    more()
    more()
    expect(asked).toHaveLength(2)
    await answer(failure)
    expect(result.current.status).toBe('failed')
    more()
    expect(asked[2]!.arg).toMatchObject({ start: 10, length: 10 })
    await answer(page(9, 10))
    more()
    await answer(page(20, 5))
    more()
    expect(asked).toHaveLength(4)
    expect(ids()).toEqual([...Array(19).keys(), 20, 21, 22, 23, 24])
  },
)

test('a late answer to a former search is dropped, with its rows', async () => {
  const { result, rerender, asked, answer, ids } = list()
  await answer(page(0, 10))
  rerender({ text: 'a' })
  expect(result.current).toMatchObject({ rows: [], status: 'loading' })
  rerender({ text: 'ab' })
  await answer(page(50, 2, 2), 2)
  await answer(page(30, 10), 1)
  expect(asked[1]!.aborted).toBe(true)
  expect(ids()).toEqual([50, 51])
})

test('a reload keeps the rows until it has arrived, and after a failure', async () => {
  const { result, asked, answer, ids } = list()
  await answer(page(0, 10))
  act(() => result.current.reload())
  expect(asked[1]!.arg.start).toBe(0)
  expect(result.current).toMatchObject({ refreshing: true, status: 'loading' })
  await answer({ error: { status: null } })
  expect(ids()).toHaveLength(10)
  act(() => result.current.reload())
  await answer(page(5, 3, 3))
  expect(ids()).toEqual([5, 6, 7])
})

test('pages without a row to show are passed over', async () => {
  const { result, asked, answer, ids } = list({ keep: ({ id }: { id: number }) => id > 15 })
  await answer(page(0, 10))
  expect(result.current.status).toBe('loading')
  expect(asked[1]!.arg.start).toBe(10)
  await answer(page(10, 10))
  expect(ids()).toEqual([16, 17, 18, 19])
})

test('a search is asked for once the typing pauses', () => {
  jest.useFakeTimers()
  const { call, asked } = fakeCall()
  const { rerender } = renderHook((body: object) => usePagedList({ call, body, wait: 500 }), {
    initialProps: { search: '' },
  })
  rerender({ search: 'a' })
  rerender({ search: 'ab' })
  act(() => jest.advanceTimersByTime(500))
  expect(asked.map(({ arg }) => arg.search)).toEqual(['', 'ab'])
  jest.useRealTimers()
})

test('after a failed reload the list begins again, not where it was', async () => {
  const { result, asked, answer, more } = list()
  await answer(page(0, 10, 10))
  act(() => result.current.reload())
  await answer({ error: { status: 500 } })
  more()
  expect(asked[2]!.arg).toMatchObject({ start: 0 })
})
