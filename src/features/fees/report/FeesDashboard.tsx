import { useEffect, useMemo, useState } from 'react'
import { View } from 'react-native'
import {
  useGetDashboardFeesDetailsMutation,
  useGetDashboardFeesPayTypesMutation,
  useGetDashboardFeesRefundTypesMutation,
  useLazyGetDashboardAcademicYearListDropdownQuery,
  type FeesReportQuery,
} from '@/api/endpoints/fees'
import { useBranchListMutation } from '@/api/endpoints/signIn'
import type { Named } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { showDate, type DateRange } from '@/base/dates'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { usePermissionAccess } from '@/session/rights/load'
import { useAccess } from '@/session/rights/useAccess'
import { useAuthState } from '@/session/useAuthState'
import { pickBranches, pickMany, pickPeriod } from '@/ui/dialogs/questions'
import { Chip } from '@/ui/filters/Chip'
import { useHeader } from '@/ui/hooks/useHeader'
import { PullPage } from '@/ui/lists/PullPage'
import { useFigures } from '../useFigures'
import { PayModeReport } from './PayModeReport'
import { startYearOf, type Box } from './reportRules'
import { TotalBoxes } from './TotalBoxes'

type Filters = { period: DateRange | null; branches: Named[]; years: (Id | null)[] }

const queryOf = ({ period, branches, years }: Filters): FeesReportQuery => ({
  dates: period ? [period.startDate, period.endDate] : [],
  academicYear: years,
  branches: branches.map(({ id }) => id),
  isSilent: true,
})

export default function FeesDashboard() {
  const look = useFeesDashboardStyle()
  const say = useSay()
  const { user, academicYearName } = useAuthState()
  const { DT_FORMAT } = useAccess()
  const { getPermissionAccess } = usePermissionAccess()
  useHeader('teacher_menu.fees_report')

  const branchlist = useLoad(useBranchListMutation(), { email: user?.email, isSilent: true as const }).data?.branchlist
  const allBranches = useMemo(
    () => branchlist?.map(({ branchId, branchName }) => ({ id: branchId, name: branchName })),
    [branchlist],
  )
  const [picked, setPicked] = useState<Partial<Filters>>({})
  const filters = { period: null, branches: allBranches ?? [], years: [startYearOf(academicYearName)], ...picked }
  const { period, branches, years } = filters

  const { data: yearList, reload: reloadYears } = useLoad(useLazyGetDashboardAcademicYearListDropdownQuery(), {
    isSilent: true,
  })
  const chosenBranches = picked.branches ?? allBranches
  useEffect(() => {
    if (chosenBranches) reloadYears()
  }, [chosenBranches, reloadYears])

  const query = queryOf(filters)
  const totals = useFigures(useGetDashboardFeesDetailsMutation(), query)
  const payTypes = useFigures(useGetDashboardFeesPayTypesMutation(), query)
  const refundTypes = useFigures(useGetDashboardFeesRefundTypesMutation(), query)
  const [open, setOpen] = useState<Box>()
  if (open && !totals.data) setOpen(undefined)

  function reload() {
    setOpen(undefined)
    for (const figures of [totals, payTypes, refundTypes]) figures.reload()
  }
  function change(filter: Partial<Filters>) {
    setPicked((former) => ({ ...former, ...filter }))
    if (JSON.stringify(queryOf({ ...filters, ...filter })) === JSON.stringify(query)) reload()
  }
  function pull() {
    reload()
    void getPermissionAccess()
  }

  // A sheet that is applied unchanged returns the same object that it was given, which needs no reload.
  async function openDatePicker() {
    const answer = await pickPeriod({ selected: period })
    if (answer !== undefined && answer !== period) change({ period: answer })
  }
  async function openBranchPicker() {
    if (!allBranches?.length) return showToaster(say('data_not_available'), 'E')
    const answer = await pickBranches<Named>({ items: allBranches, selected: branches })
    if (answer && answer !== branches) change({ branches: answer })
  }
  async function openAcademicYearList() {
    const items = yearList?.data ?? []
    const selected = items.filter(({ value }) => years.some((year) => sameId(year, value)))
    const search = { isSearchable: true, searchLabel: say('search_year') }
    const answer = await pickMany({ title: say('select_year'), items, selected, ...search })
    if (answer) change({ years: answer.map(({ value }) => value) })
  }

  const days = query.dates.map((day) => showDate(day, DT_FORMAT)).join(`  ${say('to')}  `)
  const chips = (
    <View style={look.chips}>
      <Chip
        name={say('date')}
        text={days || say('date')}
        set={!!period}
        icon="calendarDaysSolidIcon"
        style={look.chip}
        onPress={openDatePicker}
      />
      <Chip
        name={say('branch')}
        text={branches.length ? `(${branches.length}) ${say('gl_search.branch-selected')}` : say('branch')}
        set={branches.length > 0}
        style={look.chip}
        onPress={openBranchPicker}
      />
      <Chip
        name={say('year')}
        text={years.length ? `(${years.length}) ${say('gl_search.year_selected')}` : say('year')}
        set={years.length > 0}
        style={look.chip}
        onPress={openAcademicYearList}
      />
    </View>
  )

  return (
    <View style={look.screen}>
      {chips}
      <PullPage onPull={pull} contentContainerStyle={look.page}>
        <TotalBoxes totals={totals} open={open} onOpen={setOpen} />
        <PayModeReport
          title="fees-dashboard.collection-report"
          heading="fees-dashboard.payment-by"
          field="paid_amount"
          figures={payTypes}
        />
        <PayModeReport
          title="fees-dashboard.refund-report"
          heading="fees-dashboard.refund-by"
          field="total_amount"
          figures={refundTypes}
        />
      </PullPage>
    </View>
  )
}

const useFeesDashboardStyle = makeStyle(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.mainBg },
  // The chips wrap, so that a period is read whole.
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, paddingHorizontal: 16, paddingVertical: 10 },
  chip: { width: 'auto', flexGrow: 1 },
  page: { gap: 10, padding: 16, paddingTop: 2 },
}))
