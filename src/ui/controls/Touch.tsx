import type { ReactNode } from 'react'
import {
  Platform,
  Pressable,
  StyleSheet,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import type { IconName } from '@/base/icons'
import { COLORS } from '@/base/theme'
import { AppIcon } from './AppIcon'

export type TouchProps = Omit<PressableProps, 'style' | 'children'> & {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** This opacity applies while the control is pressed. */
  opacity?: number
}

/** In a browser only buttons react to the space bar by themselves, but checkboxes and tabs should too. */
const pressOnSpace = ({ role = 'button', disabled, onPress }: TouchProps) =>
  role !== 'button' &&
  role !== 'link' && {
    onKeyDown(event: GestureResponderEvent & Pick<KeyboardEvent, 'key' | 'repeat'>) {
      if (event.key !== ' ' || event.target !== event.currentTarget) return
      event.preventDefault()
      if (!disabled && !event.repeat) onPress?.(event)
    },
  }

/** Tells a screen reader whether a button is the chosen one. A browser reads the first prop, and a phone the second. */
export const pressedState = (isOn: boolean) => ({ 'aria-pressed': isOn, accessibilityState: { selected: isOn } })

const least = StyleSheet.create({
  row: { minWidth: 24, minHeight: 24 },
  column: { minWidth: 24, minHeight: 24, justifyContent: 'center' },
})

/** A browser ignores `hitSlop`, so there a control that relies on it grows to a size that a finger can hit. */
const leastSize = (style: TouchProps['style']) =>
  StyleSheet.flatten(style || undefined)?.flexDirection === 'row' ? least.row : least.column

/** Use this for anything pressable that brings its own look. */
export const Touch = ({ style, opacity = 0.6, ...rest }: TouchProps) => (
  <Pressable
    role="button"
    aria-disabled={!!rest.disabled}
    style={({ pressed }) => [
      Platform.OS === 'web' && !!rest.hitSlop && leastSize(style),
      style,
      pressed && { opacity },
    ]}
    {...(Platform.OS === 'web' && pressOnSpace(rest))}
    {...rest}
  />
)

type IconButtonProps = Omit<TouchProps, 'children'> & { icon: IconName; label: string; size?: number; color?: string }

/** `label` isn't shown; it is what a screen reader says. */
export const IconButton = ({ icon, label, size, color = COLORS.primary, ...rest }: IconButtonProps) => (
  <Touch aria-label={label} hitSlop={12} {...rest}>
    <AppIcon name={icon} size={size} color={color} />
  </Touch>
)
