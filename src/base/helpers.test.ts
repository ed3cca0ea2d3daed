/*
 * Checks the small helpers through tables of inputs and results. The first table compares return
 * values, the second watches which URL reaches `Linking` and which toast appears, and the last
 * test resizes the window under the layout hooks.
 */
import { act, renderHook } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { Dimensions, Linking, Platform } from 'react-native'
import { downloadFile, openPhone, openWhatsapp } from '@/device/links'
import { COLORS, useFrame, useResponsiveScreen } from './theme'
import { toasts } from './toaster'
import { convertDate, isBetween, isEnded, isNotStarted } from './dates'
import { generateFileName, getFileTypeFromExtension, safeFileName } from './files'
import { calculateScalingFactor, getContrastTextColor, getFullName, getIndianCurrency, sanitizeUrl } from './format'

const isIOS = Platform.OS === 'ios'
/**
 * Days are counted from today, so the rows about periods hold on whatever date the tests run.
 */
const day = (offset: number) => dayjs().add(offset, 'day').format('YYYY-MM-DD')
const slices = (...amounts: number[]) => amounts.map((paid_amount) => ({ paid_amount }))

// The slices add up to 1000, so the least visible one is 10 and both fives grow to it. The
// "GALLERY" name would have 31 characters, one over the limit of 30, so the dots replace its
// extension, while "CAM" fits with 27. "#000" lacks six digits and falls back to black.
test.each<[(...args: any[]) => unknown, unknown[], unknown]>([
  [getIndianCurrency, [1234567.891], '12,34,567.89'],
  [getIndianCurrency, ['1500'], '1,500'],
  [getIndianCurrency, [undefined], '0'],
  [calculateScalingFactor, [slices(990, 5, 5)], slices(990, 10, 10)],
  [calculateScalingFactor, [slices(0, 0)], slices(0, 0)],
  [getFullName, ['A', '', 'C'], 'A C'],
  [sanitizeUrl, ['httpss://a/b?c&amp;d&amp;e'], 'https://a/b?c&d&e'],
  [getContrastTextColor, ['#FFFF00'], COLORS.black],
  [getContrastTextColor, ['#808080'], COLORS.white],
  [getContrastTextColor, ['#000'], COLORS.black],
  [getFileTypeFromExtension, ['photo.JPEG'], 'image'],
  [getFileTypeFromExtension, ['PDF'], 'pdf'],
  [getFileTypeFromExtension, ['report.pdf'], 'unknown'],
  [getFileTypeFromExtension, ['ppsx'], 'powerpoint'],
  [generateFileName, ['CAM', 'a.b.jpg'], expect.stringMatching(/^CAM-[\d-]{10} [\d:]{8}\.jpg$/)],
  [generateFileName, ['GALLERY', 'a.jpg'], expect.stringMatching(/^GALLERY-[\d-]{10} [\d:]{8}\.\.\.$/)],
  [safeFileName, ['../Term 1/2\n.PDF', 'pdf'], 'Term 1-2-.pdf'],
  [safeFileName, ['//', 'pdf'], 'Document.pdf'],
  [convertDate, ['05/03/2024'], '2024-03-05'],
  [convertDate, [''], day(0)],
  [isBetween, [day(0), day(0)], true],
  [isBetween, [day(-2), day(-1)], false],
  [isNotStarted, [day(1)], true],
  [isEnded, [day(0)], false],
])('%p gives the expected result for %j', (helper, args, expected) => {
  // `toEqual` compares by content, which the new arrays of slices and the `stringMatching` rows
  // need.
  expect(helper(...args)).toEqual(expected)
})

// An undefined URL means that nothing was opened, and an undefined toast that nothing was
// reported.
test.each([
  [downloadFile, 'https://school.example/a.pdf', 'https://school.example/a.pdf', undefined],
  [downloadFile, 'javascript:alert(1)//https://a', undefined, 'Invalid Url'],
  [openPhone, '+91 98250-10000;*21#', `${isIOS ? 'telprompt' : 'tel'}:+91982501000021`, undefined],
  [openWhatsapp, '98250 10000&text=x', `whatsapp://send?text=Hi&phone=${isIOS ? '' : '+'}919825010000`, undefined],
])('%p hands %s to the phone as %s', async (open, given, url, toast) => {
  // The reset forgets the call of the previous row, which `lastCall` would otherwise return for a
  // refused URL.
  const opened = jest.spyOn(Linking, 'openURL').mockReset()
  // The toast store outlives a row, so it is emptied first.
  toasts.set(undefined)
  await open(given)
  expect([opened.mock.lastCall?.[0], toasts.get()?.message]).toEqual([url, toast])
})

test('an open keyboard shortens the window, but shrinks no field', () => {
  const { result } = renderHook(() => ({ ...useResponsiveScreen(), ...useFrame() }))
  const window = { width: 414, height: 420, scale: 2, fontScale: 1 }
  // `act` lets the hooks render with the new window before `result.current` is read.
  act(() => Dimensions.set({ window, screen: window }))
  const { hp, height } = result.current
  // `height` follows the shortened window, while `hp(896)` stays at 640, more than the 420 that
  // are left.
  expect([hp(896), height]).toEqual([640, 420])
})
