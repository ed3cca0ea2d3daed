/*
 * Checks the file limit and the warning of the attachments hook by calling the `onSelect` prop of
 * its row directly, without rendering a picker.
 */
import { act, renderHook } from '@testing-library/react-native'
import { toasts } from '@/base/toaster'
import type { PickedFile } from '../pickers/pickedFiles'
import { useAttachments } from './useAttachments'

const picked = (count: number) => Array.from({ length: count }, (_, i) => ({ fileName: `${i}.pdf` }) as PickedFile)

test.each([
  ['a resource', undefined, 5, false],
  ['a resource', undefined, 6, true],
  ['a notice', { warnsAt: 5 }, 4, false],
  ['a notice', { warnsAt: 5 }, 5, true],
])('%s with the option %j and %i picked files keeps five at most, and warns: %s', (_form, option, count, warns) => {
  // The toast store outlives a case, so the warning of an earlier row would otherwise be counted
  // here.
  toasts.set(undefined)
  const { result } = renderHook(() => useAttachments(option))
  const { onSelect } = result.current.row('upload_attachment').props as { onSelect?: (rows: PickedFile[]) => void }
  act(() => onSelect?.(picked(count)))
  expect(result.current.files).toHaveLength(Math.min(count, 5))
  expect(!!toasts.get()).toBe(warns)
})
