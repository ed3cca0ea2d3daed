import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Platform, ScrollView, Text, View } from 'react-native'
import { AppProvider } from '@/app/AppProvider'
import type { List } from './list'
import { PagedList } from './PagedList'

type Row = { id: number }
const Card = ({ row }: { row: Row }) => <Text>Row {row.id}</Text>

function Page({ ids, isInFront }: { ids: number[]; isInFront: boolean }) {
  const navigation = { isFocused: () => isInFront, addListener: () => () => {} }
  const list = { rows: ids.map((id) => ({ id })), status: 'ready', idOf: ({ id }: Row) => id }
  return (
    <NavigationContext value={navigation as never}>
      <PagedList list={list as unknown as List<Row>} card={Card} empty="records" />
    </NavigationContext>
  )
}

afterEach(() => jest.restoreAllMocks())

test('in a browser, a scrolled list that loses rows while it is covered shows those that are left', async () => {
  const ids = Array.from({ length: 20 }, (_, index) => index + 1)
  const left = ids.slice(0, 11).filter((id) => id !== 8)
  render(<Page ids={ids} isInFront />, { wrapper: AppProvider })
  await screen.findByText('Row 1')
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { x: 0, y: 1500 } } })
  jest.replaceProperty(Platform, 'OS', 'web')
  for (const props of [
    { ids, isInFront: false },
    { ids: left, isInFront: false },
    { ids: left, isInFront: true },
  ])
    await act(async () => screen.rerender(<Page {...props} />))
  expect(await screen.findByText('Row 9')).toBeOnTheScreen()
  expect(screen.queryByText('Row 8')).toBeNull()
})

test('in a browser, a row that is measured after its cell was recycled for a shorter list does no harm', async () => {
  jest.replaceProperty(Platform, 'OS', 'web')
  const cells = () => screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout && props.index >= 0)
  render(<Page ids={[1, 2, 3]} isInFront />, { wrapper: AppProvider })
  await screen.findByText('Row 3')
  const { onLayout } = cells().find(({ props }) => props.index === 2)!.props
  await act(async () => screen.rerender(<Page ids={[3]} isInFront />))
  expect(() => onLayout({ nativeEvent: { layout: { width: 400, height: 100 } } })).not.toThrow()
})
