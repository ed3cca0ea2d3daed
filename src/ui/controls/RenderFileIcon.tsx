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

/** The picture of a kind of file; `extension` is that kind, as `getFileTypeFromExtension` tells it. */
export function RenderFileIcon({ extension, color }: { extension: string; color?: string }) {
  const { hp } = useResponsiveScreen()
  const [name = 'fileCircleQuestionSolidIcon', fill] = KINDS.get(extension) ?? []
  return <AppIcon name={name} size={hp(18)} color={fill && (color ?? fill)} />
}
