/*
 * Renders a `DocumentCard` in the app's provider, presses its download button and compares the
 * address at both places where it comes out.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Image, Linking } from 'react-native'
import '@/base/texts/i18n'
import { AppProvider } from '@/app/AppProvider'
import { DocumentCard } from './DocumentCard'

test('the signed address of a picture is drawn and opened without its escapes', () => {
  // The mock keeps a real link from opening and records each address.
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  render(<DocumentCard name="Report" kind="image" url="https://files.example/1.png?expires=9&amp;signature=a" />, {
    wrapper: AppProvider,
  })
  fireEvent.press(screen.getByRole('button', { name: /Download/ }))
  const whole = 'https://files.example/1.png?expires=9&signature=a'
  expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri: whole })
  // Comparing the whole call list also proves that the press opens the address just once.
  expect(open.mock.calls).toEqual([[whole]])
})
