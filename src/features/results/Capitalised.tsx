import type { ReactNode } from 'react'
import { COLORS } from '@/base/theme'
import { AppText } from '@/ui/controls/AppText'

/** A record's text with the first letter of each word in capitals. */
export const Capitalised = ({ children, isTitle }: { children: ReactNode; isTitle?: boolean }) => (
  <AppText
    size={isTitle ? 15 : 13}
    fontWeight={isTitle ? 'semiBold' : 'medium'}
    color={COLORS.label}
    textTransform="capitalize"
  >
    {children}
  </AppText>
)
