import FontAwesome from '@expo/vector-icons/FontAwesome'
import type { ComponentProps } from 'react'
import { COLORS } from '../theme'

type GlyphName = ComponentProps<typeof FontAwesome>['name']
type Props = { icon: `fa fa-${GlyphName}`; color?: string; size?: number }

/** A glyph of the icon font, by its class name. */
export const FontAwesomeIcon = ({ icon, color = COLORS.black, size = 24 }: Props) => (
  <FontAwesome name={icon.replace('fa fa-', '') as GlyphName} color={color} size={size} />
)
