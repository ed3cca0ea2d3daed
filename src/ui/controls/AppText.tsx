import type { ReactNode } from 'react'
import { Platform, Text, type TextProps, type TextStyle } from 'react-native'
import { FONTS, type FontWeight } from '@/base/theme'

export type AppTextProps = TextProps & {
  children?: ReactNode
  fontWeight?: FontWeight
  /** The size is in points and isn't scaled to the screen. */
  size?: number
  color?: string
  textTransform?: TextStyle['textTransform']
}

// A browser keeps the space at which a line breaks, and it then hangs out of a text that is cut to some lines.
const CLAMPED = Platform.OS === 'web' && ({ whiteSpace: 'pre-line' } as TextStyle)

export function AppText({
  fontWeight = 'regular',
  size,
  color = 'black',
  textTransform = 'none',
  style,
  ...rest
}: AppTextProps) {
  const look = { fontFamily: FONTS[fontWeight], fontSize: size || 14, color, textTransform }
  return <Text allowFontScaling={false} {...rest} style={[look, (rest.numberOfLines ?? 0) > 1 && CLAMPED, style]} />
}
