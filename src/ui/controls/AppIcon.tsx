/*
 * Draws a named icon as a single path, `size` high and as wide as its proportions require.
 */
import { memo } from 'react'
import Svg, { Path } from 'react-native-svg'
import { ICONS, type IconName } from '@/base/icons'
import { COLORS } from '@/base/theme'

export type IconProps = { name: IconName; size?: number; color?: string }

// Some icons overflow their view box by this much.
const RIM = 64

export const AppIcon = memo(function AppIcon({ name, size = 18, color = COLORS.black }: IconProps) {
  const [width, height, , , drawing] = ICONS[name]().icon
  // With a height of 512 and a size of 16 the scale is 1/32. The canvas is then 20 high, and a
  // margin of -2 brings its place in the layout back to 16.
  const scale = size / height
  const [wide, tall] = [width + 2 * RIM, height + 2 * RIM]
  return (
    <Svg
      width={wide * scale}
      height={tall * scale}
      viewBox={`${-RIM} ${-RIM} ${wide} ${tall}`}
      style={{ margin: -RIM * scale }}
      pointerEvents="none"
      aria-hidden
    >
      <Path d={String(drawing)} fill={color} />
    </Svg>
  )
})
