/*
 * Checks that useOneByOne keeps built sections when a new one arrives above them.
 */
import { renderHook, waitFor } from '@testing-library/react-native'
import { useOneByOne } from './useOneByOne'

test('a section that is let in late takes no built one away', async () => {
  const { result, rerender } = renderHook(useOneByOne<string>, { initialProps: ['notice', 'exams'] })
  await waitFor(() => expect(result.current).toEqual(['notice', 'exams']))
  rerender(['banner', 'notice', 'exams'])
  // Right after the rerender the banner isn't built yet, but the other two remain.
  expect(result.current).toEqual(['notice', 'exams'])
  await waitFor(() => expect(result.current).toEqual(['banner', 'notice', 'exams']))
})
