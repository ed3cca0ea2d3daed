import { AppIcon } from './AppIcon'

// The few glyphs in use are drawn as SVG paths, so no icon font has to load.
const GLYPHS = {
  'fa fa-check-circle': 'circleCheckSolidIcon',
  'fa fa-exclamation-circle': 'circleExclamation',
  'fa fa-link': 'link',
  'fa fa-lock': 'lock',
  'fa fa-phone': 'phone',
  'fa fa-search': 'searchRegularIcon',
  'fa fa-user': 'user',
} as const

export type Glyph = keyof typeof GLYPHS

/** Like a letter in a font, a glyph fills only part of its `size`. */
export const FontAwesomeIcon = ({ icon, color, size = 24 }: { icon: Glyph; color?: string; size?: number }) => (
  <AppIcon name={GLYPHS[icon]} color={color} size={size * 0.85} />
)
