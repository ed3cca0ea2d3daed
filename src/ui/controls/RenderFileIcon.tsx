/*
 * Draws the icon for a kind of file, in a size that follows the screen, with a question mark for a
 * kind that the table lacks.
 */
import type { IconName } from '@/base/icons'
import { useResponsiveScreen } from '@/base/theme'
import { AppIcon } from './AppIcon'

const KINDS = new Map<string, [IconName, string]>([
  ['pdf', ['filePdfSolidIcon', 'red']],
  ['word', ['fileWordSolidIcon', 'blue']],
  ['excel', ['xls', 'green']],
  ['image', ['fileImageSolidIcon', 'gray']],
  ['image/jpeg', ['fileImageSolidIcon', 'gray']],
])

/** Despite its name, `extension` is the kind of file that `getFileTypeFromExtension` returns. */
export function RenderFileIcon({ extension, color }: { extension: string; color?: string }) {
  const { hp } = useResponsiveScreen()
  // `pdf` is red unless `color` is given. An unknown kind has no `fill`, so `color` has no effect
  // on it.
  const [name = 'fileCircleQuestionSolidIcon', fill] = KINDS.get(extension) ?? []
  return <AppIcon name={name} size={hp(18)} color={fill && (color ?? fill)} />
}
