/*
 * Runs the list hooks and the list screen against faked replies. Except in the cache tag test, a
 * request stays open until the test answers it, so the state between request and reply can be
 * checked too. The hook tests compare row ids and the requests sent, while the screen tests look
 * for the text that a user would see.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native'
import { useState, type ReactNode } from 'react'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { useLazyGetPollListQuery } from '@/api/endpoints/messages'
import { fakeCall } from '@/api/fakeCall'
import { rootApi } from '@/api/rootApi'
import { AppProvider } from '@/app/AppProvider'
import { adminSession } from '@/app/testing'
import { toasts } from '@/base/toaster'
import { ListScreen } from './ListScreen'
import { useNumberedList } from './useNumberedList'
import { usePagedList } from './usePagedList'
import { useWholeList } from './useWholeList'

type Row = { id: number; label?: string }

/**
 * The label ends with the id, which the search and press tests rely on: `rowsOf(12)` gives "Row
 * 12", and a search for 2 finds it.
 */
const rowsOf = (...ids: number[]) => ids.map((id) => ({ id, label: `Row ${id}` }))
const idsOf = ({ rows }: { rows: { id: unknown }[] }) => rows.map(({ id }) => id)

/**
 * `answer` settles the newest request only, so a test must have caused a request before it calls
 * this. An older request that was overtaken stays unanswered.
 */
function server() {
  const { call, asked } = fakeCall()
  return { call, asked, answer: (outcome: object) => act(async () => asked.at(-1)!.answer(outcome)) }
}

describe('a numbered list', () => {
  // The outer `data` belongs to the outcome, and the two inside it are the nesting that `read:
  // 'pages'` expects. A `last_page` of 3 counts as 30 records at the default size of 10.
  const page = (last_page: number, ...ids: number[]) => ({ data: { data: { data: rowsOf(...ids), last_page } } })

  // Returns while the request for page 3 is still open, so each test decides how that one ends.
  // Offset 20 in tens is page 3.
  async function onThirdPage() {
    const { call, asked, answer } = server()
    const { result, rerender } = renderHook(
      (body: object) => useNumberedList<any, any, Row>({ call, body, read: 'pages', page: ({ page }) => ({ page }) }),
      { initialProps: {} },
    )
    await answer(page(3, 1, 2))
    act(() => result.current.pager!.setStart(20))
    return { result, rerender, answer, pages: () => asked.map(({ arg }) => arg.page) }
  }

  // Each pair holds the `last_page` of the empty reply and the page requested next. In the last
  // pair the reply still claims three pages, and the list must step back to 2 instead of asking
  // for the empty page again.
  test.each([
    [2, 2],
    [1, 1],
    [3, 2],
  ])('leaves an empty third page of %i for page %i', async (last, landing) => {
    const { result, answer, pages } = await onThirdPage()
    await answer(page(last))
    expect(pages()).toEqual([1, 3, landing])
    expect(result.current.status).toBe('loading')
  })

  test('shows no other page’s rows for a failed page, and asks for it again', async () => {
    const { result, answer, pages } = await onThirdPage()
    await answer({ error: { status: 500 } })
    // The total of 30 comes from the first page's reply, so the pager survives the failure.
    expect(result.current).toMatchObject({ rows: [], status: 'failed', pager: { start: 20, totRecords: 30 } })
    act(() => result.current.more())
    await answer(page(3, 21))
    expect([pages(), idsOf(result.current)]).toEqual([[1, 3, 3], [21]])
  })

  test('goes to the first page in one request when its body changes, and has no pager without rows', async () => {
    const { result, rerender, answer, pages } = await onThirdPage()
    // The new body arrives while page 3 is still open. A request for page 3 with the new body
    // would show up as an extra entry in `pages()`.
    rerender({ class: 4 })
    await answer(page(1))
    expect(pages()).toEqual([1, 3, 1])
    expect(result.current).toMatchObject({ status: 'ready', pager: undefined })
  })
})

test.each([
  [true, [1, 2, 12]],
  [false, [2, 12]],
])('a whole list with dropOnLoad %s shows %j after a reload, and keeps the text', async (dropOnLoad, shown) => {
  const { call, answer } = server()
  const read = (reply: { data: Row[] }) => reply.data
  const { result } = renderHook(() => useWholeList({ call, body: {}, read, find: { wait: 0, dropOnLoad } }))
  await answer({ data: { data: rowsOf(1, 2) } })
  act(() => result.current.search!.setText(' 2 '))
  // The new label contains a 2, so row 1 matches the search until the reload brings back "Row 1".
  act(() => result.current.patch(1, { label: 'Now 2' }))
  expect(idsOf(result.current)).toEqual([1, 2])
  // Row 1 no longer matches after this, so it is shown only if the load has dropped the search.
  // The typed text stays in both cases, spaces included.
  act(() => result.current.reload())
  await answer({ data: { data: rowsOf(1, 2, 12) } })
  expect([idsOf(result.current), result.current.search!.text]).toEqual([shown, ' 2 '])
})

