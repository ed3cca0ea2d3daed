/*
 * Shows today's lectures and breaks as a grid of cards. The request needs the student's batch and
 * class, and its reply holds a timetable by weekday, from which the current day is taken. The
 * section is optional: a day without slots hides it together with its heading, whereas a failed
 * load leaves it visible with a way to try again.
 */
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import { useGetStudentTimetableListMutation, type TimetableSlot } from '@/api/endpoints/attendance'
import { WEEKDAYS } from '@/base/dates'
import { isSet } from '@/base/format'
import { ROUTES } from '@/base/routes'
import { useSay } from '@/base/texts/words'
import { addAlphaToHex, COLORS, makeStyle } from '@/base/theme'
import { useAuthState } from '@/session/useAuthState'
import { joined, listOf } from '../lines'
import { CardText, AccentLine } from '../pieces'
import { useSectionLoad } from '../useSectionLoad'
import { InitialBadge } from './CardHead'
import { cardColors, type CardColors } from './palette'
import type { SectionProps } from './slots'
import { StudentSection } from './StudentSection'

export function TodayLectureSection({ refreshCount }: SectionProps) {
  const { user } = useAuthState()
  const styles = useTodayLectureSectionStyle()
  const say = useSay()
  const { navigate } = useNavigation()
  const batch_id = user?.batch_id?.[0]
  const class_id = user?.class_id?.[0]
  // Until both ids are known, there is no request body to send. Only the first batch and the first
  // class of the student are used.
  const load = useSectionLoad(
    useGetStudentTimetableListMutation(),
    (place) => (batch_id && class_id ? { ...place, batch_id, class_id, download: true as const } : undefined),
    refreshCount,
  )

  // getDay counts from 0 for Sunday, so WEEKDAYS must start with Sunday too. If the timetable is
  // an empty array instead of an object, the weekday finds nothing in it and the section counts as
  // empty.
  const slots = listOf(load.data?.data?.timetable?.[WEEKDAYS[new Date().getDay()]!])
  const onViewAll = () => navigate(ROUTES.studentNewTimetable, { from: 'dashboard' })

  return (
    <StudentSection
      heading={{ title: say('todays_lecture'), onViewAll }}
      optional={{ load, isEmpty: !slots.length }}
      delay={30}
    >
      <View style={styles.grid}>
        {slots.map((slot, i) => (
          <TimetableCard key={i} slot={slot} {...cardColors('lecture', i)} />
        ))}
      </View>
    </StudentSection>
  )
}

/**
 * A break may come with a null timetable, so each read of the lecture tolerates null. The card of
 * a break shows a fixed word and its own icon, and leaves out the teachers.
 */
function TimetableCard({ slot, background, accent }: CardColors & { slot: TimetableSlot }) {
  const styles = useTodayLectureSectionStyle()
  const { timetable: lecture } = slot
  const isBreak = Number(slot.is_break) === 1
  const optional = listOf(lecture?.optional)
  const subjects = joined([lecture?.subject?.name, ...optional.map(({ subject }) => subject?.name)], '/ ')
  // The dash stands in for an empty name as well as a missing one, so the names after it aren't
  // taken for the main teacher.
  const teachers = joined([lecture?.user?.full_name || '-', ...optional.map(({ user }) => user?.full_name)], '/ ')
  const remark = (word: string) => (
    <CardText color={COLORS.primary} style={styles.remark}>
      ({word})
    </CardText>
  )
  return (
    <View style={[styles.card, { backgroundColor: background, borderColor: addAlphaToHex(accent, 0.3) }]}>
      <InitialBadge name={subjects} icon={isBreak ? 'utensilsSolidIcon' : undefined} accent={accent} />
      <CardText size={16} fontWeight="semiBold" color={isBreak ? COLORS.toastError : COLORS.black} numberOfLines={1}>
        {isBreak ? 'Break' : subjects}
      </CardText>
      <AccentLine icon="clockrRegularIcon" accent={accent} text={slot.time} />
      {isSet(slot.proxy) && remark('Proxy')}
      {isSet(slot.extra) && remark('Extra')}
      {!isBreak && <AccentLine icon="userSolidIcon" accent={accent} text={teachers} numberOfLines={1} />}
    </View>
  )
}

/**
 * Two cards take 2 × 48.5 = 97% of a row, and the remaining 3% becomes the gap between them. A
 * single last card stays at the start of its row.
 */
const useTodayLectureSectionStyle = makeStyle(({ wp }) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  card: { width: '48.5%', padding: wp(12), gap: 6, borderWidth: 1, borderRadius: 10 },
  remark: { textAlign: 'right' },
}))
