import { useFocusEffect } from '@react-navigation/native'
import { memo, useCallback, useRef, useState, type ComponentType } from 'react'
import { View } from 'react-native'
import { useGetDashboardStatisticMutation } from '@/api/endpoints/dashboards'
import { getFullName } from '@/app/format'
import type { Feature } from '@/app/rights/keys'
import { usePermissionAccess } from '@/app/rights/load'
import { useAccess } from '@/app/rights/useAccess'
import { useScope } from '@/app/session/scope'
import { useAuthState } from '@/app/session/useAuthState'
import { useNotificationCounts } from '@/app/unread'
import { PullPage } from '@/ui/lists/PullPage'
import { GreetingHeader } from '../GreetingHeader'
import { useOneByOne } from '../useOneByOne'
import { AttendanceReportSection } from './AttendanceReportSection'
import { AttendanceSection } from './AttendanceSection'
import { BirthdaySection } from './BirthdaySection'
import { DashboardCounter, useDashboardStyle } from './DashboardCounter'
import { ExamMarks, UpcomingExams } from './ExamSections'
import { InquirySection } from './InquirySection'
import { ResourceSection } from './ResourceSection'
import { UnpaidFees } from './UnpaidFees'
import type { SectionProps } from './useSectionList'

const section = (id: string, right: Feature, Section: ComponentType<SectionProps>) => ({
  id,
  right,
  Section: memo(Section),
})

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

/** The staff's first screen: the school's day in numbers, and a card for each list that this person may see. */
export default function Dashboard() {
  const { user } = useAuthState()
  const { branch_id, academic_year_id } = useScope()
  const { can } = useAccess()
  const { getPermissionAccess } = usePermissionAccess()
  const { refresh: getNotifications } = useNotificationCounts()
  const style = useDashboardStyle()
  const [getDashboardStatistic, dashboardStatistic] = useGetDashboardStatisticMutation()
  const [refreshCount, setRefreshCount] = useState(1)
  const sections = useOneByOne(SECTIONS.filter(({ right }) => can(right)))

  const refresh = useCallback(() => {
    getPermissionAccess()
    setRefreshCount((count) => count + 1)
  }, [getPermissionAccess])

  const hasBeenSeen = useRef(false)
  useFocusEffect(
    useCallback(() => {
      if (!user) return
      void getNotifications()
      void getDashboardStatistic({ branch_id, academic_year_id, isSilent: true })
      // the first time the sections load by themselves
      if (hasBeenSeen.current) refresh()
      hasBeenSeen.current = true
    }, [user, branch_id, academic_year_id, getNotifications, getDashboardStatistic, refresh]),
  )

  return (
    <View style={style.page}>
      <GreetingHeader name={getFullName(user?.firstName, '', user?.lastName)} />
      <PullPage onPull={refresh} contentContainerStyle={style.body}>
        <DashboardCounter dashboardStatistic={dashboardStatistic} />
        {sections.map(({ id, Section }) => (
          <Section key={id} refreshCount={refreshCount} />
        ))}
      </PullPage>
    </View>
  )
}
