/*
 * Shows fee totals and two reports by payment mode, all for one set of filters. The user's picks
 * are laid over defaults, the result becomes a single query, and three figure loads share it. A
 * change of filter travels up from the chips to `change`, and the new query then goes down to the
 * loads. Which total box is open is also kept here, so that a reload can close it.
 */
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
import { useLoad } from '@/api/useLoad'
import { makeStyle } from '@/base/theme'
import { usePermissionAccess } from '@/session/rights/load'
import { useAuthState } from '@/session/useAuthState'
import { useHeader } from '@/ui/hooks/useHeader'
import { PullPage } from '@/ui/lists/PullPage'
import { useLateItems } from '@/ui/pickers/useLateItems'
import { useFigures } from '../useFigures'
import { PayModeReport } from './PayModeReport'
import { ReportChips, type Filters } from './ReportChips'
import { startYearOf, type Box } from './reportRules'
import { TotalBoxes } from './TotalBoxes'

const queryOf = ({ period, branches, years }: Filters): FeesReportQuery => ({
  dates: period ? [period.startDate, period.endDate] : [],
  academicYear: years,
  branches: branches.map(({ id }) => id),
  isSilent: true,
})

export default function FeesDashboard() {
  const styles = useFeesDashboardStyle()
  const { user, academicYearName } = useAuthState()
  const { getPermissionAccess } = usePermissionAccess()
  useHeader('teacher_menu.fees_report')

  const branchlist = useLoad(useBranchListMutation(), { email: user?.email, isSilent: true as const }).data?.branchlist
  // The list must stay the same object between renders: the effect below depends on it, and the
  // branch chip tells an unchanged answer by identity.
  const allBranches = useMemo(
    () => branchlist?.map(({ branchId, branchName }) => ({ id: branchId, name: branchName })),
    [branchlist],
  )
  const [picked, setPicked] = useState<Partial<Filters>>({})
  // A filter that wasn't touched keeps following its default, so the branches go from none to all
  // once their list has loaded. A picked empty list replaces the default and stays empty.
  const filters = { period: null, branches: allBranches ?? [], years: [startYearOf(academicYearName)], ...picked }

  const yearList = useLoad(useLazyGetDashboardAcademicYearListDropdownQuery(), { isSilent: true })
  const reloadYears = yearList.reload
  const loadYears = useLateItems(yearList.data?.data, yearList)
  // Unlike `filters.branches`, this is undefined until the branch list is here, so the effect
  // doesn't reload the years too early.
  const chosenBranches = picked.branches ?? allBranches
  useEffect(() => {
    if (chosenBranches) reloadYears()
  }, [chosenBranches, reloadYears])

  const query = queryOf(filters)
  const totals = useFigures(useGetDashboardFeesDetailsMutation(), query)
  const payTypes = useFigures(useGetDashboardFeesPayTypesMutation(), query)
  const refundTypes = useFigures(useGetDashboardFeesRefundTypesMutation(), query)
  const [open, setOpen] = useState<Box>()
  // The open table is drawn from the totals, so it closes when they are gone. Setting state while
  // rendering makes React render again at once, and as `open` is then undefined, this can't loop.
  if (open && !totals.data) setOpen(undefined)

  function reload() {
    setOpen(undefined)
    for (const figures of [totals, payTypes, refundTypes]) figures.reload()
  }
  function change(filter: Partial<Filters>) {
    setPicked((former) => ({ ...former, ...filter }))
    // `queryOf` builds a new object each time, so the queries are compared as text. A pick that
    // gives the same query, such as the same year chosen again, brings no new body, so the figures
    // are reloaded by hand.
    if (JSON.stringify(queryOf({ ...filters, ...filter })) === JSON.stringify(query)) reload()
  }
  function pull() {
    // A pull reloads even though the query is the same, and refreshes the permissions without
    // waiting for them.
    reload()
    void getPermissionAccess()
  }

  return (
    <View style={styles.screen}>
      <ReportChips filters={filters} allBranches={allBranches} loadYears={loadYears} onChange={change} />
      <PullPage onPull={pull} contentContainerStyle={styles.page}>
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
  page: { gap: 10, padding: 16, paddingTop: 2 },
}))
