import type { ReactNode } from 'react'
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'
import type { IconName } from '../icons'
import { COLORS } from '../theme'
import { AppIcon } from './AppIcon'

export type TouchProps = Omit<PressableProps, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** while pressed */
  opacity?: number
}

/** Anything that can be pressed and has no look of its own. */
export const Touch = ({ style, opacity = 0.6, disabled, ...rest }: TouchProps) => (
  <Pressable
    role="button"
    disabled={disabled}
    aria-disabled={!!disabled}
    style={({ pressed }) => [style, pressed && { opacity }]}
    {...rest}
  />
)

type IconButtonProps = Omit<TouchProps, 'children'> & { icon: IconName; label: string; size?: number; color?: string }

/** A picture to press; `label` is what a screen reader says. */
export const IconButton = ({ icon, label, size, color = COLORS.primary, ...rest }: IconButtonProps) => (
  <Touch aria-label={label} hitSlop={12} {...rest}>
    <AppIcon name={icon} size={size} color={color} />
  </Touch>
)
