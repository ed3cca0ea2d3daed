/*
 * Checks the selection page through what a user does: ticking, searching, applying and retrying.
 * `renderPage` mounts it in a real navigator, because Apply also leaves the screen, and returns a
 * function that presses Apply and gives back what the caller received.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { SelectionPage } from './SelectionPage'

const Stack = createNativeStackNavigator()
/**
 * One id is text and the others are numbers, so that the tests cover both kinds.
 */
const [asha, ravi, meera] = [
  { id: 1, name: 'Asha Patel' },
  { id: 2, name: 'Ravi Shah' },
  { id: '3', name: 'Meera Shah' },
]

function renderPage(props: Partial<ComponentProps<typeof SelectionPage>>) {
  const onApply = jest.fn()
  const Page = () => <SelectionPage title="select_batch" items={[asha, ravi, meera]} onApply={onApply} {...props} />
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Page" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  // If Apply reported nothing, `lastCall` is undefined and this line throws, which fails the test.
  return function apply() {
    fireEvent.press(screen.getByText('Apply'))
    return onApply.mock.lastCall[0]
  }
}

test('a stored id ticks its row, whether it is a number or a text', () => {
  // Both ids are stored in the other type than their rows have, so Asha and Meera start ticked.
  // The presses then tick Ravi and untick Meera.
  const apply = renderPage({ selected: ['1', { id: 3 }] })
  expect(screen.getByRole('checkbox', { name: asha.name })).toBeChecked()
  fireEvent.press(screen.getByText(ravi.name))
  fireEvent.press(screen.getByText(meera.name))
  expect(apply()).toEqual([asha, ravi])
})

test('a search narrows the rows and Select All, and the hidden rows keep their ticks', async () => {
  const apply = renderPage({ selected: [asha], search: 'search' })
  fireEvent.changeText(screen.getByPlaceholderText('Search'), ' RAVI ')
  // The search waits 500 ms before it narrows the rows, so the test has to wait as well.
  await waitFor(() => expect(screen.queryByText(asha.name)).not.toBeOnTheScreen(), { timeout: 3000 })
  fireEvent.press(screen.getByText('Select All'))
  expect(apply()).toEqual([asha, ravi])
})

test('a failed load offers another try, and does not say that there are no rows', () => {
  const reload = jest.fn()
  const load = { data: undefined, isLoading: false, isReloading: false, failed: true, reason: 'Closed today', reload }
  renderPage({ items: [], load })
  expect(screen.getByText('Closed today')).toBeOnTheScreen()
  fireEvent.press(screen.getByText('Try Again'))
  expect(reload).toHaveBeenCalled()
  // An empty list alone would show this text, so its absence proves that the failure took its
  // place.
  expect(screen.queryByText('No Result Found')).toBeNull()
})
