import Svg, { Path } from 'react-native-svg'
import { ICONS, type IconName } from '../icons'
import { COLORS } from '../theme'

export type IconProps = { name: IconName; size?: number; color?: string }

/** One of the app's pictures, as tall as `size`. */
export function AppIcon({ name, size = 18, color = COLORS.black }: IconProps) {
  const [width, height, , , drawing] = ICONS[name].icon
  return (
    <Svg width={(size * width) / height} height={size} viewBox={`0 0 ${width} ${height}`} aria-hidden>
      <Path d={String(drawing)} fill={color} />
    </Svg>
  )
}
