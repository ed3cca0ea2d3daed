/*
 * Shows the student, attendance and inquiry counts on three cards, for a chosen period and set of
 * branches. Both choices go into one query that the three loads share, so the cards cover the same
 * selection. A single open tile is kept here for all the cards, and opening a table on one closes
 * that on another. Pulling the page down loads everything again.
 */
import { useState } from 'react'
import { View } from 'react-native'
import {
  useGetDashboardInquiryCountMutation,
  useGetDashboardStudAttendanceCountMutation,
  useGetDashboardStudCountMutation,
} from '@/api/endpoints/results'
import { useBranchListMutation } from '@/api/endpoints/signIn'
import type { Named } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import type { DateRange } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { usePermissionAccess } from '@/session/rights/load'
import { useAuthState } from '@/session/useAuthState'
import { pickBranches } from '@/ui/dialogs/questions'
import { Chip } from '@/ui/filters/Chip'
import { PeriodChip } from '@/ui/filters/PeriodChip'
import { useHeader } from '@/ui/hooks/useHeader'
import { useStateFor } from '@/ui/hooks/useStateFor'
import { PullPage } from '@/ui/lists/PullPage'
import { CountCard } from './CountCard'
import { ATTENDANCE_TILES, INQUIRY_TILES, STUDENT_TILES, type CountTile } from './countTiles'

export default function StudentReport() {
  const styles = useStudentReportStyle()
  const say = useSay()
  const { user } = useAuthState()
  const { getPermissionAccess } = usePermissionAccess()
  useHeader('teacher_menu.students_report')

  const branchList = useLoad(useBranchListMutation(), { email: user?.email, isSilent: true })
  // Renames the branch fields to the `id` and `name` that the picker works with. Until the branch
  // list has loaded, this is an empty array.
  const all: Named[] =
    branchList.data?.branchlist?.map(({ branchId, branchName }) => ({ id: branchId, name: branchName })) ?? []
  // Undefined means that no choice was made, and then all branches count. It is kept apart from an
  // empty array, which stands for a choice of none.
  const [picked, setPicked] = useState<Named[]>()
  const [period, setPeriod] = useState<DateRange>()
  const branches = picked ?? all
  // Without a period `dates` is an empty array; otherwise it holds the start and then the end.
  const dates = period ? [period.startDate, period.endDate] : []
  const query = { dates, branches: branches.map(({ id }) => id), isSilent: true }
  const students = useLoad(useGetDashboardStudCountMutation(), query)
  const attendance = useLoad(useGetDashboardStudAttendanceCountMutation(), query)
  const inquiries = useLoad(useGetDashboardInquiryCountMutation(), query)
  // The query is a new object at each render, so its JSON text is the key: equal text keeps the
  // open table, and a new period or branch choice starts again with none open.
  const [open, setOpen] = useStateFor<CountTile | undefined>([JSON.stringify(query)], undefined)

  // With no branches to offer, a message appears in place of the picker. A dismissed picker gives
  // no answer and leaves the choice alone. An answer is matched by id against `all`, so the picked
  // branches keep the order of the full list.
  async function openBranchPicker() {
    if (!all.length) return showToaster(say('data_not_available'), 'E')
    const answer = await pickBranches({ items: all, selected: branches })
    if (answer) setPicked(all.filter(({ id }) => answer.some((branch) => branch.id === id)))
  }

  // The branch list is asked for again only if it failed before, while the three counts are
  // reloaded each time. The permissions are fetched again without waiting for them.
  function refresh() {
    setOpen(() => undefined)
    for (const load of [students, attendance, inquiries]) load.reload()
    if (branchList.failed) branchList.reload()
    void getPermissionAccess()
  }

  // Pressing the open tile closes it, and pressing another replaces it. The comparison is by
  // identity, which works because the tiles are constants from countTiles.
  const table = { open, onPressViewAll: (tile: CountTile) => setOpen((now) => (now === tile ? undefined : tile)) }
  // The replies differ in shape: attendance has its own field names, and the inquiry totals come
  // as an array whose first element is used below.
  const [ofStudents, ofAttendance, ofInquiries] = [students.data?.data, attendance.data?.data, inquiries.data?.data]
  return (
    <PullPage onPull={refresh} style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.chips}>
        <PeriodChip period={period} style={styles.chip} onChange={(chosen) => setPeriod(chosen ?? undefined)} />
        <Chip
          text={
            branches.length
              ? `(${branches.length}) ${say('gl_search.branch-selected')}`
              : say('gl_search.select-branch')
          }
          set={branches.length > 0}
          style={styles.chip}
          onPress={openBranchPicker}
        />
      </View>
      <CountCard
        {...STUDENT_TILES}
        {...table}
        load={students}
        totals={ofStudents?.total_counter}
        branches={ofStudents?.branch_wise_counter}
      />
      <CountCard
        {...ATTENDANCE_TILES}
        {...table}
        load={attendance}
        totals={ofAttendance?.total_att_counter}
        branches={ofAttendance?.branch_wise_att_counter}
      />
      <CountCard
        {...INQUIRY_TILES}
        {...table}
        load={inquiries}
        totals={ofInquiries?.total_counter?.[0]}
        branches={ofInquiries?.branch_wise_counter}
      />
    </PullPage>
  )
}

const useStudentReportStyle = makeStyle(({ colors }) => ({
  page: { backgroundColor: colors.mainBg },
  content: { gap: 12, padding: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { flexGrow: 1, width: 'auto' },
}))
