/*
 * Shows a calendar with dots on exam days and, below it, the exams of the chosen day. One date
 * drives everything: its month sets the range to request, and its day picks the rows out of the
 * reply. Dots come from the whole reply, so they cover the month and not just the chosen day.
 * Pressing a day and changing the month both set that same date.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import dayjs from 'dayjs'
import { View } from 'react-native'
import { useGetUpcommingExamListMutation, type UpcomingExamEntry } from '@/api/endpoints/results'
import { showDate, timeRange, wire } from '@/base/dates'
import { num } from '@/base/format'
import type { FromNotification } from '@/base/notificationRoutes'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { Card } from '@/ui/cards/Card'
import { InfoCard } from '@/ui/cards/InfoCard'
import { AppText } from '@/ui/controls/AppText'
import { useDay } from '@/ui/hooks/useDay'
import { ListScreen } from '@/ui/lists/ListScreen'
import type { CardProps } from '@/ui/lists/PagedList'
import { useWholeList } from '@/ui/lists/useWholeList'
import { MonthCalendar } from '@/ui/selection/MonthCalendar'
import { dayMarks } from '@/ui/selection/period'

/** Other screens pass these parameters, but the calendar always opens on today. */
type Params = { date?: string } & FromNotification

const DOT = '#0000FF'

export default function UpcomingExam(_props: StaticScreenProps<Params | undefined>) {
  const place = usePlace()
  const { DT_FORMAT } = useAccess()
  const today = wire(dayjs())
  // Despite its name, `month` holds the exact chosen day; `day` is the same date as text, for
  // comparing with the exams.
  const [month, setDay] = useDay()
  const day = wire(month)
  // The current month is requested from today on, other months from their first day. If today is
  // 10 May, May runs from the 10th to the 31st and June from the 1st to the 30th. Choosing another
  // day of the same month leaves the range unchanged.
  const list = useWholeList({
    call: useGetUpcommingExamListMutation(),
    body: {
      ...place,
      start_date: month.isSame(dayjs(), 'month') ? today : wire(month.startOf('month')),
      end_date: wire(month.endOf('month')),
    },
    read: (reply) => reply.data?.filter((exam) => wire(exam.start_time) === day),
  })
  const dots: Record<string, string[]> = {}
  // The list for a day is created at its first exam, then gets one dot per exam, so two exams on
  // one day give two entries.
  for (const exam of list.reply?.data ?? []) (dots[wire(exam.start_time)] ??= []).push(DOT)

  return (
    <ListScreen
      title="upcoming_exam"
      top={
        <View style={{ gap: 12 }}>
          <Card>
            <MonthCalendar
              swipes
              marks={dayMarks(day)}
              dots={dots}
              minDate={today}
              onDayPress={setDay}
              onMonthChange={setDay}
            />
          </Card>
          {list.rows.length > 0 && (
            <AppText fontWeight="semiBold" color={COLORS.black}>
              {showDate(day, DT_FORMAT)}
            </AppText>
          )}
        </View>
      }
      list={list}
      card={ExamCard}
      empty="upcoming_exam"
    />
  )
}

/**
 * Optional lines turn falsy when they have nothing to show: a mark that reads as 0, a missing
 * syllabus, or a grade. The grade needs both a filled `exam_status` and an exam type of 2 or 3.
 */
function ExamCard({ row }: CardProps<UpcomingExamEntry>) {
  return (
    <InfoCard
      title={row.exam_name}
      rows={[
        ['subject', row.subject],
        ['exam.exam_type', row.exam_type_name],
        ['exam_time', timeRange(row.start_time, row.end_time)],
        num(row.total_mark) !== 0 && ['total_marks', row.total_mark],
        num(row.passing_mark) !== 0 && ['passing_marks', row.passing_mark],
        [2, 3].includes(num(row.exam_type)) && row.exam_status && ['grade', row.exam_status],
        row.syllabus && ['syllabus', row.syllabus],
      ]}
    />
  )
}
