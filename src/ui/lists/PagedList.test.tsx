/*
 * Renders the real `PagedList` within the app's provider, to check lists that change while their
 * page is covered in a browser, rows without unique ids, and a layout event that arrives late.
 * `Page` supplies a minimal list and a navigation object whose focus follows a prop.
 */
import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Platform, ScrollView, Text, View } from 'react-native'
import { AppProvider } from '@/app/AppProvider'
import type { List } from './list'
import { PagedList } from './PagedList'

type Row = { id: number | null }
const Card = ({ row }: { row: Row }) => <Text>Row {row.id}</Text>

type Props = { ids: (number | null)[]; isInFront: boolean; resultOf?: string }

function Page({ ids, isInFront, resultOf }: Props) {
  // No focus event is ever sent. `useInFront` notices a change because it calls `isFocused` again
  // when the page renders.
  const navigation = { isFocused: () => isInFront, addListener: () => () => {} }
  const list = { rows: ids.map((id) => ({ id })), status: 'ready', idOf: ({ id }: Row) => id, more() {}, resultOf }
  return (
    <NavigationContext value={navigation as never}>
      <PagedList list={list as unknown as List<Row>} card={Card} empty="records" />
    </NavigationContext>
  )
}

// This also puts back the replaced `Platform.OS`, so that the next test doesn't start as a
// browser.
afterEach(() => jest.restoreAllMocks())

describe('in a browser, a scrolled list', () => {
  const ids = Array.from({ length: 20 }, (_, index) => index + 1)

  // The list is scrolled until its first row is gone before the platform becomes the web, the only
  // one where a covered list is hidden.
  async function changeWhileCovered(change: Partial<Props>) {
    render(<Page ids={ids} isInFront />, { wrapper: AppProvider })
    await screen.findByText('Row 1')
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { x: 0, y: 1500 } } })
    await waitFor(() => expect(screen.queryByText('Row 1')).not.toBeOnTheScreen())
    jest.replaceProperty(Platform, 'OS', 'web')
    // The three renders cover the page, change it while covered, and bring it to the front. The
    // spread comes last, so its `isInFront` wins.
    for (const props of [{}, change, { ...change, isInFront: true }])
      await act(async () => screen.rerender(<Page ids={ids} isInFront={false} {...props} />))
  }

  test('that loses rows while it is covered shows those that are left', async () => {
    // Twenty rows become ten, 1 to 11 without 8. The lower count while hidden changes the list's
    // key and remounts it.
    await changeWhileCovered({ ids: ids.slice(0, 11).filter((id) => id !== 8) })
    expect(await screen.findByText('Row 9')).toBeOnTheScreen()
    expect(screen.queryByText('Row 8')).toBeNull()
  })

  test('that starts again while it is covered begins at its top', async () => {
    await changeWhileCovered({ resultOf: 'another start' })
    expect(await screen.findByText('Row 1')).toBeOnTheScreen()
  })
})

test('rows that share an id, or have none, are all drawn', async () => {
  render(<Page ids={[7, 8, 7, null, null]} isInFront />, { wrapper: AppProvider })
  await waitFor(() => expect(screen.getAllByText(/^Row/)).toHaveLength(5))
})

test('in a browser, a row that is measured after its cell was recycled for a shorter list does no harm', async () => {
  jest.replaceProperty(Platform, 'OS', 'web')
  // The check on `index` leaves out views that aren't list cells, where it is undefined.
  const cells = () => screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout && props.index >= 0)
  render(<Page ids={[1, 2, 3]} isInFront />, { wrapper: AppProvider })
  await screen.findByText('Row 3')
  // This handler belongs to the third row, and is called after only one row is left.
  const { onLayout } = cells().find(({ props }) => props.index === 2)!.props
  await act(async () => screen.rerender(<Page ids={[3]} isInFront />))
  expect(() => onLayout({ nativeEvent: { layout: { width: 400, height: 100 } } })).not.toThrow()
})
