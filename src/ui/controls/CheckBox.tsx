import { COLORS } from '@/base/theme'
import { AppIcon } from './AppIcon'

/** The box alone: the row it stands in is what is pressed. */
export const CheckBox = ({ on, size = 20 }: { on: boolean; size?: number }) => (
  <AppIcon name={on ? 'squareCheckSolidIcon' : 'squareRegularIcon'} size={size} color={COLORS.primary} />
)
