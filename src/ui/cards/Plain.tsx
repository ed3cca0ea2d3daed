import type { ReactNode } from 'react'
import { AppText, type AppTextProps } from '../controls/AppText'

/**
 * Wraps a string or number in a text with the given look. An element is drawn as it is, and an absent value not at all.
 */
export function Plain({ children, ...look }: AppTextProps): ReactNode {
  if (children === '') return null
  return typeof children === 'string' || typeof children === 'number' ? (
    <AppText {...look}>{children}</AppText>
  ) : (
    children
  )
}
