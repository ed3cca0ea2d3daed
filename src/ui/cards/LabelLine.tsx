import type { ReactNode } from 'react'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { AppText } from '../controls/AppText'

/** Shows a label and its value as one running text, for a value that is too long for the column of `LabelRows`. */
export function LabelLine({ label, children }: { label: Words; children: ReactNode }) {
  return (
    <AppText size={13} color={COLORS.muted}>
      {`${useSay()(label)} : `}
      <AppText size={13} color={COLORS.label}>
        {children}
      </AppText>
    </AppText>
  )
}
