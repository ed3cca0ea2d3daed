import type { ReactNode } from 'react'
import { AppText, type AppTextProps } from '../controls/AppText'

/** Draws a record's text or number in the given look, a node as it is, and nothing for an absent field. */
export function Plain({ children, ...look }: AppTextProps): ReactNode {
  if (children === '') return null
  return typeof children === 'string' || typeof children === 'number' ? (
    <AppText {...look}>{children}</AppText>
  ) : (
    children
  )
}