test('a whole list drops what a reload fails to renew, and keeps its rows for a refresh or a reply without a list', async () => {
  const { call, answer } = server()
  const read = (reply: { data?: Row[] }) => reply.data
  const { result } = renderHook(() => useWholeList({ call, body: {}, read, keepsRows: true }))
  // The steps below share one list, so each result depends on the steps before it.
  async function settle(how: 'reload' | 'refresh' | 'more', outcome: object) {
    act(() => result.current[how]())
    await answer(outcome)
    return [idsOf(result.current), result.current.status]
  }
  await answer({ data: { data: rowsOf(1) } })
  const failure = { error: { status: 500 } }
  expect(await settle('refresh', failure)).toEqual([[1], 'failed'])
  expect(await settle('more', failure)).toEqual([[1], 'failed'])
  // This reply succeeds but has no `data`, so `read` finds no list and `keepsRows` holds on to row
  // 1.
  expect(await settle('more', { data: {} })).toEqual([[1], 'ready'])
  expect(await settle('reload', failure)).toEqual([[], 'failed'])
  // A failed refresh must not bring back rows that the failed reload has already dropped.
  expect(await settle('refresh', failure)).toEqual([[], 'failed'])
  expect(await settle('more', { data: { data: rowsOf(2) } })).toEqual([[2], 'ready'])
  // This reload is left open on purpose. The refresh that overtakes it fails, and row 2 must go
  // because the reload had already marked it as outdated.
  act(() => result.current.reload())
  expect(await settle('refresh', failure)).toEqual([[], 'failed'])
})

test.each([usePagedList, useNumberedList])('$name follows the cache tags of a query', async (useList) => {
  const { school, store } = await adminSession()
  const reply = (...ids: number[]) => ({ data: rowsOf(...ids), recordsTotal: ids.length })
  school.next({ path: 'poll/list', body: reply(1, 2) })
  // Later requests get only row 2, so a change in the ids proves that the list has asked again.
  school.next({ path: 'poll/list', body: reply(2), times: Infinity })
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
  const { result } = renderHook(() => useList({ call: useLazyGetPollListQuery(), body: { user_id: 1 } }), { wrapper })
  await waitFor(() => expect(idsOf(result.current)).toEqual([1, 2]))
  // Nothing calls `reload` here: the invalidated tag alone has to renew the rows.
  act(() => void store.dispatch(rootApi.util.invalidateTags(['PollList'])))
  await waitFor(() => expect(idsOf(result.current)).toEqual([2]))
})

describe('a list screen', () => {
  const Stack = createNativeStackNavigator()
  // Counts how often a card is drawn.
  const drawn = jest.fn()

  function Card({ row, count }: { row: Row; count: () => void }) {
    drawn()
    return <Text onPress={count}>{row.label}</Text>
  }

  async function open(outcome: object) {
    const { call, answer } = server()
    function Screen() {
      const [presses, setPresses] = useState(0)
      const list = usePagedList<any, any, Row>({ call, body: {}, search: { wait: 0 } })
      // This object is new at each render, and its handler remembers the `presses` of that render.
      const on = { count: () => setPresses(presses + 1) }
      const top = <Text>{`Pressed ${presses}`}</Text>
      return <ListScreen title="students" empty="students" list={list} card={Card} on={on} top={top} />
    }
    // Toasts live outside the component tree, so one from an earlier test would otherwise still be
    // there.
    toasts.set(undefined)
    render(
      <AppProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="List" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </AppProvider>,
    )
    // Waiting for the loading state ensures that the request is out before it is answered.
    await screen.findByLabelText('Loading')
    expect(screen.queryByText('No Result Found')).toBeNull()
    await answer(outcome)
  }

  // A refusal by status code offers another try and raises a toast, while a message in the reply's
  // body is shown in the list without one.
  test.each([
    [{ data: { data: rowsOf(1), recordsTotal: 1 } }, 'No More Records', undefined],
    [{ data: { data: [] } }, "Sorry, we couldn't find any Students", undefined],
    [{ error: { status: 403 } }, 'Try Again', "You don't have permission!"],
    [{ data: { status: false, message: 'Today is a holiday' } }, 'Today is a holiday', undefined],
  ])('answered %j shows %s', async (outcome, text, toast) => {
    await open(outcome)
    expect(screen.getByText(text)).toBeOnTheScreen()
    expect(toasts.get()?.message).toBe(toast)
  })

  test('calls the newest handler without drawing its cards again', async () => {
    await open({ data: { data: rowsOf(1, 2), recordsTotal: 2 } })
    // Forgets the first drawing of the cards, so that only those caused by the presses count.
    drawn.mockClear()
    fireEvent.press(screen.getByText('Row 1'))
    // A card that kept its first handler would set the count to 1 twice, so "Pressed 2" proves
    // that the second press reached the newer one.
    fireEvent.press(screen.getByText('Row 1'))
    expect(screen.getByText('Pressed 2')).toBeOnTheScreen()
    expect(drawn).not.toHaveBeenCalled()
  })
})
