import { COLORS } from '@/base/theme'
import { AppIcon } from './AppIcon'

/** This only draws the box. The row around it handles the press. */
export const CheckBox = ({ on, size = 20 }: { on: boolean; size?: number }) => (
  <AppIcon name={on ? 'squareCheckSolidIcon' : 'squareRegularIcon'} size={size} color={COLORS.primary} />
)
