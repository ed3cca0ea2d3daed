/*
 * Shows a form of filters from which one batch's monthly report is downloaded as a PDF. Section,
 * class, batch and student narrow each other down through the loaders, while the batch and the
 * period are the two choices a report cannot do without. The absent-marks switch is kept apart
 * from the filters, so the panel's count and its reset have to include it by hand. Pressing the
 * button checks the right to download, then the choices, and only then sends the request.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useDownloadBatchwiseMontlyReportMutation } from '@/api/endpoints/results'
import { DATE_FORMAT, wire } from '@/base/dates'
import { useSay } from '@/base/texts/words'
import { COLORS } from '@/base/theme'
import { showToaster } from '@/base/toaster'
import { useAccess } from '@/session/rights/useAccess'
import { usePlace } from '@/session/scope'
import { AppSwitch } from '@/ui/cards/AppSwitch'
import { AppButton } from '@/ui/controls/AppButton'
import { PERIOD } from '@/ui/filters/commonChips'
import { RankListFilter } from '@/ui/filters/FilterChips'
import { FilterPanel } from '@/ui/filters/FilterPanel'
import { useFilters, type FilterRule } from '@/ui/filters/useFilters'
import { FormPage } from '@/ui/forms/FormPage'
import { useHeader } from '@/ui/hooks/useHeader'
import { BATCH, CLASS, lookups, SECTION } from '@/ui/selection/levels'
import { idsOf, optionsFrom } from '@/ui/selection/useOptions'
import { batchesWithStudents } from '../chips'
import { downloadReportPdf } from '../reportFiles'

const classes = optionsFrom(
  lookups.getClassesForReport,
  ({ place, ids }) => ({ ...place, section: ids('section'), activity_log: 1 as const, isSilent: true }),
  (rows) => rows,
)
/**
 * The endpoint takes one batch id, so only the first is used: ids [5] give a body with `id` 5.
 * With no batch chosen the mapped array is empty and its first element is undefined, so there is
 * no request body.
 */
const students = optionsFrom(
  lookups.getStudentsByBatchId,
  ({ place, ids }) => ids('batch').map((id) => ({ ...place, activity_log: 1 as const, id }))[0],
  (reply) =>
    reply.data?.map(({ id, full_name, gr_number }) => ({
      value: id,
      label: gr_number ? `${full_name} | ${gr_number}` : full_name,
    })),
)

/**
 * `needs: undefined` overrides whatever the shared batch chip requires, so a batch can be picked
 * without a class first. `as const` keeps the literal ids, from which the type of `filters.values`
 * can be derived; dropping it would widen them to plain strings.
 */
const CHIPS = [
  { ...SECTION, atOpening: 'load', clears: ['class', 'batch', 'student'] },
  { ...CLASS, name: 'all_class', atOpening: 'load', clears: ['batch', 'student'], load: classes },
  { ...BATCH, needs: undefined, showAsterisk: true, atOpening: 'load', clears: ['student'], load: batchesWithStudents },
  { id: 'student', name: 'student', title: 'select_student', search: 'search_student', many: true, load: students },
  { ...PERIOD, showAsterisk: true },
] as const satisfies FilterRule[]

export default function BatchWiseMonthlyReport() {
  const say = useSay()
  const place = usePlace()
  const { can } = useAccess()
  useHeader('batchwise_monthly_report')
  const filters = useFilters(CHIPS)
  // After a reset the request leaves this field out, until the switch is touched.
  const [showAbsent, setShowAbsent] = useState<boolean | undefined>(false)
  const [askReport] = useDownloadBatchwiseMontlyReportMutation()

  // Without the download right the press does nothing and shows no message. The check for batch
  // and date comes next, and it also narrows both types for the lines below.
  function getMonthlyReport() {
    const { batch, date, student } = filters.values
    if (!can('batchWiseMonthlyReport', 'has_download')) return
    if (!batch || !date) return showToaster(say('pls_select_batch_and_date_first'), 'E')
    // With no student chosen `studentId` stays undefined instead of becoming an empty list.
    const request = askReport({
      ...place,
      activity_log: 1,
      startDate: wire(date.startDate, DATE_FORMAT.DD_MM_YYYY),
      endDate: wire(date.endDate, DATE_FORMAT.DD_MM_YYYY),
      batchId: batch.value,
      show_student_absent_marks: showAbsent,
      studentId: student && idsOf(student),
    })
    // The batch's label becomes part of the file name, so a batch labelled A1 is saved as
    // monthly_report_A1.
    void downloadReportPdf(request, `monthly_report_${batch.label}`)
  }

  // The switch adds one to the count whenever it has a value, and false is a value. Two chosen
  // filters and an untouched switch count as 3; after a reset the switch is undefined and adds 0.
  return (
    <FormPage style={{ padding: 0 }}>
      <FilterPanel
        startsOpen
        chip={RankListFilter}
        filters={{ ...filters, count: filters.count + Number(showAbsent !== undefined) }}
        onReset={() => setShowAbsent(undefined)}
      >
        <View style={{ width: '100%' }}>
          <AppSwitch
            showLabel
            label={{ text: 'Absent Student Marks & Percentage' }}
            value={!!showAbsent}
            onChange={setShowAbsent}
          />
          <AppButton label="get_report" labelColor={COLORS.white} onPress={getMonthlyReport} />
        </View>
      </FilterPanel>
    </FormPage>
  )
}
