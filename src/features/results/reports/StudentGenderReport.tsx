/*
 * Lists the gender counts by batch, a page at a time, with filters for class and batch and buttons
 * that download the same report as a file. One request body, built from the current place and the
 * filters, feeds both the list and the download, so the two cover the same selection. A reset has
 * to reach the search as well as the filters, which goes through a counter.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useGetStudentGenderReportListMutation } from '@/api/endpoints/results'
import { STUDENT_GENDER_REPORT_DATATABLE } from '@/api/paged'
import { useSay } from '@/base/texts/words'
import { COLORS, makeStyle } from '@/base/theme'
import { usePlace } from '@/session/scope'
import { IconRow } from '@/ui/cards/IconRow'
import { AppText } from '@/ui/controls/AppText'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { useFilters } from '@/ui/filters/useFilters'
import { ListScreen } from '@/ui/lists/ListScreen'
import { usePagedList } from '@/ui/lists/usePagedList'
import { idsOf } from '@/ui/selection/useOptions'
import { fileButtons } from '../reportFiles'
import { GENDER_CHIPS } from './genderChips'
import { GenderCountCard } from './GenderCountCard'
import { useGenderReportFile } from './useGenderReportFile'

const TITLE = 'teacher_menu.student_gender_report'

export default function StudentGenderReport() {
  const styles = useStudentGenderReportStyle()
  const say = useSay()
  const place = usePlace()
  const filters = useFilters(GENDER_CHIPS)
  // Only a change of this number matters, not its value: it is handed to the list's search as
  // `dropOn`, so that each reset drops the search text.
  const [resets, setResets] = useState(0)
  const chosen = filters.values
  // A filter that isn't chosen stays undefined here and does not become an empty list.
  const body = { ...place, batch: chosen.batch && idsOf(chosen.batch), class: chosen.class && idsOf(chosen.class) }
  // The columns and `isSilent` are added for the list alone; the download hook gets the plain
  // body.
  const list = usePagedList({
    call: useGetStudentGenderReportListMutation(),
    body: { ...body, columns: STUDENT_GENDER_REPORT_DATATABLE, isSilent: true },
    search: { wait: 1000, dropOn: resets },
  })
  const downloadReport = useGenderReportFile(body)

  return (
    <ListScreen
      title={TITLE}
      filters={
        // "Reset" also ends a search, so it is offered without a chosen filter too.
        <FilterPanel filters={{ ...filters, count: 1 }} onReset={() => setResets(resets + 1)}>
          <View style={styles.files}>
            <AppText size={13} color={COLORS.label} style={styles.question}>
              {say('download-gender-report')}
            </AppText>
            <IconRow actions={fileButtons(downloadReport)} />
          </View>
        </FilterPanel>
      }
      list={list}
      card={GenderCountCard}
      empty={TITLE}
    />
  )
}

const useStudentGenderReportStyle = makeStyle(() => ({
  files: { width: '100%', flexDirection: 'row', alignItems: 'center', marginBottom: -8 },
  question: { flex: 1 },
}))
