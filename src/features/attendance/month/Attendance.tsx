/*
 * Shows a student's attendance for one month, as a calendar with the records below it. The month's
 * reply feeds the calendar for everyone. Students of the daily type also get their totals and day
 * rows from it, while for the others a second request brings rows by subject. Turning the
 * calendar's page changes `day`, from which both requests take their month.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'
import { useGetAttendanceMutation, useGetStudentAttendanceMutation } from '@/api/endpoints/attendance'
import { useLoad } from '@/api/useLoad'
import { WEEK_DAY_COLORS } from '@/base/constants'
import { DATE_FORMAT, wire } from '@/base/dates'
import { sameId } from '@/base/format'
import type { FromNotification } from '@/base/notificationRoutes'
import { COLORS } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { Card } from '@/ui/cards/Card'
import { EmptyView } from '@/ui/controls/EmptyView'
import { Enter } from '@/ui/controls/Enter'
import { useBottomInset } from '@/ui/hooks/useBottomInset'
import { useDay } from '@/ui/hooks/useDay'
import { useHeader } from '@/ui/hooks/useHeader'
import { TryAgain } from '@/ui/lists/TryAgain'
import { MonthCalendar } from '@/ui/selection/MonthCalendar'
import { AttendanceKPIs, MultiAttendance, SingleAttendance } from './MonthRows'

type Props = StaticScreenProps<({ date?: string | Date } & FromNotification) | undefined>

export default function Attendance({ route }: Props) {
  const { user, userId } = useAuthState()
  const inset = useBottomInset()
  useHeader('attendance')
  // A date in the route opens its own month, and `onMonthChange` later replaces it.
  const [day, setDay] = useDay(route.params?.date)

  const isDaily = sameId(user?.attendanceType, 2)
  const body = { studentId: userId, month: wire(day, DATE_FORMAT.MM_YYYY), attendanceType: user?.attendanceType }
  const month = useLoad(useGetStudentAttendanceMutation(), body)
  // The daily type passes no body, as its rows are already in the month's reply.
  const lectures = useLoad(useGetAttendanceMutation(), isDaily ? undefined : body)

  const days = month.data?.attendance
  // Rows without a `subjectName` are left out, because `MultiAttendance` needs one for its
  // heading.
  const subjects = lectures.data?.attendance.filter((row) => 'subjectName' in row) ?? []
  const marked = Object.entries(month.data?.markedDates ?? {})
  // A month counts as failed when loading has ended without an `attendance` list. An empty list is
  // still an answer, so it leads to the empty view instead.
  const hasMonthFailed = !month.isLoading && !days
  const hasFailed = hasMonthFailed || lectures.failed
  // While the daily list is undefined its length isn't 0, so the empty view doesn't flash up
  // during loading. The subject rows default to an empty list, so there the loading state has to
  // be checked as well.
  const isEmpty = isDaily ? days?.length === 0 : !lectures.isLoading && !subjects.length

  // The month's reason is shown first, and that of the lectures only when the month has none.
  const { reason = lectures.reason } = month
  // Only the request that failed is repeated, so a calendar that did load isn't fetched again
  // along with the subjects.
  function retry() {
    if (hasMonthFailed) month.reload()
    if (lectures.failed) lectures.reload()
  }

  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, { paddingBottom: 16 + inset }]}>
      <Enter duration={1000} delay={500}>
        <Card style={styles.calendar}>
          <MonthCalendar
            current={wire(day)}
            theme={WEEK_DAY_COLORS}
            maxDate={wire(new Date())}
            marks={Object.fromEntries(marked.map(([date, mark]) => [date, { color: mark.selectedColor }]))}
            dots={Object.fromEntries(marked.map(([date, mark]) => [date, mark.dots.map(({ color }) => color)]))}
            onMonthChange={setDay}
          />
        </Card>
      </Enter>
      {isDaily && <AttendanceKPIs results={days} />}
      {hasFailed ? (
        <TryAgain load={{ reload: retry, reason }} isAlone />
      ) : (
        isEmpty && <EmptyView actionName="attendance" />
      )}
      {isDaily && days?.map((row, at) => <SingleAttendance key={at} data={row} />)}
      {subjects.map((row, at) => (
        <MultiAttendance key={at} data={row} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.mainBg },
  content: { gap: 12, padding: 16 },
  calendar: { padding: 6 },
})
