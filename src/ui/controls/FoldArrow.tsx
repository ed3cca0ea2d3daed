import { COLORS } from '@/base/theme'
import { AppIcon } from './AppIcon'

/** Shows whether the row it stands in is unfolded. */
export const FoldArrow = ({ isOpen }: { isOpen: boolean }) => (
  <AppIcon name={isOpen ? 'chevronDownSolidIcon' : 'chevronRightSolidIcon'} size={14} color={COLORS.primary} />
)
