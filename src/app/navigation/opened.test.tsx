/*
 * Proves that both failures of a screen end in a retry that works: the loader first rejects, then
 * yields a component that throws a TypeError until `albums` is set.
 */
import { captureException } from '@sentry/react-native'
import { fireEvent, screen } from '@testing-library/react-native'
import { AppText } from '@/ui/controls/AppText'
import { renderScreen } from '../renderScreen'
import { SCREENS } from './screens'

test('a screen that cannot be fetched, or throws while it is drawn, can be tried again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  let albums: string[] | undefined
  const Gallery = () => <AppText>{albums!.join()}</AppText>
  SCREENS.gallery.screen = jest
    .fn()
    .mockRejectedValueOnce(new Error('No network'))
    .mockResolvedValue({ default: Gallery })

  await renderScreen('gallery')
  fireEvent.press(await screen.findByText(/try again/i))
  const again = await screen.findByText(/try again/i)
  expect(captureException).toHaveBeenCalledWith(expect.any(TypeError), { level: 'fatal' })

  // `join` threw while this was undefined, so from here on a redraw succeeds without another
  // fetch.
  albums = ['Sports day']
  fireEvent.press(again)
  expect(screen.getByText('Sports day')).toBeOnTheScreen()
})
