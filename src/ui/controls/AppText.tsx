import type { ReactNode } from 'react'
import { Text, type TextProps, type TextStyle } from 'react-native'
import { FONTS, type FontWeight } from '@/base/theme'

export type AppTextProps = TextProps & {
  children?: ReactNode
  fontWeight?: FontWeight
  /** The size is in points and isn't scaled to the screen. */
  size?: number
  color?: string
  textTransform?: TextStyle['textTransform']
}

export function AppText({
  fontWeight = 'regular',
  size,
  color = 'black',
  textTransform = 'none',
  style,
  ...rest
}: AppTextProps) {
  const look = { fontFamily: FONTS[fontWeight], fontSize: size || 14, color, textTransform }
  return <Text allowFontScaling={false} {...rest} style={[look, style]} />
}
