import { memo, useCallback, type ReactNode } from 'react'
import { ActivityIndicator, Platform, View, type ViewStyle } from 'react-native'
import { useGetStudentProfileDetailsMutation } from '@/api/endpoints/students'
import { getEnvConfig } from '@/base/settings'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { useRightsState } from '@/session/rights/load'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { EmptyView } from '@/ui/controls/EmptyView'
import { GreetingHeader } from '../GreetingHeader'
import { HomePage, SectionBoundary, useRefresh, type SectionProps } from '../HomePage'
import { joined } from '../lines'
import { OneByOne } from '../OneByOne'
import { useSectionLoad } from '../useSectionLoad'
import { AttenReportSection } from './AttenReportSection'
import { FeesSection } from './FeesSection'
import { FinishedExamSection } from './FinishedExamSection'
import { ImageCarousel } from './ImageCarousel'
import { NoticeSection } from './NoticeSection'
import { ResourceSection } from './ResourceSection'
import { slotsOf, type HasStudAccess } from './slots'
import { TodayLectureSection } from './TodayLectureSection'
import { UpcommingUpdateSection } from './UpcommingUpdateSection'

const SECTIONS = {
  banner: memo(ImageCarousel),
  upcomingUpdates: memo(UpcommingUpdateSection),
  attendanceReport: memo(AttenReportSection),
  todayLecture: memo(TodayLectureSection),
  resources: memo(ResourceSection),
  notice: memo(NoticeSection),
  fees: memo(FeesSection),
  finishedExams: memo(FinishedExamSection),
}

/**
 * With this, a phone keeps the topmost visible slot in place while those above it fill. A browser does so by default.
 */
const KEEP_PLACE = { minIndexForVisible: 0 }

function StudentHeader({ refreshButton }: { refreshButton: ReactNode }) {
  const { user } = useAuthState()
  const say = useSay()
  // After a switch of accounts, the student's id is known only once the profile has loaded.
  const profile = useSectionLoad(useGetStudentProfileDetailsMutation(), (place) =>
    user?.unique_id ? { ...place, student_id: user.unique_id } : undefined,
  )
  const roll = user?.studentRollNo ? `(${say('roll')}: ${user.studentRollNo})` : ''
  const className = profile.data?.data?.batch_detail?.class?.name
  // A space reserves the line, so that the name doesn't move when the class arrives.
  const classLine = (!profile.isLoading && joined([className, roll], ' ')) || ' '
  const name = joined([user?.stuFirstName, user?.stuLastName], ' ')
  return <GreetingHeader name={name} fallbackLine={classLine} delay={100} refreshButton={refreshButton} />
}

function Slots({ refreshCount }: SectionProps) {
  const { can, hasInsModuleAccess } = useAccess()
  const rights = useRightsState()
  const styles = useStudentDashboardStyle()

  const hasStudAccess: HasStudAccess = useCallback(
    (feature, modules = []) => can(feature) && modules.every(hasInsModuleAccess),
    [can, hasInsModuleAccess],
  )
  const { slots, hasAny } = slotsOf(hasStudAccess, getEnvConfig('API_SLUG'))

  return (
    <>
      <OneByOne
        of={slots}
        draw={(id) => {
          const Section = SECTIONS[id]
          return (
            <View key={id} testID={id} collapsable={false}>
              <View style={styles.content}>
                <SectionBoundary refreshCount={refreshCount}>
                  <Section refreshCount={refreshCount} hasStudAccess={hasStudAccess} />
                </SectionBoundary>
              </View>
            </View>
          )
        }}
      />
      {!hasAny && rights === 'loading' && <ActivityIndicator size="large" color={COLORS.primary} style={styles.wait} />}
      {!hasAny && rights === 'known' && <EmptyView actionName={{ text: 'data' }} />}
    </>
  )
}

export default function StudentDashboard() {
  const styles = useStudentDashboardStyle()
  const { refreshCount, refresh } = useRefresh()
  return (
    <HomePage
      top={(button) => <StudentHeader refreshButton={button} />}
      onPull={refresh}
      maintainVisibleContentPosition={KEEP_PLACE}
    >
      <View collapsable={false} style={styles.top} />
      <Slots refreshCount={refreshCount} />
    </HomePage>
  )
}

const useStudentDashboardStyle = makeStyle(({ hp }) => ({
  // This strip is the scroll anchor of an unscrolled page, so that a late first section isn't pushed above the screen.
  top: { height: 2 },
  // A browser drops a scroll anchor that is zooming or replaced, so it is made to anchor on the slot, not its content.
  content: Platform.OS === 'web' ? ({ overflowAnchor: 'none' } as ViewStyle) : {},
  wait: { height: hp(300) },
}))
