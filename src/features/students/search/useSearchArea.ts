import { useState } from 'react'
import { useAcademicYearListByMultipleBranchesMutation, useLazyGetNewBranchListQuery } from '@/api/endpoints/lookups'
import type { Named } from '@/api/replies'
import { useLoad } from '@/api/useLoad'
import { closeModal, openModal } from '@/base/dialogStack'
import { isSet } from '@/base/format'
import { MODALS } from '@/base/routes'
import { say } from '@/base/texts/words'
import { showToaster } from '@/base/toaster'
import { useAuthState } from '@/session/useAuthState'
import { pickBranches } from '@/ui/dialogs/questions'
import { useKept } from '@/ui/hooks/useKept'
import type { AcademicYearOption, BranchYearGroup } from './BranchYearPicker'

/** Holds the branches and years to search in. They start as the session's branch and its current year. */
export function useSearchArea() {
  // The session is read only once, because opening a result switches it for a while, which must not reload the results.
  const [{ userId, branchId, branchName = '', academicYearId }] = useState(useAuthState())
  const place = { academic_year_id: academicYearId, branch_id: branchId }
  const [chosen, setChosen] = useState<{ branches?: Named[]; years?: AcademicYearOption[]; yearsFrom?: unknown }>({})

  const branchList = useLoad(useLazyGetNewBranchListQuery(), { userId, ...place })
  const offered = branchList.data?.data?.map(({ id, branchName: name }) => ({ id, name }))
  const branches = chosen.branches ?? (offered && branchId ? [{ id: branchId, name: branchName }] : [])

  const wanted = branches.length ? { branches: branches.map(({ id }) => id), ...place } : undefined
  const yearList = useLoad(useAcademicYearListByMultipleBranchesMutation(), wanted)
  // When the years of newly chosen branches fail to load, the former years stay, or the search would cover all years.
  const offeredYears = useKept(yearList.data?.data)
  const groups = (offeredYears ?? []).map(({ branchName, academic_year }): BranchYearGroup => ({
    branchName,
    years: (academic_year ?? []).map(({ id, year, branch_id, current }) => ({
      id,
      name: year,
      branchId: branch_id,
      current,
    })),
  }))
  const current = groups.flatMap((group) => group.years.filter(({ current }) => isSet(current)))
  const years = (chosen.yearsFrom === offeredYears && chosen.years) || current

  function tellNone(list: { data?: { data?: unknown }; reload: () => void }) {
    showToaster(say('data_not_available'), 'E')
    if (!list.data?.data) list.reload()
  }

  async function openBranchPicker() {
    if (!offered?.length) return tellNone(branchList)
    const picked = await pickBranches({ items: offered, selected: branches })
    if (picked) setChosen({ ...chosen, branches: picked })
  }

  function openYearPicker(): void {
    if (!yearList.data?.data?.length) return tellNone(yearList)
    openModal(MODALS.branchYearPicker, {
      title: 'gl_search.select_all_year',
      items: groups,
      selectedItem: years,
      onSelectItem: (picked) => setChosen({ ...chosen, years: picked, yearsFrom: offeredYears }),
      onClose: () => closeModal(MODALS.branchYearPicker),
    })
  }

  const isLoading = branchList.isLoading || yearList.isLoading
  return { branchId, branches, years, isLoading, openBranchPicker, openYearPicker, reset: () => setChosen({}) }
}
