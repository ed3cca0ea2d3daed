import { useDeferredValue, type ReactNode } from 'react'
import { View } from 'react-native'
import type { Words } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { Enter } from '@/ui/controls/Enter'
import { TryAgain } from '@/ui/lists/TryAgain'
import { CardText, NoRows, ViewAll } from '../pieces'
import type { SectionLoad } from '../useSectionLoad'
import { useCardStyle } from './CardHead'

type Props = {
  heading?: { title: string; onViewAll: () => void }
  /** With this, the section stays hidden until `load` has brought something to show. */
  optional?: { load: SectionLoad; isEmpty: boolean }
  /** The entrance animation starts after this many milliseconds. */
  delay?: number
  children: ReactNode
}

export function StudentSection({ heading, optional, delay = 100, children }: Props) {
  const styles = useStudentSectionStyle()
  const { frame } = useCardStyle()
  if (optional?.isEmpty && !optional.load.failed) return null
  return (
    <Enter duration={800} delay={delay} style={styles.section}>
      {heading && (
        <View style={styles.heading}>
          <CardText role="heading" size={18} fontWeight="semiBold" style={styles.title}>
            {heading.title}
          </CardText>
          <ViewAll title={heading.title} onPress={heading.onViewAll} />
        </View>
      )}
      {optional?.load.failed ? <TryAgain style={frame} load={optional.load} /> : children}
    </Enter>
  )
}

/** No more than two cards come into view with the reply, so the others are drawn after them. */
function Cards({ children }: { children: ReactNode[] }) {
  const styles = useStudentSectionStyle()
  const count = useDeferredValue(Infinity, 2)
  return <View style={styles.cards}>{children.slice(0, count)}</View>
}

type CardsProps = { load: SectionLoad; emptyWord: Words; children: ReactNode[] }

/** Shows the cards under a row of tabs, or the reason why there are none. */
export function SectionCards({ load, emptyWord, children }: CardsProps) {
  const styles = useStudentSectionStyle()
  if (children.length) return <Cards>{children}</Cards>
  return <NoRows load={load} emptyWord={emptyWord} style={styles.instead} />
}

const useStudentSectionStyle = makeStyle(({ wp }) => ({
  section: { gap: 12, paddingBottom: 28 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  instead: { height: 180 },
  cards: { padding: wp(12), gap: 14 },
}))
