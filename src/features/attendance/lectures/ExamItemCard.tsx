/*
 * Shows one exam as a card with its name, topic, subject, batches and marks, and a foot with the
 * day and the hours. Both parts of the foot come from the start time, and the hours also need the
 * end time. Either time may be missing, hence the optional access.
 */
import { StyleSheet, View } from 'react-native'
import type { StudentScheduleExam } from '@/api/endpoints/attendance'
import { showDate, timeRange } from '@/base/dates'
import { useSay, type TextKey } from '@/base/texts/words'
import { useAccess } from '@/session/rights/useAccess'
import { CapitalisedTitle } from '@/ui/cards/Capitalised'
import { IconLine } from '@/ui/cards/IconLine'
import { InfoCard } from '@/ui/cards/InfoCard'

export function ExamItemCard({ exam }: { exam: StudentScheduleExam }) {
  const say = useSay()
  const { DT_FORMAT } = useAccess()
  // The colon is added after translation, so the result is no longer a text key and must be handed
  // over as `{ text }`.
  const label = (key: TextKey) => ({ text: `${say(key)} :` })
  return (
    <InfoCard
      title={<CapitalisedTitle numberOfLines={1}>{exam.examName}</CapitalisedTitle>}
      subtitle={exam.examTopic}
      rows={[
        [label('subject'), exam.subjectName],
        [label('batch_name'), exam.batches],
        [label('total_marks'), exam.totalMarks],
        [label('passing_marks'), exam.passingMarks],
      ]}
      foot={
        <View style={styles.foot}>
          <IconLine icon="calendarDaysSolidIcon" text={showDate(exam.startTime?.date, DT_FORMAT)} />
          <IconLine icon="clockrRegularIcon" text={timeRange(exam.startTime?.date, exam.endTime?.date)} />
        </View>
      }
    />
  )
}

/**
 * When the date and the hours don't fit side by side, the hours move to a second line.
 */
const styles = StyleSheet.create({
  foot: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
})
