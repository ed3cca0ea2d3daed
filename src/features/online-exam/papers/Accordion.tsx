/*
 * Draws titled cards that fold and unfold, followed by a retry or an empty view, depending on how
 * the load stands. ExamPaper passes one section per subject and ExamList one per exam, with the
 * rows already drawn. The key of the unfolded card is the single piece of state here, so unfolding
 * one card folds the one before it. The same key identifies the card to React.
 */
import { useState, type ReactNode } from 'react'
import { View } from 'react-native'
import type { Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { Enter } from '@/ui/controls/Enter'
import { FoldArrow } from '@/ui/controls/FoldArrow'
import { Touch } from '@/ui/controls/Touch'
import { TryAgain } from '@/ui/lists/TryAgain'
import { Collapsible } from '@/ui/records/Collapsible'

type Props = {
  load: { data?: unknown; isLoading: boolean; failed: boolean; reload: () => void }
  /**
   * Callers leave this undefined until their load has data. The empty default then draws no cards,
   * and the empty view waits until loading has ended without a failure.
   */
  sections?: { title: string; rows: ReactNode[] }[]
  empty: Words
}

/** Only one card of papers is unfolded at a time. */
export function Accordion({ load, sections = [], empty }: Props) {
  const styles = useAccordionStyle()
  // Undefined means that every card is folded, as at first and after a press on the unfolded card.
  const [open, setOpen] = useState<string>()
  // A card is known by its title, so it stays open when a delete takes another away. Exams may share a title.
  const keyOf = (title: string, at: number) =>
    `${title} ${sections.slice(0, at).filter((other) => other.title === title).length}`

  return (
    <View style={styles.cards}>
      {sections.map(({ title, rows }, index) => {
        // The number counts the earlier cards with the same title: two cards titled Algebra get
        // "Algebra 0" and "Algebra 1", so they unfold separately.
        const key = keyOf(title, index)
        const isOpen = key === open
        return (
          <Enter key={key} index={index} duration={1000}>
            <Card style={styles.card}>
              <Touch aria-expanded={isOpen} style={styles.head} onPress={() => setOpen(isOpen ? undefined : key)}>
                <AppText size={15} fontWeight="medium" color={COLORS.black} style={styles.title}>
                  {title}
                </AppText>
                <FoldArrow isOpen={isOpen} />
              </Touch>
              <Collapsible isOpen={isOpen}>
                <View style={styles.rows}>
                  {rows.length ? rows : <EmptyView actionName="exam_paper" style={styles.none} />}
                </View>
              </Collapsible>
            </Card>
          </Enter>
        )
      })}
      {load.failed && <TryAgain load={load} />}
      {!load.failed && !load.isLoading && !sections.length && <EmptyView actionName={empty} />}
    </View>
  )
}

const useAccordionStyle = makeStyle(() => ({
  cards: { padding: 16, gap: 12 },
  card: { padding: 0, gap: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  title: { flex: 1 },
  rows: { paddingHorizontal: 14, paddingBottom: 6 },
  none: { height: 'auto' },
}))
