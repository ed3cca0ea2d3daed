/*
 * Shows one class's week, a day at a time, to the student it belongs to or to an administrator who
 * has picked a class and batch. The role decides which endpoints are called, while the request
 * body is built the same way for both. That body also goes to the header's PDF and Excel buttons,
 * so the files cover the same class and batch as the screen.
 */
import type { StaticScreenProps } from '@react-navigation/native'
import {
  useDownloadTimetablePdfForAdminMutation,
  useDownloadTimetablePdfMutation,
  useGetStudentTimetableListMutation,
  useGetStudTimetableListForAdminMutation,
} from '@/api/endpoints/attendance'
import { useLoad } from '@/api/useLoad'
import type { Id } from '@/base/people'
import { COLORS } from '@/base/theme'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { useAuthState } from '@/session/useAuthState'
import { AppText } from '@/ui/controls/AppText'
import { Prompt } from '@/ui/controls/Prompt'
import { useDay } from '@/ui/hooks/useDay'
import { classSlot, weekdayOf } from './slots'
import { SlotCards, useTimetableHeader, WeekView } from './WeekView'

// The back key needs no handler for `from`: both the tabs and the stack lead a student back to the dashboard.
export default function StudentNewTimetable(_props: StaticScreenProps<{ from?: string } | undefined>) {
  return <ClassTimetable />
}

/** An administrator sees the week of the chosen class and batch, and a student sees their own. */
export function ClassTimetable({ class_id, batch_id }: { class_id?: Id; batch_id?: Id }) {
  const place = usePlace()
  const { user } = useAuthState()
  const { isAdminLike } = useAccess()
  const [date, setDate] = useDay()
  // Both pairs are created whatever the role, since hooks may not be called conditionally; the
  // role only selects which pair is used below.
  const [ownList, ownPdf] = [useGetStudentTimetableListMutation(), useDownloadTimetablePdfMutation()]
  const [anyList, anyPdf] = [useGetStudTimetableListForAdminMutation(), useDownloadTimetablePdfForAdminMutation()]

  // An administrator needs both ids before anything is requested. A class without a batch still
  // waits, and the prompt below asks for the batch.
  const isWaiting = isAdminLike && !(class_id && batch_id)
  // Passed ids win, and a student, for whom none are passed, gets the first batch and class of
  // their own account.
  const body = {
    ...place,
    batch_id: batch_id ?? user?.batch_id?.[0],
    class_id: class_id ?? user?.class_id?.[0],
    download: true as const,
  }
  const load = useLoad(isAdminLike ? anyList : ownList, isWaiting ? undefined : body)
  // A failed load counts as an empty week, so the header offers no files for it.
  const week = (!load.failed && load.data?.data?.timetable) || {}
  const hasTimetable = Object.keys(week).length > 0
  useTimetableHeader(
    hasTimetable ? body : undefined,
    (isAdminLike ? anyPdf : ownPdf)[0],
    isAdminLike ? 'api/timetable/download/excel' : 'api/student-timetable/download/excel',
  )

  if (isWaiting) return <Prompt words="validations.pls_select_batch" />
  const weekday = weekdayOf(date)
  // The reply holds the whole week, so choosing another date only picks another key here; the date
  // is not part of the request.
  const slots = week[weekday]
  return (
    <WeekView date={date} setDate={setDate} load={load} hasTimetable={hasTimetable}>
      {slots && (
        <>
          <AppText role="heading" size={18} fontWeight="medium" color={COLORS.primary} textTransform="capitalize">
            {weekday}
          </AppText>
          <SlotCards key={weekday} slots={slots.map(classSlot)} />
        </>
      )}
    </WeekView>
  )
}
