import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, View } from 'react-native'
import { EmptyView } from '@/ui/controls/EmptyView'
import { Enter } from '@/ui/controls/Enter'
import { Touch } from '@/ui/controls/Touch'
import { TryAgain } from '@/ui/lists/TryAgain'
import { COLORS, makeStyle } from '@/ui/theme'
import { CardText, useCardStyle } from './pieces'
import type { SectionLoad } from './useSectionLoad'

type Props = {
  heading?: { title: string; onViewAll: () => void }
  /** for a section that draws nothing until `load` has brought something to show */
  optional?: { load: SectionLoad; isEmpty: boolean }
  /** of its entrance, in ms */
  delay?: number
  children: ReactNode
}

/** One section of the student's dashboard. */
export function StudentSection({ heading, optional, delay = 100, children }: Props) {
  const style = useStudentSectionStyle()
  const { frame } = useCardStyle()
  const { t } = useTranslation()
  if (optional?.isEmpty && !optional.load.failed) return null
  return (
    <Enter duration={800} delay={delay} style={style.section}>
      {heading && (
        <View style={style.heading}>
          <CardText role="heading" size={18} fontWeight="semiBold" style={style.title}>
            {heading.title}
          </CardText>
          <Touch aria-label={`${t('view-all')}: ${heading.title}`} hitSlop={12} onPress={heading.onViewAll}>
            <CardText fontWeight="medium" color={COLORS.primary}>
              {t('view-all')}
            </CardText>
          </Touch>
        </View>
      )}
      {optional?.load.failed ? <TryAgain style={frame} onPress={optional.load.reload} /> : children}
    </Enter>
  )
}

type CardsProps = { load: SectionLoad; emptyWord: string; children: ReactNode[] }

/** The cards under a row of tabs, or why there are none. */
export function SectionCards({ load, emptyWord, children }: CardsProps) {
  const style = useStudentSectionStyle()
  if (children.length) return <View style={style.cards}>{children}</View>
  if (load.isLoading) return <ActivityIndicator color={COLORS.primary} style={style.instead} />
  if (load.failed) return <TryAgain onPress={load.reload} style={style.instead} />
  return <EmptyView actionName={emptyWord} style={style.instead} />
}

const useStudentSectionStyle = makeStyle(({ wp }) => ({
  section: { gap: 12, paddingBottom: 28 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  instead: { height: 180, justifyContent: 'center' },
  cards: { padding: wp(12), gap: 14 },
}))
