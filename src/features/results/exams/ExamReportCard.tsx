/*
 * Draws one exam of the report as an info card: date and time in front, then name, topic, subject
 * and marks, with attendance and a link at the foot. The card keeps no state. Pressing the link
 * hands the whole row back to the screen through `goToViewResult`, and the screen decides where to
 * go.
 */
import { View } from 'react-native'
import type { ExamResultEntry } from '@/api/endpoints/results'
import { DATE_FORMAT, showDate } from '@/base/dates'
import { isSet } from '@/base/format'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, ATTENDANCE_COLORS, COLORS, makeStyle } from '@/base/theme'
import { Badge } from '@/ui/cards/Badge'
import { Capitalised, CapitalisedTitle } from '@/ui/cards/Capitalised'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { Touch } from '@/ui/controls/Touch'
import type { CardProps } from '@/ui/lists/PagedList'

export function ExamReportCard({
  row,
  goToViewResult,
}: CardProps<ExamResultEntry, { goToViewResult: (exam: ExamResultEntry) => void }>) {
  const styles = useExamReportCardStyle()
  const say = useSay()
  // This one flag picks both the badge's label and its colour, so the two can't disagree. A row
  // that isn't flagged absent is shown as present.
  const isAbsent = isSet(row.studentAbsent)
  const day = showDate(row.examDate?.date, DATE_FORMAT.DD_MMM)
  // The double negation turns an empty day into false, so no bare empty text ends up in the
  // layout. Day and time are two formats of the same date value.
  const moment = !!day && (
    <View style={styles.moment}>
      <AppText fontWeight="semiBold" color={COLORS.primary}>
        {day}
      </AppText>
      <AppText size={11} color={COLORS.label}>
        {showDate(row.examDate?.date, DATE_FORMAT.HH_MM_A)}
      </AppText>
    </View>
  )
  return (
    <InfoCard
      lead={moment}
      title={<CapitalisedTitle>{row.examName}</CapitalisedTitle>}
      subtitle={
        <AppText size={12} color={COLORS.muted} textTransform="capitalize">
          {row.examTopic}
        </AppText>
      }
      rows={[
        ['subject', <Capitalised key="subject">{row.subjectName}</Capitalised>],
        ['total_marks', row.totalMarks],
        ['passing_marks', row.passingMarks],
      ]}
      foot={
        <View style={styles.foot}>
          <Badge label={isAbsent ? 'absent' : 'present'} tint={ATTENDANCE_COLORS[isAbsent ? 'a' : 'p'].color} />
          <Touch hitSlop={12} onPress={() => goToViewResult(row)}>
            <AppText fontWeight="semiBold" color={COLORS.primary}>
              {say('view_result')}
            </AppText>
          </Touch>
        </View>
      }
    />
  )
}

/**
 * The block behind the date uses the primary colour at a tenth of its strength, so that the day,
 * written in the full colour, stays readable.
 */
const useExamReportCardStyle = makeStyle(({ colors }) => ({
  moment: { alignItems: 'center', padding: 8, borderRadius: 10, backgroundColor: addAlphaToHex(colors.primary, 0.1) },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}))
