/*
 * Shows a student's coming exams and events as cards under two tabs, with a period filter above
 * them. The tabs are cut down to the student's rights, and the chosen tab and period live in the
 * section's state. Both loads are set up on each render, but just the open tab gives its load a
 * body. The rows that come back are handed to an exam or event card together with colours picked
 * by their position in the list.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import {
  useDashboardUpcomingEventsMutation,
  useDashboardUpcomingExamsMutation,
  type DashboardUpcomingEvent,
  type DashboardUpcomingExam,
} from '@/api/endpoints/dashboards'
import { showSpan, wire, type DateRange } from '@/base/dates'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, makeStyle } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { PeriodField } from '../FilterField'
import { daysOf, joined, listOf } from '../lines'
import { CardText, Tag, AccentLine } from '../pieces'
import { useSectionLoad } from '../useSectionLoad'
import { CardHead, useCardStyle } from './CardHead'
import { examDays, subjectsOf } from './figures'
import { cardColors, type CardColors } from './palette'
import type { SectionProps } from './slots'
import { SectionCards, StudentSection } from './StudentSection'
import { TabRow } from './TabRow'

/**
 * The order matters: the first tab left after the check of rights is the one open at the start.
 */
const TABS = [
  { kind: 'exam', feature: 'student_exam', label: 'exams', icon: 'examIcon' },
  { kind: 'event', feature: 'student_calendar', label: 'events', icon: 'calendarCheckSolidIcon' },
] as const

export function UpcommingUpdateSection({ refreshCount, hasStudAccess }: SectionProps) {
  const tabs = TABS.filter(({ feature }) => hasStudAccess(feature))
  const styles = useUpcomingUpdateSectionStyle()
  const { frame } = useCardStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  // Takes the first allowed tab on the first render. With no allowed tab it is undefined, so
  // neither kind matches and neither load gets a body.
  const [tab, setTab] = useState(tabs[0]?.kind)
  const [period, setPeriod] = useState<DateRange>()

  const [start_time, end_time] = daysOf(period)
  // Gives a body for the open tab and undefined for the other. With 'exam' open, bodyOf('event')
  // yields undefined, so no arguments for events reach useLoad. The chosen days travel as
  // start_time and end_time beside the branch and year.
  const bodyOf = (kind: typeof tab) => (place: object) =>
    kind === tab ? { ...place, start_time, end_time } : undefined
  // Both hooks must run on each render, since React needs the same hooks in the same order. That
  // is why the choice of tab sits in the body and not in a condition around the calls.
  const exams = useSectionLoad(useDashboardUpcomingExamsMutation(), bodyOf('exam'), refreshCount)
  const events = useSectionLoad(useDashboardUpcomingEventsMutation(), bodyOf('event'), refreshCount)

  const onViewAll = () => navigate(tab === 'exam' ? ROUTES.upcomingExam : ROUTES.calendar, { from: 'dashboard' })

  return (
    <StudentSection heading={{ title: say('upcoming_updates'), onViewAll }}>
      <View style={frame}>
        <TabRow tabs={tabs} current={tab} onTap={setTab} />
        <PeriodField
          period={period}
          min={wire(new Date())}
          onChoose={setPeriod}
          onClear={() => setPeriod(undefined)}
          isArrowApart
          style={styles.period}
        />
        {tab === 'exam' ? (
          <SectionCards load={exams} emptyWord={{ text: 'exams' }}>
            {listOf(exams.data?.data).map((exam, i) => (
              <ExamCard key={i} exam={exam} {...cardColors('exam', i)} />
            ))}
          </SectionCards>
        ) : (
          <SectionCards load={events} emptyWord={{ text: 'events' }}>
            {listOf(events.data?.data).map((event, i) => (
              <EventCard key={i} event={event} {...cardColors('event', i)} />
            ))}
          </SectionCards>
        )}
      </View>
    </StudentSection>
  )
}

function ExamCard({ exam, background, accent }: CardColors & { exam: DashboardUpcomingExam }) {
  const { DT_FORMAT } = useAccess()
  const styles = useUpcomingUpdateSectionStyle()
  const { card } = useCardStyle()
  const say = useSay()
  // The accent at a fifth of its strength, shared by the type tag and the subject tags.
  const fill = addAlphaToHex(accent, 0.2)
  // The !! turns an empty name into false, which React skips, so no empty tag is drawn.
  const type = !!exam.exam_type_name && (
    <Tag fill={fill} color={accent} size={12} fontWeight="medium" box={styles.type}>
      {exam.exam_type_name}
    </Tag>
  )
  return (
    <View style={[card, { backgroundColor: background }]}>
      <CardHead name={exam.exam_name} accent={accent} tag={type}>
        <CardText>{examDays(exam, DT_FORMAT, say('to'))}</CardText>
      </CardHead>
      <View style={styles.subjects}>
        <CardText>{say('dashboard.subjects')}</CardText>
        {subjectsOf(exam.subjects).map((name, i) => (
          <Tag key={i} fill={fill} fontWeight="semiBold" textTransform="capitalize">
            {name}
          </Tag>
        ))}
      </View>
    </View>
  )
}

function EventCard({ event, background, accent }: CardColors & { event: DashboardUpcomingEvent }) {
  const { DT_FORMAT } = useAccess()
  const { card } = useCardStyle()

  // The || also catches empty strings, so a missing description or an event without times shows a
  // dash.
  return (
    <View style={[card, { backgroundColor: background }]}>
      <CardHead name={event.event_name} accent={accent}>
        <CardText>{event.description || '-'}</CardText>
      </CardHead>
      <AccentLine
        icon="calendarRegularIcon"
        accent={accent}
        text={showSpan(event.start_date, event.end_date, DT_FORMAT)}
      />
      <AccentLine
        icon="clockrRegularIcon"
        accent={accent}
        text={joined([event.start_time, event.end_time], ' - ') || '-'}
      />
    </View>
  )
}

/**
 * The type tag has a width limit, and the subjects wrap onto further lines instead of running off
 * the card.
 */
const useUpcomingUpdateSectionStyle = makeStyle(({ colors, wp }) => ({
  period: { margin: wp(12), marginBottom: 0, borderWidth: 0, backgroundColor: addAlphaToHex(colors.primary, 0.08) },
  type: { maxWidth: wp(120) },
  subjects: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
}))
