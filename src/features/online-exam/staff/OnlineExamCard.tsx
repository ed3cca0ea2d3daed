/*
 * Draws one online exam in the staff list by filling the shared ExamCard with pills and labelled
 * rows. The pill shows the duration until the exam is over and a notice after that. The last row
 * shows the result date if there is one and otherwise the day of the exam; its label and value use
 * the same test and must change together.
 */
import type { McqExamRow } from '@/api/endpoints/onlineExams'
import { DATE_FORMAT } from '@/base/dates'
import { ATTENDANCE_COLORS, COLORS } from '@/base/theme'
import { Badge } from '@/ui/cards/Badge'
import { ExamCard } from '../ExamCard'
import { dateOrDash, examPhase, splitMinutes } from '../examTimes'

export function OnlineExamCard({ row }: { row: McqExamRow }) {
  const { hours, minutes } = splitMinutes(row.exam_duration)
  const pills = (
    <>
      {row.negative_mark != null && <Badge label="nagative" tint={ATTENDANCE_COLORS.a.color} />}
      {examPhase(row.start_time, row.end_time) === 'over' ? (
        <Badge label="online_exams.exam_over" tint={COLORS.muted} />
      ) : (
        <Badge label={{ text: `⌛ ${hours}H :${minutes}M` }} />
      )}
    </>
  )
  return (
    <ExamCard
      exam={row}
      pills={pills}
      description={row.description}
      rows={[
        ['class', row.class],
        ['subject', row.subject],
        [
          row.result_date ? 'online_exams.result_date' : 'online_exams.exam_date',
          dateOrDash(row.result_date || row.start_time, DATE_FORMAT.DD_MMM_YYYY),
        ],
      ]}
    />
  )
}
