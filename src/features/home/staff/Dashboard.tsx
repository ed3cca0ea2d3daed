/*
 * Builds the staff home page from two independent parts, the number tiles and the list cards, each
 * driven by its own counter. A rise in `returns` renews the tiles, and a rise in `refreshCount`
 * renews the cards. Coming back to the screen raises both, a pull raises only the second, and a
 * new day raises the first. The cards come from a constant list that is filtered by the user's
 * rights and handed to `OneByOne`.
 */
import { useFocusEffect } from '@react-navigation/native'
import { memo, useCallback, useReducer, useRef, type ComponentType } from 'react'
import { useGetDashboardStatisticMutation } from '@/api/endpoints/dashboards'
import type { Feature } from '@/base/accessKeys'
import { getFullName } from '@/base/format'
import { useAccess } from '@/session/rights/useAccess'
import { useScope } from '@/session/scope'
import { useNotificationCounts } from '@/session/unread'
import { useAuthState } from '@/session/useAuthState'
import { Boundary } from '@/ui/controls/Boundary'
import { useNewDay } from '@/ui/hooks/useDay'
import { TryAgain } from '@/ui/lists/TryAgain'
import { GreetingHeader } from '../GreetingHeader'
import { HomePage, SectionBoundary, useRefresh, type SectionProps } from '../HomePage'
import { OneByOne } from '../OneByOne'
import { useSectionLoad } from '../useSectionLoad'
import { AttendanceReportSection } from './AttendanceReportSection'
import { AttendanceSection } from './AttendanceSection'
import { BirthdaySection } from './BirthdaySection'
import { DashboardCounter, useDashboardStyle } from './DashboardCounter'
import { ExamMarks, UpcomingExams } from './ExamSections'
import { InquirySection } from './InquirySection'
import { ResourceSection } from './ResourceSection'
import { UnpaidFees } from './UnpaidFees'

/**
 * `memo` is applied once, at module load. Wrapping during a render would create a new component
 * type each time, and React would then unmount the card and lose its loaded rows.
 */
const section = (id: string, right: Feature, Section: ComponentType<SectionProps>) => ({
  id,
  right,
  Section: memo(Section),
})

/**
 * The order here is the order in which the cards are handed over for drawing. Rights may repeat,
 * as `exams` does, but each `id` must be unique because it becomes the React key.
 */
const SECTIONS = [
  section('staffBirthday', 'birthday_report', (props) => <BirthdaySection from="staff" {...props} />),
  section('studentBirthday', 'birthday_report', (props) => <BirthdaySection from="student" {...props} />),
  section('examMarks', 'exams', ExamMarks),
  section('attendance', 'takeAttendance', AttendanceSection),
  section('upcomingExams', 'exams', UpcomingExams),
  section('absentStudents', 'takeAttendance', AttendanceReportSection),
  section('videolink', 'administrator_videolink', ResourceSection),
  section('unpaidFees', 'dashboard_fees', UnpaidFees),
  section('inquiry', 'inquiryDetails', InquirySection),
]

/** The numbers are renewed by coming back to the dashboard and by a new day, not by a pull. */
function Counters({ returns }: { returns: number }) {
  const call = useGetDashboardStatisticMutation()
  const statistic = useSectionLoad(call, (place) => ({ ...place, isSilent: true }), returns)
  return (
    <Boundary retryOn={statistic.data} instead={() => <TryAgain load={statistic} />}>
      <DashboardCounter dashboardStatistic={statistic} />
    </Boundary>
  )
}

function Sections({ refreshCount }: SectionProps) {
  // The filter runs at every render, so a card whose right arrives late takes its place from
  // `SECTIONS` and isn't added at the end.
  const { can } = useAccess()
  return (
    <OneByOne
      of={SECTIONS.filter(({ right }) => can(right))}
      draw={({ id, Section }) => (
        <SectionBoundary key={id} refreshCount={refreshCount}>
          <Section refreshCount={refreshCount} />
        </SectionBoundary>
      )}
    />
  )
}

/**
 * The staff's first screen shows the day's numbers, and a card for each list that the user may see.
 * It follows neither the rights nor a request itself, because each reply of the start would redraw the whole page.
 */
export default function Dashboard() {
  const { user } = useAuthState()
  const { branch_id, academic_year_id } = useScope()
  const { refresh: getNotifications } = useNotificationCounts()
  const styles = useDashboardStyle()
  const { refreshCount, refresh } = useRefresh()
  // React keeps the identity of a reducer's dispatch, so `countReturn` can be left out of the
  // dependencies below.
  const [returns, countReturn] = useReducer((count: number) => count + 1, 0)

  useNewDay(countReturn)

  const hasBeenSeen = useRef(false)
  // While the screen is focused, a new callback identity runs the effect again. A change of branch
  // or academic year therefore counts as a return.
  useFocusEffect(
    useCallback(() => {
      // Leaving before `hasBeenSeen` is set keeps the first focus unspent until the user and both
      // ids are there.
      if (!user || !branch_id || !academic_year_id) return
      void getNotifications()
      // At the first focus, the counters and sections load by being mounted.
      if (hasBeenSeen.current) {
        countReturn()
        refresh()
      }
      hasBeenSeen.current = true
    }, [user, branch_id, academic_year_id, getNotifications, refresh]),
  )

  const name = getFullName(user?.firstName, '', user?.lastName)

  return (
    <HomePage
      top={(button) => <GreetingHeader name={name} refreshButton={button} />}
      onPull={refresh}
      contentContainerStyle={styles.body}
    >
      <Counters returns={returns} />
      <Sections refreshCount={refreshCount} />
    </HomePage>
  )
}
