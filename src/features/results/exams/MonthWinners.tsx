/*
 * Draws one group of winners: its date as a heading with a line beside it, then a row of cards
 * that scrolls sideways. The list screen passes a group as `row`, and `MonthWinners` gives each
 * student to a `Winner` card. A group whose students are missing or empty keeps its heading and
 * shows an empty view below it.
 */
import { ScrollView, View } from 'react-native'
import type { StudentOfMonthGroup, StudentOfMonthWinner } from '@/api/endpoints/results'
import { getFullName } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { Card } from '@/ui/cards/Card'
import { AppText } from '@/ui/controls/AppText'
import { EmptyView } from '@/ui/controls/EmptyView'
import { UserAvatar } from '@/ui/controls/UserAvatar'
import type { CardProps } from '@/ui/lists/PagedList'

/**
 * Each pair holds a text key and the winner's field to show beside it, in display order. `as
 * const` keeps the field names literal, so `winner[field]` is type-checked. A new line on the card
 * needs just another pair here.
 */
const LINES = [
  ['roll_no', 'rollno'],
  ['batch_name', 'batch'],
  ['total_marks', 'allExamTotal'],
  ['obtain_marks', 'allExamObtain'],
  ['percentage', 'allExamPercentage'],
] as const

export function MonthWinners({ row: { date, students } }: CardProps<StudentOfMonthGroup>) {
  const styles = useMonthWinnersStyle()
  // The scroll view is keyed by the date, so a different group in the same place gets a new one
  // that starts at the left. `tabIndex` lets the keyboard focus it.
  return (
    <>
      <View style={styles.heading}>
        <AppText role="heading" fontWeight="semiBold" color={COLORS.black} textTransform="uppercase">
          {date}
        </AppText>
        <View style={styles.rule} />
      </View>
      {students?.length ? (
        <ScrollView
          key={date}
          horizontal
          tabIndex={0}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.winners}
        >
          {students.map((winner, at) => (
            <Winner key={at} winner={winner} />
          ))}
        </ScrollView>
      ) : (
        <EmptyView actionName="student" style={styles.none} />
      )}
    </>
  )
}

/**
 * The name is cut to one line, so a long one doesn't make its card taller than the others.
 */
function Winner({ winner }: { winner: StudentOfMonthWinner }) {
  const styles = useMonthWinnersStyle()
  const say = useSay()
  return (
    <Card style={styles.card}>
      <UserAvatar uri={winner.image} height={80} width={80} />
      <AppText fontWeight="semiBold" color={COLORS.black} numberOfLines={1} style={styles.name}>
        {getFullName(winner.firstName, winner.middleName, winner.lastName)}
      </AppText>
      {LINES.map(([label, field]) => (
        <View key={field} style={styles.line}>
          <AppText size={13} color={COLORS.muted}>
            {say(label)}
          </AppText>
          <AppText size={13} fontWeight="medium" color={COLORS.label} style={styles.value}>
            {winner[field]}
          </AppText>
        </View>
      ))}
    </Card>
  )
}

/**
 * The card centres its children, so `line` has to stretch itself to the full width; `value` then
 * fills what the label leaves and aligns right. The fixed card width keeps the cards equal inside
 * the sideways scroll.
 */
const useMonthWinnersStyle = makeStyle(({ colors }) => ({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  rule: { flex: 1, height: 1, backgroundColor: colors.darkGray },
  winners: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  none: { height: 120 },
  card: { width: 220, gap: 4, alignItems: 'center' },
  name: { maxWidth: '100%', marginVertical: 4 },
  line: { alignSelf: 'stretch', flexDirection: 'row', gap: 10 },
  value: { flex: 1, textAlign: 'right' },
}))
