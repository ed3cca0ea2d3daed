/*
 * Shows the report's filters as three chips for period, branches and years, and asks for new
 * values when one is pressed. The component holds no filter state: the current values come in as
 * props, and each answer goes out through `onChange` with just the filter it concerns. The parent
 * has to merge that part into the rest.
 */
import { View } from 'react-native'
import type { Named, Option } from '@/api/replies'
import type { DateRange } from '@/base/dates'
import { sameId } from '@/base/format'
import type { Id } from '@/base/people'
import { useSay } from '@/base/texts/words'
import { makeStyle } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { pickBranches, pickMany } from '@/ui/dialogs/questions'
import { Chip } from '@/ui/filters/Chip'
import { PeriodChip } from '@/ui/filters/PeriodChip'

export type Filters = { period: DateRange | null; branches: Named[]; years: (Id | null)[] }

type Props = {
  filters: Filters
  /**
   * While this is absent or empty, a press on the branch chip gives a message instead of a sheet.
   */
  allBranches?: Named[]
  /**
   * When this resolves to undefined, the year sheet doesn't open. An empty list does open it.
   */
  loadYears: () => Promise<Option[] | undefined>
  onChange: (filter: Partial<Filters>) => void
}

export function ReportChips({ filters: { period, branches, years }, allBranches, loadYears, onChange }: Props) {
  const styles = useReportChipsStyle()
  const say = useSay()

  async function openBranchPicker() {
    if (!allBranches?.length) return showToaster(say('data_not_available'), 'E')
    const answer = await pickBranches<Named>({ items: allBranches, selected: branches })
    // A sheet that is applied unchanged returns the same list that it was given, which needs no reload.
    if (answer && answer !== branches) onChange({ branches: answer })
  }
  async function openAcademicYearList() {
    const items = await loadYears()
    if (!items) return
    // The filter holds ids, but the sheet needs the options themselves. A year that has no option
    // in the list, such as null, is simply not preselected.
    const selected = items.filter(({ value }) => years.some((year) => sameId(year, value)))
    const answer = await pickMany({
      title: 'select_year',
      items,
      selected,
      isSearchable: true,
      searchLabel: 'search_year',
    })
    // An empty answer is still an array and is passed on, so the years can be cleared. Unlike the
    // branches, an unchanged answer is passed on too, and the dashboard reloads for it.
    if (answer) onChange({ years: answer.map(({ value }) => value) })
  }

  return (
    <View style={styles.chips}>
      <PeriodChip name="date" period={period} style={styles.chip} onChange={(period) => onChange({ period })} />
      <Chip
        name={say('branch')}
        text={branches.length ? `(${branches.length}) ${say('gl_search.branch-selected')}` : say('branch')}
        set={branches.length > 0}
        style={styles.chip}
        onPress={openBranchPicker}
      />
      <Chip
        name={say('year')}
        text={years.length ? `(${years.length}) ${say('gl_search.year_selected')}` : say('year')}
        set={years.length > 0}
        style={styles.chip}
        onPress={openAcademicYearList}
      />
    </View>
  )
}

/**
 * The chips grow to fill their row, so a chip that wraps onto a row of its own takes the full
 * width.
 */
const useReportChipsStyle = makeStyle(() => ({
  // The chips wrap, so that a period is read whole.
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, paddingHorizontal: 16, paddingVertical: 10 },
  chip: { width: 'auto', flexGrow: 1 },
}))
