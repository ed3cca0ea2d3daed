/*
 * Shows a teacher's week as collapsible sets of periods, one for each set of timings that covers
 * the chosen weekday. The whole week is loaded by user id, and facultySets cuts out the day, so a
 * new date needs no new request body. The teacher is the one an administrator picked or otherwise
 * the signed-in user. The screen itself is a thin wrapper, because the same view is also embedded
 * below an administrator's choices.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { useDownloadFacultyTimetablePdfMutation, useGetFacultyTimetableListMutation } from '@/api/endpoints/attendance'
import { useLoad } from '@/api/useLoad'
import { capitalised } from '@/base/format'
import type { Id } from '@/base/people'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { AppIcon } from '@/ui/controls/AppIcon'
import { AppText } from '@/ui/controls/AppText'
import { Prompt } from '@/ui/controls/Prompt'
import { Touch } from '@/ui/controls/Touch'
import { useDay } from '@/ui/hooks/useDay'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { Collapsible } from '@/ui/records/Collapsible'
import { facultySets, weekdayOf } from './slots'
import { SlotCards, useTimetableHeader, WeekView } from './WeekView'

export default function TeacherNewTimetable(_props: StaticScreenProps<{ metaData?: object } | undefined>) {
  return <FacultyWeek />
}

/** An administrator sees the week of the chosen teacher, and all other staff see their own. */
export function FacultyWeek({ faculty_id }: { faculty_id?: Id }) {
  const { user } = useAuthState()
  const { isAdminLike } = useAccess()
  const [date, setDate] = useDay()
  const [askPdf] = useDownloadFacultyTimetablePdfMutation()

  // Without this check an administrator who has picked nobody would fall through to their own user
  // id in the body below.
  const isWaiting = isAdminLike && !faculty_id
  const body = { ...usePlace(), user_id: faculty_id ?? user?.id }
  // The showToast flag is added for the load alone; the body used for the PDF and Excel files
  // stays without it.
  const load = useLoad(
    useGetFacultyTimetableListMutation(),
    isWaiting ? undefined : { ...body, showToast: isAdminLike },
  )
  // A failed load hides its data, which empties the list and takes the download buttons out of the
  // header.
  const week = load.failed ? undefined : load.data?.data
  const hasTimetable = !!week?.timings?.length
  // Maps a set's position to whether it is open, and a missing entry means closed. Position 0 can
  // be a different set on another weekday or in another week, so the state is tied to both.
  const [open, setOpen] = useStateFor<Record<number, boolean>>([week, date], {})
  useTimetableHeader(hasTimetable ? body : undefined, askPdf, 'api/faculty-timetable/get-faculty-timetable/excel')

  // Comes after the hooks, which must all run on every render, including those that show only the
  // prompt.
  if (isWaiting) return <Prompt words="pls_select_faculty" />
  const weekday = weekdayOf(date)
  // Each set's key joins the weekday and the position, so another weekday mounts new sets and
  // their cards enter afresh. The set's name would not do as a key, as nothing here keeps two sets
  // from sharing one.
  return (
    <WeekView date={date} setDate={setDate} load={load} hasTimetable={hasTimetable}>
      {facultySets(week ?? {}, weekday).map(({ name, slots }, at) => (
        <View key={`${weekday} ${at}`} style={styles.set}>
          <Touch aria-expanded={!!open[at]} style={styles.head} onPress={() => setOpen({ ...open, [at]: !open[at] })}>
            <AppText size={18} fontWeight="semiBold" color={COLORS.black} style={styles.name}>
              {String(name ?? '').toUpperCase()}{' '}
              <AppText fontWeight="medium" color={COLORS.primary}>{`(${capitalised(weekday)})`}</AppText>
            </AppText>
            <View style={{ transform: [{ rotate: open[at] ? '-90deg' : '180deg' }] }}>
              <AppIcon name="circleChevronLeftIcon" size={20} color={COLORS.primary} />
            </View>
          </Touch>
          <Collapsible isOpen={!!open[at]}>
            <View style={styles.slots}>
              <SlotCards slots={slots} />
            </View>
          </Collapsible>
        </View>
      ))}
    </WeekView>
  )
}

const styles = StyleSheet.create({
  set: { borderWidth: 1, borderColor: COLORS.platinumGray, borderRadius: 14, backgroundColor: COLORS.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 14 },
  name: { flex: 1 },
  slots: { gap: 10, padding: 10, paddingTop: 2 },
})
