import { memo } from 'react'
import { ICONS } from '@/base/icons'
import { COLORS } from '@/base/theme'
import type { IconProps } from './AppIcon'

/** The browser draws the SVG itself, because the phones' drawing library would double the app's first load. */
export const AppIcon = memo(function AppIcon({ name, size = 18, color = COLORS.black }: IconProps) {
  const [width, height, , , drawing] = ICONS[name]().icon
  return (
    <svg
      width={(size * width) / height}
      height={size}
      viewBox={`0 0 ${width} ${height}`}
      aria-hidden
      style={{ flexShrink: 0, overflow: 'visible' }}
    >
      <path d={String(drawing)} fill={color} />
    </svg>
  )
})
