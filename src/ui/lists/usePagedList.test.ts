/*
 * Drives `usePagedList` with requests that the tests settle by hand, so that replies can come
 * late, fail or arrive out of order. `list` renders the hook over a fake call, whose `asked`
 * records the requests in the order they were sent. A test then alternates between an action, such
 * as `more` or a new body, and `answer`, and checks the rows as well as the number of requests.
 * The search tests add fake timers, because a text is sent only after a pause in typing.
 */
import { act, renderHook } from '@testing-library/react-native'
import { useLayoutEffect } from 'react'
import type { Call } from '@/api/call'
import { fakeCall } from '@/api/fakeCall'
import { usePagedList } from './usePagedList'

/**
 * The ids run from `from`, so they tell which page a row came from. The two totals differ on
 * purpose: with 25 the list ends after the page at 20, whereas 99 would make it ask for a page at
 * 30.
 */
const page = (from: number, count: number, total = 25) => ({
  data: { data: Array.from({ length: count }, (_, i) => ({ id: from + i })), recordsFiltered: total, recordsTotal: 99 },
})

/**
 * `rules` is spread last, so a test can replace the call or the body too.
 */
function list(rules: object = {}) {
  const { call, asked } = fakeCall()
  const { result, rerender } = renderHook(
    ({ text }: { text: string }) =>
      usePagedList<any, any, { id: number; name?: string }>({ call, body: { text }, ...rules }),
    { initialProps: { text: '' } },
  )
  // The default is worked out at the time of the call, so it means the newest request. A test
  // passes `at` to answer an older one.
  const answer = (reply: object, at = asked.length - 1) => act(async () => asked[at]!.answer(reply))
  const ids = () => result.current.rows.map(({ id }) => id)
  const more = () => act(() => result.current.more())
  return { result, rerender, asked, answer, ids, more }
}

// Two of these failures arrive as `data`, so holding data isn't enough for a reply to count as a
// page.
test.each([{ error: { status: 500 } }, { data: { status: false } }, { data: { code: 403 } }])(
  'a page answered %j is asked for again, and each row shows once',
  async (failure) => {
    const { result, asked, answer, ids, more } = list()
    await answer(page(0, 10))
    more()
    // The request of the first `more` is still open, so this one must not send another.
    more()
    expect(asked).toHaveLength(2)
    await answer(failure)
    expect(result.current.status).toBe('failed')
    more()
    expect(asked[2]!.arg).toMatchObject({ start: 10, length: 10 })
    // This page overlaps the first one by the row 9, which must not show twice. The next offset is
    // counted from the request, 10 + 10 = 20, and not from the 19 rows held, so the id 19 is
    // absent below.
    await answer(page(9, 10))
    more()
    await answer(page(20, 5))
    more()
    expect(asked).toHaveLength(4)
    expect(ids()).toEqual([...Array(19).keys(), 20, 21, 22, 23, 24])
  },
)

test('a late answer to a former body is dropped, with its rows', async () => {
  const { result, rerender, asked, answer, ids } = list()
  await answer(page(0, 10))
  rerender({ text: 'a' })
  expect(result.current).toMatchObject({ rows: [], status: 'loading' })
  rerender({ text: 'ab' })
  // The newest request, at index 2, is answered before the one for 'a', at index 1, whose rows 30
  // to 39 must not appear.
  await answer(page(50, 2, 2), 2)
  await answer(page(30, 10), 1)
  expect(asked[1]!.aborted).toBe(true)
  expect(ids()).toEqual([50, 51])
})

// Only a reload marks the rows as outdated, so its failure empties the rows and the reply. A
// failed refresh leaves the 10 rows and the total of 25.
test.each([
  ['refresh', 10, 25],
  ['reload', 0, undefined],
] as const)('a %s keeps the rows until it has arrived, and leaves %s if it fails', async (again, left, total) => {
  const { result, asked, answer, ids } = list()
  await answer(page(0, 10))
  const { resultOf } = result.current
  act(() => result.current[again]())
  expect(asked[1]!.arg.start).toBe(0)
  expect(result.current).toMatchObject({ refreshing: true, status: 'loading' })
  // `resultOf` changes as soon as a first page is requested, while the old rows still show.
  expect([ids().length, result.current.resultOf === resultOf]).toEqual([10, false])
  await answer({ error: { status: null } })
  expect([ids().length, result.current.reply?.recordsFiltered]).toEqual([left, total])
  // The failed request was for the first page, so `more` repeats that one instead of asking for
  // offset 10, and its rows replace those that were left.
  act(() => result.current.more())
  await answer(page(5, 3, 3))
  expect(ids()).toEqual([5, 6, 7])
})

// Rows without an id can't be told apart, so they must not count as duplicates of each other.
test.each([null, 0, ''])('rows without an id (%j) are all kept', async (id) => {
  const { answer, ids, more } = list()
  const rows = Array.from({ length: 10 }, () => ({ id }))
  await answer({ data: { data: rows } })
  more()
  await answer({ data: { data: rows } })
  expect(ids()).toHaveLength(20)
})

