/*
 * Checks when `TabPages` mounts its pages and which tab stays selected as the list of tabs
 * changes. Each `Page` reports its name to the shared `mounted` mock from an effect, so the mock's
 * calls give the order of mounting.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import '@/base/texts/i18n'
import { AppText } from './AppText'
import { TabPages } from './TabPages'

const mounted = jest.fn()
beforeEach(() => mounted.mockClear())

function Page({ name }: { name: string }) {
  useEffect(() => void mounted(name), [name])
  return <AppText>Page {name}</AppText>
}

const tab = (name: string) => ({ title: { text: name }, page: <Page name={name} /> })
const open = (name: string) => fireEvent.press(screen.getByRole('tab', { name }))

test.each([
  ['at its first visit', false, ['B', 'A']],
  ['at every visit when it must be fresh', true, ['B', 'A', 'B']],
])('a page is mounted %s', (_case, fresh, visits) => {
  // The `false` entry is dropped before `first` is applied, so index 1 opens B. C is never visited
  // and must not appear among the mounts.
  render(<TabPages tabs={[tab('A'), false, tab('B'), tab('C')]} first={1} fresh={fresh} />)
  open('A')
  expect(screen.getByText('Page A')).toBeOnTheScreen()
  open('B')
  expect(mounted.mock.calls.flat()).toEqual(visits)
})

test('the chosen tab stays when another appears before it, and gives way when it goes', () => {
  render(<TabPages tabs={[tab('B'), tab('C')]} />)
  open('C')
  screen.rerender(<TabPages tabs={[tab('A'), tab('B'), tab('C')]} />)
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('C')
  screen.rerender(<TabPages tabs={[tab('A'), tab('B')]} />)
  expect(screen.getByText('Page A')).toBeOnTheScreen()
})
