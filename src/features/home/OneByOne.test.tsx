/*
 * Checks in which order OneByOne builds its sections, and that a covered page holds them back.
 * Each section is drawn as its own name, so the texts on the screen tell what is built so far.
 */
import { NavigationContext } from '@react-navigation/native'
import { act, render, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { OneByOne } from './OneByOne'

const page = (...sections: string[]) => <OneByOne of={sections} draw={(name) => <Text key={name}>{name}</Text>} />
/**
 * The query gives an empty list when nothing is drawn, where a get would throw.
 */
const drawn = () => screen.queryAllByText(/./).flatMap(({ children }) => children)

test('a section whose right arrives late does not replace one that is built', async () => {
  render(page('notice', 'exams'))
  await waitFor(() => expect(drawn()).toEqual(['notice', 'exams']))
  screen.rerender(page('banner', 'notice', 'exams'))
  // The banner still needs a frame of its own, so right after the redraw the old sections stand
  // alone.
  expect(drawn()).toEqual(['notice', 'exams'])
  await waitFor(() => expect(drawn()).toEqual(['banner', 'notice', 'exams']))
})

test('a covered page builds its sections only once it is in front', async () => {
  const heard: (() => void)[] = []
  let isFocused = false
  // Listeners are kept whatever their event, so the test can call them all once the page counts as
  // focused.
  const addListener = (_event: string, listener: () => void) => (heard.push(listener), () => {})
  const navigation = { isFocused: () => isFocused, addListener } as never
  render(<NavigationContext value={navigation}>{page('notice', 'exams')}</NavigationContext>)
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)))
  expect(drawn()).toEqual([])
  isFocused = true
  act(() => heard.forEach((listener) => listener()))
  await waitFor(() => expect(drawn()).toEqual(['notice', 'exams']))
})
