/*
 * Draws one exam for the student, with its date, its duration and, where it can be opened, a
 * status and a button. The status is derived from the result and the clock at the moment of
 * drawing.
 */
import type { StudentExamRow } from '@/api/endpoints/onlineExams'
import { COLORS, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { Badge } from '@/ui/cards/Badge'
import { AppButton } from '@/ui/controls/AppButton'
import { ExamCard } from '../ExamCard'
import { dateOrDash, examPhase, splitMinutes } from '../examTimes'

/**
 * The keys are the statuses themselves, which also serve as the badge's label.
 */
const TINTS = { completed: COLORS.green, skipped: COLORS.toastError, new_exam: COLORS.primary }

/** An upcoming exam can't be opened: without `goToExamDetails` the card has neither pill nor button. */
type Props = { row: StudentExamRow; goToExamDetails?: (row: StudentExamRow) => void }

export function StudentOnlineExamCard({ row, goToExamDetails }: Props) {
  const styles = useStudentOnlineExamCardStyle()
  const { DT_FORMAT } = useAccess()
  const { hours, minutes } = splitMinutes(row.exam_duration)
  // A result comes before the clock: an exam from 10:00 to 11:00 that was handed in at 10:20 is
  // completed at once. Without a result it is skipped after 11:00, and new both before and during
  // the exam.
  const status = row.result ? 'completed' : examPhase(row.start_time, row.end_time) === 'over' ? 'skipped' : 'new_exam'
  // The hours are left out when they are zero, so 45 minutes shows no hour part.
  return (
    <ExamCard
      exam={row}
      pills={goToExamDetails && <Badge label={status} tint={TINTS[status]} />}
      rows={[
        ['date', dateOrDash(row.start_time, DT_FORMAT)],
        ['duration', `⏳ ${Number(hours) > 0 ? `${hours}h : ` : ''}${minutes}m`],
      ]}
    >
      {goToExamDetails && (
        <AppButton
          label={row.result ? 'go_to_result' : 'go_to_exam'}
          labelColor={COLORS.white}
          fontSize={13}
          style={styles.button}
          onPress={() => goToExamDetails(row)}
        />
      )}
    </ExamCard>
  )
}

const useStudentOnlineExamCardStyle = makeStyle(() => ({
  button: { width: 'auto', height: 38, alignSelf: 'flex-end', paddingHorizontal: 16, marginTop: 6, marginBottom: 0 },
}))
