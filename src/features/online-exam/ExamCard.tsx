/*
 * Lays out an exam as a card: the date panel on the left, and on the right its name, description,
 * labelled facts and whatever the caller adds as children. The caller supplies the pills, facts
 * and children, so different exam lists can share the layout.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { StudentExamRow } from '@/api/endpoints/onlineExams'
import { useSay, type Words } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { DatePanel, panelTexts } from './DatePanel'

/**
 * The order of `rows` is the order on the card. An undefined value keeps its row and leaves the
 * right side blank.
 */
type Props = {
  exam: StudentExamRow
  pills?: ReactNode
  description?: string | null
  rows: [label: Words, value: string | undefined][]
  children?: ReactNode
}

/**
 * An empty or null description is left out, and so is the pill line when there are no pills.
 */
export function ExamCard({ exam, pills, description, rows, children }: Props) {
  const styles = useExamCardStyle()
  const say = useSay()
  // The translated label is the React key, so two rows of one card must not have labels that read
  // the same.
  return (
    <Card>
      {!!pills && <View style={styles.pills}>{pills}</View>}
      <View style={styles.row}>
        <DatePanel {...panelTexts(exam)} />
        <View style={styles.facts}>
          <CapitalisedTitle>{exam.exam_name}</CapitalisedTitle>
          {!!description && (
            <AppText size={12} color={COLORS.muted} textTransform="capitalize">
              {description}
            </AppText>
          )}
          {rows.map(([label, value]) => (
            <View key={say(label)} style={styles.row}>
              <AppText size={13} color={COLORS.muted}>
                {say(label)}
              </AppText>
              <AppText size={13} fontWeight="medium" color={COLORS.label} style={styles.value}>
                {value}
              </AppText>
            </View>
          ))}
          {children}
        </View>
      </View>
    </Card>
  )
}

/**
 * `row` is used both for the card's two columns and for a single fact. `value` fills the rest of
 * its row and aligns right, so the values end at the same edge.
 */
const useExamCardStyle = makeStyle(() => ({
  pills: { flexDirection: 'row', justifyContent: 'flex-end', gap: 6 },
  row: { flexDirection: 'row', gap: 12 },
  facts: { flex: 1, gap: 4 },
  value: { flex: 1, textAlign: 'right' },
}))