test('a reply that arrives while a new body is being drawn is dropped', () => {
  const answers: ((outcome: object) => void)[] = []
  // Unlike a promise, this `then` lets the test run the callback synchronously, at the exact
  // moment it chooses.
  const request = { then: (settle: (outcome: object) => void) => void answers.push(settle), abort() {} }
  const call = [() => request] as unknown as Call<any, any>
  const { result, rerender } = renderHook(
    ({ text }: { text: string }) => {
      const list = usePagedList<any, any, { id: number }>({ call, body: { text } })
      // Layout effects run before the passive effect that abandons the old request. The request
      // still counts as current here, so only the comparison of keys can drop its reply.
      useLayoutEffect(() => {
        if (text) answers[0]!(page(0, 10))
      }, [text])
      return list
    },
    { initialProps: { text: '' } },
  )
  rerender({ text: 'a' })
  expect(result.current).toMatchObject({ rows: [], status: 'loading' })
})

// The first page holds the ids 0 to 9, none of which is kept, so the hook asks for offset 10
// without a call of `more`.
test('pages without a row to show are passed over', async () => {
  const { result, asked, answer, ids } = list({ keep: ({ id }: { id: number }) => id > 15 })
  await answer(page(0, 10))
  expect(result.current.status).toBe('loading')
  expect(asked[1]!.arg.start).toBe(10)
  await answer(page(10, 10))
  expect(ids()).toEqual([16, 17, 18, 19])
})

describe('a search', () => {
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())

  async function searched(rules: object, text = 'Ab') {
    const made = list(rules)
    await made.answer(page(0, 10))
    act(() => made.result.current.search!.setText(text[0]!))
    // The second keystroke comes before the pause is over and restarts it, so 'A' alone is never
    // sent.
    act(() => made.result.current.search!.setText(text))
    expect(made.asked).toHaveLength(1)
    act(() => jest.advanceTimersByTime(500))
    return made
  }

  // `draw` is the number of the page, and a `page` rule takes the place of `start` and `length`.
  test.each([
    [{ search: { wait: 500 } }, { start: 0, length: 10, search: { value: 'Ab', regex: false } }],
    [
      { search: { wait: 500, lower: true }, draw: true },
      { start: 0, length: 10, draw: 1, search: { value: 'ab', regex: false } },
    ],
    [
      { search: { wait: 500 }, page: ({ page, text }: { page: number; text: string }) => ({ page, search: text }) },
      { page: 1, search: 'Ab' },
    ],
  ])('with %j is sent once after the pause, while rows and totals stay', async (rules, sent) => {
    const { result, asked, answer, ids } = await searched(rules)
    expect(asked.slice(1).map(({ arg }) => arg)).toEqual([{ text: '', ...sent }])
    expect(ids()).toHaveLength(10)
    expect(result.current.reply.recordsFiltered).toBe(25)
    await answer(page(50, 1, 1))
    expect(ids()).toEqual([50])
  })

  test('that fails leaves the totals, but not the rows of another text', async () => {
    const { result, answer } = await searched({ search: { wait: 500 } })
    await answer({ error: { status: 500 } })
    expect(result.current).toMatchObject({ rows: [], status: 'failed', reply: { recordsFiltered: 25 } })
  })

  // The reply has 10 of 25 rows, so the list hasn't ended, yet `more` sends nothing while a text
  // is set. Emptying the box needs no timer: it sends request 2 at once, and `more` then sends
  // request 3.
  test('of the first page only does not page or claim an end, until it is cleared', async () => {
    const { result, asked, answer, more } = await searched({ search: { wait: 500, firstPageOnly: true }, draw: true })
    await answer(page(0, 10))
    more()
    expect([asked.length, result.current.ended]).toEqual([2, false])
    act(() => result.current.search!.setText(''))
    await answer(page(0, 10))
    more()
    expect(asked[3]!.arg).toMatchObject({ start: 10, draw: 2, search: { value: '' } })
  })
})

test('a patch changes one row of a later page without a request', async () => {
  const { result, asked, answer, more } = list()
  await answer(page(0, 10))
  more()
  await answer(page(10, 10))
  // The id is given as a string, though the rows hold numbers.
  act(() => result.current.patch('12', { name: 'new' }))
  expect(result.current.rows.filter(({ name }) => name)).toEqual([{ id: 12, name: 'new' }])
  expect([asked.length, result.current.rows.length]).toEqual([2, 20])
})

test('after a failed reload the list begins again, not where it was', async () => {
  const { result, asked, answer, more } = list()
  // With 10 rows of 10 the list has ended, so the request below can only come from the retry of
  // the failed reload.
  await answer(page(0, 10, 10))
  act(() => result.current.reload())
  await answer({ error: { status: 500 } })
  more()
  expect(asked[2]!.arg).toMatchObject({ start: 0 })
})
